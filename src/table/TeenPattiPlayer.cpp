/*
 * Carries one seat through a hand: it marks bets on the slot record, reckons whether a side show
 * or an all-in may be asked for, and keeps the own seat's outcome in the local history. Init has
 * to come first, since the rest reads slotInfo and room. From then on rounds arrive through the
 * handlers merged into the room, bets and folds through the player state that the room sets. The
 * room calls the SetCan methods for the own seat, and they leave their answers in public fields.
 */
#include "table/TeenPattiPlayer.h"
#include "data/GameDefine.h"
#include "data/PlayerPrefsManager.h"
#include "engine/After.h"
#include "engine/SceneObject.h"
#include "net/AcUserInfo.h"
#include "table/AllInRules.h"
#include "table/GameBetManager.h"
#include "table/HistoryManager.h"
#include "table/TeenPattiRoom.h"
#include "ui/AppEvent.h"

namespace Brenvik::Dalmora {

TeenPattiPlayer::TeenPattiPlayer()
{
    using enum eRoundState;
    FollowRounds(*this, {STATE_GAMESTART, STATE_GAMERESULT, STATE_END});
    FollowWholePlayer(*this);
    roomSlotStateHandler[eRoomSlotState::STATE_WAIT] = {this, [this] { RoomSlotWait(); }};
    roomSlotStateHandler[eRoomSlotState::STATE_ATTEND] = {this, [this] { RoomSlotAttend(); }};
}

void TeenPattiPlayer::Init(Room& itsRoom, std::shared_ptr<AcNetData_RoomSlotInfo> seat, int slot)
{
    SetRoomSlotState(eRoomSlotState::STATE_ATTEND);
    slotNumber = slot;
    slotInfo = std::move(seat);
    room = &itsRoom;
    // The slot depends on where the user sits, so it is worked out again when selfSeatNumber
    // changes.
    disposalbles.Watch(
        [this] { return room->selfSeatNumber; }, [this](int) { slotNumber = room->GetSlotNumber(slotInfo->_number); });
    // Without this the room's rounds would not reach the seat.
    MergeHandlers(room->roomStateHandlers, roomStateHandlers);
    if (!IsOwn())
        return;
    gameBetManager = &Object().Add<GameBetManager>();
    gameBetManager->Init(*this);
}

void TeenPattiPlayer::Reset()
{
    Player::Reset();
    Object().Destroy();
}

bool TeenPattiPlayer::IsOwn() const { return AcEnterRoomInfo::IsOwn(*slotInfo); }
TeenPattiRoom& TeenPattiPlayer::GetRoom() const { return static_cast<TeenPattiRoom&>(*room); }

// FindSideShow may give no answer and leave the last one standing, so the side show fields must be
// cleared here, or one hand's answer could last into the next.
void TeenPattiPlayer::GameStart(bool)
{
    slotInfo->_prevBettingType = ePrevBettingType::TYPE_NONE;
    sideShowSeatNumber = -1;
    canSideShow = canNoLimitAllIn = canPotLimitAllIn = false;
    SetPlayerState(ePlayerState::STATE_WAIT);
}

// The old mark stays for types not listed. TeenPattiRoom::PlayBet sends a fold and an accepted
// all-in to other states, so neither comes here as a bet.
void TeenPattiPlayer::Bet(const AcNetData_base* notice)
{
    using enum eBettingType;
    using Mark = ePrevBettingType;
    auto& mark = slotInfo->_prevBettingType;
    switch (static_cast<const game::AcNetData_SCNotify_Betting&>(*notice)._bettingType) {
    case TYPE_ANTE:
        mark = Mark::TYPE_BLINDCALL;
        break;
    case TYPE_CALL:
        mark = slotInfo->_cardSee ? Mark::TYPE_SEECALL : Mark::TYPE_BLINDCALL;
        break;
    case TYPE_RAISE:
        mark = slotInfo->_cardSee ? Mark::TYPE_SEERAISE : Mark::TYPE_BLINDRAISE;
        break;
    case TYPE_SIDESHOW:
        mark = Mark::TYPE_SIDESHOW;
        break;
    case TYPE_SHOW:
        mark = Mark::TYPE_SHOW;
        break;
    case TYPE_ALLINPOTLIMIT:
    case TYPE_ALLIN:
        mark = Mark::TYPE_ALLIN;
        break;
    default:
        break;
    }
}

// Only the nearest player before the own seat can be asked, and in the blind rounds only one who has seen the cards.
std::optional<TeenPattiPlayer::SideShowTarget> TeenPattiPlayer::FindSideShow() const
{
    auto const& table = *room->roomInfo->_netData_room;
    // An empty target is a firm no and overwrites the last answer; the empty optional further down
    // leaves it as it was.
    if (slotInfo->_userInfo._balance < table._stakeChip)
        return SideShowTarget{};
    if (room->GamePlayerCount < 3 || !slotInfo->_cardSee)
        return {};
    for (int steps = 1; steps < GameDefine::maxPlayer; ++steps) {
        // Adding maxPlayer before the remainder keeps the number from going below 0: with 5 seats,
        // seat 1 looks at 0, 4, 3 and 2.
        auto const seat = (slotInfo->_number + GameDefine::maxPlayer - steps) % GameDefine::maxPlayer;
        auto const player = room->GetPlayer(seat);
        if (!player || !IsPlaying(*player->slotInfo))
            continue;
        // The search ends at the first seat in play, whether it can be asked or not. With a
        // _blindRoundMaxCount of 4, circle 4 is still blind and circle 5 is not.
        auto const isBlindRound = table._circleCount <= table._blindRoundMaxCount;
        return isBlindRound && !player->slotInfo->_cardSee ? SideShowTarget{} : SideShowTarget{seat, true};
    }
    return {};
}

TeenPattiPlayer::SideShowTarget TeenPattiPlayer::CanSideShow() const
{
    return FindSideShow().value_or(SideShowTarget{});
}

void TeenPattiPlayer::SetCanSideShow()
{
    if (auto const target = FindSideShow())
        sideShowSeatNumber = target->seat, canSideShow = target->isPossible;
}

void TeenPattiPlayer::SetCanNoLimitAllIn()
{
    canNoLimitAllIn = CanNoLimitAllIn(*room->roomInfo->_netData_room, *slotInfo, GetRoom().Stakes().MaxPotLimit);
}

void TeenPattiPlayer::SetCanPotLimitAllIn()
{
    canPotLimitAllIn = CanPotLimitAllIn(*room->roomInfo->_netData_room, *slotInfo, GetRoom().Stakes().MaxPotLimit);
}

void TeenPattiPlayer::Pack(const AcNetData_base*)
{
    if (!IsOwn())
        return;
    Remember(-slotInfo->_totalBettingBalance, false);
    Announce(AppEvent{"play_result"});
}

void TeenPattiPlayer::GameResult(bool skip)
{
    if (skip || !IsOwn() || !IsPlaying(*slotInfo))
        return; // with skip, it was remembered when it happened
    auto const& table = *room->roomInfo;
    auto const isWon = std::ranges::count(table._winnerSlotNumberList, slotInfo->_number) > 0;
    // A winner who receives 500 after betting 200 is remembered with 300, a loser with -200.
    Remember((isWon ? table._winnerReceiveBalance : 0) - slotInfo->_totalBettingBalance, isWon);
}

// On this device only, and only while several tables are played at once.
void TeenPattiPlayer::Remember(std::int64_t value, bool isWon) const
{
    if (room->gamePlayGoodsType != eGamePlayGoodsType::TYPE_CHIP || !PlayerPrefsManager::Instance().isPlayMulti)
        return;
    auto const& table = *room->roomInfo;
    if (auto const hand = ResultOf(table, slotInfo->_number, value, isWon); hand && HistoryManager::HasInstance())
        HistoryManager::Instance().AddRoomHistory(
            table._netData_room->_roomIndex, table._netData_room->_roomDataId, table._multiGameOrder, *hand);
    // gameBetManager is set at the own seat only; Pack and GameResult both turn other seats away
    // before they call this.
    for (auto& slot : AcUserInfo::User()._multiSlotInfoList)
        if (slot->_number == table._multiGameOrder && slot->_autoUse)
            gameBetManager->AddAutoHistory(slot->_autoSettingSelectNumber, GetRoom().Stakes().GameModeId, isWon);
}

}
