#pragma once
#include "engine/Component.h"

namespace Brenvik::Dalmora {

// Puts one picture of the screen among the player's photos in the social network, when told to.
class ScreenShot final : public Component {
public:
    bool grab = false;
    void LateUpdate() override;
};

}
