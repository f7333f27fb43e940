#pragma once
#include "data/tables/GameAdRewardTable.h"
#include "engine/controls/Text.h"

namespace Brenvik::Dalmora {

// The day's rewards for adverts, one after the other.
struct AdvertLadder {
    static bool IsOpen(); // there is one more today
    static void ShowAd(); // and claims the next reward for it
    static std::string RewardText(const Table::GameAdRewardTableData& level, const Text& text); // as that text shows it
};

}
