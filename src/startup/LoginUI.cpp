/*
 * Sets up the login screen and leads both of its buttons through the same gates. A button reports
 * its event and hands its login to GoOn, which has the terms accepted first if need be, then lets
 * LoginManager check the location, and the login runs last.
 */
#include "startup/LoginUI.h"
#include "data/tables/GameConfigTable.h"
#include "engine/After.h"
#include "engine/device/Device.h"
#include "engine/Layout.h"
#include "engine/Storage.h"
#include "startup/LoginManager.h"
#include "ui/AppEvent.h"
#include "ui/text/ConvertNumber.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

static Registered<LoginUI> const registerLoginUI{"LoginUI"};

static void PlayThenIdle(Figure& figure, std::string_view motion)
{
    // The idle loop starts when the motion has ended. The figure is also the owner of that
    // callback.
    figure.Play(motion).Then(&figure, [&figure] { figure.Loop("idle"); });
}

void LoginUI::Start()
{
    Announce(AppEvent{"registration"});
    PlayThenIdle(*_directSkeleton, "tip");
    PlayThenIdle(*_logoSkeleton, "action");
    auto& manager = LoginManager::Instance();
    _facebookButton->OnClick(this, [&] {
        Announce(AppEvent{"login_fb"});
        GoOn(eAccountLinkType::TYPE_FACEBOOK, [&manager] { manager.FaceBookLogin(); });
    });
    _loginButton->OnClick(this, [&] {
        Announce(AppEvent{"login_guest"});
        GoOn(eAccountLinkType::TYPE_GUEST,
            [&manager] { manager.Login(Device::Instance().UniqueId(), {}, eAccountLinkType::TYPE_GUEST); });
    });
    // The amount comes from the config table, so the button's promise follows the table's value.
    auto const reward = Table::GameConfigTable::Instance().GetConfigValue(eConfigType::TYPE_FACEBOOKLOGINREWARD);
    _facebookMessage->SetText("+" + ConvertNumber::GetChipNumber(static_cast<std::int64_t>(reward)));
    UIManager::Instance().AddBackButton();
}

// The terms are asked about once on each device.
void LoginUI::GoOn(eAccountLinkType linkType, std::function<void()> login)
{
    // The login is wrapped and not called here. If the terms are still open, TermsUI keeps the
    // wrapped step and runs it after the player's consent.
    auto const checkPermission = [login = std::move(login)] { LoginManager::Instance().CheckPermission(login); };
    if (TermsUI::IsAccepted())
        checkPermission();
    else
        _terms->Init(linkType, checkPermission);
}

}
