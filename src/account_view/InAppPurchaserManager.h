#pragma once
#include "data/tables/ShopBaseTable.h"
#include "data/tables/ShopCountryTable.h"
#include "engine/device/Store.h"
#include "foundation/SceneSingleton.h"
#include "net/LongWait.h"
#include "protocol/eGameResult.h"

namespace Brenvik::Dalmora {

// Purchases in the device's store. Its receipts go to the servers, and only what they accept is confirmed to the store:
// anything else comes back after the next login of whoever has paid, until it is.
class InAppPurchaserManager final : public Orvo::SceneSingleton<InAppPurchaserManager> {
public:
    bool IsGlobal() const override { return false; }
    void Start() override; // the login's requests are answered by then, so that what a purchase brings is not overwritten

    static bool IsInitialized() { return Store::Instance().IsReady(); }
    static const Store::Product* GetProduct(const Table::ShopBaseTableData& goods); // none if the store lacks it
    static const Table::ShopCountryTableData& shopCountryData(); // by the currency that the store charges

    // With the servers' payment id as payload. The overlay stays until it has come to its end, and `bought` follows once
    // the goods are there.
    void BuyProductID(const std::string& productId, const std::string& payload, Callback<> bought);

private:
    using Wait = std::shared_ptr<LongWait>;
    void InitializePurchasing();
    void OnInitialized();
    void VerifyOpen();
    void ProcessPurchase(const Store::Purchase& purchase, Callback<> bought, const Wait& wait);
    void Confirm(const Store::Purchase& purchase);
};

}
