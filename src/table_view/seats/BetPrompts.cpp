/*
 * Puts the questions of side show and all-in to the own player and sends the answers to the
 * server. There are two boxes: _betEventBox asks the one who must decide, _betEventFrom tells the
 * one who asked that the others are deciding. Both Ask and the notices only open a box; Close
 * hides the two together.
 */
#include "table_view/seats/BetPrompts.h"
#include "data/PlayerPrefsManager.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "engine/device/Device.h"
#include "engine/Layout.h"
#include "foundation/Format.h"
#include "net/TableRequests.h"
#include "table/StakesGoods.h"
#include "table_view/TableRules.h"

namespace Brenvik::Dalmora {

static Registered<BetPrompts> const registerBetPrompts{"BetPrompts"};

void VibrateIfWanted()
{
    if (PlayerPrefsManager::Instance().onVibrate())
        Device::Instance().Vibrate();
}

using Table::Sentence;

// Somebody who has left the seat meanwhile has no name any more.
static std::string NameAt(const Room& room, int seat)
{
    auto const record = SeatRecord(room, seat);
    return record ? record->_userInfo._nickName : "";
}

void BetPrompts::Ask(const std::string& question, Answer answer)
{
    VibrateIfWanted();
    // Builds the action for one button: it first passes on yes or no, then calls answered().
    auto const choose = [this, answer](bool accepts) {
        return [this, answer, accepts] {
            answer(accepts);
            answered();
        };
    };
    _betEventBox->OnEventBox(question, this, choose(true), choose(false));
}

void BetPrompts::SideShow(const Room& room)
{
    auto const& table = *room.roomInfo->_netData_room;
    int const own = room.selfSeatNumber, asking = table._sideShowSrcSlotNumber, asked = table._sideShowDstSlotNumber;
    auto const key = room.roomInfo->_gameServerSessionKey;
    // If seat 4 asks seat 2, seat 2 gets the question, seat 4 gets the notice, and the other seats
    // see nothing.
    if (own == asked)
        Ask(Orvo::Format(Sentence(110003), NameAt(room, asking)),
            [key, index = table._roomIndex](bool accepts) { SendPacket_req_sideShowAccept(key, index, accepts, {}); });
    else if (own == asking)
        _betEventFrom->OnEventBox(Orvo::Format(Sentence(110001), NameAt(room, asked)));
}

// At the pot limit the server does not say what accepting costs.
static std::string AllInQuestion(const Room& room, BetPrompts::AllIn kind)
{
    auto const& table = *room.roomInfo->_netData_room;
    auto const name = NameAt(room, table._allInActiveSlotNumber);
    if (kind == BetPrompts::AllIn::PotLimit)
        return Orvo::Format(Sentence(110058), name);
    auto const& amounts = table._allInChipSlotList;
    // A negative seat number becomes a huge one in this cast and fails the comparison below, so
    // the amount stays empty and nothing is read past the list.
    auto const own = static_cast<std::size_t>(room.selfSeatNumber);
    return Orvo::Format(
        Sentence(110059), name, own < amounts.size() ? AmountOf(room.gamePlayGoodsType, amounts[own]) : "");
}

void BetPrompts::AskAllIn(const Room& room, AllIn kind)
{
    auto const& table = *room.roomInfo->_netData_room;
    // Whoever went all-in is only told about it and is not asked.
    if (room.selfSeatNumber == table._allInActiveSlotNumber)
        return _betEventFrom->OnEventBox(Sentence(kind == AllIn::NoLimit ? 110057 : 110056));
    if (auto const own = SeatRecord(room, room.selfSeatNumber); own && own->_allInAccept)
        return; // answered before the link was lost
    // Both kinds of all-in are answered with the same request; they differ only in the question.
    Ask(AllInQuestion(room, kind),
        [key = room.roomInfo->_gameServerSessionKey, index = table._roomIndex](
            bool accepts) { SendPacket_req_allInAccept(key, index, accepts, {}); });
}

void BetPrompts::Close()
{
    _betEventBox->Object().SetActive(false);
    _betEventFrom->Object().SetActive(false);
}

}
