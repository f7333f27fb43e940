#include "net/AcUserInfo.h"
#include "data/tables/BuffBaseTable.h"
#include "data/tables/GameConfigTable.h"
#include "data/tables/ShopBaseTable.h"
#include "data/tables/SlotMachineBaseTable.h"
#include "net/EndsTold.h"
#include "net/PlayerDataManager.h"
#include "net/ReconnectManager.h"

using namespace Brenvik::Dalmora::Table;

static constexpr int secondsADay = 86'400;

static int DaysSinceMonday(DateTime time) { return (time.DayOfWeek() + 6) % 7; }
static std::int64_t DayNumber(DateTime time) { return time.Milliseconds() / DateTime::MillisecondsADay; }

void AcUserInfo::EndLogin()
{
    _isLogin = false;
    hasAllFriendIds = false;
    _cupRankRefreshIndex = 0;
    _chipRankRefreshIndex = 0;
    _friendList.clear();
    _friendRequestList.clear();
}

DateTime AcUserInfo::ServerDateTime()
{
    return Application::Current().LocalTime().AddMilliseconds(Instance()._serverSubtract_Milliseconds);
}

bool AcUserInfo::CompareDateWeek(DateTime dst, DateTime src)
{
    return dst.Date().AddDays(-DaysSinceMonday(dst)) == src.Date().AddDays(-DaysSinceMonday(src));
}

bool AcUserInfo::CompareDateMonth(DateTime dst, DateTime src)
{
    auto const a = dst.Split(), b = src.Split();
    return a.year == b.year && a.month == b.month;
}

float AcUserInfo::RemainTimeDay(DateTime time) { return static_cast<float>(secondsADay - (time - time.Date()) / 1000); }

float AcUserInfo::RemainTimeWeek(DateTime time)
{
    return RemainTimeDay(time) + static_cast<float>(secondsADay * (6 - DaysSinceMonday(time)));
}

float AcUserInfo::RemainTimeMonth(DateTime time)
{
    auto last = time;
    while (CompareDateMonth(last.AddDays(1), time))
        last = last.AddDays(1);
    return RemainTimeDay(time) + static_cast<float>(secondsADay * (DayNumber(last) - DayNumber(time)));
}

std::shared_ptr<AcEnterRoomInfo> AcUserInfo::GetEnterRoom(std::int64_t roomIndex) const
{
    auto const found = std::ranges::find_if(
        _enterRoomDic, [roomIndex](auto& entered) { return entered->_netData_room->_roomIndex == roomIndex; });
    return found == _enterRoomDic.end() ? nullptr : *found;
}

void AcUserInfo::AddEnterRoom(std::uint64_t sessionKey, int multiGameOrder, std::shared_ptr<AcNetData_RoomInfo> room)
{
    if (!GetEnterRoom(room->_roomIndex))
        _enterRoomDic.push_back(std::make_shared<AcEnterRoomInfo>(sessionKey, multiGameOrder, std::move(room)));
}

// Nobody can open the chat of a table that was left, so nothing waits there to be read.
void AcUserInfo::RemoveEnterRoom(std::int64_t roomIndex)
{
    if (auto const left = GetEnterRoom(roomIndex)) {
        std::erase(_enterRoomDic, left);
        PlayerDataManager::Instance().ReadChat(left->_multiGameOrder);
    }
}

static bool IsOfPastPeriod(const AcNetData_UserLimitProductInfo& bought)
{
    auto const goods = ShopBaseTable::Instance().GetData(bought._shopDataId);
    auto const now = AcUserInfo::ServerDateTime();
    switch (goods ? goods->LimitProductType : eLimitProductType::TYPE_NONE) {
    case eLimitProductType::TYPE_DAY:
        return !AcUserInfo::CompareDateDay(bought._lastBuyDateTime, now);
    case eLimitProductType::TYPE_WEEK:
        return !AcUserInfo::CompareDateWeek(bought._lastBuyDateTime, now);
    case eLimitProductType::TYPE_MONTH:
        return !AcUserInfo::CompareDateMonth(bought._lastBuyDateTime, now);
    default:
        return false;
    }
}

std::vector<AcNetData_UserLimitProductInfo> AcUserInfo::UserLimitProduckInfoList()
{
    std::erase_if(_userLimitProductInfoList, IsOfPastPeriod);
    return _userLimitProductInfoList;
}

// Moves what has expired from one list to the end of the other, the last first. The servers may go on naming it.
template <class T>
static void MoveExpired(
    std::vector<std::shared_ptr<T>>& list, std::vector<std::shared_ptr<T>>& expired, auto hasExpired)
{
    for (auto i = list.size(); i-- > 0;)
        if (hasExpired(*list[i])) {
            if (!EndsTold::Has(*list[i])
                && !std::ranges::count(expired, list[i]->_uId, [](auto& one) { return one->_uId; }))
                expired.push_back(list[i]);
            list.erase(list.begin() + static_cast<std::ptrdiff_t>(i));
        }
}

