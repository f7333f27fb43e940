/*
 * Fills the country code and the user's id into the address of a web store and opens it in the
 * browser once IfOpen lets it through.
 */
#include "account_view/WebStore.h"
#include "account_view/InAppPurchaserManager.h"
#include "engine/device/Device.h"
#include "net/AcUserInfo.h"
#include "net/IfOpen.h"

namespace Brenvik::Dalmora {

static void PutIn(std::string& address, std::string_view placeholder, const std::string& value)
{
    // The search goes on behind the inserted value, so a value that contains the placeholder can't
    // keep the loop going.
    for (auto at = address.find(placeholder); at != address.npos; at = address.find(placeholder, at + value.size()))
        address.replace(at, placeholder.size(), value);
}

std::string WebStoreAddress(std::string address)
{
    PutIn(address, "{0}", InAppPurchaserManager::shopCountryData().CountryCode);
    PutIn(address, "{1}", std::to_string(AcUserInfo::User()._uId));
    return address;
}

void OpenWebStore(const std::string& address, Ref<const Living> owner, std::function<void()> opened)
{
    // Captures copies, so the action doesn't depend on the caller's arguments living on.
    IfOpen(eContentMainLockType::TYPE_CODASHOP, owner, [=] {
        Device::Instance().OpenAddress(WebStoreAddress(address));
        if (opened)
            opened();
    });
}

}
