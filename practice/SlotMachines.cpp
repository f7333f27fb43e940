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

// The best line that the three symbols make: the table has the best ones last.
static int RewardOf(const std::array<int, 3>& symbols)
{
    auto const& table = SlotMachineRewardTable::Instance();
    for (int id = table.Count(); id > 0; --id) {
        auto const row = table.GetData(id);
        bool wins = row;
        for (std::size_t reel = 0; wins && reel < 3; ++reel)
            wins = Fits(symbols[reel], row->SymbolIndexType[reel], row->SymbolIndex[reel]);
        if (wins)
            return id;
    }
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

// In the order of the table, so that players get back about nine tenths of what they bet.
int TimesBet(int rewardDataId)
{
    static constexpr int times[] = {0, 2, 3, 4, 6, 10, 15, 2, 30};
    return rewardDataId > 0 && rewardDataId < static_cast<int>(std::size(times)) ? times[rewardDataId] : 0;
}

bool IsJackPot(int rewardDataId) { return rewardDataId == SlotMachineRewardTable::Instance().Count(); }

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
