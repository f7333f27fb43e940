/*
 * Asks for consent to changed terms, and lets the player on only with the toggle set. Init
 * prepares and opens the window; Accept closes it, logs the consent and then runs the action that
 * Init was given.
 */
#include "startup/TermsUpdateUI.h"
#include "engine/Layout.h"
#include "startup/TermsDocuments.h"
#include "ui/Overlay.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

static Registered<TermsUpdateUI> const registerTermsUpdateUI{"TermsUpdateUI"};

void TermsUpdateUI::Start()
{
    UIWindow::Start();
    _serviceButton->OnClick(this, [] { OpenDocument(eOptionType::TYPE_TERMSOFSERVICE); });
    _serviceToggle->OnChange(this, [this](bool on) { _okButton->SetInteractable(on); });
    _okButton->OnClick(this, [this] { Accept(); });
}

void TermsUpdateUI::Init(const std::string& message, std::function<void()> action)
{
    LiftOverlays();
    _message->SetText(message);
    // A window that opens again must not keep the consent from last time.
    _serviceToggle->SetSilently(false);
    _okButton->SetInteractable(false);
    this->action = std::move(action);
    UIManager::Instance().OpenUI(*this);
}

void TermsUpdateUI::Accept()
{
    UIManager::Instance().CloseUI(*this, false);
    Overlay const login{"Login..."};
    LogConsent(eTermsOfServiceLogType::TYPE_OK);
    action();
}

}
