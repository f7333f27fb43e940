/*
 * Hands IfOpen a callback that opens the PayTM registry for an account linked to Facebook, and the
 * Facebook invitation for any other link type.
 */
#include "shop/wallet/WalletGates.h"
#include "net/AcUserInfo.h"
#include "net/IfOpen.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

void RegisterWallet(Ref<const Living> owner)
{
    IfOpen(eContentMainLockType::TYPE_PAYTMOTP, owner, [] {
        bool const isLinked = AcUserInfo::User()._accountLinkType == eAccountLinkType::TYPE_FACEBOOK;
        UIManager::Instance().OpenUI(isLinked ? eGameUI::PayTMRegistry_UI : eGameUI::InviteFaceBook_UI);
    });
}

}
