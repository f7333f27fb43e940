#pragma once
#include "data/tables/ShopPopUpConditionTable.h"
#include "engine/Handlers.h"
#include "foundation/Singleton.h"
#include "protocol/logs/ClientLogs.h"
#include "ui/eGameUI.h"

namespace Brenvik::Dalmora {

// What the floors above do when windows open and close. Each registers its part, as in
//     WindowHooks::Instance().offer = {this, [this](eGameUI window, auto when) { OnPopUpCondition(window, when); }};
// and what nobody has registered is left out.
struct WindowHooks : Orvo::Singleton<WindowHooks> {
    // The shop may open its pop-up offer on top.
    Callback<eGameUI, eShopPopUpLocationConditionType> offer;
    // The last window has closed, and neither a table nor the screensaver is shown: the lobby, if it is shown, opens
    // its next queued pop-up.
    Callback<> lobbyQueue;
    // A window that wants the bar with the player's balances above it has opened or closed. The bar takes the drawing
    // order that UIManager::TopBarOrder gives.
    Callback<> topBarUp, topBarDown;
    // The player has touched something whose use is counted.
    Callback<eButtonType> logPress;
};

}
