/*
 * Answers questions about a room from its network record and the data tables, and keeps no state
 * but two empty rows. Stakes lead to the mode: the record names the room's row, and that row names
 * the mode's. A missing row gives an empty one, a missing seat or hand gives null, so callers test
 * pointers but not references. The room and its record must exist.
 */
#include "table_view/TableRules.h"
#include "net/AcUserInfo.h"

namespace Brenvik::Dalmora {

const Table::GameRoomTableData& StakesOf(const Room& room)
{
    // Static, because the returned reference has to outlive the call.
    static Table::GameRoomTableData const none;
    auto const row = Table::GameRoomTable::Instance().GetData(room.roomInfo->_netData_room->_roomDataId);
    return row ? *row : none;
}

const Table::GameModeTableData& ModeOf(const Room& room)
{
    static Table::GameModeTableData const none;
    auto const row = Table::GameModeTable::Instance().GetData(StakesOf(room).GameModeId);
    return row ? *row : none;
}

bool IsAmongBets(eRoundState round)
{
    using enum eRoundState;
    // These are the rounds that do not count, so one added to the enum counts as betting until it
    // is listed here.
    constexpr eRoundState others[] = {STATE_NONE, STATE_GAMESTART, STATE_ANTEBETTING, STATE_DEFAULTCARDRECEIVE,
        STATE_GAMERESULT, STATE_GAMEEND, STATE_READY, STATE_END};
    return std::ranges::find(others, round) == std::end(others);
}

eRoundState RoundOutsideHands(const Room& room)
{
    bool const isCountingDown = room.roomInfo->_netData_room->_state == eRoomState::STATE_COUNTDOWN;
    return isCountingDown ? eRoundState::STATE_READY : room.roomInfo->_currentRoundState;
}

float SecondsUntil(DateTime deadline)
{
    auto const seconds = [](DateTime date) { return date.Milliseconds() / 1000; };
    // Each side is cut to whole seconds before the subtraction: 11000 ms against 10900 ms gives 11
    // - 10 = 1, though only a tenth of a second is left.
    return static_cast<float>(seconds(deadline) - seconds(AcUserInfo::ServerDateTime()));
}

const AcNetData_RoomSlotInfo* SeatRecord(const Room& room, int seat)
{
    // Seats are found by their number, not by their position in the list.
    for (auto& slot : room.roomInfo->_netData_room->_slotList)
        if (slot->_number == seat && slot->_state != eRoomSlotState::STATE_WAIT)
            return slot.get();
    return nullptr;
}

// What stands in for hidden cards has no rank.
const AcNetData_DeckInfo* HandOf(const Room& room, int seat)
{
    auto const& decks = room.roomInfo->_userDeckList;
    if (seat < 0 || seat >= std::ssize(decks) || decks[seat].empty())
        return nullptr;
    auto const& deck = decks[seat].front();
    // The pointer leads into the room's own deck list, so do not keep it across a change of that
    // list.
    return deck._genealogyType != eGenealogyType::TYPE_NONE && deck._cardList.size() == 3 ? &deck : nullptr;
}

std::vector<AcNetData_CardInfo> JokersOf(const Room& room, int seat)
{
    auto const& decks = room.roomInfo->_userJokerDeckList;
    return seat >= 0 && seat < std::ssize(decks) ? decks[seat]._cardList : std::vector<AcNetData_CardInfo>{};
}

bool HasWon(const Room& room, int seat) { return std::ranges::count(room.roomInfo->_winnerSlotNumberList, seat) > 0; }

}
