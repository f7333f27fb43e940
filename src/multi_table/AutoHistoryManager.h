#pragma once
#include "engine/Json.h"
#include "foundation/SceneSingleton.h"
#include <array>
#include <optional>

namespace Brenvik::Dalmora {

struct AutoHistoryInfo {
    int gameModeId = 0;
    std::int64_t win = 0, lose = 0;

    void Members(auto& member) { member("gameModeId", gameModeId), member("win", win), member("lose", lose); }
};

struct AutoHistoryList {
    std::vector<AutoHistoryInfo> autoHistoryInfoList; // one for each game mode

    void Members(auto& member) { member("autoHistoryInfoList", autoHistoryInfoList); }
};

// How many hands each preset of auto-play has won and lost. It belongs to this device, whoever plays here.
class AutoHistoryManager final : public Orvo::SceneSingleton<AutoHistoryManager> {
public:
    bool IsGlobal() const override { return false; }
    void Awake() override;

    void AddAutoHistory(int preset, int gameModeId, bool isWon);
    void ClearHistory(int preset);
    AutoHistoryInfo Total(int preset) const; // in all game modes

    std::array<std::optional<AutoHistoryList>, 10> autoHistoryLists; // by preset; none before its first hand

private:
    void Store(int preset);
};

}
