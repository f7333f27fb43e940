/*
 * Holds the records for friends, invitations, chat, posts, notices, banners, missions, events and
 * tutorials. They are plain data: Fields passes the members to the wire in a fixed order, which is
 * the layout that both ends share. Members that Fields leaves out are local, and whoever uses them
 * must fill them separately. The layout is the same for every value, except in AcNetData_PostInfo,
 * where the end date depends on the kind of period.
 */
#pragma once
#include "protocol/AcNetData_base.h"
#include "protocol/records/Enumerations.h"

enum class eFriendType : std::uint8_t { TYPE_NORMAL = 0, TYPE_FACEBOOK = 1 };

// Where a player is.
enum class eUserState : std::uint8_t {
    STATE_OFFLINE = 0,
    STATE_LOBBY = 1,
    STATE_SLEEP = 2,
    STATE_INGAME = 3,
    STATE_MULTIGAME = 4,
    STATE_PRIVATE = 5,
    STATE_SLOTMACHINE = 6,
};

// What sent a post.
enum class ePostSendType : std::uint8_t {
    TYPE_NONE = 0,
    TYPE_STORE = 1,
    TYPE_LEAGUE = 2,
    TYPE_CUPCHAMPIONSHIP = 3,
    TYPE_FRIENDGIFT = 4,
    TYPE_TUTORIAL = 5,
    TYPE_EVENT = 6,
    TYPE_FRIENDSHOPBUYGIFT = 7,
    TYPE_SYSTEM = 99,
};
// Decides whether AcNetData_PostInfo passes an end date: LIMITED has one, UNLIMITED has none.
enum class ePostPeriodType : std::uint8_t { TYPE_UNLIMITED = 0, TYPE_LIMITED = 1 };
enum class ePostSendTargetType : std::uint8_t { TYPE_EACH = 0, TYPE_EVERYONE = 1 };
enum class ePostSendState : std::uint8_t { STATE_WAIT = 0, STATE_CANCEL = 1, STATE_SEND = 2 };

enum class eBannerType : std::uint8_t { TYPE_DURURAR = 0, TYPE_ENDPOPUP = 1 };
enum class eNoticeType : std::uint8_t { TYPE_SINGLE = 0, TYPE_PERIOD = 1, TYPE_BOARD = 2 };
enum class eEventType : std::uint8_t {
    TYPE_INDIANPOKERPLAY = 0,
    TYPE_INDIANPOKERALLINEMPTYONE = 1,
    TYPE_INDIANPOKERALLINEMPTYTHREE = 2,
};
// Zero is WAIT, so an event that has not been filled in does not look started.
enum class eEventState : std::uint8_t { STATE_WAIT = 0, STATE_START = 1, STATE_END = 2 };

// Two ids stand side by side here: one for the friendship and one for the friend's account.
// Records that carry a _friendUId mean the first.
struct AcNetData_FriendInfo : Record<AcNetData_FriendInfo> {
    std::int64_t _uId = 0; // of the friendship
    std::int64_t _friendUserUId = 0;
    std::string _friendUserId;
    std::string _friendNickName;
    std::int32_t _friendPictureDataId = 0;
    eFriendType _friendType{};
    DateTime _sendGiftDateTime;
    std::int64_t _totalChip = 0;
    eLeagueGradeType _leagueGradeType{};
    std::int64_t _leaguePoint = 0;
    // Also arrives by itself in AcNetData_FriendUserStateInfo, which spares sending the whole
    // friend again.
    eUserState _userState{};
    bool _updateInfo = false; // stays off the wire

    void Fields(auto& wire)
    {
        wire(_uId, _friendUserUId, _friendUserId, _friendNickName, _friendPictureDataId, _friendType, _sendGiftDateTime,
            _totalChip, _leagueGradeType, _leaguePoint, _userState);
    }
};

// A request that the user has received.
struct AcNetData_FriendRequestInfo : Record<AcNetData_FriendRequestInfo> {
    // Identifies the request; the account that sent it is in _requestUserUId.
    std::int64_t _uId = 0;
    std::int64_t _requestUserUId = 0;
    std::string _requestUserUserId;
    std::string _requestUserNickName;
    std::int32_t _requestUserPictureDataId = 0;
    DateTime _requestLimitDateTime;

    void Fields(auto& wire)
    {
        wire(_uId, _requestUserUId, _requestUserUserId, _requestUserNickName, _requestUserPictureDataId,
            _requestLimitDateTime);
    }
};

// A friend's new state. Match _friendUId with AcNetData_FriendInfo::_uId, not with _friendUserUId,
// or the wrong friend may be changed.
struct AcNetData_FriendUserStateInfo : Record<AcNetData_FriendUserStateInfo> {
    std::int64_t _friendUId = 0; // of the friendship
    eUserState _userState{};

    void Fields(auto& wire) { wire(_friendUId, _userState); }
};

