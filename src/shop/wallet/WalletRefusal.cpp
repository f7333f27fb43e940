#include "shop/wallet/WalletRefusal.h"
#include "ui/TellPlayer.h"

namespace Brenvik::Dalmora {

static int SentenceOf(eGameResult result)
{
    using enum eGameResult;
    switch (result) {
    case RESULT_UNEXPECTED:
        return 370049;
    case RESULT_CONTENTLOCK:
        return 110077;
    case RESULT_PAYTM_ALREADYREGISTER:
    case RESULT_PAYTM_ALREADYUSEPHONENUMBER:
        return 110101;
    case RESULT_PAYTM_WRONGPASSWORD:
        return 370031;
    case RESULT_PAYTM_OTPVERIFYFAIL:
        return 110102;
    default:
        return 0;
    }
}

void TellWalletRefusal(eGameResult result)
{
    if (int const sentence = SentenceOf(result))
        TellPlayer(sentence);
}

}
