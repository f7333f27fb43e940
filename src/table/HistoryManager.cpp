/*
 * Keeps the player's hands by table, both in memory and as one JSON text per table in the
 * preferences. Awake reads the stored texts into roomHistoryList; after that AddRoomHistory finds
 * or creates the table's entry, adds the hand and writes that entry back at once. The number of
 * keys is fixed for each order, so a new table may push out an old one.
 */
#include "table/HistoryManager.h"
#include "data/GameDefine.h"
#include "engine/Layout.h"
#include "engine/Storage.h"
#include "net/AcUserInfo.h"

namespace Brenvik::Dalmora {

static Registered<HistoryManager> const registerHistoryManager{"HistoryManager"};

static constexpr int orders = 3;

// Order 1 gives "History1_0", "History1_1" and so on, up to historyListMaxCount - 1.
static std::vector<std::string> KeysOf(int order)
{
    std::vector<std::string> keys;
    for (int number = 0; number < GameDefine::historyListMaxCount; ++number)
        keys.push_back("History" + std::to_string(order) + "_" + std::to_string(number));
    return keys;
}

void HistoryManager::Awake()
{
    SceneSingleton::Awake();
    for (int order = 0; order < orders; ++order)
        for (auto& key : KeysOf(order)) {
            auto const history = std::make_shared<RoomHistory>();
            // A text that cannot be read or is not whole is passed over. Its key then counts as
            // free, and a new table may write over it.
            if (!FromJson(Preferences::Instance().GetString(key), *history) || !history->IsWhole())
                continue;
            // The key it was read from overrides the name inside the text, so that the next save
            // goes back to the same place.
            history->playerPrefsName = key;
            roomHistoryList.push_back(history);
        }
}

static bool IsOlder(const HistoryManager::History& one, const HistoryManager::History& other)
{
    return one->dateTimeSeconds < other->dateTimeSeconds;
}

HistoryManager::History HistoryManager::GetByKey(const std::string& key) const
{
    auto const found = std::ranges::find_if(roomHistoryList, [&](auto& it) { return it->playerPrefsName == key; });
    return found == roomHistoryList.end() ? nullptr : *found;
}

// A table keeps its key when it is played in another place, so the key tells nothing of the order.
std::string HistoryManager::FreeKey(int order)
{
    std::vector<History> holders;
    for (auto& key : KeysOf(order))
        if (auto const holder = GetByKey(key))
            holders.push_back(holder);
        else
            return key;
    // Each key without a holder has returned above, so all keys are taken here and holders has an
    // entry as long as historyListMaxCount is above zero.
    auto const oldest = *std::ranges::min_element(holders, IsOlder);
    // The old text stays in the preferences until the new table is saved under the same key.
    std::erase(roomHistoryList, oldest);
    return oldest->playerPrefsName;
}

void HistoryManager::AddRoomHistory(std::int64_t roomIndex, int roomId, int order, GameResultInfo hand)
{
    auto history = GetRoomHIstory(roomIndex);
    if (!history) {
        history = std::make_shared<RoomHistory>();
        history->playerPrefsName = FreeKey(order);
        history->roomIndex = roomIndex;
        // Set once, when the entry is created, so later hands do not make a table younger for
        // IsOlder.
        history->dateTimeSeconds = (AcUserInfo::ServerDateTime() - DateTime::FromUnixMilliseconds(0)) / 1000;
        roomHistoryList.push_back(history);
    }
    history->roomId = roomId;
    history->oder = order;
    history->Add(std::move(hand));
    SaveHistory(*history);
}

void HistoryManager::SaveHistory(RoomHistory& history)
{
    Preferences::Instance().SetString(history.playerPrefsName, ToJson(history));
    Preferences::Instance().Save();
}

std::vector<HistoryManager::History> HistoryManager::GetRoomHistoryList(int order) const
{
    std::vector<History> found;
    // This goes by where the last hand was played, not by the key: an entry under "History0_3"
    // whose last hand had order 1 is listed for order 1.
    std::ranges::copy_if(roomHistoryList, std::back_inserter(found), [order](auto& it) { return it->oder == order; });
    std::ranges::stable_sort(found, IsOlder);
    return found;
}

HistoryManager::History HistoryManager::GetRoomHIstory(std::int64_t roomIndex) const
{
    auto const found = std::ranges::find_if(roomHistoryList, [&](auto& it) { return it->roomIndex == roomIndex; });
    return found == roomHistoryList.end() ? nullptr : *found;
}

}
