#pragma once
#include "engine/Handlers.h"
#include "ui/eGameUI.h"

namespace Brenvik::Dalmora {

// The stakes of a game mode to choose from.
struct OpenGameRoomChannel {
    static constexpr auto window = eGameUI::GameRoomChannel_UI;
    int gameModeId = 0;
    Callback<> opened{}; // what follows on top of it
};

}