// What came of the user's invitations.
struct AcNetData_UserFriendInviteInfo : Record<AcNetData_UserFriendInviteInfo> {
    std::int32_t _inviteTotalCount = 0;
    // Holds data ids of the rewards already acquired, so it can be empty while _inviteTotalCount
    // is above 0.
    std::vector<std::int32_t> _inviteRewardAcquireDataIdList;
    std::string _inviteCode;
    std::string _registerInviteCode; // the code that the user came with

    void Fields(auto& wire)
    {
        wire(_inviteTotalCount, _inviteRewardAcquireDataIdList, _inviteCode, _registerInviteCode);
    }
};

// One invitation, told apart by its own id; the invited user is known by a text id, not by a
// number.
struct AcNetData_FriendInviteInfo : Record<AcNetData_FriendInviteInfo> {
    std::int64_t _uId = 0;
    std::string _inviteUserId;
    DateTime _inviteDateTime;

    void Fields(auto& wire) { wire(_uId, _inviteUserId, _inviteDateTime); }
};

// Begins with a result like a message, but has nothing else of a header.
struct AcNetData_FriendSendGiftResultInfo : Record<AcNetData_FriendSendGiftResultInfo> {
    // Starts as OK, so code that reports a failure must set it explicitly. The fields after it are
    // passed whatever the result is.
    eGameResult _result = eGameResult::RESULT_OK;
    std::int64_t _friendUId = 0;
    // Both ids are passed, so a receiver can find the entry by friendship or by account.
    std::int64_t _friendUserUId = 0;
    DateTime _sendGiftDateTime;

    void Fields(auto& wire) { wire(_result, _friendUId, _friendUserUId, _sendGiftDateTime); }
};

// A line of chat.
struct AcNetData_TalkInfo : Record<AcNetData_TalkInfo> {
    std::int64_t _userUId = 0;
    std::string _talkStr;

    void Fields(auto& wire) { wire(_userUId, _talkStr); }
};

struct AcNetData_PostInfo : Record<AcNetData_PostInfo> {
    // A text id, unlike the 64-bit ids of friends and notices, so the two kinds cannot be compared
    // directly.
    std::string _uId;
    ePostSendType _sendType{};
    std::string _senderName;
    std::int32_t _itemDataId = 0;
    std::int64_t _itemCount = 0;
    std::string _description;
    std::string _descValueList; // what goes into the text
    DateTime _regDate;
    ePostPeriodType _periodType{};
    // Has a meaning only when _periodType is LIMITED; otherwise Fields does not touch it, and it
    // must not be read as an expiry.
    DateTime _endDate;
    bool _postRead = false;
    bool _newPost = false;
    std::int64_t _userUId = 0; // stays off the wire

    void Fields(auto& wire)
    {
        // _periodType closes this group because the test below reads it. The date has to come
        // after it, or a reader could not know whether a date follows.
        wire(
            _uId, _sendType, _senderName, _itemDataId, _itemCount, _description, _descValueList, _regDate, _periodType);
        if (_periodType == ePostPeriodType::TYPE_LIMITED)
            wire(_endDate);
        // The flags come right after _periodType for an UNLIMITED post and after the end date for
        // a LIMITED one.
        wire(_postRead, _newPost);
    }
};

// Two separate lists of posts travel together, the current ones first and then the removed ones.
// Either may be empty.
struct AcNetData_PostBoxInfo : Record<AcNetData_PostBoxInfo> {
    // Shared pointers let other code hold a post that is also in this list; a change made through
    // one is seen through the other.
    std::vector<std::shared_ptr<AcNetData_PostInfo>> _postList;
    std::vector<std::shared_ptr<AcNetData_PostInfo>> _postRemoveList;

    void Fields(auto& wire) { wire(_postList, _postRemoveList); }
};

// A post as an operator schedules it.
struct AcNetData_PostManagementInfo : Record<AcNetData_PostManagementInfo> {
    std::int64_t _uId = 0;
    ePostSendTargetType _sendTargetType{};
    std::string _senderName;
    std::string _description;
    DateTime _sendDateTime;
    // Travels beside _sendDateTime, which is passed whether or not this is set.
    bool _immediate = false;
    ePostSendState _sendState{};
    std::int32_t _itemDataId = 0;
    std::int64_t _itemCount = 0;
    bool _cancel = false;
    // One text for all the receivers, despite the name, while AcNetData_BBSNoticeInfo has a real
    // list of numbers for its targets.
    std::string _receiveUserUIdList;

    void Fields(auto& wire)
    {
        wire(_uId, _sendTargetType, _senderName, _description, _sendDateTime, _immediate, _sendState, _itemDataId,
            _itemCount, _cancel, _receiveUserUIdList);
    }
};

// A notice cut down to its id and text. The dates below are not filled by Fields, so after a
// transfer they say nothing about when the notice runs.
struct AcNetData_BBSNoticeSimpleInfo : Record<AcNetData_BBSNoticeSimpleInfo> {
    std::int64_t _uId = 0;
    std::string _noticeStr;

