#include "engine/controls/Image.h"
#include "engine/Layout.h"
#include "engine/Tween.h"
#include "ui/NearField.h"

namespace Brenvik::Dalmora {
namespace {

// Puts its object back to where its movements began when it is hidden.
class ResetTween final : public Component {
    void OnDisable() override { Tween::RewindTarget(&Object()); }
};

// Stops the movements of a picture where they are when it is hidden.
class ResetTweenImage final : public Component {
    void OnDisable() override { Tween::KillTarget(&*_image); }

    NearField<Image> _image{this, "_image"};
};

Registered<ResetTween> const registerResetTween{"ResetTween"};
Registered<ResetTweenImage> const registerResetTweenImage{"ResetTweenImage"};

}
}
