#include "protocol/relay/Login.h"
#include "protocol/relay/Server.h"
#include "tests/protocol/Catalogue.h"

using namespace protocol::frontend::relay;

std::vector<MessageKind> RelayMessages()
{
    return Kinds<AcNetData_CSReq_Account, AcNetData_SCRes_Account, AcNetData_CSReq_Login, AcNetData_SCRes_Login,
        AcNetData_CSReq_ServerConnectionInfoCheck, AcNetData_SCRes_ServerConnectionInfoCheck,
        AcNetData_CSReq_ServerDateTime, AcNetData_SCRes_ServerDateTime, AcNetData_CSReq_ContentsLockCheck,
        AcNetData_SCRes_ContentsLockCheck, AcNetData_CSReq_LogSave>();
}
