/*
 * Shows the state of the table and turns its rounds into banners, sounds, the show-down, the
 * history and orders to the 3D stage. Init binds the view to a room, seats whoever is there and
 * starts SettingRoomInfo, which replays the rounds a latecomer has missed. After that the round
 * callbacks drive it until RoomEnd calls Reset. Cards are shown only when BothCards knows the two
 * faces, so show-down and history stay empty for a watcher.
 */
#include "indian_poker/IndianPokerRoomInfo.h"
#include "data/PlayerPrefsManager.h"
#include "data/tables/GameSoundTable.h"
#include "engine/Layout.h"
#include "indian_poker/OpenIndianPokerInfo.h"
#include "indian_poker/PointText.h"
#include "net/FriendRequests.h"
#include "net/ReconnectManager.h"
#include "table/BaseGameSlot.h"
#include "table_view/LevelLightmapData.h"
#include "table_view/TableRules.h"
#include "table_view/windows/InGameMenuUI.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

static Registered<IndianPokerRoomInfo> const registerIndianPokerRoomInfo{"IndianPokerRoomInfo"};

using enum eRoundState;

// Rows of GameSoundTable, which PlaySound turns into a path.
enum { duelStarts = 10003, duelOver = 10014, duelWon = 10015, showDownDrum = 10033 };

IndianPokerRoomInfo::IndianPokerRoomInfo() { FollowAllRounds(*this); }

void IndianPokerRoomInfo::Start()
{
    _gameInfoButton->OnClick(this, [this] { ShowRules(0); });
}

void IndianPokerRoomInfo::Init(Room& itsRoom)
{
    // Has to come first: Table(), Record() and the steps below read through it.
    room = &itsRoom;
    _calculateMessage->SetActive(false);
    BindMenu();
    SetGameDataId();
    ShowPot();
    if (auto const own = Table().OwnSeat())
        _historyPanel->SetHIstorySlot(own->_number, Record()._cardHistory);
    SwitchingRoom(false);
    if (LevelLightmapData::HasInstance())
        LevelLightmapData::Instance().LoadLightingScenario(Table().Stakes().RoomPrefab);
    _objectTransform->Init(Table(), *this);
    // A copy, so the loop has a list of its own that keeps the seats alive, whatever joining sets
    // off.
    auto const seats = Record()._slotList;
    for (auto& seat : seats)
        if (seat->_state != eRoomSlotState::STATE_WAIT)
            JoinPlayer(seat);
    // The rules open unasked at a plain entry, but not in multi play or after a reconnect.
    if (!PlayerPrefsManager::Instance().isPlayMulti && !ReconnectManager::Instance().reconnect)
        ShowRules(5);
    StartRoutine(SettingRoomInfo());
    bool const isPrivate = Record()._roomOpenType == eRoomOpenType::TYPE_PRIVATE;
    SendPacket_req_userStateInfo(isPrivate ? eUserState::STATE_PRIVATE : eUserState::STATE_INGAME);
}

void IndianPokerRoomInfo::BindMenu()
{
    UIManager::Instance()
        .GetUIWindow<InGameMenuUI>(eGameUI::InGameMenu_UI)
        .Init({
            .changed = eUserUpdateType::TYPE_QUOVAPOINT,
            .room = room,
            .gameSlot = _gameSlot,
            .minValue = Table().Stakes().BootQP,
            .gameModeId = Table().Stakes().GameModeId,
        });
}

void IndianPokerRoomInfo::ShowRules(float seconds) const
{
    if (room)
        UIManager::Instance().OpenUI(OpenIndianPokerInfo{Record()._roomIndex, seconds});
}

