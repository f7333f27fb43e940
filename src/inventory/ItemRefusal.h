#pragma once
#include "net/AcNetResultExecute.h"
#include "ui/TellPlayer.h"

namespace Brenvik::Dalmora {

// Why an item could not be used or sold.
inline void TellItemRefusal(eGameResult result)
{
    if (result == eGameResult::RESULT_ITEM_DATEEXPIRE)
        TellPlayer(110107);
    else
        TellRefusal(result);
}

}
