#include "shop/wallet/WalletRefusal.h"
#include "ui/TellPlayer.h"

namespace Brenvik::Dalmora {

void TellWalletRefusal(eGameResult result, const std::map<eGameResult, int>& sentences)
{
    if (result == eGameResult::RESULT_UNEXPECTED)
        return TellPlayer(370049);
    if (result == eGameResult::RESULT_CONTENTLOCK)
        return TellPlayer(110077);
    if (auto const known = sentences.find(result); known != sentences.end())
        TellPlayer(known->second);
}

}
