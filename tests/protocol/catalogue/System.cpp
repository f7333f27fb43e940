#include "protocol/system/Handshake.h"
#include "tests/protocol/Catalogue.h"

using namespace protocol::system;

std::vector<MessageKind> SystemMessages()
{
    return Kinds<AcNetData_sc_connect_success, AcNetData_cs_certification_req, AcNetData_sc_certification_res,
        AcNetData_cs_app_certification_req, AcNetData_sc_app_certification_res, AcNetData_cs_keep_alive,
        AcNetData_sc_keep_alive>();
}
