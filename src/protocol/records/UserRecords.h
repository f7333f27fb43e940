/*
 * Holds the logged-in user's account together with the options, surveys, extra tables and
 * auto-play presets that belong to it. AcNetData_UserInfo nests the other records, directly or in
 * lists, and passes them to the wire in one unconditional sequence. Its accessors then work on the
 * nested balance records instead of keeping totals of their own, so a total cannot drift from its
 * parts. A second group of members is local and is not covered by Fields.
 */
#pragma once
#include "protocol/records/ItemRecords.h"
#include "protocol/records/LeagueRecords.h"

// Nested in AcNetData_UserInfo, so its four fields lie in the middle of that record's layout; a
// field added here shifts all that follows there.
struct AcNetData_UserOptionInfo : Record<AcNetData_UserOptionInfo> {
    std::uint8_t _os = 0;
    eLanguageType _languageType{};
    bool _pushReceive = false;
    std::string _pushToeken;

    void Fields(auto& wire) { wire(_os, _languageType, _pushReceive, _pushToeken); }
};

// What a survey was about.
enum class eResearchType : std::uint8_t {
    TYPE_NONE = 0,
    TYPE_LACKCHIP = 1,
    TYPE_LEAGUEREWARD = 2,
    TYPE_FREE = 3,
};

// One survey with its date and the data ids that go with it; the account holds a list of these.
struct AcNetData_ResearchInfo : Record<AcNetData_ResearchInfo> {
    eResearchType _researchType{};
    DateTime _researchDate;
    std::vector<std::int32_t> _researchDataIdList;

    void Fields(auto& wire) { wire(_researchType, _researchDate, _researchDataIdList); }
};

// One of the tables that the user may play beside the main one.
struct AcNetData_MultiSlotInfo : Record<AcNetData_MultiSlotInfo> {
    std::int64_t _uId = 0;
    std::uint8_t _number = 0;
    // The table and its auto-play have separate end times, so one may be over while the other
    // still runs.
    DateTime _multiEndDateTime;
    DateTime _autoEndDateTime;
    // Passed separately from _autoEndDateTime, so the date alone does not tell whether auto-play
    // is switched on.
    bool _autoUse = false;
    std::uint8_t _autoSettingSelectNumber = 0;

    void Fields(auto& wire)
    {
        wire(_uId, _number, _multiEndDateTime, _autoEndDateTime, _autoUse, _autoSettingSelectNumber);
    }
};

// Tells which preset it is, while the conditions themselves are in _setAutoValueInfoDic.
enum class eSetAutoSettingType : std::uint8_t {
    TYPE_NONE = 0,
    TYPE_A = 1,
    TYPE_B = 2,
    TYPE_C = 3,
    TYPE_D = 4,
    TYPE_CUSTOM = 5,
};

// These are the keys of a preset's map and travel as numbers, so existing values must stay as they
// are.
enum class eSetAutoType : std::uint8_t {
    TYPE_NONE = 0,
    TYPE_BLINDCOUNT = 1,
    TYPE_BLINDBATMULTIPLE = 2,
    TYPE_FOLD = 3,
    TYPE_RAISEBET = 4,
    TYPE_AUTOSWITCHINGTABLE = 5,
    TYPE_SIDESHOW = 6,
    TYPE_SIDESHOWREFUSEFOLD = 7,
    TYPE_SIDESHOWREFUSE = 8,
    TYPE_SIDESHOWREJECTION = 9,
    TYPE_SHOW = 10,
    TYPE_MOREBETTINGSHOW = 11,
    TYPE_ONLYCALLBET = 12,
    TYPE_MAXBETTING = 13,
    // With NONE as 0 and the last condition as 13, the count is 14. A new condition takes 14 and
    // moves this to 15; this one is not a condition itself.
    TYPE_MAX = 14, // how many there are
};

// Zero is NONE, so a value that has not been filled in has no direction.
enum class eOverBelowType : std::uint8_t { TYPE_NONE = 0, TYPE_MORE = 1, TYPE_LESS = 2 };

