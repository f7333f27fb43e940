#include "data/tables/GameConfigTable.h"
#include "data/tables/GameEmoticonTable.h"
#include "net/AcNetPacket_dispatcher_game.h"
#include "net/AcUserInfo.h"
#include "protocol/game/Betting.h"
#include "protocol/game/Hand.h"
#include "protocol/game/Talk.h"

using namespace protocol::frontend::game;
using namespace Brenvik::Dalmora::Table;

// One hand at a table: its rounds, turns, bets and cards.

static DateTime InSeconds(double seconds)
{
    return AcUserInfo::ServerDateTime().AddMilliseconds(static_cast<std::int64_t>(seconds * 1000));
}
static DateTime InSeconds(eConfigType limit) { return InSeconds(GameConfigTable::Instance().GetConfigValue(limit)); }

// A server may send any number, so the sum may leave the range: then it begins again at the other end.
static void Grow(auto& sum, auto more) { (void)__builtin_add_overflow(sum, more, &sum); }

static bool NotifyRoomGameStart(AcEnterRoomInfo& entered, AcNetData_SCNotify_RoomGameStart& notice)
{
    if (!entered.Seat(notice._dealerSlotNumber))
        return false;
    entered._netData_room->_dealerSlotNumber = notice._dealerSlotNumber;
    entered._netData_room->_totalPot = 0;
    entered._bettingEnable = true;
    return true;
}

static bool NotifyRoomGameEnd(AcEnterRoomInfo&, AcNetData_SCNotify_RoomGameEnd&) { return true; }

static bool NotifyRoundState(AcEnterRoomInfo& entered, AcNetData_SCNotify_RoundState& notice)
{
    auto& room = *entered._netData_room;
    entered._currentRoundState = notice._roundState;
    switch (notice._roundState) {
    case eRoundState::STATE_GAMESTART:
        entered.StartHand();
        break;
    case eRoundState::STATE_SIDESHOW:
        room._turnEndDateTime = InSeconds(eConfigType::TYPE_SIDESHOWLIMITTIME);
        break;
    case eRoundState::STATE_ALLINPOTLIMIT:
    case eRoundState::STATE_ALLIN:
        room._turnEndDateTime = InSeconds(eConfigType::TYPE_ALLINLIMITTIME);
        break;
    case eRoundState::STATE_GAMEEND:
        room._totalPot = 0;
        break;
    default:
        break;
    }
    return true;
}

static bool NotifyCurrentTurn(AcEnterRoomInfo& entered, AcNetData_SCNotify_CurrentTurn& notice)
{
    if (!entered.Seat(notice._currentTurnSlotNumber))
        return false;
    auto& room = *entered._netData_room;
    room._currentTurnSlotNumber = notice._currentTurnSlotNumber;
    room._totalPot = notice._totalPot;
    room._circleCount = notice._circleCount;
    room._turnEndDateTime = InSeconds(room._turnLimitSecond);
    return true;
}

static void StartAllIn(AcEnterRoomInfo& entered, const AcNetData_SCNotify_Betting& notice)
{
    entered._netData_room->_allInActiveSlotNumber = notice._slotNumber;
    entered._netData_room->_allInChipSlotList = notice._allInChipSlotList;
    for (auto& seat : entered._netData_room->_slotList)
        seat->_allInAccept = seat->_number == notice._slotNumber;
}

static bool StartSideShow(AcEnterRoomInfo& entered, const AcNetData_SCNotify_Betting& notice)
{
    if (!entered.Seat(notice._sideShowSrcSlotNumber) || !entered.Seat(notice._sideShowDstSlotNumber))
        return false;
    entered._netData_room->_sideShowSrcSlotNumber = notice._sideShowSrcSlotNumber;
    entered._netData_room->_sideShowDstSlotNumber = notice._sideShowDstSlotNumber;
    entered._sideShowResult = false;
    entered._sideShowAccept = false;
    return true;
}

static bool NotifyBetting(AcEnterRoomInfo& entered, AcNetData_SCNotify_Betting& notice)
{
    auto const seat = entered.Seat(notice._slotNumber);
    if (!seat || (notice._bettingType == eBettingType::TYPE_SIDESHOW && !StartSideShow(entered, notice)))
        return false;
    auto& room = *entered._netData_room;
    room._totalPot = notice._totalPot;
    room._stakeChip = notice._stakeBalance;
    room._prevBettingBalance = notice._bettingBalance;
    seat->_userInfo._balance = notice._bettingUserBalance;
    Grow(seat->_totalBettingBalance, notice._bettingBalance);
    seat->_prevBettingBalance = notice._bettingBalance;
    if (notice._bettingType == eBettingType::TYPE_FOLD)
        seat->_fold = true;
    if (notice._bettingType == eBettingType::TYPE_ALLIN || notice._bettingType == eBettingType::TYPE_ALLINPOTLIMIT)
        StartAllIn(entered, notice);
    return true;
}