std::vector<std::shared_ptr<AcNetData_BuffInfo>> AcUserInfo::BuffInfoList()
{
    MoveExpired(_buffInfoList, _removeBuffInfoList, [now = ServerDateTime()](const AcNetData_BuffInfo& buff) {
        auto const row = BuffBaseTable::Instance().GetData(buff._buffDataId);
        return buff._endDateTime < now && row && row->DurationType == eBuffDurationType::TYPE_LIMITED;
    });
    return _buffInfoList;
}

void AcUserInfo::UpdateBuffs(
    const std::vector<std::shared_ptr<AcNetData_BuffInfo>>& updated, const std::vector<std::int64_t>& removed)
{
    for (auto& news : updated) {
        bool isHeld = false;
        for (auto& buff : _buffInfoList)
            if (buff->_uId == news->_uId) {
                isHeld = true;
                buff->_registerDateTime = news->_registerDateTime;
                buff->_startDateTime = news->_startDateTime;
                buff->_endDateTime = news->_endDateTime;
            }
        if (!isHeld)
            _buffInfoList.push_back(news);
    }
    for (auto uId : removed) {
        auto const ended = std::ranges::find(_buffInfoList, uId, &AcNetData_BuffInfo::_uId);
        if (ended != _buffInfoList.end())
            _buffInfoList.erase(ended);
    }
}

static void TakeOff(AcNetData_ItemEquipInfo& equipment, const std::string& itemUId)
{
    for (auto& [place, items] : equipment._itemEquipDic)
        if (auto const worn = std::ranges::find(items, itemUId); worn != items.end())
            worn->clear();
}

void AcUserInfo::RemoveExpiredItems()
{
    auto& inventory = *_netData_inventory;
    auto const takeExpired = [&, now = ServerDateTime()](const AcNetData_ItemInfo& item) {
        bool const hasExpired = item._timeLimitOn && item._timeLimitEndDate < now;
        if (hasExpired)
            TakeOff(inventory._itemEquipInfo, item._uId);
        return hasExpired;
    };
    MoveExpired(inventory._itemList, _removeItemInfoList, takeExpired);
    MoveExpired(inventory._itemRemoveList, _removeItemInfoList, takeExpired); // it ran out before this login
}

std::vector<std::shared_ptr<AcNetData_ItemInfo>> AcUserInfo::ItemInfoList()
{
    if (!_netData_inventory)
        return {};
    RemoveExpiredItems();
    return _netData_inventory->_itemList;
}

const AcNetData_ItemEquipInfo* AcUserInfo::ItemEquipInfo()
{
    if (!_netData_inventory)
        return nullptr;
    RemoveExpiredItems();
    return &_netData_inventory->_itemEquipInfo;
}

std::int64_t AcUserInfo::CountOfItem(int itemDataId)
{
    std::int64_t count = 0;
    for (auto& item : Instance().ItemInfoList())
        if (item->_itemDataId == itemDataId)
            count += item->_count;
    return count;
}

std::optional<float> AcUserInfo::SecondsLeft(const AcNetData_ItemInfo& item)
{
    if (!item._timeLimitOn)
        return std::nullopt;
    return static_cast<float>(item._timeLimitEndDate - ServerDateTime()) / 1000;
}

// Free spins come back with each new day. While the server's clock is being asked for, nobody knows the day.
static int FreeSpins(int& count, DateTime lastUpdate, int machineId)
{
    auto const machine = SlotMachineBaseTable::Instance().GetData(machineId);
    if (!ReconnectManager::IsTimeChecking() && machine
        && DayNumber(AcUserInfo::ServerDateTime()) > DayNumber(lastUpdate))
        count = machine->FreeSpinMaxCount;
    return count;
}

int AcUserInfo::AttendanceSlotMachineEnableCount()
{
    return FreeSpins(User()._attendanceSlotMachineEnableCount, User()._lastAttendanceDate, AttendanceMachine);
}

int AcUserInfo::RouletteSlotMachineEnableCount()
{
    return FreeSpins(User()._rouletteFreeCount, User()._rouletteFreeUpdateDateTime, RouletteMachine);
}

int AcUserInfo::AttendanceAccumulateCount()
{
    auto const days = DayNumber(ServerDateTime()) - DayNumber(User()._lastAttendanceDate);
    auto const count = User()._attendanceAccumulateCount;
    return days <= 0 ? count : days == 1 ? count + 1 : 1;
}

int AcUserInfo::ADRewardLastRewardLevel()
{
    bool const isOfToday = User()._aDRewardLastUpdateDateTime.Date() >= ServerDateTime().Date();
    return isOfToday ? User()._aDRewardLastRewardLevel : 0;
}

int AcUserInfo::EmptyRewardRemainCount()
{
    if (User()._emptyChipRewardLastUpdateDateTime.Date() >= ServerDateTime().Date())
        return User()._emptyChipRewardRemainCount;
    return static_cast<int>(GameConfigTable::Instance().GetConfigValue(eConfigType::TYPE_EMPTYCHIPREWARDGETLIMITCOUNT));
}
