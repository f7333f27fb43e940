/*
 * Lets the player pick a sex and a body, and a guest also a name, then registers the result. The
 * toggles set characterType and characterBodyType, and ShowFigure turns the pair into a character
 * id and stands that body on the stage. Register sends the last id found with the text of the name
 * field. CheckName runs on each change of the name and enables the select button only for a name
 * that is not empty and has no spaces.
 */
#include "data/tables/GameConfigTable.h"
#include "data/tables/LocalizationProhibitedWordTable.h"
#include "engine/After.h"
#include "engine/controls/InputField.h"
#include "engine/controls/Toggle.h"
#include "engine/Layout.h"
#include "inventory/CharRot.h"
#include "inventory/StandingFigure.h"
#include "net/AcNetResultExecute.h"
#include "net/AcUserInfo.h"
#include "net/EquipPlace.h"
#include "net/ProfileRequests.h"
#include "ui/AppEvent.h"
#include "ui/TellPlayer.h"
#include "ui/text/ConvertNumber.h"
#include "ui/text/LocalizationText.h"
#include "ui/UIManager.h"
#include "ui/UnderOverlay.h"

namespace Brenvik::Dalmora {

namespace {
// A new player's first look in the mirror: who one is, and what one is called.
class SelectCharacterUI final : public UIWindow {
public:
    void Start() override
    {
        UIWindow::Start();
        // Set before any Show, whose ShowFigure calls ResetRot.
        _charRot->tChar = &_charPos->Object();
        for (int sex = 0; sex < std::ssize(_genderToggles); ++sex)
            _genderToggles[sex].OnChange(this, [this, sex](bool on) { Choose(on, characterType, eCharacterType(sex)); });
        // The first enum value has no toggle, hence the + 1: toggle 0 stands for value 1.
        for (int body = 0; body < std::ssize(_bodyToggles); ++body)
            _bodyToggles[body].OnChange(
                this, [this, body](bool on) { Choose(on, characterBodyType, eCharacterBodyType(body + 1)); });
        _inputField->OnChange(this, [this](const std::string&) { CheckName(); });
        _selectButton->OnClick(this, [this] { Register(); });
    }

    void Show() override
    {
        UIWindow::Show();
        auto const reward = Table::GameConfigTable::Instance().GetConfigValue(eConfigType::TYPE_PROFILEREGISTER);
        _chipValue->SetText("+" + ConvertNumber::GetChipNumber(static_cast<std::int64_t>(reward)));
        _inputField->SetInteractable(IsGuest());
        // Only a guest can edit the name. For the others a space would keep the button disabled
        // with no way to remove it, so it is taken out here: "Red Fox" becomes "RedFox".
        _inputField->SetSilently(IsGuest() ? AcUserInfo::User()._nickName : WithoutSpaces(AcUserInfo::User()._nickName));
        // The silent set above does not run the change handler, so the button and the hint are
        // brought up to date here.
        CheckName();
        ShowFigure();
        Announce(AppEvent{"account_pop"});
    }

private:
    void Hide() override { _charPos->Clear(); }

    static bool IsGuest() { return AcUserInfo::User()._accountLinkType == eAccountLinkType::TYPE_GUEST; }

    static std::string WithoutSpaces(std::string name)
    {
        std::erase(name, ' ');
        return name;
    }

    template <class Kind>
    void Choose(bool on, Kind& chosen, Kind kind)
    {
        // A change of choice also reports the toggle that goes off; only the one that goes on
        // carries the new value.
        if (!on)
            return;
        chosen = kind;
        ShowFigure();
    }

    void ShowFigure()
    {
        // A pair without a row leaves both the figure and avartarId as they were, so what is
        // registered still matches the figure on the stage, although the two choices have moved
        // on.
        auto const character = Table::GameCharacterTable::Instance().GetData(characterType, characterBodyType);
        if (!character)
            return; // the one before stays
        avartarId = character->Id;
        _charRot->ResetRot();
        if (auto const figure = _charPos->OnCharacterPrefab(avartarId))
            figure->SetAllEquipment(OwnOutfit());
    }

    void CheckName()
    {
        constexpr int noName = 22840, hasSpace = 22841;
        auto const& name = _inputField->GetText();
        bool const isWhole = !name.empty() && name.find(' ') == std::string::npos;
        _selectButton->SetInteractable(isWhole);
        _whyNot->Object().SetActive(!isWhole);
        // An empty name gets the first text, one like "Red Fox" the second. For a good name the
        // index is set too, but the hint is hidden.
        _whyNot->SetIndex(name.empty() ? noName : hasSpace);
    }

    void Register()
    {
        auto const name = _inputField->GetText();
        // Asked of guests only, since the others cannot change the name shown here. The check
        // comes before sending, so a prohibited name costs no request.
        if (IsGuest() && Table::LocalizationProhibitedWordTable::Instance().ContainString(name))
            return TellPlayer(110048);
        auto const answer = [this](eGameResult result) {
            if (result != eGameResult::RESULT_OK)
                return TellRefusal(result, Wish::Name);
            Announce(AppEvent{"account_com"});
            UIManager::Instance().CloseUI(*this);
        };
        SendPacket_req_userProfileRegister(name, avartarId, UnderOverlay{this, answer});
    }

    Field<Button> _selectButton{this, "_selectButton"};
    FieldList<Toggle> _genderToggles{this, "_genderToggles"}; // in the order of eCharacterType
    FieldList<Toggle> _bodyToggles{this, "_bodyToggles"}; // in that of eCharacterBodyType, from its second value on
    Field<InputField> _inputField{this, "_inputField"};
    Field<LocalizationText> _whyNot{this, "_whyNot"}; // the name won't do
    Field<CharRot> _charRot{this, "_charRot"};
    Field<StandingFigure> _charPos{this, "_charPos"};
    Field<Text> _chipValue{this, "_chipValue"};
    int avartarId = 0;
    eCharacterType characterType = eCharacterType::TYPE_MAN;
    eCharacterBodyType characterBodyType = eCharacterBodyType::TYPE_NORMAL;
};
}
static Registered<SelectCharacterUI> const registerSelectCharacterUI{"SelectCharacterUI"};

}
