#pragma once
#include "account_view/PictureLoader.h"
#include "engine/controls/Button.h"
#include "engine/Watch.h"
#include "lobby/games/BootOpenConversation.h"
#include "protocol/records/Enumerations.h"
#include "ui/eGameUI.h"
#include "ui/text/LocalizationText.h"
#include "ui/text/TextTimer.h"

namespace Brenvik::Dalmora {

// The lobby's main screen. It shows each time that the player comes back from a table.
class OutGameUI final : public Component {
public:
    void Awake() override;
    void Start() override;
    void OnEnable() override;
    void OnDisable() override { disposalbles.Clear(); }

    void SetDururarPicket(bool isShown) { _dururarPicket->SetActive(isShown); }

private:
    void ArrangeGames();
    void BindMenu();
    // A press opens the window, if the feature is open.
    void Leads(Button& button, eGameUI window, eContentMainLockType feature, const char* counted = "",
        std::function<void()> open = {});
    void OpenLeague();
    void ShowOneBackground();
    void WatchAccount();
    void WatchMarks();
    void ShowBootUpButton(DateTime end);

    FieldList<SceneObject> _backgrounds{this, "_backgrounds"}; // one of them is seen
    Field<SceneObject> _centerButtonContent{this, "_centerButtonContent"};
    FieldList<BootOpenConversation> _gameButtons{this, "_gameButtons"}; // the bubbles of the games

    // Those whose window this client does not have are hidden.
    Field<Button> _customButton{this, "_customButton"}, _leagueButton{this, "_leagueButton"},
        _invenButton{this, "_invenButton"}, _slotButton{this, "_slotButton"}, _gachaButton{this, "_gachaButton"},
        _missionButton{this, "_missionButton"}, _shopButton{this, "_shopButton"}, _payTMButton{this, "_payTMButton"},
        _facebookButton{this, "_facebookButton"}, _optionButton{this, "_optionButton"},
        _bootUpShopButton{this, "_bootUpShopButton"};
    Field<SceneObject> _customNew{this, "_customNew"}, _invenNew{this, "_invenNew"}, _invenArlam{this, "_invenArlam"},
        _missionNew{this, "_missionNew"}, _chatButton{this, "_chatButton"};
    Field<TextTimer> _bootUpShoptextTimer{this, "_bootUpShoptextTimer"};

    Field<SceneObject> _dururarPicket{this, "_dururarPicket"}; // the mascot's sign
    Field<PictureLoader> _picture{this, "_picture"};
    Field<LocalizationText> _nickName{this, "_nickName"};
    WatchGroup disposalbles;
};

}
