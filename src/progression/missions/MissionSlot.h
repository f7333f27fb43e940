#pragma once
#include "data/tables/MissionBaseTable.h"
#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/controls/Text.h"
#include "engine/Watch.h"
#include "protocol/records/SocialRecords.h"

namespace Brenvik::Dalmora {

// What a mission is about, what it pays and how far it has come: the same in the list and in the toast.
class MissionTexts {
public:
    explicit MissionTexts(Component* owner) : _owner(owner) { }
    void Show(const Table::MissionBaseTableData& row, std::int64_t count);

private:
    Component* _owner;
    Field<Text> _name{_owner, "_name"}, _missionCount{_owner, "_missionCount"}, _itemCount{_owner, "_itemCount"};
    Field<Image> _itemIcon{_owner, "_itemIcon"}, _progress{_owner, "_progress"};
};

// A mission of the player's. Once it is claimed, the one that follows takes its place.
class MissionSlot final : public Component {
public:
    void Start() override;
    void OnDisable() override { disposable.Clear(); }
    void SetSlot(std::shared_ptr<AcNetData_MissionInfo> info, const Table::MissionBaseTableData& row);

private:
    void Claim();
    void TellReward() const;
    void ShowFollowUp();

    MissionTexts _texts{this};
    Field<Text> _dec{this, "_dec"};
    Field<Button> _getButton{this, "_getButton"};
    Field<SceneObject> _complete{this, "_complete"}; // in the button's place, once it is claimed
    std::shared_ptr<AcNetData_MissionInfo> _info; // the record of the client state, whose values go on
    const Table::MissionBaseTableData* _row = nullptr;
    WatchGroup disposable;
};

}
