#include "devtools/GuestLogin.h"

using enum eGameResult;

static void MakeGuest(const std::string& id, const ResultCallback& loggedIn)
{
    auto& facade = AcNetFacade::Instance();
    facade.SendPacket_account(id, eAccountLinkType::TYPE_GUEST, "", {&facade, [=](eGameResult result) {
                                  result == RESULT_OK ? LogInAsGuest(id, loggedIn) : loggedIn(result);
                              }});
}

void LogInAsGuest(const std::string& id, const ResultCallback& callback)
{
    auto& facade = AcNetFacade::Instance();
    auto const answered = [=](eGameResult result, const GameServerList&) {
        if (result == RESULT_NOTEXIST)
            return MakeGuest(id, callback);
        callback(result == RESULT_LOGIN_USERPROFILEREGISTER ? RESULT_OK : result);
    };
    facade.SendPacket_login(id, eAccountLinkType::TYPE_GUEST, "", {&facade, answered});
}
