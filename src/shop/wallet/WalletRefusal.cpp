/*
 * Looks for a sentence in a fixed order: an unexpected result has its own, then the caller's map
 * is asked, and TellRefusal takes the rest.
 */
#include "shop/wallet/WalletRefusal.h"
#include "ui/TellPlayer.h"

namespace Brenvik::Dalmora {

void TellWalletRefusal(eGameResult result, Wish wish, const std::map<eGameResult, int>& sentences)
{
    if (result == eGameResult::RESULT_UNEXPECTED)
        return TellPlayer(370049);
    if (auto const known = sentences.find(result); known != sentences.end())
        return TellPlayer(known->second);
    TellRefusal(result, wish);
}

}
