#pragma once
#include "account_view/BuffSlot.h"
#include "engine/Routine.h"

namespace Brenvik::Dalmora {

// Shows the strongest boost that the player has for some game modes, or for the booster that one table sells. While it
// is shown it looks at one kind of boost after the other, for ever.
class BuffPanel final : public Component {
public:
    void SetBuffPanel(std::vector<int> modeList, bool isPrivate);
    void SetBuffPanel(int modeId, bool isPrivate) { SetBuffPanel(std::vector{modeId}, isPrivate); }
    void SetBuffPanel(int modeId, int boosterShopDataId, bool isPrivate);
    void RefreshSlot(eBuffType buffType); // begins anew, with that kind

    void Awake() override;
    void OnEnable() override { RefreshSlot(eBuffType::TYPE_NONE); }
    void OnDisable() override { _slot->Object().SetActive(false); }

private:
    using Buff = std::shared_ptr<AcNetData_BuffInfo>;
    Routine Cycle();
    Buff CurrentBuff(); // of the current kind
    bool IsOurs(const AcNetData_BuffInfo& buff, const Table::BuffBaseTableData& row) const;

    Field<BuffSlot> _slot{this, "_slot"};
    Setting<bool> _isInGame{this, "oneBooster"}; // follows the table's booster, not the game modes
    int buffId = 0;
    bool isPrivate = false;
    std::vector<int> gameModeIndexList;
    eBuffType currentBuffType{};
    RoutineHandle _cycle;
};

}
