#include "engine/controls/ScrollView.h"
#include "engine/Layout.h"
#include "engine/Tween.h"
#include "engine/Watch.h"
#include "ui/NearField.h"

namespace Brenvik::Dalmora {
namespace {

// Dims a list while it moves up or down.
class ScrollAlpha final : public Component {
public:
    void Start() override
    {
        _subscriptions.WatchChanges([this] { return _scrollRect->Velocity().y != 0; },
            [this](bool moves) {
                _fade.Kill();
                _fade = Tween::Fade(&_scrollRect->Object(), moves ? 0.2f : 1, 0.2f);
            });
    }

private:
    NearField<ScrollView> _scrollRect{this, "_scrollRect"};
    WatchGroup _subscriptions;
    Tween _fade;
};

Registered<ScrollAlpha> const registerScrollAlpha{"ScrollAlpha"};

}
}
