/*
 * Holds the state of a two-seat table and passes changes on to its views. A bet notice becomes a
 * player state and a new pot, table rows give the stakes and the kind of money, and finished hands
 * go into the card history of the room record. Whatever concerns cards goes through CardAt, which
 * decides whether this client knows a face.
 */
#include "indian_poker/IndianPokerRoom.h"
#include "engine/SceneObject.h"
#include "indian_poker/ForcedLeave.h"
#include "indian_poker/IndianPokerPlayer.h"
#include "net/AcUserInfo.h"
#include "table/InGameManager.h"
#include "table/RoomInfo.h"
#include "table/TableSwitch.h"

namespace Brenvik::Dalmora {

static RoomOf<IndianPokerRoom> const indianPokerRoom{eGameCategory::CATEGORY_INDIANPOKER, "IndianPokerRoom"};

IndianPokerRoom::IndianPokerRoom() { FollowAllRounds(*this); }

Player& IndianPokerRoom::MakePlayer() { return Object().AddChild("IndianPokerPlayer").Add<IndianPokerPlayer>(); }

bool IndianPokerRoom::BettingPlayer(const game::AcNetData_SCNotify_Betting& notice)
{
    bool const isPack = notice._bettingType == eBettingType::TYPE_FOLD;
    // A seat that isn't in the hand keeps its state, but the pot is still passed to the views
    // below.
    if (auto const player = GetPlayer(notice._slotNumber);
        player && player->slotInfo->_state == eRoomSlotState::STATE_GAMEPLAY)
        player->SetPlayerState(isPack ? ePlayerState::STATE_PACK : ePlayerState::STATE_BET, &notice);
    // The fold has been set by now, so the count is made with it.
    if (isPack)
        CountPlayers();
    ForViews([this](RoomInfo& view) { view.SetPotChip(roomInfo->_netData_room->_totalPot); });
    return false;
}

void IndianPokerRoom::BalanceMaxLimitFix()
{
    ForViews([](RoomInfo& view) { view.CalculateBalace(); });
}

const Table::GameIndianPokerTableData& IndianPokerRoom::Stakes() const
{
    // Static, because a reference to it leaves the function.
    static Table::GameIndianPokerTableData const unknown;
    auto const row = Table::GameIndianPokerTable::Instance().GetData(roomInfo->_netData_room->_roomDataId);
    return row ? *row : unknown;
}

const Table::GameModeTableData& IndianPokerRoom::Mode() const
{
    static Table::GameModeTableData const unknown;
    auto const row = Table::GameModeTable::Instance().GetData(Stakes().GameModeId);
    return row ? *row : unknown;
}

void IndianPokerRoom::SetGameDataId()
{
    using enum eGamePlayGoodsType;
    bool const isForPoints = Mode().GamePlayGoodsType == eItemType::TYPE_QUOVAPOINT;
    // Without points it is TYPE_CHIP, whatever PlayQPType says; with points, TYPE_QP gives TYPE_QP
    // and any other value TYPE_SQP. It has to be set before the views are told, as they read it to
    // write the boot.
    gamePlayGoodsType = !isForPoints ? TYPE_CHIP : Stakes().PlayQPType == ePlayQPType::TYPE_QP ? TYPE_QP : TYPE_SQP;
    ForViews([](RoomInfo& view) { view.SetGameDataId(); });
}

const AcNetData_RoomSlotInfo* IndianPokerRoom::OwnSeat() const { return roomInfo->SeatOf(AcUserInfo::User()._uId); }

const AcNetData_RoomSlotInfo* IndianPokerRoom::OtherSeat() const
{
    // For somebody who only watches, no seat is the own one, so the first taken seat is the
    // answer.
    for (auto& seat : roomInfo->_netData_room->_slotList)
        if (seat->_state != eRoomSlotState::STATE_WAIT && !AcEnterRoomInfo::IsOwn(*seat))
            return seat.get();
    return nullptr;
}

// What stands in for a hidden card has no rank.
int IndianPokerRoom::CardAt(int seat) const
{
    auto const& decks = roomInfo->_userDeckList;
    if (seat < 0 || seat >= std::ssize(decks) || decks[seat].empty())
        return -1;
    auto const& deck = decks[seat].front();
    bool const isKnown = deck._genealogyType != eGenealogyType::TYPE_NONE && !deck._cardList.empty();
    return isKnown ? deck._cardList.front().CardIndex() : -1;
}

int IndianPokerRoom::OtherCard() const
{
    // Goes by the known card and not by the seat's state, as OtherSeat does, so a seat that is
    // waiting again still counts while its deck is there.
    for (auto& seat : roomInfo->_netData_room->_slotList)
        if (CardAt(*seat) >= 0 && !AcEnterRoomInfo::IsOwn(*seat))
            return CardAt(*seat);
    return -1;
}

void IndianPokerRoom::KeepHistory()
{
    AcNetData_RoomCardHistoryInfo hand;
    // A result from CardAt of 0 or more also means that the deck and its card list aren't empty,
    // which both front() calls need. Seats with a hidden card are left out, so a hand may have one
    // entry or none.
    for (auto& seat : roomInfo->_netData_room->_slotList)
        if (CardAt(*seat) >= 0)
            hand._cardInfoList.push_back(
                {{}, seat->_number, roomInfo->_userDeckList[seat->_number].front()._cardList.front()});
    roomInfo->_netData_room->_cardHistory.push_back(hand);
}

void IndianPokerRoom::DeckShuffleCardReceive(bool skip)
{
    // The record covers the hands since the last shuffle. With skip it is left as it is.
    if (!skip)
        roomInfo->_netData_room->_cardHistory.clear();
}

void IndianPokerRoom::GameResult(bool skip)
{
    if (!skip)
        KeepHistory();
}

void IndianPokerRoom::RoomEnd(bool skip)
{
    ForgetPlayers();
    if (!skip)
        Object().Destroy();
}

void IndianPokerRoom::ForceExitRoom(const game::AcNetData_SCNotify_RoomForceLeave& notice)
{
    // The table ends when the callback runs, not when the notice arrives. It passes skip as false,
    // which RoomEnd needs to destroy the object.
    ShowForcedLeave(notice, Mode().Id, {this, [this] { SetRoundState(eRoundState::STATE_END, false); }});
}

void IndianPokerRoom::SwitchingRoom(bool isGradeUp) { TableSwitch::ToAnother(*this, isGradeUp); }

}
