/*
 * Runs the full-screen view of a table, adding the stage, the menu, sounds, lighting and the offer
 * of another table to what the base class shows. Init ties the view to a room, sets up the watches
 * and brings in whoever already sits there. From then on each round handler lets the base class
 * act first and then adds its own part. Reset clears the stage, the offer and the pot, and has the
 * lighting scene unloaded.
 */
#include "table_view/TeenPattiMainRoomInfo.h"
#include "data/PlayerPrefsManager.h"
#include "data/tables/GameConfigTable.h"
#include "data/tables/GameSoundTable.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "engine/Layout.h"
#include "net/FriendRequests.h"
#include "net/ReconnectManager.h"
#include "table_view/LevelLightmapData.h"
#include "table_view/TableRules.h"
#include "table_view/windows/InGameMenuUI.h"
#include "ui/MessageBoxManager.h"
#include "ui/open/OpenGameInfo.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

static Registered<TeenPattiMainRoomInfo> const registerTeenPattiMainRoomInfo{"TeenPattiMainRoomInfo"};

enum { handStarts = 10003, handOver = 10014, handWon = 10015 };

void TeenPattiMainRoomInfo::Init(Room& room)
{
    // Set first, since Record(), BindMenu and the watches below read it.
    this->room = &room;
    BindMenu();
    SetGameDataId();
    ShowPot();
    _qPBoost->SetQPBoost(StakesOf(room).QPBoosterEvent, Record()._roomOpenType);
    SwitchingRoom(false);
    if (LevelLightmapData::HasInstance())
        LevelLightmapData::Instance().LoadLightingScenario(StakesOf(room).RoomPrefab);
    // Follows the own seat number, so sitting down or standing up turns the table; -1 stands for
    // no seat.
    disposalbles.Watch([this] { return this->room ? this->room->selfSeatNumber : -1; },
        [this](int) { _objectTransform->SetPlayerTransform(this->room->GetSlotNumbers()); });
    Stage().Init(room, *this);
    // A copy of the list, so that a change to the record while players join cannot upset the loop.
    auto const seats = Record()._slotList;
    for (auto& seat : seats)
        if (seat->_state != eRoomSlotState::STATE_WAIT)
            JoinPlayer(seat);
    // The routine may go on over later frames, so the lines below can run before it is finished.
    StartRoutine(SettingRoomInfo());
    SendPacket_req_userStateInfo(IsPrivate(room) ? eUserState::STATE_PRIVATE : eUserState::STATE_INGAME);
    Welcome();
    disposalbles.Watch(
        [this] {
            // Both states decide whether the player may invite friends, so a change of either has
            // to lay out the seat buttons again.
            return std::pair{Record()._state, Record()._privateRoomPlayState};
        },
        [this](auto) { SetAttendPlayerCount(); });
}

void TeenPattiMainRoomInfo::JoinPlayer(const std::shared_ptr<AcNetData_RoomSlotInfo>& seat)
{
    TeenPattiRoomInfo::JoinPlayer(seat);
    Stage().JoinPlayer(*seat);
}

void TeenPattiMainRoomInfo::SetAttendPlayerCount()
{
    TeenPattiRoomInfo::SetAttendPlayerCount();
    _frontPortrait->SetActive(!room->AttendMe);
}

void TeenPattiMainRoomInfo::BindMenu()
{
    auto const leastBalance = Table::GameConfigTable::Instance().GetConfigValue(eConfigType::TYPE_MINBUYIN);
    UIManager::Instance()
        .GetUIWindow<InGameMenuUI>(eGameUI::InGameMenu_UI)
        .Init({
            .changed = room->gamePlayGoodsType == eGamePlayGoodsType::TYPE_CHIP ? eUserUpdateType::TYPE_CHIP
                                                                                : eUserUpdateType::TYPE_QUOVAPOINT,
            .room = room,
            .gameSlot = _gameSlot,
            .minValue = static_cast<std::int64_t>(leastBalance),
            .gameModeId = StakesOf(*room).GameModeId,
        });
}

void TeenPattiMainRoomInfo::Welcome()
{
    // 0 means that there is nothing to offer. Reset puts it back to 0, so that an old offer does
    // not follow the view to its next table.
    if (recommandRoomDataId == 0)
        return ShowRules();
    auto const goThere = [this] {
        CloseOffer();
        room->RecommandEnterRoom(recommandRoomDataId);
    };
    auto const stay = [this] {
        CloseOffer();
        ShowRules();
    };
    _offer = MessageBoxManager::Instance().OnMessageBoxUI(this,
        {.message = Table::Sentence(110096),
            .yes{Table::Sentence(30011), goThere},
            .no{Table::Sentence(30010), stay},
            .entrance = MessageBox::Entrance::AtOnce});
}

void TeenPattiMainRoomInfo::CloseOffer()
{
    // _offer is emptied before the window is closed, so a further call, as from Ready after the
    // player has answered, does nothing.
    if (auto const offer = std::exchange(_offer, nullptr))
        UIManager::Instance().CloseUI(*offer);
}

void TeenPattiMainRoomInfo::ShowRules()
{
    // Whoever plays several tables or is reconnecting is spared the rules.
    if (!PlayerPrefsManager::Instance().isPlayMulti && !ReconnectManager::Instance().reconnect)
        UIManager::Instance().OpenUI(OpenGameInfo{Record()._roomIndex, 5});
}

void TeenPattiMainRoomInfo::PlaySound(int id)
{
    if (_soundPlayer)
        _soundPlayer->Play(Table::GameSoundTable::Instance().GetSoundPath(id));
}

void TeenPattiMainRoomInfo::Ready(bool skip)
{
    TeenPattiRoomInfo::Ready(skip);
    // An offer that is still unanswered is dropped once the table gets ready for a hand.
    CloseOffer();
}

void TeenPattiMainRoomInfo::GameStart(bool skip)
{
    TeenPattiRoomInfo::GameStart(skip);
    Stage().StartHand();
    RoomNone(skip); // the countdown is over
    if (!skip)
        PlaySound(handStarts);
}

void TeenPattiMainRoomInfo::GameResult(bool skip)
{
    TeenPattiRoomInfo::GameResult(skip);
    Stage().PayWinners();
    auto const own = SeatRecord(*room, room->selfSeatNumber);
    // A seated player who is not in the hand hears handOver, a winner handWon; whoever played and
    // lost, or only watches, hears neither.
    if (own && !IsPlaying(*own))
        PlaySound(handOver);
    else if (own && HasWon(*room, own->_number))
        PlaySound(handWon);
}

void TeenPattiMainRoomInfo::GameEnd(bool skip)
{
    TeenPattiRoomInfo::GameEnd(skip);
    Stage().ClearPot();
    CloseBanner();
    RoomNone(skip);
}

void TeenPattiMainRoomInfo::Reset()
{
    // Read before anything is reset, because the unloading at the end needs the name, and only if
    // the room still exists.
    auto const design = room.InMemory() ? StakesOf(*room).RoomPrefab : "";
    TeenPattiRoomInfo::Reset();
    Stage().Reset();
    CloseOffer();
    recommandRoomDataId = 0;
    _potChip->Object().SetActive(false);
    CloseStandUpMessage();
    HideSeatButtons();
    RoomNone(true);
    // Started on LevelLightmapData, so the unloading belongs to that object and not to the view
    // being reset.
    if (LevelLightmapData::HasInstance())
        LevelLightmapData::Instance().StartRoutine(LevelLightmapData::Instance().UnLoadSceneCoroutine(design));
}

}
