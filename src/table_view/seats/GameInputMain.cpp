/*
 * Adds the dealer's tip to the betting bar, and for the master of a private table the start and
 * stop of play. Taps send requests to the server, and a watch on MasterControls brings the room's
 * state back onto the controls. The watches share the base class's group, which GameInput::Init
 * clears, so the base Init has to run before they are added.
 */
#include "table_view/seats/GameInputMain.h"
#include "data/tables/GameSoundTable.h"
#include "engine/Layout.h"
#include "net/TableRequests.h"
#include "table_view/TableRules.h"
#include "ui/sound/UISoundManager.h"

namespace Brenvik::Dalmora {

static Registered<GameInputMain> const registerGameInputMain{"GameInputMain"};

using enum ePrivateRoomPlayState;

void GameInputMain::Start()
{
    _dealerTipButton->OnClick(this, [this] {
        auto const& table = *player->room->roomInfo;
        SendPacket_req_dealerTip(table._gameServerSessionKey, table._netData_room->_roomIndex);
    });
    _gameStopToggle->OnChange(this, [this](bool stops) {
        UISoundManager::Instance().Play(Table::GameSoundTable::Instance().GetSoundPath(10001));
        SetPlayState(stops ? STATE_STOP : STATE_PLAY);
    });
    _gameStartButton->OnClick(this, [this] {
        SetPlayState(STATE_PLAY);
        // Set silently, since the toggle's handler would send STATE_PLAY a second time.
        _gameStopToggle->SetSilently(false);
    });
    GameInput::Start();
}

void GameInputMain::SetPlayState(ePrivateRoomPlayState state)
{
    if (!player)
        return;
    auto const& table = *player->room->roomInfo;
    SendPacket_req_roomPrivatePlayStateChange(table._gameServerSessionKey, table._netData_room->_roomIndex, state, {});
}

// Start and stop are never offered together. Without a player, or at a table that is not private,
// everything is false.
GameInputMain::Master GameInputMain::MasterControls() const
{
    if (!player || !IsPrivate(*player->room))
        return {};
    auto const& table = *player->room->roomInfo->_netData_room;
    bool const isMaster = table._masterUserUId == player->slotInfo->_userInfo._uId;
    bool const isStopped = table._privateRoomPlayState == STATE_STOP;
    // A master sitting alone gets neither control, as does everyone who is not the master.
    if (!isMaster || player->room->AttendPlayerCount < 2)
        return {.isStopped = isStopped};
    // Start appears only once the room waits. If the master stops during a hand, the stop toggle
    // stays, shown as on, and can still be taken back.
    bool const mayStart = table._state == eRoomState::STATE_WAIT && isStopped;
    return {mayStart, !mayStart, isStopped};
}

void GameInputMain::Init(TeenPattiPlayer& player)
{
    GameInput::Init(player);
    disposalbles.Watch([this] { return MasterControls(); },
        [this](Master master) {
            _gameStartButton->Object().SetActive(master.mayStart);
            _gameStopToggle->Object().SetActive(master.mayStop);
            // The state comes from the room here; setting it aloud would send it back as a new
            // request.
            _gameStopToggle->SetSilently(master.isStopped);
        });
    disposalbles.Watch([this] { return this->player && this->player->room->AttendMe; },
        [this](bool sits) { _dealerTipButton->Object().SetActive(sits); });
}

void GameInputMain::Reset()
{
    // The base ends the watches first, so none of them can show again what is hidden below.
    GameInput::Reset();
    _gameStopToggle->Object().SetActive(false);
    _gameStartButton->Object().SetActive(false);
    _dealerTipButton->Object().SetActive(false);
}

}
