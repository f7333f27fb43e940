#pragma once
#include "ui/eGameUI.h"
#include <string>

namespace Brenvik::Dalmora {

// A player's own picture from the social network, large.
struct OpenPicture {
    static constexpr auto window = eGameUI::Picture_UI;
    std::string userId;
};

}
