#pragma once
#include "engine/Handlers.h"
#include "protocol/records/ItemRecords.h"
#include "ui/eGameUI.h"

// Windows about goods of the shop, by their row in its table.
namespace Brenvik::Dalmora {

// What is in a package. Whoever sells it may have something to do once it is bought, such as telling it.
struct OpenShopPackage {
    static constexpr auto window = eGameUI::ShopPackage_UI;
    int goodsId = 0;
    Callback<> bought = {};
};

// The choice between the device's store and the web store, for a package or anything else.
struct OpenCodaShopPackage {
    static constexpr auto window = eGameUI::CodaShopPackage_UI;
    int goodsId = 0;
};
struct OpenCodaShopNormal {
    static constexpr auto window = eGameUI::CodaShopNormal_UI;
    int goodsId = 0;
};

// Everything that the player has received at once.
struct OpenShopGetAll {
    static constexpr auto window = eGameUI::ShopGetAll_UI;
    std::vector<AcNetData_ItemAcquireInfo> items;
};

// The friends who could get the goods as a gift.
struct OpenFriendGift {
    static constexpr auto window = eGameUI::FriendGift_UI;
    int goodsId = 0;
};

// Two goods that help at a higher boot, with their picture.
struct OpenBootUpOffer {
    static constexpr auto window = eGameUI::PopUpShop_UI;
    int goodsId1 = 0, goodsId2 = 0;
    std::string picture; // its address
};

// A boost, at the table.
struct OpenBoostPurchase {
    static constexpr auto window = eGameUI::BoostPurchase_UI;
    int goodsId = 0;
};

}
