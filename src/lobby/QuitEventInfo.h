#pragma once
#include "engine/draw/Sprite.h"

namespace Brenvik::Dalmora {

// A banner of the windows that ask whether to leave.
struct QuitEventInfo {
    Sprite sprite;
    std::string url; // where a press leads, if anywhere

    std::string Set(const std::string& message); // takes the server's text and gives the address of the picture
};

}
