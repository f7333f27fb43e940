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

void IndianPokerRoom::Init(Entered record, int)
{
    roomInfoList.clear();
    roomInfo = std::move(record);
    SetGameDataId();
    auto const seats = roomInfo->_netData_room->_slotList;
    auto const own = roomInfo->SeatOf(AcUserInfo::User()._uId);
    selfSeatNumber = own ? own->_number : -1;
    for (auto& seat : seats)
        if (seat->_state != eRoomSlotState::STATE_WAIT)
            AddPlayer(seat);
    if (auto const player = GetPlayer(roomInfo->_netData_room->_currentTurnSlotNumber);
        player && roomInfo->_currentRoundState == eRoundState::STATE_USERTURN) {
        game::AcNetData_SCNotify_CurrentTurn const notice{};
        player->SetPlayerState(ePlayerState::STATE_TURN, &notice);
    }
    CountPlayers();
}

void IndianPokerRoom::AddPlayer(const std::shared_ptr<AcNetData_RoomSlotInfo>& seat)
{
    bool const isOwn = AcEnterRoomInfo::IsOwn(*seat);
    auto& player = Object().AddChild("IndianPokerPlayer").Add<IndianPokerPlayer>();
    player.Init(*this, seat, isOwn ? 0 : 1);
    _players.emplace_back(&player);
    if (!isOwn)
        return;
    mainPlayer = &player;
    AttendMe = true;
}

void IndianPokerRoom::JoinPlayer(const std::shared_ptr<AcNetData_RoomSlotInfo>& seat)
{
    AddPlayer(seat);
    ForViews([&](RoomInfo& view) { view.JoinPlayer(seat); });
}

// The dispatcher has brought the seat's record up to date.
void IndianPokerRoom::SetPlayerSlot(const game::AcNetData_SCNotify_RoomSlotInfo& notice)
{
    int const number = notice._roomSlotInfo->_number;
    auto const state = notice._roomSlotInfo->_state;
    if (state == eRoomSlotState::STATE_WAIT)
        FreeSeat(number);
    else if (state == eRoomSlotState::STATE_ATTEND && !GetPlayer(number))
        TakeSeat(number);
    CountPlayers();
}

void IndianPokerRoom::TakeSeat(int number)
{
    auto const seats = roomInfo->_netData_room->_slotList;
    auto const seat = std::ranges::find_if(seats, [number](auto& it) { return it->_number == number; });
    if (seat == seats.end())
        return;
    if (AcEnterRoomInfo::IsOwn(**seat))
        selfSeatNumber = number;
    JoinPlayer(*seat);
}

void IndianPokerRoom::FreeSeat(int number)
{
    if (auto const player = GetPlayer(number)) {
        player->SetRoomSlotState(eRoomSlotState::STATE_WAIT);
        std::erase_if(_players, [](auto& it) { return !it; });
    }
    if (number != selfSeatNumber)
        return;
    mainPlayer = nullptr;
    AttendMe = false;
    selfSeatNumber = -1;
}

void IndianPokerRoom::CountPlayers()
{
    GamePlayerCount =
        static_cast<int>(std::ranges::count_if(_players, [](auto& player) { return IsPlaying(*player->slotInfo); }));
    AttendPlayerCount = static_cast<int>(std::ranges::count_if(
        _players, [](auto& player) { return player->slotInfo->_state != eRoomSlotState::STATE_WAIT; }));
}

void IndianPokerRoom::PlayerTurn(const game::AcNetData_SCNotify_CurrentTurn& notice)
{
    auto const players = _players;
    for (auto& player : players)
        if (player->slotInfo->_number == notice._currentTurnSlotNumber)
            player->SetPlayerState(ePlayerState::STATE_TURN, &notice);
        else if (IsPlaying(*player->slotInfo))
            player->SetPlayerState(ePlayerState::STATE_WAIT, &notice);
}

bool IndianPokerRoom::BettingPlayer(const game::AcNetData_SCNotify_Betting& notice)
{
    bool const isPack = notice._bettingType == eBettingType::TYPE_FOLD;
    if (auto const player = GetPlayer(notice._slotNumber);
        player && player->slotInfo->_state == eRoomSlotState::STATE_GAMEPLAY)
        player->SetPlayerState(isPack ? ePlayerState::STATE_PACK : ePlayerState::STATE_BET, &notice);
    if (isPack)
        CountPlayers();
    ForViews([this](RoomInfo& view) { view.SetPotChip(roomInfo->_netData_room->_totalPot); });
    return false;
}

void IndianPokerRoom::SetPlayerChip(const game::AcNetData_SCNotify_RoomSlotUserBalanceInfo& notice)
{
    for (auto& entry : notice._roomSlotUserBalanceInfoList)
        if (auto const player = GetPlayer(entry._number))
            player->SetChip(entry._balance);
}

void IndianPokerRoom::BalanceMaxLimitFix()
{
    ForViews([](RoomInfo& view) { view.CalculateBalace(); });
}

const Table::GameIndianPokerTableData& IndianPokerRoom::Stakes() const
{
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
    gamePlayGoodsType = !isForPoints ? TYPE_CHIP : Stakes().PlayQPType == ePlayQPType::TYPE_QP ? TYPE_QP : TYPE_SQP;
    ForViews([](RoomInfo& view) { view.SetGameDataId(); });
}

const AcNetData_RoomSlotInfo* IndianPokerRoom::OwnSeat() const { return roomInfo->SeatOf(AcUserInfo::User()._uId); }

const AcNetData_RoomSlotInfo* IndianPokerRoom::OtherSeat() const
{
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

void IndianPokerRoom::KeepHistory()
{
    AcNetData_RoomCardHistoryInfo hand;
    for (auto& seat : roomInfo->_netData_room->_slotList)
        if (CardAt(*seat) >= 0)
            hand._cardInfoList.push_back(
                {{}, seat->_number, roomInfo->_userDeckList[seat->_number].front()._cardList.front()});
    roomInfo->_netData_room->_cardHistory.push_back(hand);
}

void IndianPokerRoom::DeckShuffleCardReceive(bool skip)
{
    if (!skip)
        roomInfo->_netData_room->_cardHistory.clear();
}

void IndianPokerRoom::GameResult(bool skip)
{
    if (!skip)
        KeepHistory();
}

// While the player switches, the object carries on: see TableSwitch.
void IndianPokerRoom::RoomEnd(bool skip)
{
    disposalbles.Clear();
    RemoveEvent();
    _players.clear();
    mainPlayer = nullptr;
    AttendMe = false;
    AttendPlayerCount = 0;
    InGameManager::Instance().RemoveRoom(roomInfo->_netData_room->_roomIndex);
    if (!skip)
        Object().Destroy();
}

void IndianPokerRoom::ForceExitRoom(const game::AcNetData_SCNotify_RoomForceLeave& notice)
{
    ShowForcedLeave(notice, Mode().Id, {this, [this] { SetRoundState(eRoundState::STATE_END, false); }});
}

void IndianPokerRoom::SwitchingRoom(bool isGradeUp) { TableSwitch::ToAnother(*this, isGradeUp); }

}
