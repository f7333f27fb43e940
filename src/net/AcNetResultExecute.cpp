#include "net/AcNetResultExecute.h"
#include "net/AcNetFacade.h"
#include "ui/TellPlayer.h"

static int SentenceOf(eGameResult result)
{
    switch (result) {
    case eGameResult::RESULT_LACKCHIP:
        return 110010;
    case eGameResult::RESULT_LACKDIAMOND:
        return 110113;
    case eGameResult::RESULT_LACKQUOVAPOINT:
        return 110067;
    case eGameResult::RESULT_SAFE_LACKTIME:
        return 110008;
    case eGameResult::RESULT_SAFE_MAXCHARGECHIP:
        return 110009;
    case eGameResult::RESULT_INVALID_GPS_DATA:
        return 500001;
    case eGameResult::RESULT_DISTANCE_IS_NEAR:
        return 500005;
    default:
        return 0;
    }
}

void NetResultExecute(eGameResult result)
{
    if (int const sentence = SentenceOf(result))
        TellPlayer(sentence);
}

// Without its rank server, the league is closed.
void TellRefusal(eGameResult result, int whenLocked)
{
    bool const isLocked = result == eGameResult::RESULT_CONTENTLOCK || result == eGameResult::RESULT_RANKSERVERERROR;
    if (SentenceOf(result) == 0 && AcNetFacade::Instance().IsCertified())
        TellPlayer(isLocked ? whenLocked : 110032);
}
