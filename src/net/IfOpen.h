#pragma once
#include "engine/Living.h"
#include "protocol/records/Enumerations.h"
#include <functional>

// Some features can be closed by the servers. This asks, with the overlay up, and runs the action if the feature is
// open; otherwise the player is told. The overlay goes in any case, even if the owner of the action has gone meanwhile.
//     IfOpen(eContentMainLockType::TYPE_SHOP, this, [] { UIManager::Instance().OpenUI(eGameUI::Shop_UI); });
void IfOpen(eContentMainLockType feature, Ref<const Living> owner, std::function<void()> action, int dataId = 0,
    int whenLocked = 110077); // the sentence that the player is told then

// Whether the second way to pay is open: for windows that lead there, before they show.
void AskForWebStore(Ref<const Living> owner, std::function<void(bool isOpen)> action);
