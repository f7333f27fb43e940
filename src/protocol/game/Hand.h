#pragma once
#include "protocol/game/GameMessage.h"
#include "protocol/records/LeagueRecords.h"
#include "protocol/records/RoomRecords.h"

// One hand from its start to its result: rounds, turns, cards.
namespace protocol::frontend::game {
struct AcNetData_SCNotify_RoomGameStart
    : TableMessage<AcNetData_SCNotify_RoomGameStart, e_offset::SCNotify_RoomGameStart> {
    eGameType _gameType{};
    std::uint8_t _dealerSlotNumber{};

    void Fields(auto& wire) { wire(_roomIndex, _gameType, _dealerSlotNumber); }
};

struct AcNetData_SCNotify_RoomGameEnd : TableMessage<AcNetData_SCNotify_RoomGameEnd, e_offset::SCNotify_RoomGameEnd> {
};

// Drives the whole hand.
struct AcNetData_SCNotify_RoundState : TableMessage<AcNetData_SCNotify_RoundState, e_offset::SCNotify_RoundState> {
    eRoundState _roundState{};

    void Fields(auto& wire) { wire(_roomIndex, _roundState); }
};

struct AcNetData_SCNotify_CurrentTurn : TableMessage<AcNetData_SCNotify_CurrentTurn, e_offset::SCNotify_CurrentTurn> {
    std::uint8_t _currentTurnSlotNumber{};
    std::int64_t _totalPot{};
    std::int64_t _stakeChip{};
    std::int16_t _circleCount{};

    void Fields(auto& wire) { wire(_roomIndex, _currentTurnSlotNumber, _totalPot, _stakeChip, _circleCount); }
};

struct AcNetData_SCNotify_CardReceive : TableMessage<AcNetData_SCNotify_CardReceive, e_offset::SCNotify_CardReceive> {
    std::uint8_t _slotNumber{};
    AcNetData_DeckInfo _deckInfo;
    AcNetData_DeckInfo _deckInfo_joker; // the cards that the jokers stand for; empty without jokers

    void Fields(auto& wire) { wire(_roomIndex, _slotNumber, _deckInfo, _deckInfo_joker); }
};

struct AcNetData_CSReq_CardSee : TableRequest<AcNetData_CSReq_CardSee, e_offset::CSReq_CardSee> { };

struct AcNetData_SCRes_CardSee : TableMessage<AcNetData_SCRes_CardSee, e_offset::SCRes_CardSee> { };

struct AcNetData_SCNotify_CardSee : SeatNotice<AcNetData_SCNotify_CardSee, e_offset::SCNotify_CardSee> { };

// The server turned the cards, not the player.
struct AcNetData_SCNotify_ForceCardSee : SeatNotice<AcNetData_SCNotify_ForceCardSee, e_offset::SCNotify_ForceCardSee> {
};

struct AcNetData_SCNotify_ShowDownType
    : TableMessage<AcNetData_SCNotify_ShowDownType, e_offset::SCNotify_ShowDownType> {
    eShowDownType _showDownType{};

    void Fields(auto& wire) { wire(_roomIndex, _showDownType); }
};

struct AcNetData_SCNotify_GameResult : TableMessage<AcNetData_SCNotify_GameResult, e_offset::SCNotify_GameResult> {
    std::int64_t _winnerReceiveBalance{}; // for each winner
    std::vector<std::int32_t> _winnerSlotNumberList;
    std::vector<AcNetData_LeaguePointInfo> _leaguePointList;
    std::vector<AcNetData_GameResultPenaltyInfo> _penaltyInfoList;

    void Fields(auto& wire)
    {
        wire(_roomIndex, _winnerReceiveBalance, _winnerSlotNumberList, _leaguePointList, _penaltyInfoList);
    }
};
}
