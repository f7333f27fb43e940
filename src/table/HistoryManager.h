#pragma once
#include "foundation/SceneSingleton.h"
#include "table/HistoryRecords.h"

namespace Brenvik::Dalmora {

// The player's own hands, kept on this device: the last ten tables of each of those that are played at once.
class HistoryManager final : public Orvo::SceneSingleton<HistoryManager> {
public:
    using History = std::shared_ptr<RoomHistory>;

    bool IsGlobal() const override { return false; }
    void Awake() override;

    void AddRoomHistory(std::int64_t roomIndex, int roomId, int order, GameResultInfo hand);
    void SaveHistory(RoomHistory& history);
    std::vector<History> GetRoomHistoryList(int order) const; // the oldest first
    History GetRoomHIstory(std::int64_t roomIndex) const; // none before the first hand there

private:
    History GetByKey(const std::string& key) const;
    std::string FreeKey(int order); // the oldest table gives way if there is none

    std::vector<History> roomHistoryList;
};

}
