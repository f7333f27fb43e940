#include "net/IfOpen.h"
#include "net/AcNetFacade.h"
#include "ui/TellPlayer.h"
#include "ui/UIManager.h"

using enum eGameResult;

static int SentenceOf(eGameResult result) { return result == RESULT_CONTENTLOCK ? 110077 : 110032; }

void IfOpen(eContentMainLockType feature, Ref<const Living> owner, std::function<void()> action, int dataId)
{
    auto& facade = AcNetFacade::Instance();
    auto const answer = [action = Callback<>{owner, std::move(action)}](eGameResult result) {
        CloseOverlay();
        if (result == RESULT_OK)
            return action();
        if (AcNetFacade::Instance().IsCertified()) // a lost link tells of itself
            TellPlayer(SentenceOf(result));
    };
    Brenvik::Dalmora::UIManager::Instance().StartLoading("Loading...");
    facade.SendPacket_req_contentsLockCheck(feature, dataId, {&facade, answer});
}