struct AcNetData_SetAutoValueInfo : Record<AcNetData_SetAutoValueInfo> {
    eOverBelowType _overBelowType{};
    // Signed and 16 bits wide, so a value above 32767 does not fit.
    std::int16_t _autoValue = 0;

    void Fields(auto& wire) { wire(_overBelowType, _autoValue); }
};

// A preset of auto-play: under which conditions it does what.
struct AcNetData_SetAutoInfo : Record<AcNetData_SetAutoInfo> {
    std::int64_t _uId = 0;
    std::uint8_t _number = 0;
    eSetAutoSettingType _settingType{};
    // The map keeps at most one value per condition and is walked by ascending number, so
    // BLINDCOUNT (1) comes before FOLD (3) whichever was put in first. Use find to look up a
    // condition, since operator[] would add a missing one.
    std::map<eSetAutoType, AcNetData_SetAutoValueInfo> _setAutoValueInfoDic;

    void Fields(auto& wire) { wire(_uId, _number, _settingType, _setAutoValueInfoDic); }
};

// The whole account of the logged-in user. Notices of changed balances write through its totals.
struct AcNetData_UserInfo : Record<AcNetData_UserInfo, Header::With> {
    std::int64_t _uId = 0;
    std::string _userId;
    std::string _nickName;
    std::int32_t _avatarDataId = 0;
    std::int32_t _pictureDataId = 0;
    // Shared pointers let other code keep hold of one table's record while this list changes.
    std::vector<std::shared_ptr<AcNetData_MultiSlotInfo>> _multiSlotInfoList;
    // The user's chips are spread over these, and Chip adds them up; there is no separate total to
    // update.
    std::vector<AcNetData_SafeInfo> _safeInfoList;
    // Diamond and SetDiamond go through this record, so it is the one place where the diamonds are
    // kept.
    AcNetData_DiamondInfo _diamondInfo;
    AcNetData_QuovaPointInfo _quovaPointInfo;
    std::int32_t _winCount = 0;
    std::int32_t _loseCount = 0;
    eLeagueGradeType _leagueGradeType{};
    eLeagueGradeType _bestLeagueGradeType{};
    std::int16_t _bestLeagueRankNumber = 0;
    AcNetData_LeagueRewardInfo _leagueRewardInfo;
    AcNetData_CupRankRewardInfo _cupRankRewardInfo;
    AcNetData_CupChampionShipRewardInfo _cupChampionShipRewardInfo;
    AcNetData_UserOptionInfo _userOptionInfo;
    // Shared like the extra tables, so an edit to a preset made elsewhere shows up here too.
    std::vector<std::shared_ptr<AcNetData_SetAutoInfo>> _setAutoInfoList;
    std::vector<AcNetData_ResearchInfo> _researchInfoList;
    bool _ban = false;
    eAccountLinkType _accountLinkType{};
    DateTime _regDate;
    DateTime _dailyRewardDate;
    bool _tutorialRewardReceive = false;
    std::int32_t _slotMachineOffsetCount = 0;
    DateTime _lastAttendanceDate;
    std::int32_t _attendanceSlotMachineEnableCount = 0;
    std::int32_t _attendanceAccumulateCount = 0;
    DateTime _missionDailyUpdateDate;
    DateTime _missionWeeklyUpdateDate;
    std::int32_t _vipDataId = 0;
    DateTime _vipEndDateTime;
    std::int32_t _tutorialDayCount = 0;
    DateTime _tutorialUpdateDate;
    std::int32_t _aDRewardLastRewardLevel = 0;
    DateTime _aDRewardLastUpdateDateTime;
    std::int32_t _emptyChipRewardRemainCount = 0;
    DateTime _emptyChipRewardLastUpdateDateTime;
    std::int64_t _dururarPocketChip = 0;
    std::string _payTMPhoneNumber;
    std::int32_t _payTMLastUseRewardDataId = 0;
    bool _payTMUseAgreement = false;
    DateTime _accpetPolicyDateTime;
    std::int32_t _rouletteFeverCount = 0;
    std::int32_t _rouletteFreeCount = 0;
    DateTime _rouletteFreeUpdateDateTime;

