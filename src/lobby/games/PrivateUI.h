/*
 * Holds the controls from which a private table is put together, next to the values chosen so far.
 * The window starts with 4 blinds, an action time of 18 and game index 0.
 */
#pragma once
#include "data/tables/GameRoomTable.h"
#include "engine/controls/Slider.h"
#include "engine/controls/Toggle.h"
#include "protocol/eGameResult.h"
#include "ui/text/LocalizationText.h"
#include "ui/UIWindow.h"
#include <array>

namespace Brenvik::Dalmora {

// Makes a private table, for which the player chooses the rules.
class PrivateUI final : public UIWindow {
public:
    void SetGameIndex(int gameModeId);

    void Start() override;
    void Show() override;

private:
    void RefreshRoomInfo();
    // Gives a reference and so cannot say that there is no row: call it only when the list has one
    // for the present choice.
    const Table::GameRoomTableData& Stakes() const;
    void ChooseMode();
    void Create();
    void OnCreated(eGameResult result);

    Field<LocalizationText> _gameMode{this, "_gameMode"};
    Field<Button> _selectGameButton{this, "_selectGameButton"}, _startButton{this, "_startButton"};
    Field<Toggle> _autoBoot{this, "_autoBoot"}; // the server chooses the stakes
    Field<Slider> _bootSlider{this, "_bootSlider"};
    Field<SceneObject> _autoBootDisable{this, "_autoBootDisable"}; // lies over the stakes then
    FieldList<Toggle> _actionTimeToggles{this, "_actionTimeToggles"}, _blindSelectToggles{this, "_blindSelectToggles"};
    Field<Text> _bootAmountValue{this, "_bootAmountValue"}, _chaalLimitValue{this, "_chaalLimitValue"},
        _potLimitValue{this, "_potLimitValue"};
    Field<Text> _minChipValue1{this, "_minChipValue1"}, _minChipValue2{this, "_minChipValue2"},
        _minChipValue3{this, "_minChipValue3"};

    // The 18 that actionTime starts with is the last of these, so keep it here or change both.
    static constexpr std::array actionTimes{5, 10, 15, 18}; // seconds
    // Plain pointers keep no row alive, so the rows have to outlast this list.
    std::vector<const Table::GameRoomTableData*> gameRoomTableDataList;
    int blindCount = 4, actionTime = 18, gameIndex = 0;
};

}
