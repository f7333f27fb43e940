#include "net/IfLocated.h"
#include "engine/After.h"
#include "net/PermissionCheckManager.h"
#include "net/SessionEvents.h"
#include "ui/TellPlayer.h"
#include "ui/UIManager.h"

using namespace Brenvik::Dalmora;
using enum PermissionCheckManager::eResult;

static void TellWhyNot(PermissionCheckManager::eResult result)
{
    if (result == RESULT_PERMISSION_FAIL)
        TellPlayer(500003, &PermissionCheckManager::Instance(), [] {
            UIManager::Instance().CloseUI(true);
            Announce(LogOutWanted{});
        });
    else
        TellPlayer(result == RESULT_GPS_DISABLE ? 110123 : 500001);
}

void IfLocated(Ref<const Living> owner, std::function<void(double, double)> action)
{
    auto& location = PermissionCheckManager::Instance();
    auto const answer = [action = Callback<double, double>{owner, std::move(action)}](
                            double latitude, double longitude, PermissionCheckManager::eResult result) {
        if (result != RESULT_OK)
            TellWhyNot(result);
        else
            action(latitude, longitude);
    };
    location.PermissionCheck({&location, answer});
}
