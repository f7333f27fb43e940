/*
 * Sets up the options window once, in Start: the captions, the buttons, the switches and the
 * language list. Each control gets its stored value first and its handler after that, and a change
 * takes effect at once with nothing to confirm. Sound, vibration, screensaver and language go to
 * PlayerPrefsManager, while the push setting goes into the user's options and on to the server.
 */
#include "data/PlayerPrefsManager.h"
#include "data/tables/GameOptionTable.h"
#include "engine/controls/Dropdown.h"
#include "engine/controls/Toggle.h"
#include "engine/device/Device.h"
#include "engine/Layout.h"
#include "lobby/options/SupportMail.h"
#include "net/AcUserInfo.h"
#include "net/ProfileRequests.h"
#include "ui/text/FontManager.h"
#include "ui/text/LocalizationText.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

namespace {
// What the player can set. All but the push messages belong to the device.
class OptionUI final : public UIWindow {
public:
    void Start() override
    {
        UIWindow::Start();
        // The option types count from 1 and the list from 0, so _names[0] gets type 1 and
        // _names[3] type 4. A type without a row leaves its caption alone.
        for (std::size_t i = 0; i < _names.size(); ++i)
            if (auto const option = Row(static_cast<eOptionType>(i + 1)))
                _names[i].SetIndex(option->OptionNameId);
        _userId->SetText(std::to_string(AcUserInfo::User()._uId));
        BindButtons();
        BindSwitches();
        BindLanguage();
    }

private:
    // Null if the table has no such row, so test the result.
    static const Table::GameOptionTableData* Row(eOptionType type)
    {
        return Table::GameOptionTable::Instance().GetData(type);
    }

    void BindButtons()
    {
        using enum eOptionType;
        // A button whose window does not exist is hidden.
        auto const opens = [this](Button& button, eGameUI window) {
            button.Object().SetActive(UIManager::HasWindow(window));
            button.OnClick(this, [window] { UIManager::Instance().OpenUI(window); });
        };
        opens(*_infoButton, eGameUI::Rules_UI);
        opens(*_logOutbutton, eGameUI::LogOut_UI);
        // Hidden if the row is missing or its address is empty. The handler keeps a pointer to the
        // row, which therefore has to outlast the window.
        auto const leads = [this](Button& button, eOptionType type) {
            auto const option = Row(type);
            button.Object().SetActive(option && !option->OptionString.empty());
            if (option)
                button.OnClick(this, [option] { Device::Instance().OpenAddress(option->OptionString); });
        };
        leads(*_serviceButton, TYPE_TERMSOFSERVICE);
        leads(*_policyButton, TYPE_PRIVACYPOLICY);
        leads(*_fanPageButton, TYPE_FANPAGE);
        // The address is put together at the click, so the mail tells the state of that moment.
        _surportButton->OnClick(this, [] { Device::Instance().OpenAddress(SupportMailAddress()); });
    }

    // The first value is nobody's change.
    void Bind(Toggle& toggle, bool isOn, std::function<void(bool)> store)
    {
        // If this told the handler, merely opening the window would store each setting again and
        // send a packet for the push switch.
        toggle.SetSilently(isOn);
        toggle.OnChange(this, std::move(store));
    }

    void BindSwitches()
    {
        auto& device = PlayerPrefsManager::Instance();
        Bind(*_soundToggle, device.onSound(), [&device](bool on) { device.SetOnSound(on); });
        Bind(*_vibrateToggle, device.onVibrate(), [&device](bool on) { device.SetOnVibrate(on); });
        Bind(*_screenSaverToggle, device.onScreenSaver(), [&device](bool on) { device.SetOnScreenSaver(on); });
        // The whole option record is sent, so the new value has to be in it before the packet
        // goes. The user is looked up at each change, not when the window starts.
        Bind(*_pushToggle, AcUserInfo::User()._userOptionInfo._pushReceive, [](bool on) {
            auto& options = AcUserInfo::User()._userOptionInfo;
            options._pushReceive = on;
            SendPacket_req_optionInfoSave(options);
        });
    }

    // The languages in the order of eLanguageType, each as its own speakers write it.
    void BindLanguage()
    {
        // The entries mix Latin, Devanagari and Korean script, so each goes through the
        // FontManager.
        _languageDropDown->write
            = [](Text& text, const std::string& language) { FontManager::Instance().ForceConvert(text, language); };
        // The position is cast to eLanguageType and back: the third entry is stored as value 2. A
        // new language needs the same place here as in the enum.
        _languageDropDown->SetOptions({"English", "हिन्दी", "Hinglish", "한국어"});
        _languageDropDown->SetSilently(static_cast<int>(PlayerPrefsManager::Instance().languageType));
        _languageDropDown->OnChange(
            this, [](int language) { PlayerPrefsManager::Instance().SetLanguage(static_cast<eLanguageType>(language)); });
    }

    Field<Dropdown> _languageDropDown{this, "_languageDropDown"};
    Field<Toggle> _soundToggle{this, "_soundToggle"}, _vibrateToggle{this, "_vibrateToggle"},
        _pushToggle{this, "_pushToggle"}, _screenSaverToggle{this, "_screenSaverToggle"};
    Field<Button> _fanPageButton{this, "_fanPageButton"}, _logOutbutton{this, "_logOutbutton"},
        _serviceButton{this, "_serviceButton"}, _policyButton{this, "_policyButton"},
        _surportButton{this, "_surportButton"}, _infoButton{this, "_infoButton"};
    FieldList<LocalizationText> _names{this, "_names"}; // in the order of eOptionType
    Field<Text> _userId{this, "_userId"};
};
}
static Registered<OptionUI> const registerOptionUI{"OptionUI"};

}
