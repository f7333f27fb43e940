#include "devtools/GuestLogin.h"

using enum eGameResult;

static constexpr auto guest = eAccountLinkType::TYPE_GUEST;

static void LogIn(const std::string& id, std::function<void(eGameResult)> answered)
{
    auto& facade = AcNetFacade::Instance();
    facade.SendPacket_login(id, guest, "", {&facade, [=](eGameResult result, const GameServerList&) {
                                                answered(
                                                    result == RESULT_LOGIN_USERPROFILEREGISTER ? RESULT_OK : result);
                                            }});
}

void LogInAsGuest(const std::string& id, const ResultCallback& callback)
{
    LogIn(id, [=](eGameResult result) {
        if (result != RESULT_NOTEXIST)
            return callback(result);
        auto& facade = AcNetFacade::Instance();
        facade.SendPacket_account(id, guest, "",
            {&facade, [=](eGameResult made) { made == RESULT_OK ? LogIn(id, callback) : callback(made); }});
    });
}
