/*
 * Describes a table with its seats, players, hands and cards, and smaller records that carry one
 * seat's state, balance, penalty or result. A record passes its members to the wire in Fields, and
 * their order there is the layout, so both ends must agree on it. AcNetData_RoomInfo holds the
 * slots, a slot holds its user and hands, and a hand holds its cards. Room and slot leave out the
 * parts that their state does not need, so a state has to be passed before the parts that depend
 * on it.
 */
#pragma once
#include "protocol/records/ItemRecords.h"

// The value decides which parts of AcNetData_RoomInfo travel: the turn's end in COUNTDOWN and
// GAMEPLAY, the fields of the hand in GAMEPLAY alone.
enum class eRoomState : std::uint8_t { STATE_WAIT = 0, STATE_COUNTDOWN = 1, STATE_GAMEPLAY = 2, STATE_REMOVE = 3 };
// With WAIT and CLOSE no user travels with the slot, ATTEND adds the user, and GAMEPLAY adds the
// user and the hands.
enum class eRoomSlotState : std::uint8_t { STATE_WAIT = 0, STATE_ATTEND = 1, STATE_GAMEPLAY = 2, STATE_CLOSE = 3 };
enum class eRoomOpenType : std::uint8_t { TYPE_PUBLIC = 0, TYPE_PRIVATE = 1 };
// Zero stands for USE, so a value-initialised field says that the limit is in use.
enum class ePotLimitOnOffType : std::uint8_t { TYPE_USE = 0, TYPE_NONE = 1 };
// The numbers start at 1, so a value-initialised _gameCategory is 0 and matches neither name.
enum class eGameCategory : std::uint8_t { CATEGORY_TEENPATTI = 1, CATEGORY_INDIANPOKER = 2 };
enum class ePrivateRoomPlayState : std::uint8_t { STATE_STOP = 0, STATE_PLAY = 1 };

// How a hand comes to its show-down.
enum class eShowDownType : std::uint8_t {
    TYPE_NONE = 0,
    TYPE_SHOW = 1,
    TYPE_POTLIMIT = 2,
    TYPE_ALLINPOTLIMIT = 3,
    TYPE_ALLIN = 4,
};

// What a seat did last.
enum class ePrevBettingType : std::uint8_t {
    TYPE_NONE = 0,
    TYPE_BLINDCALL = 1,
    TYPE_BLINDRAISE = 2,
    TYPE_SEECALL = 3,
    TYPE_SEERAISE = 4,
    TYPE_SHOW = 5,
    TYPE_SIDESHOW = 6,
    TYPE_ALLIN = 7,
    TYPE_SEEN = 8,
};

struct AcNetData_CardInfo : Record<AcNetData_CardInfo> {
    eCardShapeType _shapeType{};
    // The initial 0 is outside this range and would make CardIndex return one less than the suit's
    // first place, so the number must be set before the index is asked for.
    std::uint8_t _number = 0; // 2 to 14, the ace

    void Fields(auto& wire) { wire(_shapeType, _number); }

    // Where the card's image stands: spades, diamonds, hearts, clovers, each from the ace to the king.
    int CardIndex() const;
};

// One hand of a seat.
struct AcNetData_DeckInfo : Record<AcNetData_DeckInfo> {
    std::uint8_t _deckNumber = 0;
    eGenealogyType _genealogyType{};
    std::uint8_t _genealogyCardNumber = 0;
    std::vector<AcNetData_CardInfo> _cardList;

    void Fields(auto& wire) { wire(_deckNumber, _genealogyType, _genealogyCardNumber, _cardList); }
};

// The player at a seat.
struct AcNetData_UserSimpleInfo : Record<AcNetData_UserSimpleInfo> {
    std::int64_t _uId = 0;
    std::string _userId;
    std::string _nickName;
    std::int32_t _avatarDataId = 0;
    std::int32_t _pictureDataId = 0;
    eAccountLinkType _accountLinkType{};
    std::int64_t _balance = 0;
    std::int64_t _balanceReservation = 0;
    bool _ticketBalance = false;
    eLeagueGradeType _leagueGradeType{};
    AcNetData_ItemEquipSimpleInfo _itemEquipSimpleInfo;

    void Fields(auto& wire)
    {
        wire(_uId, _userId, _nickName, _avatarDataId, _pictureDataId, _accountLinkType, _balance, _balanceReservation,
            _ticketBalance, _leagueGradeType, _itemEquipSimpleInfo);
    }
};

