#include "practice/SlotMachines.h"
#include "data/tables/SlotMachineAttendanceDailyBonusTable.h"
#include "data/tables/SlotMachineAttendanceSymbolProbTable.h"
#include "data/tables/SlotMachineRewardTable.h"
#include "data/tables/SlotMachineRouletteSymbolProbTable.h"
#include "data/tables/SlotMachineSymbolProbTable.h"

using namespace Brenvik::Dalmora::Table;

namespace practice {

void CheckMachines()
{
    auto const needsRows = [](const auto& table, const std::string& file) {
        if (table.Count() == 0)
            throw std::runtime_error(file + ".csv has no rows, and a machine draws from them");
    };
    needsRows(SlotMachineSymbolProbTable::Instance(), "SlotMachineSymbolProb");
    needsRows(SlotMachineAttendanceSymbolProbTable::Instance(), "SlotMachineAttendanceSymbolProb");
    needsRows(SlotMachineRouletteSymbolProbTable::Instance(), "SlotMachineRouletteSymbolProb");
}

static auto const& PickFrom(const auto& rows, Random& random)
{
    return *rows.at(rows.empty() ? 0 : random() % rows.size()); // which throws for a group without rows
}

static bool Fits(int symbolId, eSlotMachineSymbolIndexType type, int index)
{
    auto const symbol = SlotMachineSymbolProbTable::Instance().GetData(symbolId);
    if (!symbol || symbol->SymbolType == eSlotMachineSymbolType::TYPE_WILD)
        return symbol;
    return (type == eSlotMachineSymbolIndexType::TYPE_ID ? symbolId : static_cast<int>(symbol->SymbolType)) == index;
}

// By the rows of the rewards' table, so that players get back about nine tenths of what they bet. The best come first,
// since jokers stand for anything.
struct Payout {
    int rewardDataId, timesBet;
};
static constexpr int jackPot = 9; // pays what has gathered
static constexpr Payout payouts[]{{jackPot, 0}, {8, 30}, {6, 15}, {5, 10}, {4, 6}, {3, 4}, {2, 3}, {1, 2}, {7, 2}};

static bool Wins(const SlotMachineRewardTableData& row, const std::array<int, 3>& symbols)
{
    for (std::size_t reel = 0; reel < symbols.size(); ++reel)
        if (!Fits(symbols[reel], row.SymbolIndexType[reel], row.SymbolIndex[reel]))
            return false;
    return true;
}

static int RewardOf(const std::array<int, 3>& symbols)
{
    for (auto [id, times] : payouts)
        if (auto const row = SlotMachineRewardTable::Instance().GetData(id); row && Wins(*row, symbols))
            return id;
    return 0;
}

Spin SpinReels(Random& random, Symbols draw)
{
    static constexpr std::size_t lines[5][3] = {{0, 1, 2}, {3, 4, 5}, {6, 7, 8}, {0, 4, 8}, {6, 4, 2}};
    auto const count = SlotMachineSymbolProbTable::Instance().Count();
    Spin spin{.symbols = std::move(draw), .rewards = {}};
    while (spin.symbols.size() < 9)
        spin.symbols.push_back(static_cast<int>(Pick(random, 1, count)));
    for (auto& line : lines)
        spin.rewards.push_back(RewardOf({spin.symbols[line[0]], spin.symbols[line[1]], spin.symbols[line[2]]}));
    return spin;
}

int TimesBet(int rewardDataId)
{
    auto const payout = std::ranges::find(payouts, rewardDataId, &Payout::rewardDataId);
    return payout == std::end(payouts) ? 0 : payout->timesBet;
}

bool IsJackPot(int rewardDataId) { return rewardDataId == jackPot; }

static const SlotMachineAttendanceSymbolProbTableData& DrawSymbol(
    Random& random, eAttendanceSymbolType type, int group, const Symbols& draw)
{
    for (int const id : draw)
        if (auto const row = SlotMachineAttendanceSymbolProbTable::Instance().GetData(id);
            row && row->AttendanceSymbolType == type)
            return *row;
    auto rows = SlotMachineAttendanceSymbolProbTable::Instance().GetDataList(type);
    if (group)
        std::erase_if(rows, [&](auto& row) { return row->AttendanceGroupNumber != group; });
    double left = static_cast<double>(Pick(random, 0, 999'999)) / 1'000'000;
    for (auto const row : rows)
        if ((left -= row->SymbolProb) < 0)
            return *row;
    return *rows.at(0);
}

// An amount, a sign and a number that goes with the sign, and more for each day in a row.
Win DrawAttendance(Random& random, int daysInARow, const Symbols& draw)
{
    auto const& thing = DrawSymbol(random, eAttendanceSymbolType::TYPE_ITEM, 0, draw);
    auto const& sign = DrawSymbol(random, eAttendanceSymbolType::TYPE_SIGN, 0, draw);
    auto const& value = DrawSymbol(random, eAttendanceSymbolType::TYPE_VALUE, sign.AttendanceGroupNumber, draw);
    bool const multiplies = sign.AttendanceCalcSignType == eAttendanceCalcSignType::TYPE_MULIPLY;
    auto const sum = multiplies ? thing.SymbolValue * value.SymbolValue : thing.SymbolValue + value.SymbolValue;
    auto const& bonus = SlotMachineAttendanceDailyBonusTable::Instance();
    auto const rate = bonus.GetBounsValue(std::min(daysInARow, bonus.MaxDayCount()));
    return {{thing.Id, sign.Id, value.Id}, thing.ExchangeItemId,
        sum + static_cast<std::int64_t>(static_cast<float>(sum) * rate)};
}

// The best piece comes seldom unless the gauge is full.
Win TurnWheel(Random& random, int group, bool isFever, const Symbols& draw)
{
    auto pieces = SlotMachineRouletteSymbolProbTable::Instance().GetDataList(group);
    auto const isDrawn = [&](auto& piece) { return !draw.empty() && piece->Id == draw.front(); };
    if (std::ranges::any_of(pieces, isDrawn))
        std::erase_if(pieces, std::not_fn(isDrawn));
    else if (isFever || !Chance(random, 0.01))
        std::erase_if(pieces, [&](auto& piece) { return piece->FeverItem != isFever; });
    auto const& piece = PickFrom(pieces, random);
    return {{piece.Id}, piece.RewardItemId, piece.RewardItemValue};
}

}
