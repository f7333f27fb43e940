#include "net/PlayerDataManager.h"
#include "data/tables/ItemBaseTable.h"
#include "data/tables/MissionBaseTable.h"
#include "engine/Layout.h"
#include "net/AcNetFacade.h"
#include "net/AcUserInfo.h"
#include "net/MissionRequests.h"
#include "net/TableRequests.h"

using namespace Brenvik::Dalmora::Table;

static Registered<PlayerDataManager> const registerPlayerDataManager{"PlayerDataManager"};

static constexpr std::int64_t ticksAMillisecond = 10'000;

// Right at the start: items can come before a login is complete, and join what is stored.
void PlayerDataManager::Awake()
{
    SceneSingleton::Awake();
    infoList = Load<NoticeBoardList>("BoardList");
    blockChatList = Load<BlockChatList>("BlockChatList");
    newInvenList = Load<NewInvenList>("NewInvenList");
    newCustomList = Load<NewInvenList>("NewCustomList");
}

void PlayerDataManager::Update()
{
    if (!_storeAt || Application::Current().RealNow() < *_storeAt)
        return;
    _storeAt.reset();
    Preferences::Instance().SaveInBackground();
}

void PlayerDataManager::StoreNow()
{
    if (std::exchange(_storeAt, {}))
        Preferences::Instance().Save();
}

// A device may end a client that it has put to sleep.
void PlayerDataManager::OnApplicationPause(bool paused)
{
    if (paused)
        StoreNow();
}

void PlayerDataManager::OnDestroy()
{
    StoreNow();
    SceneSingleton::OnDestroy();
}

void PlayerDataManager::OpenAccount()
{
    if (_account == AcUserInfo::User()._uId)
        return;
    _account = AcUserInfo::User()._uId;
    friendRequestList.clear();
    LoadChats();
}

void PlayerDataManager::Init()
{
    CheckMissionComplete();
    CheckFriends();
    CheckNoticeBoard();
    ReadChatsOfLeftTables();
    CheckAuto();
    CheckAutoInfoList();
    CheckNewItems();
    CheckHasPeriodItem();
    CheckPointsEvent();
}

static bool HasReward(const AcNetData_MissionInfo& mission)
{
    if (!IsReached(mission))
        return false;
    if (!mission._missionComplete)
        return true;
    auto const row = MissionBaseTable::Instance().GetData(mission._missionDataId);
    auto const& shared = AcUserInfo::Instance()._shareRewardInfo;
    return row->ShareRewardOnOff && (!shared || std::ranges::count(shared->_receiveRewardDataIdList, row->Id) == 0);
}

void PlayerDataManager::CheckMissionComplete()
{
    auto const& missions = AcUserInfo::Instance()._missionInfoList;
    isMissionComplete = isEventComplete = false;
    if (!missions)
        return;
    for (auto& mission : *missions)
        if (HasReward(*mission)) {
            bool const isTier = MissionBaseTable::Instance().IsTier(mission->_missionDataId);
            (isTier ? isEventComplete : isMissionComplete) = true;
        }
}

void PlayerDataManager::AddMission(std::shared_ptr<AcNetData_MissionInfo> mission)
{
    CheckMissionComplete();
    missionQueue.push_back(std::move(mission));
}

void PlayerDataManager::CheckPointsEvent()
{
    info = nullptr;
    auto const rows = MissionBaseTable::Instance().GetTiers();
    auto const& missions = AcUserInfo::Instance()._missionInfoList;
    if (!rows.empty() && missions)
        if (auto const last = std::ranges::find(*missions, rows.back()->Id, &AcNetData_MissionInfo::_missionDataId);
            last != missions->end())
            info = *last;
    currentTotalBet = info ? info->_missionCount : 0;
}

void PlayerDataManager::CheckFriends()
{
    auto const& friends = AcUserInfo::Instance()._friendList;
    friendCount = static_cast<int>(friends.size());
    connectionFriendsCount = static_cast<int>(
        std::ranges::count_if(friends, [](auto& friend_) { return friend_->_userState != eUserState::STATE_OFFLINE; }));
}

void PlayerDataManager::CheckHasPeriodItem()
{
    auto const yesterday = AcUserInfo::ServerDateTime().AddDays(-1);
    hasPeriodItem = std::ranges::any_of(AcUserInfo::Instance().ItemInfoList(), [yesterday](auto& item) {
        auto const row = ItemBaseTable::Instance().GetData(item->_itemDataId);
        return row && row->UsePeriodLimitType && item->_timeLimitEndDate > yesterday;
    });
}

// Auto-play whose time has run out is switched off.
void PlayerDataManager::CheckAuto()
{
    auto const now = AcUserInfo::ServerDateTime();
    auto const slots = AcUserInfo::User()._multiSlotInfoList;
    for (auto& slot : slots)
        if (slot->_number <= 2 && slot->_autoEndDateTime < now)
            SendPacket_req_autoSave(slot->_number, false);
}

void PlayerDataManager::CheckAutoInfoList()
{
    autoInfoList.clear(); // the user before may have had more slots
    auto const& presets = AcUserInfo::User()._setAutoInfoList;
    for (auto& slot : AcUserInfo::User()._multiSlotInfoList) {
        auto const chosen = std::ranges::find_if(
            presets, [&](auto& preset) { return preset->_number == slot->_autoSettingSelectNumber; });
        autoInfoList[slot->_number] = chosen == presets.end() ? nullptr : *chosen;
    }
}

void PlayerDataManager::AddFriendRequestList(std::int64_t userUId)
{
    if (!IsFriendRequestList(userUId))
        friendRequestList.push_back(userUId);
}

bool PlayerDataManager::IsFriendRequestList(std::int64_t userUId) const
{
    return std::ranges::find(friendRequestList, userUId) != friendRequestList.end();
}

// Forgets notices that are gone, and takes away those that the player put away today.
void PlayerDataManager::CheckNoticeBoard()
{
    auto& notices = AcUserInfo::Instance()._noticeBoardList;
    auto const isGone = [&](const NoticeBoardInfo& mark) {
        return std::ranges::find(notices, mark._uid, &AcNetData_BBSNoticeSimpleInfo::_uId) == notices.end();
    };
    if (std::erase_if(infoList._list, isGone))
        Store("BoardList", infoList);

    std::erase_if(notices, [&](const AcNetData_BBSNoticeSimpleInfo& notice) {
        return std::ranges::any_of(infoList._list, [&](const NoticeBoardInfo& mark) {
            auto const putAway = DateTime::FromMilliseconds(mark._ticks / ticksAMillisecond);
            return mark._uid == notice._uId && AcUserInfo::CompareDateDay(putAway, AcUserInfo::ServerDateTime());
        });
    });
}

void PlayerDataManager::AddNoticeBoard(std::int64_t noticeUId)
{
    auto& marks = infoList._list;
    auto mark = std::ranges::find(marks, noticeUId, &NoticeBoardInfo::_uid);
    if (mark == marks.end())
        mark = marks.insert(marks.end(), {._uid = noticeUId});
    mark->_ticks = AcUserInfo::ServerDateTime().Milliseconds() * ticksAMillisecond;
    Store("BoardList", infoList);
}
