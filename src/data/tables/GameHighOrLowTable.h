/*
 * Describes the bets of the high-low game: limits, buttons, commissions and the treatment of a
 * seven. The table class adds no lookup of its own, so its rows are reached through what it
 * inherits. Amounts to bet are 64-bit numbers, commissions are floats.
 */
#pragma once
#include "data/Table.h"
#include "protocol/records/Enumerations.h"
#include <array>

// What a seven counts as in the high-low game.
enum class eHighOrLowSevenType { TYPE_DRAW = 0, TYPE_USERSELECT = 1, TYPE_HIGHT = 2, TYPE_LOW = 3 };

namespace Brenvik::Dalmora::Table {

struct GameHighOrLowTableData {
    int Id = 0;
    eItemType PlayItemType{};
    std::int64_t MinItemValue = 0;
    std::int64_t BetMin = 0;
    std::int64_t BetMax = 0;
    int SetRewardValue = 0;
    float HighCommision = 0;
    float LowCommision = 0;
    // Starts as TYPE_DRAW, the value 0.
    eHighOrLowSevenType SevenType{};
    int SevenSetRewardValue = 0;
    std::array<std::int64_t, 4> BetButtons{};

    void Columns(auto& column)
    {
        column("id", Id);
        column("playItemType", PlayItemType);
        column("minItemValue", MinItemValue);
        column("betMin", BetMin);
        column("betMax", BetMax);
        // The columns count from 1 and the array from 0, so betButton4 goes to BetButtons[3]. A
        // fifth button needs a larger array as well as a line here.
        column("betButton1", BetButtons[0]);
        column("betButton2", BetButtons[1]);
        column("betButton3", BetButtons[2]);
        column("betButton4", BetButtons[3]);
        column("setRewardValue", SetRewardValue);
        column("highCommision", HighCommision);
        column("lowCommision", LowCommision);
        column("sevenType", SevenType);
        column("sevenSetRewardValue", SevenSetRewardValue);
    }
};

class GameHighOrLowTable final : public Table<GameHighOrLowTable, GameHighOrLowTableData> { };

}
