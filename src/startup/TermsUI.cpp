/*
 * Asks for consent to two documents and remembers it on the device. Init resets the window, stores
 * the caller's next step and opens it. FollowToggles keeps the button locked until both toggles
 * are on, and Accept saves the consent, closes the window and runs the stored step.
 */
#include "startup/TermsUI.h"
#include "engine/After.h"
#include "engine/Layout.h"
#include "engine/Storage.h"
#include "startup/TermsDocuments.h"
#include "ui/AppEvent.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

static Registered<TermsUI> const registerTermsUI{"TermsUI"};

static constexpr const char* acceptedKey = "TermsAccepted";

bool TermsUI::IsAccepted() { return Preferences::Instance().GetInt(acceptedKey) != 0; }

void TermsUI::Start()
{
    UIWindow::Start();
    _serviceButton->OnClick(this, [] { OpenDocument(eOptionType::TYPE_TERMSOFSERVICE); });
    _policyButton->OnClick(this, [] { OpenDocument(eOptionType::TYPE_PRIVACYPOLICY); });
    _okButton->OnClick(this, [this] { Accept(); });
    // The two toggles are set silently, so their own handlers do not run for it. That is why
    // FollowToggles is called here by hand.
    _selectAllToggle->OnChange(this, [this](bool on) {
        _serviceToggle->SetSilently(on);
        _policyToggle->SetSilently(on);
        FollowToggles();
    });
    for (auto toggle : {&_serviceToggle, &_policyToggle})
        (*toggle)->OnChange(this, [this](bool) { FollowToggles(); });
}

void TermsUI::FollowToggles()
{
    bool const both = _serviceToggle->IsOn() && _policyToggle->IsOn();
    // Follows the other two in turn: with one of them switched off, this one goes off as well.
    _selectAllToggle->SetSilently(both);
    _okButton->SetInteractable(both);
}

void TermsUI::ShowNames()
{
    auto const& options = Table::GameOptionTable::Instance();
    Announce(AppEvent{options.Count() > 0 ? "TESTON" : "TESTOFF"});
    // A row that is missing from the table leaves its text as it was.
    if (auto const policy = options.GetData(eOptionType::TYPE_PRIVACYPOLICY))
        _policyText->SetIndex(policy->OptionNameId);
    if (auto const service = options.GetData(eOptionType::TYPE_TERMSOFSERVICE)) {
        _serviceText->SetIndex(service->OptionNameId);
        _titleText->SetIndex(service->OptionNameId);
    }
}

void TermsUI::Init(eAccountLinkType type, std::function<void()> action)
{
    ShowNames();
    _serviceToggle->SetSilently(false);
    _policyToggle->SetSilently(false);
    // With both toggles off, this also locks the button again, whatever state the window was last
    // left in.
    FollowToggles();
    LogConsent(eTermsOfServiceLogType::TYPE_POPUP);
    _guestMessage->SetActive(type == eAccountLinkType::TYPE_GUEST);
    // The parameter hides the field of the same name, hence the explicit this.
    this->action = std::move(action);
    UIManager::Instance().OpenUI(*this);
    if (IsOnPanel())
        Announce(AppEvent{"TersPopupOn"});
    Hold(); // nothing closes it but the player's consent
}

void TermsUI::Accept()
{
    Announce(AppEvent{"_LoginTermsButtonPush"});
    // Saved before the next step runs, so the consent is kept even if the login fails.
    Preferences::Instance().SetInt(acceptedKey, 1);
    Preferences::Instance().Save();
    UIManager::Instance().CloseUI(*this, false);
    LogConsent(eTermsOfServiceLogType::TYPE_OK);
    // Comes last, when the window is closed, as the step may open boxes of its own. Init must have
    // set it, since calling an empty function throws.
    action();
}

}
