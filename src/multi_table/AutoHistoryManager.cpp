/*
 * Keeps a tally of won and lost hands for each preset, split by game mode, and stores it in the
 * device's preferences as JSON under one key per preset. Awake loads what is there; each change
 * after that writes the whole list of its preset back at once.
 */
#include "multi_table/AutoHistoryManager.h"
#include "engine/Layout.h"
#include "engine/Storage.h"

namespace Brenvik::Dalmora {

static Registered<AutoHistoryManager> const registerAutoHistoryManager{"AutoHistoryManager"};

static std::string KeyOf(int preset) { return "AutoHistory" + std::to_string(preset); }

void AutoHistoryManager::Awake()
{
    SceneSingleton::Awake();
    for (int preset = 0; preset < std::ssize(autoHistoryLists); ++preset)
        if (auto const text = Preferences::Instance().GetString(KeyOf(preset)); !text.empty())
            FromJson(text, autoHistoryLists[static_cast<std::size_t>(preset)].emplace());
}

void AutoHistoryManager::AddAutoHistory(int preset, int gameModeId, bool isWon)
{
    if (preset < 0 || preset >= std::ssize(autoHistoryLists))
        return;
    auto& history = autoHistoryLists[static_cast<std::size_t>(preset)];
    if (!history)
        history.emplace();
    auto& modes = history->autoHistoryInfoList;
    // The first hand in a mode adds its entry with both counts at 0, so a mode has one entry at
    // most.
    auto mode = std::ranges::find(modes, gameModeId, &AutoHistoryInfo::gameModeId);
    if (mode == modes.end())
        mode = modes.insert(modes.end(), {gameModeId});
    ++(isWon ? mode->win : mode->lose);
    Store(preset);
}

void AutoHistoryManager::ClearHistory(int preset)
{
    if (preset < 0 || preset >= std::ssize(autoHistoryLists))
        return;
    if (auto& history = autoHistoryLists[static_cast<std::size_t>(preset)]) {
        // The list is emptied but kept, and stored empty, so the old counts don't return at the
        // next start.
        history->autoHistoryInfoList.clear();
        Store(preset);
    }
}

AutoHistoryInfo AutoHistoryManager::Total(int preset) const
{
    // A sum over modes belongs to none of them, so gameModeId stays 0.
    AutoHistoryInfo total;
    if (preset < 0 || preset >= std::ssize(autoHistoryLists) || !autoHistoryLists[static_cast<std::size_t>(preset)])
        return total;
    for (auto& mode : autoHistoryLists[static_cast<std::size_t>(preset)]->autoHistoryInfoList)
        total.win += mode.win, total.lose += mode.lose;
    return total;
}

void AutoHistoryManager::Store(int preset)
{
    // Callers must have checked the number and that the list exists, for it is dereferenced here
    // unasked.
    Preferences::Instance().SetString(KeyOf(preset), ToJson(*autoHistoryLists[static_cast<std::size_t>(preset)]));
    Preferences::Instance().Save();
}

}
