/*
 * Remembers why seats were lost around a break in the link, so that the player can be told after
 * coming back. LoseLink settles which reasons are worth telling, ComeBack keeps those whose table
 * still stands without the own seat, and TakeReason hands out each one once.
 */
#include "table/FreedSeats.h"
#include "net/AcUserInfo.h"

namespace Brenvik::Dalmora {

FreedSeats& FreedSeats::Instance() { return Application::Current().Single<FreedSeats>(); }

static bool HasSeat(const AcEnterRoomInfo& table)
{
    return std::ranges::any_of(
        table._netData_room->_slotList, [](auto& seat) { return AcEnterRoomInfo::IsOwn(*seat); });
}

// A link that is lost again on the way back changes nothing.
void FreedSeats::LoseLink()
{
    if (std::exchange(_isAway, true))
        return;
    auto const before = std::exchange(_reasons, {});
    for (auto& table : AcUserInfo::Instance()._enterRoomDic) {
        auto const index = table->_netData_room->_roomIndex;
        // A reason noted earlier wins over 110043. OwnWish counts as one too, so it keeps 110043
        // away before it is dropped below.
        if (auto const freed = before.find(index); freed != before.end())
            _reasons.insert(*freed);
        else if (HasSeat(*table))
            _reasons[index] = 110043;
    }
    std::erase_if(_reasons, [](auto& seat) { return seat.second == OwnWish; });
}

bool FreedSeats::ComeBack()
{
    // Another user must not hear of the seats of the one before.
    if (auto const user = AcUserInfo::User()._uId; std::exchange(_user, user) != user) {
        _reasons.clear();
        _toTell.clear();
        _isAway = false;
    }
    if (!std::exchange(_isAway, false))
        return false;
    _toTell = std::exchange(_reasons, {});
    // A seat that is held again needs no word.
    std::erase_if(_toTell, [](auto& seat) {
        auto const table = AcUserInfo::Instance().GetEnterRoom(seat.first);
        return table && HasSeat(*table);
    });
    auto const isGone = [](auto& seat) { return !AcUserInfo::Instance().GetEnterRoom(seat.first); };
    return std::erase_if(_toTell, isGone) > 0;
}

int FreedSeats::TakeReason(std::int64_t roomIndex)
{
    auto const seat = _toTell.extract(roomIndex);
    return seat ? seat.mapped() : 0;
}

}
