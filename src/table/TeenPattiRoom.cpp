/*
 * Turns the server's notices into states of the seats, and passes on to the views what they have
 * to show. A bet, a seen card, a turn or a change of seats or balance also has the own seat's
 * options reckoned anew. Rounds come in through the handlers that the constructor fills. The
 * warning of a low balance is worked out here from the pot, the number of players and the own
 * balance, and the end round destroys the object unless it is skipped.
 */
#include "table/TeenPattiRoom.h"
#include "engine/After.h"
#include "engine/SceneObject.h"
#include "foundation/logging/Debug.h"
#include "net/AcUserInfo.h"
#include "table/InGameManager.h"
#include "table/RoomInfo.h"
#include "table/StakesGoods.h"
#include "table/TableSwitch.h"
#include "table/TeenPattiPlayer.h"
#include "ui/AppEvent.h"
#include "ui/open/OpenGameResult.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

static RoomOf<TeenPattiRoom> const teenPattiRoom{eGameCategory::CATEGORY_TEENPATTI, "TeenPattiRoom"};

TeenPattiRoom::TeenPattiRoom() { FollowAllRounds(*this); }

void TeenPattiRoom::Init(Entered record, int multiGameOrder)
{
    SeatedRoom::Init(std::move(record), multiGameOrder);
    SetAttendPlayerCount();
    SetPlayerChipAlret();
}

Player& TeenPattiRoom::MakePlayer() { return Object().AddChild("TeenPattiPlayer").Add<TeenPattiPlayer>(); }

void TeenPattiRoom::SetPlayerSlot(const game::AcNetData_SCNotify_RoomSlotInfo& notice)
{
    SeatedRoom::SetPlayerSlot(notice);
    SetAttendPlayerCount();
    SetPlayerChipAlret();
    ReckonOwnSeat();
}

void TeenPattiRoom::PlayerTurn(const game::AcNetData_SCNotify_CurrentTurn& notice)
{
    ReckonOwnSeat(); // in a later circle, more can be asked for a side show
    SeatedRoom::PlayerTurn(notice);
}

void TeenPattiRoom::SetPlayerChip(const game::AcNetData_SCNotify_RoomSlotUserBalanceInfo& notice)
{
    SeatedRoom::SetPlayerChip(notice);
    ReckonOwnSeat(Reckon::AllIn);
    SetPlayerChipAlret();
}

// Without an own seat in play nothing is touched, so the flags keep their last values until
// TeenPattiPlayer::GameStart clears them.
void TeenPattiRoom::ReckonOwnSeat(Reckon what) const
{
    if (!mainPlayer || !IsPlaying(*mainPlayer->slotInfo))
        return;
    auto& own = static_cast<TeenPattiPlayer&>(*mainPlayer);
    if (what == Reckon::All)
        own.SetCanSideShow();
    own.SetCanPotLimitAllIn();
    own.SetCanNoLimitAllIn();
}

void TeenPattiRoom::CardSeen(int seat)
{
    if (auto const player = GetPlayer(seat)) {
        // The flag must be set before the reckoning below, which reads it. Another seat's cards
        // matter too: in the blind rounds a neighbour can be asked for a side show only once this
        // is true.
        player->slotInfo->_cardSee = true;
        player->CardSee();
    }
    ReckonOwnSeat();
}

void TeenPattiRoom::CardSee(const game::AcNetData_SCNotify_ForceCardSee& notice) { CardSeen(notice._slotNumber); }
void TeenPattiRoom::CardSee(const game::AcNetData_SCNotify_CardSee& notice) { CardSeen(notice._slotNumber); }

bool TeenPattiRoom::BettingPlayer(const game::AcNetData_SCNotify_Betting& notice)
{
    auto const player = GetPlayer(notice._slotNumber);
    // Taken before PlayBet changes the state, so that the own fold still returns true at the end.
    auto const isPlaying = player && player->slotInfo->_state == eRoomSlotState::STATE_GAMEPLAY;
    if (isPlaying)
        PlayBet(*player, notice);
    // This and the views' pot are brought up to date even if the seat is empty or not in play.
    ReckonOwnSeat();
    ForViews([this](RoomInfo& view) { view.SetPotChip(roomInfo->_netData_room->_totalPot); });
    SetPlayerChipAlret();
    return isPlaying && notice._slotNumber == selfSeatNumber;
}

