/*
 * Carries leagues, rankings and championships: who stands where, what a place earns and when a
 * period runs. Full records hold names, ids and dates, and the simple ones beside them a smaller
 * choice of the same values. A group owns its users by value, and a user can point back to the
 * group without keeping it alive. Fields fixes the order on the wire; members missing from it have
 * their defaults in a freshly received record. Rewards start as received, so an untouched one
 * offers nothing.
 */
#pragma once
#include "protocol/AcNetData_base.h"
#include "protocol/records/Enumerations.h"

enum class eCupChampionShipGradeType : std::uint8_t {
    TYPE_AMATEUR = 0,
    TYPE_SEMIPRO = 1,
    TYPE_PRO = 2,
    TYPE_MASTER = 3,
    TYPE_GRANDMASTER = 4,
};
enum class eLeagueProgressType : std::uint8_t { TYPE_LEAGUE = 0, TYPE_CUPCHAMPIONSHIP = 1 };
enum class eLeagueProgressState : std::uint8_t {
    // Also the state of a new record, since the braces on the member give zero.
    STATE_WAIT = 0,
    STATE_START = 1,
    STATE_CALCULATION = 2,
    STATE_END = 3,
};
enum class eLeagueProgressFinishState : std::uint8_t { STATE_NONE = 0, STATE_COMPLETE = 1, STATE_STOP = 2 };

// Declared ahead because user and group refer to each other. The group stores whole users and so
// comes second; the user needs the name alone, for a weak pointer. A shared pointer there could
// form a cycle that keeps the group from being freed.
struct AcNetData_LeagueGroupInfo;

struct AcNetData_LeagueUserInfo : Record<AcNetData_LeagueUserInfo> {
    std::string _uId;
    std::int64_t _userUId = 0;
    std::string _userId;
    std::string _userNickName;
    std::int32_t _userPictureDataId = 0;
    std::string _leagueGroupUId;
    std::int16_t _rankNumber = 0;
    std::int64_t _point = 0;
    std::int64_t _weekPoint = 0;
    std::int64_t _quovaPoint = 0;
    std::int64_t _savePrizePoint = 0;
    DateTime _lastAcquirePointDate;
    eLeagueGradeType _bestLeagueGradeType{};
    std::int16_t _bestLeagueRankNumber = 0;

    // These stay off the wire.
    std::weak_ptr<AcNetData_LeagueGroupInfo> _leagueGroup;
    // False and without a token in a freshly received record, so the side that sends a push has to
    // fill these in itself.
    bool _pushReceive = false;
    std::string _pushToken;
    eLanguageType _languageType{};
    bool _pushGradeDownSend = false;
    bool _pushCupRankGradeDownSend = false;
    bool _disableAddLeagueGradeUp = false;
    // Taken when the record is created. Since it stays off the wire, a received user shows when
    // the record was constructed until a login time is set.
    DateTime _lastLoginDateTime = DateTime::Now();

    void Fields(auto& wire)
    {
        wire(_uId, _userUId, _userId, _userNickName, _userPictureDataId, _leagueGroupUId, _rankNumber, _point,
            _weekPoint, _quovaPoint, _savePrizePoint, _lastAcquirePointDate, _bestLeagueGradeType,
            _bestLeagueRankNumber);
    }
};

struct AcNetData_LeagueGroupInfo : Record<AcNetData_LeagueGroupInfo> {
    std::string _uId;
    eLeagueGradeType _leagueGradeType{};
    std::int64_t _prizePoint = 0;
    // Held by value: a copy of the group copies its users, and their _leagueGroup still points to
    // the group that they were taken from.
    std::vector<AcNetData_LeagueUserInfo> _leagueUserList;

    void Fields(auto& wire) { wire(_uId, _leagueGradeType, _prizePoint, _leagueUserList); }
};

// Passes four values where the full user passes fourteen; the week's points, the picture and the
// best place are left out.
struct AcNetData_SimpleUserLeagueInfo : Record<AcNetData_SimpleUserLeagueInfo> {
    std::int64_t _userUId = 0;
    std::int16_t _rankNumber = 0;
    std::string _nickName;
    std::int64_t _point = 0;