    // These stay off the wire.
    DateTime _startDateTime;
    DateTime _endDateTime;

    void Fields(auto& wire) { wire(_uId, _noticeStr); }
};

// Like the short notice, but with the banner's type between id and text.
struct AcNetData_BBSBannerSimpleInfo : Record<AcNetData_BBSBannerSimpleInfo> {
    std::int64_t _uId = 0;
    eBannerType _bannerType{};
    std::string _noticeStr;

    // These stay off the wire.
    DateTime _startDateTime;
    DateTime _endDateTime;

    void Fields(auto& wire) { wire(_uId, _bannerType, _noticeStr); }
};

// A notice as an operator schedules it.
struct AcNetData_BBSNoticeInfo : Record<AcNetData_BBSNoticeInfo> {
    std::int64_t _uId = 0;
    std::int32_t _noticeOrder = 0;
    bool _isImage = false;
    std::string _noticeStr;
    DateTime _startDateTime;
    DateTime _endDateTime;
    // Counted in minutes, so it must be converted before it is added to a time kept in seconds.
    std::int32_t _delayMinute = 0;
    eNoticeType _noticeType{};
    std::vector<std::int64_t> _targetUserUIdList;
    // Since it is not passed, the two ends can hold different values; the schedule that they share
    // is in the dates and _delayMinute.
    DateTime _nextSendDate; // stays off the wire

    void Fields(auto& wire)
    {
        wire(_uId, _noticeOrder, _isImage, _noticeStr, _startDateTime, _endDateTime, _delayMinute, _noticeType,
            _targetUserUIdList);
    }
};

// A banner as an operator schedules it.
struct AcNetData_BBSBannerInfo : Record<AcNetData_BBSBannerInfo> {
    std::int64_t _uId = 0;
    bool _isImage = false;
    std::string _noticeStr;
    DateTime _startDateTime;
    DateTime _endDateTime;
    eBannerType _bannerType{};

    // The type goes last here but second in AcNetData_BBSBannerSimpleInfo, so the two layouts
    // cannot stand in for each other.
    void Fields(auto& wire) { wire(_uId, _isImage, _noticeStr, _startDateTime, _endDateTime, _bannerType); }
};

// A user's progress in one mission. The text id names this entry, while _missionDataId refers to
// the mission's data.
struct AcNetData_MissionInfo : Record<AcNetData_MissionInfo> {
    std::string _uId;
    std::int32_t _missionDataId = 0;
    std::int64_t _missionCount = 0;
    // Complete and ended are separate flags and both travel, so one must not be derived from the
    // other.
    bool _missionComplete = false;
    bool _endMission = false;
    bool _noticePopUp = false; // stays off the wire: its completion is about to be shown

    void Fields(auto& wire) { wire(_uId, _missionDataId, _missionCount, _missionComplete, _endMission); }
};

// The event itself with its state and its period; how far a user has come in it is in
// AcNetData_UserEventInfo.
struct AcNetData_EventInfo : Record<AcNetData_EventInfo> {
    std::int64_t _uId = 0;
    eEventType _eventType{};
    eEventState _eventState{};
    DateTime _startDateTime;
    DateTime _endDateTime;

    void Fields(auto& wire) { wire(_uId, _eventType, _eventState, _startDateTime, _endDateTime); }
};

// A user's count and reward flag for an event. It has no dates or state, which have to be taken
// from AcNetData_EventInfo.
struct AcNetData_UserEventInfo : Record<AcNetData_UserEventInfo> {
    std::int64_t _uId = 0;
    eEventType _eventType{};
    std::int64_t _eventCount = 0;
    bool _rewardReceive = false;

    void Fields(auto& wire) { wire(_uId, _eventType, _eventCount, _rewardReceive); }
};

// Progress in one entry of the basic tutorial, with the count and the completed flag passed
// separately.
struct AcNetData_TutorialBaseInfo : Record<AcNetData_TutorialBaseInfo> {
    std::string _uId;
    std::int32_t _tutorialBaseDataId = 0;
    std::int64_t _tutorialCount = 0;
    bool _tutorialComplete = false;

    void Fields(auto& wire) { wire(_uId, _tutorialBaseDataId, _tutorialCount, _tutorialComplete); }
};

// A step of the mascot's tutorial.
struct AcNetData_TutorialDururarInfo : Record<AcNetData_TutorialDururarInfo> {
    std::string _uId;
    std::int32_t _tutorialDururarDataId = 0;
    std::int64_t _tutorialCount = 0;
    bool _tutorialComplete = false;

    // The field types and their order are the same as in AcNetData_TutorialBaseInfo, so nothing in
    // these fields tells the two apart; the surrounding message has to.
    void Fields(auto& wire) { wire(_uId, _tutorialDururarDataId, _tutorialCount, _tutorialComplete); }
};
