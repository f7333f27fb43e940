#include "devtools/GuestLogin.h"
#include "engine/device/Device.h"
#include "net/AcUserInfo.h"

using enum eGameResult;

static void AskLogin(const ResultCallback& callback)
{
    auto& facade = AcNetFacade::Instance();
    facade.SendPacket_login(Device::Instance().UniqueId(), eAccountLinkType::TYPE_GUEST, {},
        {&facade, [callback](eGameResult result, const GameServerList&) {
             callback(result == RESULT_LOGIN_USERPROFILEREGISTER ? RESULT_OK : result);
         }});
}

static void CreateGuest(const ResultCallback& callback)
{
    auto& facade = AcNetFacade::Instance();
    facade.SendPacket_account(
        Device::Instance().UniqueId(), eAccountLinkType::TYPE_GUEST, {}, {&facade, [callback](eGameResult result) {
                                                                              if (result == RESULT_OK)
                                                                                  AskLogin(callback);
                                                                              else
                                                                                  callback(result);
                                                                          }});
}

void LogInAsGuest(ResultCallback callback)
{
    if (AcUserInfo::Instance()._isLogin)
        return callback(RESULT_OK);
    AskLogin({&AcNetFacade::Instance(), [callback](eGameResult result) {
                  if (result == RESULT_NOTEXIST)
                      CreateGuest(callback);
                  else
                      callback(result);
              }});
}