    void Fields(auto& wire) { wire(_userUId, _rankNumber, _nickName, _point); }
};

struct AcNetData_SimpleLeagueGroupInfo : Record<AcNetData_SimpleLeagueGroupInfo> {
    eLeagueGradeType _leagueGradeType{};
    std::int64_t _prizePoint = 0;
    std::vector<AcNetData_SimpleUserLeagueInfo> _leagueUserList;

    void Fields(auto& wire) { wire(_leagueGradeType, _prizePoint, _leagueUserList); }
};

struct AcNetData_UserLeagueInfo : Record<AcNetData_UserLeagueInfo> {
    std::int64_t _userUId = 0;
    eLeagueGradeType _gradeType{};
    std::int16_t _rankNumber = 0;
    eLeagueGradeType _bestLeagueGradeType{};
    std::int16_t _bestLeagueRankNumber = 0;

    void Fields(auto& wire) { wire(_userUId, _gradeType, _rankNumber, _bestLeagueGradeType, _bestLeagueRankNumber); }
};

// How a league ended for the user. Without a result, nothing is left to receive.
struct AcNetData_LeagueRewardInfo : Record<AcNetData_LeagueRewardInfo> {
    // Goes first and decides about the rest. False shortens the record to this one flag; true lets
    // ten more values follow.
    bool _isleagueReward = false;
    std::int64_t _uId = 0;
    eLeagueGradeType _leagueGradeTypeBefore{};
    eLeagueGradeType _leagueGradeTypeAfter{};
    std::int16_t _leagueRankNumberBefore = 0;
    std::int64_t _prizeChip = 0;
    std::int64_t _quovaPoint = 0;
    std::int32_t _rewardItemDataId = 0;
    std::int64_t _rewardItemCount = 0;
    // True means that there is nothing to fetch. Without a result the flag does not travel, and a
    // fresh record then still says so because of this default.
    bool _receive = true;
    DateTime _enableReceiveDateTime;

    void Fields(auto& wire)
    {
        wire(_isleagueReward);
        if (_isleagueReward)
            wire(_uId, _leagueGradeTypeBefore, _leagueGradeTypeAfter, _leagueRankNumberBefore, _prizeChip, _quovaPoint,
                _rewardItemDataId, _rewardItemCount, _receive, _enableReceiveDateTime);
    }
};

// What one player earned in a hand.
struct AcNetData_LeaguePointInfo : Record<AcNetData_LeaguePointInfo> {
    std::int64_t _userUId = 0;
    std::int64_t _leaguePoint = 0;
    std::int64_t _leaguePrizePoint = 0;
    std::int64_t _quovaPoint = 0;
    std::int64_t _buffQuovaPoint = 0;
    std::int64_t _totalBettingChip = 0;
    std::int32_t _multiSlotNumber = 0;

    void Fields(auto& wire)
    {
        wire(_userUId, _leaguePoint, _leaguePrizePoint, _quovaPoint, _buffQuovaPoint, _totalBettingChip,
            _multiSlotNumber);
    }
};

// A period of a league or a championship on the schedule.
struct AcNetData_LeagueProgressInfo : Record<AcNetData_LeagueProgressInfo> {
    std::string _uId;
    eLeagueProgressType _progressType{};
    eLeagueProgressState _progressState{};
    DateTime _startDateTime;
    DateTime _endDateTime;
    std::int64_t _progressId = 0;
    eLeagueProgressFinishState _finishState{};
    std::int32_t _valueNumber = 0;
    DateTime _registerDateTime;
    bool _taskOn = false; // stays off the wire

    // Has to be asked for, since the copy constructor below would otherwise leave the record
    // without a default one.
    AcNetData_LeagueProgressInfo() = default;
    // The task belongs to the record that started it, not to its copies.
    AcNetData_LeagueProgressInfo(const AcNetData_LeagueProgressInfo& other) : Record()
    {
        *this = other;
        // The assignment copies every member, the flag too, so clearing has to come after it. As
        // no move constructor is generated beside this one, moving a record clears the flag as
        // well, for instance when a vector of them grows.
        _taskOn = false;
    }
    // The constructor above builds on this, so a new member is copied without a line of its own.
    AcNetData_LeagueProgressInfo& operator=(const AcNetData_LeagueProgressInfo&) = default;

