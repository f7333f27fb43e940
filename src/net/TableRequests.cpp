#include "net/TableRequests.h"
#include "net/AcNetFacade.h"
#include "net/AcUserInfo.h"
#include "protocol/game/RoomEntry.h"
#include "protocol/lobby/MultiTable.h"

using namespace protocol::frontend;

// Takes the user from the table that the answer names to the new one.
static void ChangeTable(auto& answer)
{
    auto& state = AcUserInfo::Instance();
    state.RemoveEnterRoom(answer._leaveRoomIndex);
    state.AddEnterRoom(answer._game_server_session_key, answer._multiGameOrder, answer._roomInfo);
}

// Answered twice: first whether the switch goes ahead, then with the new table.
void SendPacket_req_roomSwitchingEnter(std::uint64_t sessionKey, std::int64_t roomIndex, bool gradeUpSwitching,
    ResultCallback middle, EntryCallback final_)
{
    using NewTable = game::AcNetData_SCRes_RoomSwitchingEnter;
    game::AcNetData_CSReq_RoomSwitchingEnter request;
    request._server_session_key = sessionKey;
    request._roomIndex = roomIndex;
    request._gradeUpSwitching = gradeUpSwitching;
    AcNetFacade::Instance().Ask<game::AcNetData_SCRes_RoomSwitchingEnterEnable>(
        request, [roomIndex, middle](auto& answer) {
            if (answer._result != eGameResult::RESULT_OK)
                AcNetFacade::Instance().Forget(NewTable::_packet_id_(), roomIndex);
            middle(answer._result);
        });
    AcNetFacade::Instance()
        .Expect<NewTable>(
            [final_](auto& answer) {
                final_(answer._result, answer._roomInfo->_roomIndex, answer._recommendGameRoomDataId);
            },
            ChangeTable<NewTable>)
        .room = roomIndex;
}

// Nothing answers, so the slot changes at once.
void SendPacket_req_autoSave(int number, bool isAuto)
{
    lobby::AcNetData_CSReq_AutoInfoSave request;
    request._number = static_cast<std::uint8_t>(number);
    request._auto = isAuto;
    AcNetFacade::Instance().Tell(request);
    for (auto& slot : AcUserInfo::User()._multiSlotInfoList)
        if (slot->_number == number)
            slot->_autoUse = isAuto;
}