// One step a frame, so that everything is where the next step expects it.
Routine IndianPokerRoomInfo::SettingRoomInfo()
{
    // Who enters during STATE_USERTURN gets STATE_GAMESTART, a frame later
    // STATE_DEFAULTCARDRECEIVE, and after another frame the turn. Who enters during
    // STATE_DEFAULTCARDRECEIVE stops after the second step. In a running game, rounds not named
    // here replay nothing.
    auto const now = room->roomInfo->_currentRoundState;
    if (Record()._state != eRoomState::STATE_GAMEPLAY) {
        SetRoundState(RoundOutsideHands(*room), true);
        co_return;
    }
    bool const isDealt = now == STATE_USERTURN || now == STATE_SHOWDOWN;
    if (!isDealt && now != STATE_DEFAULTCARDRECEIVE && now != STATE_DECKSHUFFLECARDRECEIVE)
        co_return;
    SetRoundState(STATE_GAMESTART, true);
    co_await NextFrame{};
    // The view may have been reset during the frame, so room is tested again after each wait.
    if (!room)
        co_return;
    SetRoundState(STATE_DEFAULTCARDRECEIVE, true);
    co_await NextFrame{};
    // Reads the round anew instead of using now, because the game may have moved on during the two
    // frames.
    if (isDealt && room)
        SetRoundState(room->roomInfo->_currentRoundState, true);
}

void IndianPokerRoomInfo::JoinPlayer(const std::shared_ptr<AcNetData_RoomSlotInfo>& seat)
{
    auto const player = room->GetPlayer(seat->_number);
    if (!player)
        return;
    // The own seat has a fixed panel, another one takes the first inactive panel of the pool. If
    // none is free, the player still gets a body on the stage.
    if (AcEnterRoomInfo::IsOwn(*seat))
        _mainPlayerInfo->Init(*player, *this);
    else if (auto const free =
                 std::ranges::find_if(_playerStatePool, [](auto& panel) { return !panel->Object().SelfActive(); });
             free != _playerStatePool.end())
        (*free)->Init(*player, *this);
    _objectTransform->JoinPlayer(*player);
}

void IndianPokerRoomInfo::ShowPot()
{
    // A pot below zero counts as 0 and so stays hidden.
    auto const pot = std::max<std::int64_t>(0, Record()._totalPot);
    _potChip->FixBalanceValue(room->gamePlayGoodsType, pot);
    _potChip->Object().SetActive(pot > 0);
}

void IndianPokerRoomInfo::SetPotChip(std::int64_t value)
{
    constexpr float untilChipsAreThere = 1.97f;
    // A pot of zero or less is hidden and its number set to 0, so the old amount can't come back
    // with the next hand.
    _potChip->Object().SetActive(value > 0);
    if (value > 0)
        _potChip->SetBalanceValue(room->gamePlayGoodsType, value, untilChipsAreThere);
    else
        _potChip->FixBalanceValue(room->gamePlayGoodsType, 0);
}

void IndianPokerRoomInfo::SetGameDataId()
{
    WritePoints(*_bootAmountValue, room->gamePlayGoodsType, Table().Stakes().BootQP);
}

void IndianPokerRoomInfo::CalculateBalace()
{
    // Any kind but TYPE_SQP, chips included, shows _moveQP.
    bool const isSilver = room->gamePlayGoodsType == eGamePlayGoodsType::TYPE_SQP;
    _moveSQP->SetActive(isSilver);
    _moveQP->SetActive(!isSilver);
    _calculateMessage->SetActive(true);
}

// Also called at the start and the end of a hand and by Reset, to put the start panel away.
void IndianPokerRoomInfo::RoomNone(bool) { _startGameInfo->Object().SetActive(false); }

void IndianPokerRoomInfo::Ready(bool) { _startGameInfo->OnPanel(*room); }

void IndianPokerRoomInfo::GameStart(bool skip)
{
    _objectTransform->GiveDealerMark(skip);
    RoomNone(skip);
    if (!skip)
        PlaySound(duelStarts);
}

void IndianPokerRoomInfo::DeckShuffleCardReceive(bool)
{
    _objectTransform->Shuffle();
    _historyPanel->ResetHIstorySlot();
}

std::optional<IndianPokerRoomInfo::Faces> IndianPokerRoomInfo::BothCards() const
{
    // An own card of -1 and another of 7 give no pair, and neither does a missing own seat.
    // Callers then do nothing.
    auto const own = Table().OwnSeat();
    if (!own || Table().CardAt(*own) < 0 || Table().OtherCard() < 0)
        return {};
    return Faces{Table().CardAt(*own), Table().OtherCard()};
}