    void Fields(auto& wire)
    {
        // The three dates go through ShortDate, unlike the one in the reward above; both ends have
        // to wrap the same ones.
        wire(_uId, _progressType, _progressState, ShortDate{_startDateTime}, ShortDate{_endDateTime}, _progressId,
            _finishState, _valueNumber, ShortDate{_registerDateTime});
    }
};

// One row of the ranking by points.
struct AcNetData_RankUserInfo : Record<AcNetData_RankUserInfo> {
    std::int64_t _userUId = 0;
    // With 16 bits, 32767 is the last place that fits. The ranking by chips has its own row type
    // for higher ones.
    std::int16_t _rankNumber = 0;
    std::int64_t _point = 0;
    eLeagueGradeType _leagueGradeType{};
    std::int16_t _prevRankNumber = 0;
    std::string _userId;
    std::string _nickName;
    std::int32_t _pictureDataId = 0;

    void Fields(auto& wire)
    {
        wire(_userUId, _rankNumber, _point, _leagueGradeType, _prevRankNumber, _userId, _nickName, _pictureDataId);
    }
};

// The user's own row of the ranking by points.
struct AcNetData_SimpleRankUserInfo : Record<AcNetData_SimpleRankUserInfo> {
    // Carries no user id, so it has meaning just for the user it is sent to.
    std::int16_t _rankNumber = 0;
    std::int64_t _point = 0;
    std::int16_t _prevRankNumber = 0;

    void Fields(auto& wire) { wire(_rankNumber, _point, _prevRankNumber); }
};

// One row of the ranking by chips, whose ranks have 32 bits.
struct AcNetData_ChipRankUserInfo : Record<AcNetData_ChipRankUserInfo> {
    std::int64_t _userUId = 0;
    std::int32_t _rankNumber = 0;
    std::int64_t _totalChip = 0;
    eLeagueGradeType _leagueGradeType{};
    std::int32_t _prevRankNumber = 0;
    std::string _userId;
    std::string _nickName;
    std::int32_t _pictureDataId = 0;

    void Fields(auto& wire)
    {
        // Same order as the ranking by points, but the two ranks take 32 bits, so one layout
        // cannot be read as the other.
        wire(_userUId, _rankNumber, _totalChip, _leagueGradeType, _prevRankNumber, _userId, _nickName, _pictureDataId);
    }
};

// The user's own row of the ranking by chips.
struct AcNetData_SimpleChipRankUserInfo : Record<AcNetData_SimpleChipRankUserInfo> {
    std::int32_t _rankNumber = 0;
    std::int64_t _totalChip = 0;
    std::int32_t _prevRankNumber = 0;

    void Fields(auto& wire) { wire(_rankNumber, _totalChip, _prevRankNumber); }
};

// Brings the user's id and chips across; the name, picture and grade have to be filled in
// afterwards from elsewhere, because the wire leaves them out.
struct AcNetDataServer_ChipRankUserInfo : Record<AcNetDataServer_ChipRankUserInfo> {
    std::int64_t _userUId = 0;
    std::int64_t _totalChip = 0;

    // These stay off the wire.
    std::string _userId;
    std::string _nickName;
    std::int32_t _pictureDataId = 0;
    eLeagueGradeType _leagueGradeType{};

    void Fields(auto& wire) { wire(_userUId, _totalChip); }
};

// A player's entry in the championship.
struct AcNetData_CupChampionShipUserInfo : Record<AcNetData_CupChampionShipUserInfo> {
    std::string _uId;
    std::int64_t _userUId = 0;
    std::int32_t _rankNumber = 0;
    std::int64_t _point = 0;
    eCupChampionShipGradeType _cupChampionShipGradeType{};
    DateTime _lastAcquirePointDate;
    std::int32_t _prevRankNumber = 0;
    eLeagueGradeType _leagueGradeType{};
    std::string _userId;
    std::string _nickName;
    std::int32_t _pictureDataId = 0;

