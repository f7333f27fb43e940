#pragma once
#include "net/AcNetResultExecute.h"
#include <map>

namespace Brenvik::Dalmora {

// Tells why the wallet's data were not taken. Each window names the sentences for its own refusals; the others
// are told as everywhere.
void TellWalletRefusal(eGameResult result, Wish wish, const std::map<eGameResult, int>& sentences);

}
