/*
 * Shows a player on a seat whose place on the screen depends on the slot. Init fills in the
 * person, the balances and the last action, and then watches the place; a change moves the panel,
 * its cards and its chips through StandAt. The flag `cardOpen` lets CardOpen show a hand once, and
 * the methods that reset the cards for a new place or turn clear it, so that they can be opened
 * again.
 */
#include "table_view/seats/TeenPattiNetPlayerInfo.h"
#include "engine/Layout.h"
#include "net/AcUserInfo.h"
#include "table_view/TableRules.h"
#include "table_view/TeenPattiRoomInfo.h"
#include "ui/text/FontManager.h"

namespace Brenvik::Dalmora {

static Registered<TeenPattiNetPlayerInfo> const registerTeenPattiNetPlayerInfo{"TeenPattiNetPlayerInfo"};

void TeenPattiNetPlayerInfo::Init(Player& player, RoomInfo& view)
{
    TeenPattiPlayerInfo::Init(player, view);
    ShowWho();
    ShowBalances();
    ShowLastAction();
    JoinSeat();
    auto const& record = *room->roomInfo;
    // If this seat's turn is already running, it is started here without a notice.
    if (record._currentRoundState == eRoundState::STATE_USERTURN
        && record._netData_room->_currentTurnSlotNumber == Seat()._number)
        Turn(nullptr);
    // StandAt uses only the slot. The point is in the pair so that a moved place counts as a
    // change even when the slot stays the same.
    disposalbles.Watch(
        [this] {
            int const slot = this->player ? this->player->slotNumber : 0;
            // A slot without a place gives the zero point, and StandAt then leaves the panel where
            // it is.
            auto const place = dynamic_cast<TeenPattiRoomInfo&>(*roomInfo).SeatPlace(slot);
            // Another shape of the screen moves it, seen from the middle of the table.
            return std::pair{slot, place ? Object().Parent()->World().Inverse().Point(place->WorldPosition()) : Vec3{}};
        },
        [this](auto const& place) { StandAt(place.first); });
    // Gifts need the own player to sit at the table too. `room` is tested because the watch may
    // run when there is none.
    if (_giftButton)
        disposalbles.Watch([this] { return room && room->AttendMe && MayThrowEmoticons(); },
            [this](bool may) { _giftButton->Object().SetActive(may); });
}

void TeenPattiNetPlayerInfo::ShowWho()
{
    auto const& user = Seat()._userInfo;
    _balanceImage->SetImage(ModeOf(*room).GameCategory, room->roomInfo->_netData_room->_roomDataId);
    _friend->SetActive(std::ranges::any_of(
        AcUserInfo::Instance()._friendList, [&user](auto& one) { return one->_friendUserUId == user._uId; }));
    FontManager::Instance().ForceConvert(*_name, user._nickName);
    // The own picture comes from the account and not from the seat's record, so it is right even
    // if the two differ.
    bool const isOwn = user._uId == AcUserInfo::User()._uId;
    auto const& own = AcUserInfo::User();
    _pictureLoader->SetPicture(isOwn ? own._pictureDataId : user._pictureDataId, isOwn ? own._userId : user._userId);
}

void TeenPattiNetPlayerInfo::StandAt(int slot)
{
    auto& view = dynamic_cast<TeenPattiRoomInfo&>(*roomInfo);
    // Each of the three places may be missing on its own; that part then keeps its position.
    if (auto const place = view.SeatPlace(slot))
        Object().SetWorldPosition(place->WorldPosition());
    if (auto const place = view.HandPlace(slot))
        _playerCardSet->Object().SetWorldPosition(place->WorldPosition());
    if (auto const place = view.BetPlace(slot); place && _betChip)
        _betChip->Object().SetWorldPosition(place->WorldPosition());
    _playerCardSet->Reset(); // its cards follow
    // Cards that lay open have to be opened again after the reset. The flag is cleared first,
    // because CardOpen does nothing while it is set.
    if (std::exchange(cardOpen, false))
        Reveal(true);
}

void TeenPattiNetPlayerInfo::CardSee()
{
    if (_stateEffect)
        _stateEffect->OnEffect(LastAction::TYPE::SEEN, false, false);
}

Routine TeenPattiNetPlayerInfo::CardOpen(bool skip)
{
    // HandOf gives null until the cards are there. The test of `player` ends the wait if the seat
    // is emptied meanwhile.
    while (player && !HandOf(*room, Seat()._number)) // the cards may come a moment later
        co_await NextFrame{};
    // Of several routines waiting for the same hand, only the first to get here opens it.
    if (player && !std::exchange(cardOpen, true)) {
        int const seat = Seat()._number;
        _playerCardSet->CardOpen(skip, {*HandOf(*room, seat), JokersOf(*room, seat), ModeOf(*room).GameType});
    }
}

void TeenPattiNetPlayerInfo::UserTurn(bool skip)
{
    TeenPattiPlayerInfo::UserTurn(skip);
    // Goes together with the reset below: with the flag still set, the cards could not be opened
    // at the result.
    cardOpen = false;
    _playerCardSet->Reset();
}

void TeenPattiNetPlayerInfo::GameResult(bool skip)
{
    TeenPattiPlayerInfo::GameResult(skip);
    auto const& table = *room->roomInfo->_netData_room;
    // A hand that ends without a showdown keeps its cards covered, and the seat then gets no
    // winner's mark here either.
    if (!IsInHand() || table._showDownType == eShowDownType::TYPE_NONE)
        return;
    Reveal(true);
    bool const hasWon = HasWon(*room, Seat()._number);
    // Marks the cards as lost after the reveal has been asked for; the winner gets the optional
    // sign instead.
    if (!hasWon)
        _playerCardSet->SetLose();
    if (_win)
        _win->SetActive(hasWon);
}

void TeenPattiNetPlayerInfo::GameEnd(bool skip)
{
    TeenPattiPlayerInfo::GameEnd(skip);
    _playerCardSet->GameEnd(skip);
}

void TeenPattiNetPlayerInfo::Reset()
{
    // The cards are cleared before the base class resets the seat, and the object is switched off
    // last.
    _playerCardSet->Reset();
    TeenPattiPlayerInfo::Reset();
    Object().SetActive(false);
}

}
