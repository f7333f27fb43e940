#pragma once
#include "protocol/records/RoomRecords.h"
#include "ui/eGameUI.h"

namespace Brenvik::Dalmora {

// What the player has won and lost at a table that is left.
struct OpenGameResult {
    static constexpr auto window = eGameUI::GameResult_UI;
    eGameCategory game{};
    eUserUpdateType changed{};
    std::int64_t balance = 0, points = 0, boostedPoints = 0, dealerCost = 0;
};

}
