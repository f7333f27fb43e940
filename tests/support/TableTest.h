#pragma once
#include "net/TableRequests.h"
#include "support/SessionTest.h"
#include "table/GameBetManager.h"
#include "table/InGameManager.h"
#include "table/TeenPattiPlayer.h"
#include "table/TeenPattiRoom.h"

// A client at the practice server's tables, without any picture of them.
class TableTest : public SessionTest {
protected:
    void SetUp() override;
    void OpenLobby(); // with the managers of the game scene, but no windows

    static constexpr int classic = 10101, joker = 10201, muflis = 10202, ak47 = 10203;
    void Enter(int gameModeId, int roomDataId = 0, int order = 0, std::int64_t buyIn = 0);
    void MakeRoom(std::int64_t roomIndex, int order = 0);
    void WaitForOwnTurn();

    // What the server has.
    practice::Tables::Room& ServerRoom();
    practice::Table& Table() { return *ServerRoom().table; }
    int OwnSeat() { return Table().SeatOf(AcUserInfo::User()._uId); }

    Brenvik::Dalmora::TeenPattiPlayer& Own();
    Brenvik::Dalmora::GameBetManager& Bets() { return *Own().gameBetManager; }
    const AcNetData_RoomInfo& Record() const { return *room->roomInfo->_netData_room; }

    // Requests of a kind that have reached the server since CountRequests.
    template <class Request>
    void CountRequests()
    {
        server->Befall<Request>({.times = manyTimes});
    }
    template <class Request>
    int RequestCount()
    {
        return manyTimes - server->faults.at(Request::_packet_id_()).times;
    }
    static constexpr int manyTimes = 1'000'000;

    // While nothing is under way, the client's table must be the server's.
    void ExpectSameTable();

    Ref<Brenvik::Dalmora::Room> room;
};
