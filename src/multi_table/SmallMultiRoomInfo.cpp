#include "engine/Layout.h"
#include "table/BaseGameSlot.h"
#include "table/Room.h"
#include "table/TeenPattiEvents.h"

namespace Brenvik::Dalmora {

namespace {
// Of a table beside the one that fills the screen: nothing but the own cards.
class SmallMultiRoomInfo final : public RoomInfo, public ITeenPattiRoomEvent {
public:
    SmallMultiRoomInfo() { FollowAllRounds(*this); }

    // One step a frame, so that everything is where the next step expects it.
    Routine SettingRoomInfo() override
    {
        using enum eRoundState;
        auto const now = room->roomInfo->_currentRoundState;
        bool const isAfterDeal = now == STATE_USERTURN || now == STATE_SIDESHOW || now == STATE_SHOWDOWN;
        bool const isPlaying = room->roomInfo->_netData_room->_state == eRoomState::STATE_GAMEPLAY;
        if (isPlaying && !isAfterDeal && now != STATE_DEFAULTCARDRECEIVE)
            co_return; // its cards appear with the next deal
        if (isPlaying) {
            SetRoundState(STATE_GAMESTART, true);
            co_await NextFrame{};
        }
        if (isPlaying && room) { // the deal may be over by now
            SetRoundState(STATE_DEFAULTCARDRECEIVE, true);
            co_await NextFrame{};
        }
        if (room)
            SetRoundState(room->roomInfo->_currentRoundState, true);
    }

private:
    void RoomEnd(bool skip) override
    {
        Reset();
        room = nullptr;
        if (_gameSlot)
            _gameSlot->LeaveWindow(skip);
    }
};
}
static Registered<SmallMultiRoomInfo> const registerSmallMultiRoomInfo{"SmallMultiRoomInfo"};

}