    // These stay off the wire.
    AcNetData_QuovaPointInfo _quovaPointInfo_BuyIn;
    // Kept apart from the points above and from the buy-in, with its own getter and setter, so a
    // change to one of the three leaves the other two as they were.
    AcNetData_QuovaPointInfo _quovaPointInfo_BuyIn_PenaltyDeposit;
    std::int32_t _accumlatePlayTime = 0;
    bool _tutorialAllClear = false;
    std::int32_t _rankNumber = 0;
    DateTime _lastLoginDate;

    // No field depends on another here, so the whole sequence is passed for every account, empty
    // lists and default dates included.
    void Fields(auto& wire)
    {
        // Peers have a place for the account's password here. The client has no use for it and keeps none.
        wire(_uId, _userId, UnusedText{}, _nickName, _avatarDataId, _pictureDataId, _multiSlotInfoList, _safeInfoList,
            _diamondInfo, _quovaPointInfo, _winCount, _loseCount, _leagueGradeType, _bestLeagueGradeType,
            _bestLeagueRankNumber, _leagueRewardInfo, _cupRankRewardInfo, _cupChampionShipRewardInfo, _userOptionInfo,
            _setAutoInfoList, _researchInfoList, _ban, _accountLinkType, _regDate, _dailyRewardDate,
            _tutorialRewardReceive, _slotMachineOffsetCount, _lastAttendanceDate, _attendanceSlotMachineEnableCount,
            _attendanceAccumulateCount, ShortDate{_missionDailyUpdateDate}, ShortDate{_missionWeeklyUpdateDate},
            _vipDataId, ShortDate{_vipEndDateTime}, _tutorialDayCount, _tutorialUpdateDate, _aDRewardLastRewardLevel,
            _aDRewardLastUpdateDateTime, _emptyChipRewardRemainCount, _emptyChipRewardLastUpdateDateTime,
            _dururarPocketChip, _payTMPhoneNumber, _payTMLastUseRewardDataId, _payTMUseAgreement, _accpetPolicyDateTime,
            _rouletteFeverCount, _rouletteFreeCount, _rouletteFreeUpdateDateTime);
    }

    // Has no setter beside it: a total does not say which safe it belongs to, so changes must be
    // made in _safeInfoList. The sum is worked out anew at each call.
    std::int64_t Chip() const; // throws when the safes together hold more than a number can
    std::int64_t Diamond() const { return _diamondInfo.AllDiamond(); }
    // Takes the new total, not a difference, and leaves it to the diamond record to store it.
    void SetDiamond(std::int64_t diamond) { _diamondInfo.SetAllDiamond(diamond); }
    std::int64_t QuovaPoint() const { return _quovaPointInfo.AllQuovaPoint(); }
    // Changes the main points alone; the buy-in and its deposit have setters of their own.
    void SetQuovaPoint(std::int64_t point) { _quovaPointInfo.SetAllQuovaPoint(point); }
    // Reads a member that stays off the wire, so passing the account does not refresh this value;
    // it changes through the setter below or directly through the member.
    std::int64_t QuovaPointBuyIn() const { return _quovaPointInfo_BuyIn.AllQuovaPoint(); }
    void SetQuovaPointBuyIn(std::int64_t point) { _quovaPointInfo_BuyIn.SetAllQuovaPoint(point); }
    std::int64_t QuovaPointBuyInPenaltyDeposit() const { return _quovaPointInfo_BuyIn_PenaltyDeposit.AllQuovaPoint(); }
    // Like the buy-in, this is local to the object and has to be set again when a new account
    // record takes its place.
    void SetQuovaPointBuyInPenaltyDeposit(std::int64_t point)
    {
        _quovaPointInfo_BuyIn_PenaltyDeposit.SetAllQuovaPoint(point);
    }
};