void TeenPattiRoom::PlayBet(Player& player, const game::AcNetData_SCNotify_Betting& notice)
{
    switch (notice._bettingType) {
    case eBettingType::TYPE_FOLD:
        player.SetPlayerState(ePlayerState::STATE_PACK, &notice);
        // Counted at once, as BettingPlayer goes on to reckon a side show and a share of the pot
        // from the number of players.
        return CountPlayers();
    case eBettingType::TYPE_ALLINACCEPT:
        return player.SetPlayerState(ePlayerState::STATE_ALLIN, &notice);
    default:
        return player.SetPlayerState(ePlayerState::STATE_BET, &notice);
    }
}

// All hear of a side show between others; one with the user concerns its two seats only.
void TeenPattiRoom::SideShowResult(const game::AcNetData_SCNotify_SideShowAccept& notice)
{
    int const asker = notice._sideShowSrcSlotNumber, asked = notice._sideShowDstSlotNumber;
    if (!notice._accept) {
        // A refusal changes the state of the asker only; the one who refused keeps theirs.
        if (auto const player = GetPlayer(asker))
            player->SetPlayerState(ePlayerState::STATE_SIDESHOWREFUSE, &notice);
        return;
    }
    // A user without a seat has a negative number, which must not match one in the notice. If
    // seats 2 and 4 compare and the user sits in 4, those two get STATE_SIDESHOWON; if the user
    // sits in 1, each seat in play gets STATE_SIDESHOWOFF.
    auto const isOwn = selfSeatNumber >= 0 && (selfSeatNumber == asker || selfSeatNumber == asked);
    // The loop runs over a copy, so it stays valid even if a change of state alters _players.
    auto const players = _players;
    for (auto& player : players) {
        auto const seat = player->slotInfo->_number;
        if (player->slotInfo->_state == eRoomSlotState::STATE_GAMEPLAY && (!isOwn || seat == asker || seat == asked))
            player->SetPlayerState(isOwn ? ePlayerState::STATE_SIDESHOWON : ePlayerState::STATE_SIDESHOWOFF, &notice);
    }
}

void TeenPattiRoom::DealerTip(const game::AcNetData_SCNotify_DealerTip& notice)
{
    if (auto const player = GetPlayer(notice._slotNumber))
        player->DealerTip(notice._userSafeChip);
    ForViews([](RoomInfo& view) { view.DealerTip(); });
}

void TeenPattiRoom::Emoticon(const game::AcNetData_SCNotify_Animation& notice)
{
    if (auto const sender = GetPlayer(notice._srcSlotNumber))
        sender->SetChip(notice._userSafeChip); // who has paid for it
    ForViews([&](RoomInfo& view) { view.Emoticon(notice); });
}

void TeenPattiRoom::ChangeMaster() { SetAttendPlayerCount(); }

void TeenPattiRoom::ForceStandUpPlayer(int reason)
{
    ForViews([reason](RoomInfo& view) { view.OnStandUpMessage(reason); });
}

void TeenPattiRoom::ShowDownType(const game::AcNetData_SCNotify_ShowDownType& notice)
{
    ForViews([&](RoomInfo& view) { view.ShowDownType(notice._showDownType); });
}

void TeenPattiRoom::SetAttendPlayerCount()
{
    ForViews([](RoomInfo& view) { view.SetAttendPlayerCount(); });
}

const Table::GameModeTableData* TeenPattiRoom::Mode() const
{
    return Table::GameModeTable::Instance().GetData(Stakes().GameModeId);
}

