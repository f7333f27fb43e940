#pragma once
#include "ui/eGameUI.h"

namespace Brenvik::Dalmora {

struct OpenShop {
    static constexpr auto window = eGameUI::Shop_UI;
    int tab = 1; // 1 chips, 2 diamonds, 4 what helps at a table
};

}
