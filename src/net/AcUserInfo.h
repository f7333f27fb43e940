#pragma once
#include "foundation/Singleton.h"
#include "net/AcEnterRoomInfo.h"
#include "protocol/lobby/Tutorial.h"
#include "protocol/records/LeagueRecords.h"
#include "protocol/records/UserRecords.h"
#include <optional>

// What the servers have told about the account that is logged in. It starts anew with the next one.
struct AccountState {
    AcNetData_UserInfo _netData_user; // empty, with the number 0, until it has come
    std::optional<AcNetData_InventoryInfo> _netData_inventory; // read it through ItemInfoList and ItemEquipInfo
    std::vector<std::shared_ptr<AcNetData_ItemInfo>> _removeItemInfoList; // their time ran out
    std::optional<AcNetData_PostBoxInfo> _netData_postbox;
    std::vector<std::shared_ptr<AcEnterRoomInfo>> _enterRoomDic; // in the order in which they were entered

    std::vector<AcNetData_RankUserInfo> _rankUserList;
    AcNetData_SimpleRankUserInfo _myRankUserInfo;
    std::vector<AcNetData_ChipRankUserInfo> _chipRankUserList;
    AcNetData_SimpleChipRankUserInfo _myChipRankUserInfo;
    std::optional<AcNetData_LeagueGroupInfo> _leagueGroupInfo;
    int _leagueCalcRestSecond = 0;
    std::optional<AcNetData_SimpleLeagueGroupInfo> _simpleLeagueGroupInfo;
    std::uint8_t _cupRankRefreshIndex = 0;
    std::uint8_t _chipRankRefreshIndex = 0;

    std::vector<AcNetData_BBSNoticeSimpleInfo> _noticeBoardList;
    std::vector<std::string> _noticeList; // the ticker's texts
    std::vector<AcNetData_BBSBannerSimpleInfo> _bannerList;
    std::vector<AcNetData_BBSNoticeSimpleInfo> _noticeEnterShopList;

    std::vector<std::shared_ptr<AcNetData_FriendInfo>> _friendList;
    std::vector<std::shared_ptr<AcNetData_FriendRequestInfo>> _friendRequestList;
    std::optional<AcNetData_UserFriendInviteInfo> _userfriendInviteInfo;

    std::optional<std::vector<std::shared_ptr<AcNetData_MissionInfo>>> _missionInfoList;
    std::optional<AcNetData_ShareRewardInfo> _shareRewardInfo;
    protocol::frontend::lobby::AcNetData_SCRes_TutorialCompleteInfo _tutorialCompleteInfo;
    std::vector<std::shared_ptr<AcNetData_BuffInfo>> _buffInfoList; // read it through BuffInfoList
    std::vector<std::shared_ptr<AcNetData_BuffInfo>> _removeBuffInfoList; // they ended
    std::vector<AcNetData_UserLimitProductInfo> _userLimitProductInfoList; // read it through UserLimitProduckInfoList
    std::int64_t _eventAllInClearCount = 0;
};

// The client state: what the client knows of the session and of the account.
class AcUserInfo : public AccountState, public Orvo::Singleton<AcUserInfo> {
public:
    bool _isLogin = false;
    std::string _loginToken; // of the relay; never to be logged
    std::string _pushToken;
    std::string recmmendFriend; // the code of an invitation that opened the game, until the servers know it
    std::vector<std::string> friendsIdList; // the player's friends in the social network
    bool hasAllFriendIds = false; // the network named all of them in this login

    // Until the next login that is not silent.
    bool forceOut = false; // a silent login anew has begun
    bool logOut = false; // the next login screen waits for the player: there was a logout, or a login has failed
    std::int64_t _serverSubtract_Milliseconds = 0; // the server's clock minus ours

    // The user record. An answer can replace it whole, so read it here each time.
    static AcNetData_UserInfo& User() { return Instance()._netData_user; }

    void StartAccount() { static_cast<AccountState&>(*this) = {}; }
    void EndLogin(); // by a logout or a lost link; the lobby still reads the rest

    static DateTime ServerDateTime();
    static bool CompareDateDay(DateTime dst, DateTime src) { return dst.Date() == src.Date(); }
    static bool CompareDateWeek(DateTime dst, DateTime src); // weeks begin on Monday
    static bool CompareDateMonth(DateTime dst, DateTime src);
    static float RemainTimeDay(DateTime time); // seconds to the next midnight, Monday or first of a month
    static float RemainTimeWeek(DateTime time);
    static float RemainTimeMonth(DateTime time);

    std::shared_ptr<AcEnterRoomInfo> GetEnterRoom(std::int64_t roomIndex) const; // none if it is not entered
    void AddEnterRoom(std::uint64_t sessionKey, int multiGameOrder, std::shared_ptr<AcNetData_RoomInfo> room);
    void RemoveEnterRoom(std::int64_t roomIndex);

    // These apply what time has changed, and give lists of their own, which stay as they are while they are walked.
    std::vector<AcNetData_UserLimitProductInfo> UserLimitProduckInfoList();
    std::vector<std::shared_ptr<AcNetData_BuffInfo>> BuffInfoList();
    std::vector<std::shared_ptr<AcNetData_ItemInfo>> ItemInfoList(); // empty before the inventory has come
    const AcNetData_ItemEquipInfo* ItemEquipInfo(); // none before the inventory has come
    static std::int64_t CountOfItem(int itemDataId); // in all records of it
    static std::optional<float> SecondsLeft(const AcNetData_ItemInfo& item); // none: it stays

    // Held boosts take over the times of their new records; others are added.
    void UpdateBuffs(
        const std::vector<std::shared_ptr<AcNetData_BuffInfo>>& updated, const std::vector<std::int64_t>& removed);

    static bool IsPayTMRegister() { return !User()._payTMPhoneNumber.empty(); }
    static int AttendanceSlotMachineEnableCount();
    static int AttendanceAccumulateCount();
    static int RouletteSlotMachineEnableCount();
    static int ADRewardLastRewardLevel();
    static int EmptyRewardRemainCount();

private:
    void RemoveExpiredItems();
};
