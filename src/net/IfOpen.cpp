#include "net/IfOpen.h"
#include "net/AcNetFacade.h"
#include "net/AcNetResultExecute.h"
#include "ui/UnderOverlay.h"

void IfOpen(
    eContentMainLockType feature, Ref<const Living> owner, std::function<void()> action, int dataId, int whenLocked)
{
    auto& facade = AcNetFacade::Instance();
    auto const answer = [action = Callback<>{owner, std::move(action)}, whenLocked](eGameResult result) {
        if (result == eGameResult::RESULT_OK)
            return action();
        TellRefusal(result, Wish::See, whenLocked);
    };
    facade.SendPacket_req_contentsLockCheck(feature, dataId, UnderOverlay{&facade, answer});
}

void AskForWebStore(Ref<const Living> owner, std::function<void(bool isOpen)> action)
{
    auto const answer = [action = std::move(action)](eGameResult result) { action(result == eGameResult::RESULT_OK); };
    AcNetFacade::Instance().SendPacket_req_contentsLockCheck(
        eContentMainLockType::TYPE_CODASHOP, 0, UnderOverlay{owner, answer});
}
