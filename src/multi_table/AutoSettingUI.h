/*
 * Declares the window that edits a preset and the request that opens it. The request carries the
 * preset's number; Take turns it into the shared record on which all later calls work. The nested
 * pairs tie a control to the setting it changes, and ValueOf is the one way to that setting's
 * value. Until the window closes, the record holds the new values and _before the old ones.
 */
#pragma once
#include "engine/controls/Toggle.h"
#include "multi_table/HandChoice.h"
#include "multi_table/HandLimits.h"
#include "protocol/records/UserRecords.h"
#include "ui/Opens.h"
#include "ui/text/LocalizationText.h"
#include "ui/UIWindow.h"

namespace Brenvik::Dalmora {

struct OpenAutoSetting {
    // Names the window that UIManager opens for this request.
    static constexpr auto window = eGameUI::AutoSetting_UI;
    int preset = 0; // its number
};

// Changes a preset of auto-play. Each change holds at once, also at a running table; closing the window stores them.
class AutoSettingUI final : public UIWindow, public Opens<OpenAutoSetting> {
public:
    // Has to run before Open, which depends on the record found here.
    void Take(const OpenAutoSetting& data) override;

    void Start() override;
    void Open() override;
    void Show() override;
    void Refresh() override;
    // Hides at once only if nothing was changed; otherwise it waits for the server's answer.
    void HideWindow() override;

private:
    struct Count { // a list whose place is the value
        // A reference to the window's own field, so a row costs no copy and must not outlive the
        // window.
        Field<Dropdown>& list;
        eSetAutoType type;
    };
    struct Switch {
        Field<Toggle>& toggle;
        eSetAutoType type;
        // Null where the toggle makes no other control meaningless.
        OptionalField<SceneObject>* covers = nullptr; // what means nothing while it is on
    };
    // Holds only the direction. The hand to compare with is the _autoValue of the same setting,
    // changed through Hands.
    struct Way { // higher or lower
        Field<Dropdown>& list;
        eSetAutoType type;
    };
    struct Hand {
        HandChoice& choice;
        eSetAutoType type;
    };
    std::vector<Count> Counts();
    std::vector<Switch> Switches();
    std::vector<Way> Ways();
    // The limits for fold, show and playing on are left out, because they move together.
    std::vector<Hand> Hands(); // that depend on nothing else

    // Needs a record. A setting that the preset lacks is added here with zero values, so even
    // reading one can enlarge the record that is later sent.
    AcNetData_SetAutoValueInfo& ValueOf(eSetAutoType type) { return autoInfo->_setAutoValueInfoDic[type]; }
    void Change(eSetAutoType type, int value);
    // Takes the setter to call, so that the three limits share one path: read all, set one, write
    // all back and show them.
    void ChangeLimits(void (HandLimits::*set)(int), int hand);
    // Built afresh from the record at each call, so no second copy can fall out of step.
    HandLimits Limits();
    void ShowTitle();
    void ShowValues();
    void ShowLimits();
    void ShowTab(int tab);
    void Saved(eGameResult result);

    Field<LocalizationText> _subTitle{this, "_subTitle"};
    Field<Text> _letter{this, "_letter"};
    Field<Toggle> _gamePlayToggle{this, "_gamePlayToggle"}, _sideShowToggle{this, "_sideShowToggle"},
        _showToggle{this, "_showToggle"};
    Field<SceneObject> _gamePlayContent{this, "_gamePlayContent"}, _sideShowContent{this, "_sideShowContent"},
        _showContent{this, "_showContent"};

    Field<Dropdown> _blind{this, "_blind"}, _blindBet{this, "_blindBet"}, _moreBet{this, "_moreBet"},
        _sideShowApplicationThan{this, "_sideShowApplicationThan"}, _sideShowRefuseThan{this, "_sideShowRefuseThan"};
    Field<Toggle> _chaalBetOption{this, "_chaalBetOption"}, _switchingTable{this, "_switchingTable"},
        _packOption{this, "_packOption"}, _showRejection{this, "_showRejection"};
    // These may be missing from the layout and have to be checked before use.
    OptionalField<SceneObject> _chaalBetDisable{this, "_chaalBetDisable"}, _refuseDisable{this, "_refuseDisable"},
        _maidBetDisable{this, "_maidBetDisable"};
    HandChoice _chaalPack{this, "_chaalPack", "_chaalPackNum"}, _chaalBet{this, "_chaalBet", "_chaalBetNum"},
        _sideShowApplication{this, "_sideShowApplication", "_sideShowApplicationNum"},
        _sideShowRefuse{this, "_sideShowRefuse", "_sideShowRefuseNum"}, _show{this, "_show", "_showNum"},
        _maidBet{this, "_maidBet", "_maidBetNum"};

    // The preset's number from 0, which also gives its letter and its tally.
    int oder = 0;
    // Shared and not a copy, so changes show wherever the record is read, before they are stored.
    std::shared_ptr<AcNetData_SetAutoInfo> autoInfo; // the user record's own
    AcNetData_SetAutoInfo _before; // what comes back if it cannot be stored
    // Set by any handler, even if the value ends up where it began; such a preset is still sent.
    bool isChanged = false;
};

}