void IndianPokerRoomInfo::ShowCards(bool skip)
{
    if (auto const cards = BothCards())
        _indianPokerShow->SetShow(cards->own, cards->other, skip);
}

void IndianPokerRoomInfo::ShowDown(bool skip)
{
    // With skip the drum and the banner are left out, but the cards are still shown.
    if (!skip) {
        PlaySound(showDownDrum);
        PlayBanner("6_show");
    }
    ShowCards(skip);
}

// Passes true whatever the argument is, so this round goes straight to the end of the show.
void IndianPokerRoomInfo::ShowDownSkip(bool) { ShowCards(true); }

void IndianPokerRoomInfo::AddToHistory()
{
    if (auto const cards = BothCards())
        _historyPanel->SetHIstorySlot(cards->own, cards->other);
}

void IndianPokerRoomInfo::GameResult(bool)
{
    // SetPotChip clears just the number; the chips on the table are moved by PayWinner.
    _indianPokerShow->CloseShow();
    SetPotChip(0);
    if (auto const own = Table().OwnSeat())
        TellResult(*own);
    AddToHistory();
    _objectTransform->PayWinner();
}

void IndianPokerRoomInfo::TellResult(const AcNetData_RoomSlotInfo& own)
{
    // A seat outside the hand gets the neutral sound and no banner.
    if (own._state != eRoomSlotState::STATE_GAMEPLAY)
        return PlaySound(duelOver);
    auto const& record = *room->roomInfo;
    // Winners are looked up before penalties: a seat in both lists gets the winner's banner.
    if (std::ranges::count(record._winnerSlotNumberList, own._number)) {
        PlayBanner("1_win");
        return PlaySound(duelWon);
    }
    bool const hasPenalty =
        std::ranges::any_of(record._penaltyInfoList, [&own](auto& penalty) { return penalty._number == own._number; });
    PlayBanner(hasPenalty ? "4_penalty" : "2_lose");
}

void IndianPokerRoomInfo::DrawGameResult(bool)
{
    // The number of the pot stays as well, until GameEnd sets it to 0.
    _indianPokerShow->CloseShow();
    PlayBanner("3_draw");
    AddToHistory();
}

void IndianPokerRoomInfo::GameEnd(bool skip)
{
    SetPotChip(0);
    // With one player left or none, the mark goes back to the dealer. With two it stays until the
    // next start gives it away.
    if (room->AttendPlayerCount <= 1)
        _objectTransform->TakeDealerMark();
    _indianPokerShow->CloseShow();
    CloseBanner();
    _objectTransform->ClearPot();
    RoomNone(skip);
}

void IndianPokerRoomInfo::RoomEnd(bool skip)
{
    Reset();
    if (_gameSlot)
        _gameSlot->LeaveWindow(skip);
}

void IndianPokerRoomInfo::PlayBanner(const std::string& motion)
{
    // The former banner has to stop first, or two routines would drive the same skeleton.
    _banner.Stop();
    _banner = StartRoutine(_directSkeleton->OnSkeleton(motion, false, 0));
}

void IndianPokerRoomInfo::CloseBanner()
{
    _banner.Stop();
    _directSkeleton->CloseSkeleton();
}

void IndianPokerRoomInfo::PlaySound(int id) { _soundPlayer->Play(Table::GameSoundTable::Instance().GetSoundPath(id)); }

void IndianPokerRoomInfo::Reset()
{
    // Taken before RoomInfo::Reset, because Table() needs the room and the name is wanted at the
    // end to unload what Init loaded.
    auto const design = room.InMemory() ? Table().Stakes().RoomPrefab : "";
    RoomInfo::Reset();
    _indianPokerShow->CloseShow();
    CloseBanner();
    _objectTransform->Reset();
    _potChip->Object().SetActive(false);
    CloseStandUpMessage();
    SwitchingRoom(false);
    RoomNone(true);
    // Runs on LevelLightmapData and not on this view, which is being given up.
    if (LevelLightmapData::HasInstance())
        LevelLightmapData::Instance().StartRoutine(LevelLightmapData::Instance().UnLoadSceneCoroutine(design));
}

}
