#pragma once
#include "protocol/eGameResult.h"
#include <map>

namespace Brenvik::Dalmora {

// Tells why the wallet's data were not taken. Each window names the sentences for its own refusals; those that they all
// know stand here. Nothing is said of others: they have been told by then, or tell the player nothing.
void TellWalletRefusal(eGameResult result, const std::map<eGameResult, int>& sentences);

}