static bool NotifyBettingEnable(AcEnterRoomInfo& entered, AcNetData_SCNotify_BettingEnable& notice)
{
    entered._bettingEnable = notice._bettingEnable;
    return true;
}

template <class Notice>
static bool SeeCards(AcEnterRoomInfo& entered, Notice& notice)
{
    auto const seat = entered.Seat(notice._slotNumber);
    if (seat)
        seat->_cardSee = true;
    return seat != nullptr;
}

static bool NotifySideShowAccept(AcEnterRoomInfo& entered, AcNetData_SCNotify_SideShowAccept& notice)
{
    if (!entered.Seat(notice._sideShowSrcSlotNumber) || !entered.Seat(notice._sideShowDstSlotNumber))
        return false;
    entered._sideShowResult = true;
    entered._sideShowAccept = notice._accept;
    entered._sideShowGameResultType = notice._gameResultType;
    return true;
}

static bool NotifyAllInAccept(AcEnterRoomInfo& entered, AcNetData_SCNotify_AllInAccept& notice)
{
    auto const seat = entered.Seat(notice._allInUserSlotNumber);
    if (!seat)
        return false;
    if (notice._accept) {
        seat->_allInAccept = true;
        entered._netData_room->_totalPot = notice._totalPot;
    }
    return true;
}

static bool NotifyAnimation(AcEnterRoomInfo& entered, AcNetData_SCNotify_Animation& notice)
{
    auto const thrower = entered.Seat(notice._srcSlotNumber), target = entered.Seat(notice._dstSlotNumber);
    if (!thrower || !target)
        return false;
    thrower->_userInfo._balance = notice._userSafeChip;
    auto const emoticon = GameEmoticonTable::Instance().GetData(notice._animationId);
    if (!emoticon)
        return false;
    auto& shown = target->_emoticonList;
    if (emoticon->EmoticonType == eEmoticonType::TYPE_CLEAR)
        shown.clear();
    else if (std::ranges::find(shown, notice._animationId) == shown.end())
        shown.push_back(notice._animationId);
    return true;
}

static bool NotifyDealerTip(AcEnterRoomInfo& entered, AcNetData_SCNotify_DealerTip& notice)
{
    auto const seat = entered.Seat(notice._slotNumber);
    if (seat)
        seat->_userInfo._balance = notice._userSafeChip;
    return seat != nullptr;
}

static bool NotifyShowDownType(AcEnterRoomInfo& entered, AcNetData_SCNotify_ShowDownType& notice)
{
    entered._netData_room->_showDownType = notice._showDownType;
    return true;
}

static bool NotifyCardReceive(AcEnterRoomInfo& entered, AcNetData_SCNotify_CardReceive& notice)
{
    if (!entered.Seat(notice._slotNumber))
        return false;
    entered.ReceiveCards(notice._slotNumber, notice._deckInfo, notice._deckInfo_joker);
    return true;
}

// No notice tells what has gone back after a short all-in. The pot is what the winners share, but for an odd chip.
static void LowerPotToWin(AcEnterRoomInfo& entered)
{
    auto& pot = entered._netData_room->_totalPot;
    auto const share = entered._winnerReceiveBalance;
    auto const winners = std::ssize(entered._winnerSlotNumberList);
    if (winners > 0 && share > 0 && share < pot / winners)
        pot = share * winners;
}

static bool NotifyGameResult(AcEnterRoomInfo& entered, AcNetData_SCNotify_GameResult& notice)
{
    std::erase_if(notice._winnerSlotNumberList, [&](int seat) { return !entered.Seat(seat); });
    std::erase_if(notice._penaltyInfoList, [&](auto& penalty) { return !entered.Seat(penalty._number); });
    entered._winnerReceiveBalance = notice._winnerReceiveBalance;
    entered._winnerSlotNumberList = notice._winnerSlotNumberList;
    entered._leaguePointList = notice._leaguePointList;
    entered._penaltyInfoList = notice._penaltyInfoList;
    LowerPotToWin(entered);
    if (!entered.IsPlay())
        return true;
    int const ownSeat = entered.SeatOf(AcUserInfo::User()._uId)->_number;
    bool const hasWon = std::ranges::count(notice._winnerSlotNumberList, ownSeat) > 0;
    Grow(hasWon ? AcUserInfo::User()._winCount : AcUserInfo::User()._loseCount, 1);
    return true;
}

void AcNetPacket_dispatcher_game::RegisterHandNotices()
{
    RegisterOfTable(NotifyRoomGameStart, NotifyRoomGameEnd, NotifyRoundState, NotifyCurrentTurn, NotifyBetting,
        NotifyBettingEnable, SeeCards<AcNetData_SCNotify_CardSee>, SeeCards<AcNetData_SCNotify_ForceCardSee>,
        NotifySideShowAccept, NotifyAllInAccept, NotifyAnimation, NotifyDealerTip, NotifyShowDownType,
        NotifyCardReceive, NotifyGameResult);
}