// One seat of a table. How much of it travels depends on _state, so readers should look at _state
// before they use the user or the hands.
struct AcNetData_RoomSlotInfo : Record<AcNetData_RoomSlotInfo> {
    std::uint8_t _number = 0; // its index in the room's list
    eRoomSlotState _state{};
    bool _fold = false;
    bool _cardSee = false;
    bool _allInAccept = false;
    // Fields does not touch this in WAIT or CLOSE, so its content does not tell whether the seat
    // is taken; _state does.
    AcNetData_UserSimpleInfo _userInfo;
    std::vector<AcNetData_DeckInfo> _deckList;
    std::vector<AcNetData_DeckInfo> _deckList_joker; // the hands with their jokers resolved
    // Travels with the hands in GAMEPLAY alone, while the previous bet below goes in every state.
    std::int64_t _totalBettingBalance = 0;
    std::vector<std::int32_t> _emoticonList;
    ePrevBettingType _prevBettingType{};
    std::int64_t _prevBettingBalance = 0;

    void Fields(auto& wire)
    {
        // _state has to be in this first group, because the two tests below read it; when fields
        // are being filled from the wire, it must have arrived by then.
        wire(_number, _state, _fold, _cardSee, _allInAccept);
        if (_state != eRoomSlotState::STATE_WAIT && _state != eRoomSlotState::STATE_CLOSE)
            wire(_userInfo);
        // A seat in ATTEND passes the test above but not this one, so it sends its user and no
        // hands.
        if (_state == eRoomSlotState::STATE_GAMEPLAY)
            wire(_deckList, _deckList_joker, _totalBettingBalance);
        // These follow in every state, so their place on the wire shifts with the parts left out
        // before them.
        wire(_emoticonList, _prevBettingType, _prevBettingBalance);
    }
};

// Ties a card of the history to the slot it belongs to.
struct AcNetData_CardHistoryInfo : Record<AcNetData_CardHistoryInfo> {
    std::uint8_t _slotNumber = 0;
    AcNetData_CardInfo _cardInfo;

    void Fields(auto& wire) { wire(_slotNumber, _cardInfo); }
};

// The cards that one earlier hand showed.
struct AcNetData_RoomCardHistoryInfo : Record<AcNetData_RoomCardHistoryInfo> {
    std::vector<AcNetData_CardHistoryInfo> _cardInfoList;

    void Fields(auto& wire) { wire(_cardInfoList); }
};

// A table with all that is on it. The client keeps it and changes it by the table's notices.
struct AcNetData_RoomInfo : Record<AcNetData_RoomInfo> {
    std::int64_t _roomIndex = 0;
    eRoomState _state{};
    std::int32_t _roomDataId = 0;
    std::int32_t _turnLimitSecond = 0;
    bool _autoBootChip = false;
    ePotLimitOnOffType _potLimitOnOffType{};
    std::int16_t _blindRoundMaxCount = 0; // -1: no limit
    // The slots are shared, so code that holds one sees later changes to it and keeps it alive
    // even after it leaves this list.
    std::vector<std::shared_ptr<AcNetData_RoomSlotInfo>> _slotList;
    eGameCategory _gameCategory{};
    eRoomOpenType _roomOpenType{};
    // Travels in every room state, but its value selects further fields only while a hand is
    // played.
    eRoundState _roundState{};
    // Passed in COUNTDOWN and GAMEPLAY; in WAIT and REMOVE Fields leaves it alone.
    DateTime _turnEndDateTime;

    // While a hand is played.
    eShowDownType _showDownType{};
    std::int32_t _dealerSlotNumber = 0;
    std::int32_t _currentTurnSlotNumber = 0;
    std::int64_t _totalPot = 0;
    std::int64_t _stakeChip = 0;
    std::int16_t _circleCount = 0;
    std::int64_t _prevBettingBalance = 0;
    // The two side show seats have a meaning only while _roundState is STATE_SIDESHOW, since 0 is
    // also a valid slot index.
    std::uint8_t _sideShowSrcSlotNumber = 0;
    std::uint8_t _sideShowDstSlotNumber = 0;
    std::uint8_t _allInActiveSlotNumber = 0;
    std::vector<std::int64_t> _allInChipSlotList; // by seat

    // Of a private room.
    std::int64_t _masterUserUId = 0;
    ePrivateRoomPlayState _privateRoomPlayState{};

