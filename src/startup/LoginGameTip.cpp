/*
 * Keeps a shuffled stock of tip numbers and takes one from its end at every tick of the timer. The
 * stock is refilled from the config table when it runs dry. Enabling starts with a fresh stock and
 * shows a tip at once, disabling stops the timer.
 */
#include "data/tables/GameConfigTable.h"
#include "engine/Layout.h"
#include "engine/Chance.h"
#include "engine/Watch.h"
#include "ui/text/LocalizationText.h"
#include <algorithm>

namespace Brenvik::Dalmora {

// Shows one tip after the other, each once before any comes again.
class LoginGameTip final : public Component {
    void OnEnable() override
    {
        _left.clear();
        ShowNext();
        _timer.Every(_refreshTime, [this] { ShowNext(); });
    }
    void OnDisable() override { _timer.Clear(); }

    void ShowNext()
    {
        if (_left.empty())
            Refill();
        if (_left.empty())
            return; // there are no tips
        _tip->SetIndex(_left.back());
        _left.pop_back();
    }

    void Refill()
    {
        auto const count = Table::GameConfigTable::Instance().GetConfigValue(eConfigType::TYPE_TIPCOUNT);
        // With a count of 3 and the default start this gives 350001, 350002 and 350003. A count of
        // 0 leaves the stock empty.
        for (int tip = 0; tip < static_cast<int>(count); ++tip)
            _left.push_back(_tipStartIndex + tip);
        std::ranges::shuffle(_left, Chance::Source());
    }

    Field<LocalizationText> _tip{this, "_tip"};
    Setting<float> _refreshTime{this, "refreshTime", 1}; // in seconds
    Setting<int> _tipStartIndex{this, "tipStartIndex", 350001};
    std::vector<int> _left;
    WatchGroup _timer;
};
static Registered<LoginGameTip> const registerLoginGameTip{"LoginGameTip"};

}
