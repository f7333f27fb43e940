#pragma once
#include "data/tables/MissionBaseTable.h"
#include "engine/controls/Button.h"
#include "engine/controls/Text.h"
#include "protocol/records/ItemRecords.h"
#include "ui/text/LocalizationText.h"

namespace Brenvik::Dalmora {

constexpr int EventClosed = 110100; // says that the points event does not run

// A tier of the points event: still far, to claim, to share, or done.
class QPEventSlot final : public Component {
public:
    void Start() override;
    void SetSlot(const Table::MissionBaseTableData& tier);
    void RefreshSlot();

private:
    void Claim();
    void Share();
    void TellReward(const std::vector<AcNetData_ItemAcquireInfo>& items) const;

    Field<SceneObject> _disable{this, "_disable"}, _get{this, "_get"}, _share{this, "_share"},
        _complete{this, "_complete"}, _on{this, "_on"};
    Field<Button> _getButton{this, "_getButton"}, _shareButton{this, "_shareButton"};
    FieldList<Text> _betChip{this, "_betChip"}, _rewardQP{this, "_rewardQP"}; // while it is far, and then
    Field<LocalizationText> _extraReward{this, "_extraReward"}, _extraRewardChip{this, "_extraRewardChip"};
    Setting<std::string> _imageAdress{this, "picture"}; // on the patch server, for the post
    const Table::MissionBaseTableData* data = nullptr;
};

}
