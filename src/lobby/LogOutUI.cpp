#include "engine/Layout.h"
#include "lobby/LeaveUI.h"
#include "startup/LoginManager.h"

namespace Brenvik::Dalmora {

class LogOutUI final : public LeaveUI {
    void Leave() override { LoginManager::Instance().LogOut(true); }
};
static Registered<LogOutUI> const registerLogOutUI{"LogOutUI"};

}
