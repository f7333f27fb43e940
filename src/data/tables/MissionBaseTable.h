/*
 * Holds the missions with their goals and rewards, and gives them out in display order. One table
 * serves both the missions and the tiers of the points event, told apart by the mission type. The
 * tier methods build on the sorted lists, and fall back to the whole table when it has no event
 * rows.
 */
#pragma once
#include "data/Table.h"

enum class eMissionType {
    TYPE_NONE = 0,
    TYPE_DAILY = 1,
    TYPE_WEEKLY = 2,
    TYPE_ACHIEVEMENT = 3,
    TYPE_MADEACHIEVEMENT = 4,
    TYPE_EVENT = 5,
};
enum class eMissionAccrueType { TYPE_NONE = 0, TYPE_ACCRUE = 1 };
// Zero means no restriction here and in eMissionGameType, unlike the enums around them, where zero
// means none.
enum class eMissionGameSlotCheckType { TYPE_ALL = 0, TYPE_MAIN = 1, TYPE_MULTI = 2 };
enum class eMissionGameType { TYPE_ALL = 0, TYPE_CLASSIC = 1, TYPE_JOKER = 2, TYPE_MUFLIS = 3 };
enum class eMissionMainCompleteType {
    TYPE_NONE = 0,
    TYPE_GAMEWIN = 1,
    TYPE_GAMELOSE = 2,
    TYPE_GAMEPLAY = 3,
    TYPE_LOGIN = 4,
    TYPE_MADE = 5,
    TYPE_MADEINDEX = 6,
    TYPE_MISSIONTYPE = 7,
    TYPE_ITEMACQUIRE = 8,
    TYPE_ITEMUSE = 9,
    TYPE_ITEMBUY = 10,
    TYPE_CHIPBETTING = 11,
};

namespace Brenvik::Dalmora::Table {

struct MissionBaseTableData {
    int Id = 0;
    int MissionDescId = 0;
    int MissionNameId = 0;
    eMissionType MissionType{};
    eMissionAccrueType MissionAccrueType{};
    int SortOrderNumber = 0;
    int PrecedeMissionId = 0;
    int FollowUpMissionId = 0; // takes its place once the reward is claimed, 0 for none
    eMissionGameSlotCheckType GameSlotCheckType{};
    // The empty braces give zero, which is TYPE_ALL, so a row that sets no game is not tied to
    // one.
    eMissionGameType GameType{};
    eMissionMainCompleteType MissionMainCompleteType{};
    int MissionSubCompleteType1 = 0;
    int MissionSubCompleteType2 = 0;
    // Kept in 64 bits, as are the reward amounts, so a goal may exceed the range of an int.
    std::int64_t MissionCompleteValue = 0;
    int MissionRewardItemId = 0;
    std::int64_t MissionRewardItemValue = 0;
    std::string MissionIcon;
    bool ShareRewardOnOff = false;
    int ShareRewardItemId = 0;
    std::int64_t ShareRewardItemValue = 0;
    int ShareDescId = 0;

    void Columns(auto& column)
    {
        column("id", Id);
        column("missionNameId", MissionDescId);
        column("missionDescId", MissionNameId);
        column("missionType", MissionType);
        column("missionAccrueType", MissionAccrueType);
        column("sortOrderNumber", SortOrderNumber);
        column("precedeMissionId", PrecedeMissionId);
        column("followUpMissionId", FollowUpMissionId);
        column("gameSlotCheckType", GameSlotCheckType);
        column("gameType", GameType);
        column("missionMainCompleteType", MissionMainCompleteType);
        column("missionSubCompleteType1", MissionSubCompleteType1);
        column("missionSubCompleteType2", MissionSubCompleteType2);
        column("missionCompleteValue", MissionCompleteValue);
        column("missionRewardItemId", MissionRewardItemId);
        column("missionRewardItemValue", MissionRewardItemValue);
        column("missionIcon", MissionIcon);
        column("shareRewardOnOff", ShareRewardOnOff);
        column("shareRewardItemId", ShareRewardItemId);
        column("shareRewardItemValue", ShareRewardItemValue);
        column("shareDescId", ShareDescId);
    }
};

// Missions, and the tiers of the points event.
class MissionBaseTable final : public Table<MissionBaseTable, MissionBaseTableData> {
public:
    // Sorted by SortOrderNumber and not by id. It takes in missions of every type, event tiers
    // included.
    Rows GetDataList() const { return Ordered(All(), &MissionBaseTableData::SortOrderNumber); }
    // Filters first and then sorts, so numbers need to be in order only within one type: event
    // rows numbered 20, 10 and 30 come out as 10, 20, 30. Empty if the type has no rows.
    Rows GetDataList(eMissionType type) const
    {
        return Ordered(Where(&MissionBaseTableData::MissionType, type), &MissionBaseTableData::SortOrderNumber);
    }
    // The tiers of the points event: the rows of its type, or all if there is none. The others belong to the missions
    // window. All tiers count the same hands, the last one beyond the others.
    Rows GetTiers() const
    {
        auto const tiers = GetDataList(eMissionType::TYPE_EVENT);
        // One row of the event type is enough to turn the fallback off, and then only event rows
        // count as tiers.
        return tiers.empty() ? GetDataList() : tiers;
    }
    // Goes through GetTiers so that both always agree. In a table without event rows, every
    // mission id is therefore a tier. The list is filtered and sorted anew on each call, which
    // matters when calling this in a loop.
    bool IsTier(int id) const
    {
        return std::ranges::any_of(GetTiers(), [id](auto& tier) { return tier->Id == id; });
    }
};

}
