#pragma once
#include "protocol/game/GameMessage.h"
#include "protocol/records/Enumerations.h"

enum class eBettingType : std::uint8_t {
    TYPE_NONE = 0,
    TYPE_ANTE = 1,
    TYPE_CALL = 2,
    TYPE_RAISE = 3,
    TYPE_SIDESHOW = 4,
    TYPE_SHOW = 5,
    TYPE_FOLD = 6,
    TYPE_POTLIMIT = 7,
    TYPE_ALLINPOTLIMIT = 8,
    TYPE_ALLIN = 9,
    TYPE_ALLINACCEPT = 10,
};

enum class eGameResultType : std::uint8_t { TYPE_DRAW = 0, TYPE_WIN = 1, TYPE_LOSE = 2 };

// Bets, and the answers to a side show or an all-in.
namespace protocol::frontend::game {
struct AcNetData_CSReq_Betting : TableRequest<AcNetData_CSReq_Betting, e_offset::CSReq_Betting> {
    eBettingType _bettingType{};
    std::int64_t _balance{};

    void Fields(auto& wire) { wire(_uid, _roomIndex, _bettingType, _balance); }
};

struct AcNetData_SCRes_Betting : TableMessage<AcNetData_SCRes_Betting, e_offset::SCRes_Betting> {
    eBettingType _bettingType{};
    std::int64_t _chip{};

    void Fields(auto& wire) { wire(_roomIndex, _bettingType, _chip); }
};

struct AcNetData_SCNotify_Betting : TableMessage<AcNetData_SCNotify_Betting, e_offset::SCNotify_Betting> {
    std::uint8_t _slotNumber{};
    eBettingType _bettingType{};
    std::int64_t _totalPot{};
    std::int64_t _bettingBalance{};
    std::int64_t _stakeBalance{};
    std::int64_t _bettingUserBalance{};
    std::vector<std::int64_t> _allInChipSlotList; // by seat: what accepting the all-in costs
    std::uint8_t _sideShowSrcSlotNumber{};
    std::uint8_t _sideShowDstSlotNumber{};
    std::int64_t _changeBuffQP{};

    void Fields(auto& wire)
    {
        wire(_roomIndex, _slotNumber, _bettingType, _totalPot, _bettingBalance, _stakeBalance, _bettingUserBalance);
        // Only these two kinds add something; an all-in at the pot limit does not.
        if (_bettingType == eBettingType::TYPE_ALLIN)
            wire(_allInChipSlotList);
        if (_bettingType == eBettingType::TYPE_SIDESHOW)
            wire(_sideShowSrcSlotNumber, _sideShowDstSlotNumber);
        wire(_changeBuffQP);
    }
};

struct AcNetData_SCNotify_BettingEnable
    : TableMessage<AcNetData_SCNotify_BettingEnable, e_offset::SCNotify_BettingEnable> {
    bool _bettingEnable{};

    void Fields(auto& wire) { wire(_roomIndex, _bettingEnable); }
};

struct AcNetData_CSReq_SideShowAccept : TableRequest<AcNetData_CSReq_SideShowAccept, e_offset::CSReq_SideShowAccept> {
    bool _accept{};

    void Fields(auto& wire) { wire(_uid, _roomIndex, _accept); }
};

struct AcNetData_SCRes_SideShowAccept : TableMessage<AcNetData_SCRes_SideShowAccept, e_offset::SCRes_SideShowAccept> {
};

struct AcNetData_SCNotify_SideShowAccept
    : TableMessage<AcNetData_SCNotify_SideShowAccept, e_offset::SCNotify_SideShowAccept> {
    bool _accept{};
    std::uint8_t _sideShowSrcSlotNumber{};
    std::uint8_t _sideShowDstSlotNumber{};
    eGameResultType _gameResultType{};

    void Fields(auto& wire)
    {
        wire(_roomIndex, _accept, _sideShowSrcSlotNumber, _sideShowDstSlotNumber, _gameResultType);
    }
};

struct AcNetData_CSReq_AllInAccept : TableRequest<AcNetData_CSReq_AllInAccept, e_offset::CSReq_AllInAccept> {
    bool _accept{};

    void Fields(auto& wire) { wire(_uid, _roomIndex, _accept); }
};

struct AcNetData_SCRes_AllInAccept : TableMessage<AcNetData_SCRes_AllInAccept, e_offset::SCRes_AllInAccept> { };

struct AcNetData_SCNotify_AllInAccept : TableMessage<AcNetData_SCNotify_AllInAccept, e_offset::SCNotify_AllInAccept> {
    bool _accept{};
    std::uint8_t _allInUserSlotNumber{};
    std::int64_t _totalPot{};

    void Fields(auto& wire)
    {
        wire(_roomIndex, _accept, _allInUserSlotNumber);
        if (_accept)
            wire(_totalPot);
    }
};
}