    std::vector<AcNetData_RoomCardHistoryInfo> _cardHistory;
    std::int64_t _maxPot = 0; // stays off the wire

    void Fields(auto& wire)
    {
        // _state, _roomOpenType and _roundState all go in this unconditional group, since the
        // tests below and those in HandFields depend on them. Moving one behind its test would
        // make the two ends disagree on what follows.
        wire(_roomIndex, _state, _roomDataId, _turnLimitSecond, _autoBootChip, _potLimitOnOffType, _blindRoundMaxCount,
            _slotList, _gameCategory, _roomOpenType, _roundState);
        if (_state == eRoomState::STATE_COUNTDOWN || _state == eRoomState::STATE_GAMEPLAY)
            wire(_turnEndDateTime);
        // Comes after the turn's end, so a room in GAMEPLAY passes both parts and one in COUNTDOWN
        // the date alone.
        if (_state == eRoomState::STATE_GAMEPLAY)
            HandFields(wire);
        // Independent of the room's state: a private room passes these while it waits as well.
        if (_roomOpenType == eRoomOpenType::TYPE_PRIVATE)
            wire(_masterUserUId, _privateRoomPlayState);
        wire(_cardHistory);
    }

private:
    // Called by Fields in GAMEPLAY only, and after _roundState has been passed, which the tests
    // here need.
    void HandFields(auto& wire)
    {
        wire(_showDownType, _dealerSlotNumber, _currentTurnSlotNumber, _totalPot, _stakeChip, _circleCount,
            _prevBettingBalance);
        if (_roundState == eRoundState::STATE_SIDESHOW)
            wire(_sideShowSrcSlotNumber, _sideShowDstSlotNumber);
        // A round state is one value, so a hand carries the side show fields, the all-in fields or
        // neither, but not both.
        if (_roundState == eRoundState::STATE_ALLIN)
            wire(_allInActiveSlotNumber, _allInChipSlotList);
    }
};

// Carries a seat's new state without the user or the hands that AcNetData_RoomSlotInfo would
// bring.
struct AcNetData_RoomSlotStateInfo : Record<AcNetData_RoomSlotStateInfo> {
    std::uint8_t _number = 0;
    eRoomSlotState _state{};

    void Fields(auto& wire) { wire(_number, _state); }
};

// Names both the seat and the user, so a receiver can tell whether the balance still concerns the
// player it has at that seat.
struct AcNetData_RoomSlotUserBalanceInfo : Record<AcNetData_RoomSlotUserBalanceInfo> {
    std::uint8_t _number = 0;
    std::int64_t _userUId = 0;
    std::int64_t _balance = 0;
    std::int64_t _balanceReservation = 0;

    void Fields(auto& wire) { wire(_number, _userUId, _balance, _balanceReservation); }
};

// What a seat pays for a fault at the end of a hand.
struct AcNetData_GameResultPenaltyInfo : Record<AcNetData_GameResultPenaltyInfo> {
    std::uint8_t _number = 0;
    std::int64_t _penaltyBalance = 0;

    void Fields(auto& wire) { wire(_number, _penaltyBalance); }
};

struct AcNetData_UserGameResultInfo : Record<AcNetData_UserGameResultInfo> {
    std::uint8_t _slotNumber = 0;
    eGenealogyType _genealogyType{};

    void Fields(auto& wire) { wire(_slotNumber, _genealogyType); }
};

// A table in short form, with counts of users in place of the slots. It is a record with a header,
// while the others here take the default.
struct AcNetData_RoomSimpleInfo : Record<AcNetData_RoomSimpleInfo, Header::With> {
    std::int64_t _roomIndex = 0;
    eRoomOpenType _roomOpenType{};
    eGameType _gameType{};
    std::int64_t _bootBalance = 0;
    std::int64_t _maxBettingChip = 0;
    std::int64_t _maxPot = 0;
    std::uint8_t _maxUserCount = 0;
    std::uint8_t _curUserCount = 0;
    // One byte here, so 255 is the highest value, while AcNetData_RoomInfo keeps its limit in 32
    // bits.
    std::uint8_t _turnLimitSecond = 0;

    void Fields(auto& wire)
    {
        wire(_roomIndex, _roomOpenType, _gameType, _bootBalance, _maxBettingChip, _maxPot, _maxUserCount, _curUserCount,
            _turnLimitSecond);
    }
};
