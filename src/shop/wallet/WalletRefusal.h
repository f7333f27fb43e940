#pragma once
#include "protocol/eGameResult.h"

namespace Brenvik::Dalmora {

// Tells why the wallet's data were not taken. Where it says nothing, all has been said, or there is nothing to say.
void TellWalletRefusal(eGameResult result);

}