    // These stay off the wire.
    bool _pushReceive = false;
    std::string _pushToken;
    eLanguageType _languageType{};
    bool _pushCupChampionShipRankDownSend = false;

    void Fields(auto& wire)
    {
        // Passes eleven values and stops before the push settings. The short form below passes
        // five.
        wire(_uId, _userUId, _rankNumber, _point, _cupChampionShipGradeType, _lastAcquirePointDate, _prevRankNumber,
            _leagueGradeType, _userId, _nickName, _pictureDataId);
    }
};

struct AcNetData_SimpleCupChampionShipUserInfo : Record<AcNetData_SimpleCupChampionShipUserInfo> {
    std::int64_t _userUId = 0;
    std::int32_t _rankNumber = 0;
    std::int64_t _point = 0;
    eCupChampionShipGradeType _cupChampionShipGradeType{};
    std::int32_t _prevRankNumber = 0;

    void Fields(auto& wire) { wire(_userUId, _rankNumber, _point, _cupChampionShipGradeType, _prevRankNumber); }
};

struct AcNetData_CupChampionShipRewardInfo : Record<AcNetData_CupChampionShipRewardInfo> {
    std::int64_t _uId = 0;
    eCupChampionShipGradeType _cupChampionShipGradeType{};
    std::int32_t _rankNumber = 0;
    std::int32_t _rewardItemDataId = 0;
    std::int64_t _rewardItemCount = 0;
    // Received unless set otherwise, as with the league's reward. There is no leading flag here:
    // six values go across even for an empty record.
    bool _receive = true;

    void Fields(auto& wire)
    {
        wire(_uId, _cupChampionShipGradeType, _rankNumber, _rewardItemDataId, _rewardItemCount, _receive);
    }
};

// The reward for a place in the ranking by points.
struct AcNetData_CupRankRewardInfo : Record<AcNetData_CupRankRewardInfo> {
    std::int64_t _uId = 0;
    // Wider than the 16 bits of the place in AcNetData_RankUserInfo, so that value fits without
    // loss.
    std::int32_t _rankNumber = 0;
    std::int32_t _rewardItemDataId = 0;
    std::int64_t _rewardItemCount = 0;
    bool _receive = true;

    void Fields(auto& wire) { wire(_uId, _rankNumber, _rewardItemDataId, _rewardItemCount, _receive); }
};

struct AcNetData_CupChampionShipPointInfo : Record<AcNetData_CupChampionShipPointInfo> {
    std::int64_t _userUId = 0;
    std::int64_t _point = 0;

    void Fields(auto& wire) { wire(_userUId, _point); }
};

struct AcNetData_CupChampionShipProgressInfo : Record<AcNetData_CupChampionShipProgressInfo> {
    std::string _uId;
    DateTime _startDateTime;
    DateTime _endDateTime;
    std::int64_t _cupChampionShipId = 0;
    std::int32_t _gameModeDataId = 0;
    bool _finishSuccess = false;

    void Fields(auto& wire)
    {
        wire(_uId, ShortDate{_startDateTime}, ShortDate{_endDateTime}, _cupChampionShipId, _gameModeDataId,
            _finishSuccess);
    }
};

// What creates the periods of a championship, again and again.
struct AcNetData_CupChampionShipSchedulerInfo : Record<AcNetData_CupChampionShipSchedulerInfo> {
    std::int64_t _uId = 0;
    DateTime _startDateTime;
    DateTime _endDateTime;
    std::int32_t _gameModeDataId = 0;
    // The interval follows whatever this says, so the layout does not depend on it.
    bool _repeat = false;
    // Whole days; shorter intervals cannot be expressed.
    std::int32_t _repeatIntervalDay = 0;

    void Fields(auto& wire)
    {
        wire(_uId, ShortDate{_startDateTime}, ShortDate{_endDateTime}, _gameModeDataId, _repeat, _repeatIntervalDay);
    }
};