void TeenPattiRoom::SetGameDataId()
{
    // Stakes() dereferences roomTableData without a check, so an id that the table lacks gets this
    // empty row. It is static because the pointer outlives the call.
    static Table::GameRoomTableData const unknown;
    auto const stakes = Table::GameRoomTable::Instance().GetData(roomInfo->_netData_room->_roomDataId);
    roomTableData = stakes ? stakes : &unknown;
    // Has to follow roomTableData, which Stakes() reads, and to come before the views are told, so
    // that they find both set.
    gamePlayGoodsType = GoodsOf(Stakes());
    ForViews([](RoomInfo& view) { view.SetGameDataId(); });
}

// Whether the user can hardly pay for the own share of what is missing in the pot.
bool TeenPattiRoom::CheckMainPlayerChipAlret() const
{
    auto const& table = *roomInfo->_netData_room;
    if (table._potLimitOnOffType != ePotLimitOnOffType::TYPE_USE || GamePlayerCount <= 1 || !mainPlayer
        || !IsPlaying(*mainPlayer->slotInfo))
        return false;
    // The count is above 1 here, so the division holds. With a MaxPotLimit of 10000, a pot of 4000
    // and 3 players the share is 2000; a ChaalChipLimit of 500 then gives the warning at a balance
    // of 2500 or less.
    auto const share = (Stakes().MaxPotLimit - table._totalPot) / GamePlayerCount;
    auto const balance = mainPlayer->slotInfo->_userInfo._balance;
    return balance <= Stakes().ChaalChipLimit + share;
}

// The views are told of a no as well, so that a warning can go away again.
void TeenPattiRoom::SetPlayerChipAlret()
{
    ForViews([isLow = CheckMainPlayerChipAlret()](RoomInfo& view) { view.SetPlayerChipAlret(isLow); });
}

void TeenPattiRoom::GameStart(bool)
{
    if (!AttendMe)
        return;
    Announce(AppEvent{"play_start"});
    if (auto const mode = Mode())
        Announce(GamePlayed{mode->GameType});
}

void TeenPattiRoom::AnteBetting(bool)
{
    // The warning divides by the number of players, so they are counted first.
    CountPlayers();
    SetPlayerChipAlret();
}

void TeenPattiRoom::GameResult(bool)
{
    if (!AttendMe)
        return;
    Announce(AppEvent{"play_first"});
    Announce(AppEvent{"play_result"});
    if (AcUserInfo::User()._avatarDataId != -1)
        Announce(AppEvent{"5play_first"});
}

void TeenPattiRoom::RoomEnd(bool skip)
{
    // The players are forgotten first, so that the views don't count them any more when they are
    // told.
    ForgetPlayers();
    SetAttendPlayerCount();
    if (!skip)
        Object().Destroy();
}

void TeenPattiRoom::ForceExitRoom(const game::AcNetData_SCNotify_RoomForceLeave& notice)
{
    auto const changed = gamePlayGoodsType == eGamePlayGoodsType::TYPE_CHIP ? eUserUpdateType::TYPE_CHIP
                                                                            : eUserUpdateType::TYPE_QUOVAPOINT;
    // The window is opened before the end round, since that round runs RoomEnd without skip and
    // destroys this object. A total change of 0 opens none.
    if (notice._totalChangeBalance)
        UIManager::Instance().OpenUI(OpenGameResult{eGameCategory::CATEGORY_TEENPATTI, changed,
            notice._totalChangeBalance, notice._totalChangeQP, notice._totalChangeBuffQP, notice._totalDealerCostQP});
    SetRoundState(eRoundState::STATE_END, false);
}

void TeenPattiRoom::SwitchingRoom(bool isGradeUp) { TableSwitch::ToAnother(*this, isGradeUp); }

void TeenPattiRoom::RecommandEnterRoom(int roomDataId)
{
    // An id that the table doesn't know leaves the user where they are.
    if (auto const stakes = Table::GameRoomTable::Instance().GetData(roomDataId))
        TableSwitch::To(*this, stakes->GameModeId, roomDataId);
}

}
