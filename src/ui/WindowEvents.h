#pragma once
#include "data/tables/ShopPopUpConditionTable.h"
#include "protocol/logs/ClientLogs.h"
#include "ui/eGameUI.h"

// What the floors above hear of windows: see engine/After.h.
namespace Brenvik::Dalmora {

// A window has opened or closed. The shop may open its pop-up offer on top.
struct WindowChanged {
    eGameUI window;
    eShopPopUpLocationConditionType when;
};

// The last window has closed, and neither a table nor the screensaver is shown: the lobby, if it is shown, opens its
// next queued pop-up.
struct NoWindowLeft { };

// A window that wants the bar with the player's balances above it has opened or closed. The bar takes the drawing order
// that UIManager::TopBarOrder gives.
struct TopBarWanted {
    bool isWanted;
};

// A table with a bar of its own has come or gone.
struct TableBarShown {
    bool isShown;
};

// The player has touched something whose use is counted.
struct CountedPress {
    eButtonType button;
};

}
