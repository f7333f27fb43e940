/*
 * Builds the rules of a table from the data tables and picks stake levels by balance. FindRules
 * joins the settings of a mode with those of one level, from the table that the mode's category
 * calls for. The pickers walk through LevelsOf and pass each level through FindRules, so a mode
 * that is switched off yields no level.
 */
#include "practice/tables/Rules.h"
#include "data/tables/GameConfigTable.h"
#include "data/tables/GameIndianPokerTable.h"
#include "data/tables/GameModeTable.h"
#include "data/tables/GameRoomTable.h"

using namespace Brenvik::Dalmora::Table;

namespace practice {

static int Config(eConfigType type) { return static_cast<int>(GameConfigTable::Instance().GetConfigValue(type)); }

static void TakeMode(Rules& rules, const GameModeTableData& mode)
{
    rules.gameModeId = mode.Id;
    rules.category = mode.GameCategory;
    rules.game = mode.GameType;
    rules.isForPoints = mode.GamePlayGoodsType == eItemType::TYPE_QUOVAPOINT;
    rules.hasPotLimit = mode.PotLimitOnOffType;
    rules.hasAllIn = mode.AllInOnOffType;
    rules.blindRounds = mode.BlindValue;
    rules.turnSeconds = mode.BettingTimeLimitSeconds;
    rules.handsADeck = mode.IndianPokerSuffleValue;
    rules.sideShowSeconds = Config(eConfigType::TYPE_SIDESHOWLIMITTIME);
    rules.allInSeconds = Config(eConfigType::TYPE_ALLINLIMITTIME);
    rules.countdownSeconds = Config(eConfigType::TYPE_GAMESTARTCOUNTTIME);
    rules.resultSeconds = Config(eConfigType::TYPE_NEXTGAMEWAITTIME);
    rules.missedTurns = Config(eConfigType::TYPE_AUTOSTANDUP);
}

// What the stake levels of both games have in common.
static void TakeLevel(Rules& rules, const auto& level)
{
    rules.roomDataId = level.Id;
    rules.minBalance = level.MinChipLimit;
    rules.maxBalance = level.MaxChipLimit;
    rules.dealerTip = level.DealerTip;
    rules.emoticonPriceMultiple = level.EmoticonPriceMultiple;
}

std::optional<Rules> FindRules(int gameModeId, int roomDataId)
{
    auto const mode = GameModeTable::Instance().GetData(gameModeId);
    if (!mode || !mode->UseOnOffType)
        return std::nullopt;
    Rules rules;
    TakeMode(rules, *mode);
    if (mode->GameCategory == eGameCategory::CATEGORY_INDIANPOKER) {
        auto const level = GameIndianPokerTable::Instance().GetData(roomDataId);
        // A level must belong to the mode asked for, or one mode would be played with another's
        // stakes.
        if (!level || level->GameModeId != gameModeId)
            return std::nullopt;
        // No pot or chaal limit is taken here; both keep the defaults of Rules.
        TakeLevel(rules, *level);
        rules.boot = level->BootQP;
        rules.penalty = level->PenaltyValue;
        rules.penaltyDeposit = level->PenaltyDeposit;
        return rules;
    }
    auto const level = GameRoomTable::Instance().GetData(roomDataId);
    if (!level || level->GameModeId != gameModeId)
        return std::nullopt;
    TakeLevel(rules, *level);
    rules.boot = level->BootChip;
    rules.maxPot = level->MaxPotLimit;
    rules.chaalLimit = level->ChaalChipLimit;
    return rules;
}

Rules Raised(const Rules& rules, std::int64_t balance)
{
    auto const level = FindRules(rules.gameModeId, BestLevel(rules.gameModeId, balance));
    if (!level)
        return rules;
    auto raised = *level;
    // These three stay as they are at the table now; the rest, all-in included, comes from the
    // data of the new level.
    raised.hasPotLimit = rules.hasPotLimit;
    raised.blindRounds = rules.blindRounds;
    raised.turnSeconds = rules.turnSeconds;
    return raised;
}

std::vector<int> LevelsOf(int gameModeId)
{
    std::vector<int> levels;
    // The category is not looked at, so both tables are asked and the order is theirs.
    for (auto const level : GameRoomTable::Instance().GetDataList(gameModeId))
        levels.push_back(level->Id);
    for (auto const level : GameIndianPokerTable::Instance().GetDataList(gameModeId))
        levels.push_back(level->Id);
    return levels;
}

int BestLevel(int gameModeId, std::int64_t balance)
{
    int best = 0;
    // The last level that fits wins, so this relies on the lowest coming first. With minimums of
    // 100, 1000 and 5000, a balance of 3000 gives the second.
    for (int const level : LevelsOf(gameModeId))
        if (auto const rules = FindRules(gameModeId, level); rules && rules->minBalance <= balance)
            best = level;
    return best;
}

int FittingLevel(int gameModeId, std::int64_t balance)
{
    // The level may ask for at most a fifth of the balance. With 10,000, only minimums up to 2,000
    // count; if none is that low, the first level with a minimum up to 10,000 is taken.
    if (auto const level = BestLevel(gameModeId, balance / 5))
        return level;
    for (int const level : LevelsOf(gameModeId))
        if (auto const rules = FindRules(gameModeId, level); rules && rules->minBalance <= balance)
            return level;
    return 0;
}

}
