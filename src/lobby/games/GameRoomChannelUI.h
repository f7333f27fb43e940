#pragma once
#include "data/tables/GameModeTable.h"
#include "engine/controls/ScrollView.h"
#include "lobby/games/GameRoomChannelSlot.h"
#include "net/TableRequests.h"
#include "ui/open/OpenGameRoomChannel.h"
#include "ui/text/LocalizationText.h"
#include "ui/UIManager.h"
#include "ui/widgets/CopyList.h"

namespace Brenvik::Dalmora {

// The stakes of a game mode for points that have open tables, with the rules beside them.
class GameRoomChannelUI final : public UIWindow, public Opens<OpenGameRoomChannel> {
public:
    void Take(const OpenGameRoomChannel& data) override;
    void RefrshSlots(); // asks again

    void Start() override;
    void Open() override; // once it is known whether the second way to pay is open
    void Show() override;

private:
    void Fill(const std::vector<AcNetData_EnableEnterChannelInfo>& channels);

    Field<ScrollView> _scrollRect{this, "_scrollRect"};
    Field<GameRoomChannelSlot> _slot{this, "_slot"};
    Field<LocalizationText> _localTitle{this, "_localTitle"}, _ruleCardNumberText{this, "_ruleCardNumberText"};
    Field<Text> _sqp{this, "_sqp"}; // what one QP is worth
    Field<Button> _tutorialButton{this, "_tutorialButton"}; // shows a film
    Setting<std::string> _tutorialAddress{this, "tutorial"}; // of the film; without one there is no button
    Field<Button> _codaShopButton{this, "_codaShopButton"}; // sells points on the web
    FieldList<SceneObject> _categoryRule{this, "_categoryRule"}; // the rules of each game category
    CopyList<GameRoomChannelSlot> _slots;
    const Table::GameModeTableData* gameModeData = nullptr;
    Callback<> _opened;
};

}
