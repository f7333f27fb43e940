#pragma once
#include "net/RequestPeer.h"
#include "protocol/game/Betting.h"
#include "protocol/game/RoomEntry.h"
#include "protocol/support/Channel.h"

// Entering tables, and what is done at them. What belongs to a table travels under the key of its AcEnterRoomInfo, and
// most of it names the table to its callback.

using EntryCallback = Callback<eGameResult, std::int64_t, int>; // the new table, and a stake level to recommend
using RoomCallback = Callback<eGameResult, std::int64_t>;

// A good answer adds the table to those that are entered, before its callback runs.
struct PrivateRoom {
    int gameModeDataId;
    bool isAutoBootChip;
    int gameRoomDataId; // the stake, where it is not automatic
    int turnLimitSecond;
    int blindLimitCount;
    bool isPotLimit;
    double latitude = 0, longitude = 0;
};
void SendPacket_req_roomPrivateCreate(const PrivateRoom& room, RoomCallback callback);

struct KnownRoom {
    std::int64_t roomIndex;
    int multiGameOrder;
    std::int64_t buyIn = 0;
    double latitude = 0, longitude = 0;
};
void SendPacket_req_roomEnter(const KnownRoom& room, RoomCallback callback);

// Lets the server choose a table: one of the game mode, or one of the given stakes. The ticket is an item's unique id.
struct QuickEntry {
    int multiGameOrder;
    int gameModeDataId;
    int gameRoomDataId = 0;
    std::int64_t buyIn = 0;
    std::string ticketItemUId;
    double latitude = 0, longitude = 0;
};
void SendPacket_req_roomQuickEnter(const QuickEntry& entry, EntryCallback callback);

// These leave the old table for the new one.
void SendPacket_req_roomRecommendEnter(
    std::uint64_t sessionKey, int multiGameOrder, int gameModeDataId, int gameRoomDataId, RoomCallback callback);
// Answered twice: first whether the switch goes ahead, then with the new table.
void SendPacket_req_roomSwitchingEnter(std::uint64_t sessionKey, std::int64_t roomIndex, bool gradeUpSwitching,
    ResultCallback middle, EntryCallback final_);

// The answer tells what the stay has brought.
using LeaveCallback = Callback<const protocol::frontend::game::AcNetData_SCRes_RoomLeave&>;
void SendPacket_req_leaveRoom(std::uint64_t sessionKey, std::int64_t roomIndex, LeaveCallback callback = {});

// Which stake levels have rooms, and whether one above a table's own is open: its game mode and its stake.
using ChannelCallback = Callback<eGameResult, int, std::vector<AcNetData_EnableEnterChannelInfo>>;
void SendPacket_req_enableEnterChannelInfo(int gameModeDataId, ChannelCallback callback);
void SendPacket_req_enableEnterHighGradeChannel(
    std::uint64_t sessionKey, std::int64_t roomIndex, Callback<eGameResult, int, int> callback);

void SendPacket_req_RoomSlotAttend(
    std::uint64_t sessionKey, std::int64_t roomIndex, int attendSlotNumber, RoomCallback callback = {});
void SendPacket_req_roomSlotStandUp(std::uint64_t sessionKey, std::int64_t roomIndex, ResultCallback callback = {});
void SendPacket_req_roomTalk(
    std::uint64_t sessionKey, std::int64_t roomIndex, const std::string& talkStr, ResultCallback callback = {});
void SendPacket_req_roomPrivatePlayStateChange(std::uint64_t sessionKey, std::int64_t roomIndex,
    ePrivateRoomPlayState privateRoomPlayState, ResultCallback callback = {});
void SendPacket_req_betting(std::uint64_t sessionKey, std::int64_t roomIndex, eBettingType bettingType,
    std::int64_t balance, RoomCallback callback = {});
void SendPacket_req_cardSee(std::uint64_t sessionKey, std::int64_t roomIndex, RoomCallback callback = {});
void SendPacket_req_sideShowAccept(
    std::uint64_t sessionKey, std::int64_t roomIndex, bool accept, RoomCallback callback = {});
void SendPacket_req_allInAccept(
    std::uint64_t sessionKey, std::int64_t roomIndex, bool accept, RoomCallback callback = {});
void SendPacket_req_animation(
    std::uint64_t sessionKey, std::int64_t roomIndex, int dstSlotNumber, int animationId, ResultCallback callback = {});
void SendPacket_req_dealerTip(std::uint64_t sessionKey, std::int64_t roomIndex, ResultCallback callback = {});

// Nothing answers, so the slot changes at once.
void SendPacket_req_autoSave(int number, bool isAuto);
