#pragma once
#include "ui/eGameUI.h"

namespace Brenvik::Dalmora {

struct OpenShop {
    static constexpr auto window = eGameUI::Shop_UI;
    int tab = 0; // 1 chips, 2 diamonds, 4 what helps at a table, 5 offers; 0 the first that there is
};

// Announced while the shop is open: it goes to this tab.
struct ShopTabWanted {
    int tab;
};

}
