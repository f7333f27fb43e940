#pragma once
#include "engine/Living.h"

namespace Brenvik::Dalmora {

// Leads to where a wallet is registered; a guest first has to link the account.
void RegisterWallet(Ref<const Living> owner);

}
