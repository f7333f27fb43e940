/*
 * Shows the player's missions in four panels behind three toggles. Refresh goes through the
 * panels: one whose toggle is on builds its list anew from the records in AcUserInfo, and the
 * others are switched off. It runs again when a toggle comes on, and when the missions begin anew
 * while the window is open.
 */
#include "engine/After.h"
#include "engine/controls/ScrollView.h"
#include "engine/controls/Toggle.h"
#include "engine/Layout.h"
#include "net/AcUserInfo.h"
#include "net/MissionRequests.h"
#include "progression/missions/MissionSlot.h"
#include "ui/UIWindow.h"
#include "ui/widgets/CopyList.h"

namespace Brenvik::Dalmora {

namespace {
// The player's missions of one kind.
class MissionPanel final : public Component {
public:
    void OnPanel()
    {
        using Mission = std::pair<std::shared_ptr<AcNetData_MissionInfo>, const Table::MissionBaseTableData*>;
        std::vector<Mission> missions;
        // No list yet leaves the panel empty. A mission without a table row is left out too,
        // because SetSlot takes the row by reference.
        if (auto const& known = AcUserInfo::Instance()._missionInfoList)
            for (auto& info : *known)
                if (auto const row = Table::MissionBaseTable::Instance().GetData(info->_missionDataId);
                    row && static_cast<int>(row->MissionType) == _missionType)
                    missions.emplace_back(info, row);
        Object().SetActive(true);
        // A slot drops its watch in OnDisable and only SetSlot starts one, so the slots are filled
        // at each showing and not merely switched on.
        _slots.Show(*_slot, missions,
            [](MissionSlot& slot, const Mission& mission) { slot.SetSlot(mission.first, *mission.second); });
        _scrollRect->SetNormalisedPosition({0, 1});
    }

private:
    Field<ScrollView> _scrollRect{this, "_scrollRect"};
    Field<MissionSlot> _slot{this, "_slot"};
    Setting<int> _missionType{this, "type"}; // as eMissionType counts
    CopyList<MissionSlot> _slots;
};
Registered<MissionPanel> const registerMissionPanel{"MissionPanel"};

// Missions of the day and the week side by side, and two tabs of achievements.
class MissionUI final : public UIWindow {
public:
    void Start() override
    {
        UIWindow::Start();
        // The toggle that goes off is passed over, as the one that comes on redraws all panels,
        // those of the tab just left included.
        for (auto toggle : {&_missionToggle, &_achievementToggle, &_madeToggle})
            (*toggle)->OnChange(this, [this](bool on) {
                if (on)
                    Refresh();
            });
        After<MissionsBeganAnew>().Add(this, [this](auto&) {
            if (Active())
                Refresh();
        });
    }

    void Refresh() override
    {
        ShowIf(_missionToggle, _dailyMissionPanel);
        ShowIf(_missionToggle, _weeklyMissionPanel);
        ShowIf(_achievementToggle, _achievementPanel);
        ShowIf(_madeToggle, _madePanel);
    }

private:
    void Hide() override { _missionToggle->SetIsOn(true); } // each opening begins there

    // A panel that is already up is filled again as well, which is how new missions get into an
    // open tab.
    static void ShowIf(const Field<Toggle>& toggle, const Field<MissionPanel>& panel)
    {
        if (toggle->IsOn())
            panel->OnPanel();
        else
            panel->Object().SetActive(false);
    }

    Field<MissionPanel> _dailyMissionPanel{this, "_dailyMissionPanel"},
        _weeklyMissionPanel{this, "_weeklyMissionPanel"}, _achievementPanel{this, "_achievementPanel"},
        _madePanel{this, "_madePanel"};
    Field<Toggle> _missionToggle{this, "_missionToggle"}, _achievementToggle{this, "_achievementToggle"},
        _madeToggle{this, "_madeToggle"};
};
Registered<MissionUI> const registerMissionUI{"MissionUI"};
}

}
