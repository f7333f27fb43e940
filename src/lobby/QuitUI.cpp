#include "engine/Application.h"
#include "engine/Layout.h"
#include "engine/Scenes.h"
#include "engine/Watch.h"
#include "lobby/LeaveUI.h"
#include "net/AcNetFacade.h"

namespace Brenvik::Dalmora {

class QuitUI final : public LeaveUI {
    // Settings and logout get a moment to leave the machine.
    void Leave() override
    {
        auto const quit = [] { Application::Current().Quit(); };
        AcNetFacade::Instance().RegisterServerDisconnectionCallBack({}); // no silent login follows
        if (Scenes::Active() != "03.Game")
            return quit();
        AcNetFacade::Instance().SendPacket_Logout({this, [quit](eGameResult) { quit(); }});
        _farewell.After(0.5f, quit);
    }

    WatchGroup _farewell;
};
static Registered<QuitUI> const registerQuitUI{"QuitUI"};

}
