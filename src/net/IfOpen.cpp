#include "net/IfOpen.h"
#include "net/AcNetFacade.h"
#include "net/AcNetResultExecute.h"
#include "ui/TellPlayer.h"
#include "ui/UIManager.h"

void IfOpen(eContentMainLockType feature, Ref<const Living> owner, std::function<void()> action, int dataId)
{
    auto& facade = AcNetFacade::Instance();
    auto const answer = [action = Callback<>{owner, std::move(action)}](eGameResult result) {
        CloseOverlay();
        if (result == eGameResult::RESULT_OK)
            return action();
        TellRefusal(result);
    };
    Brenvik::Dalmora::UIManager::Instance().StartLoading("Loading...");
    facade.SendPacket_req_contentsLockCheck(feature, dataId, {&facade, answer});
}
