#include "protocol/support/Channel.h"
#include "tests/protocol/Catalogue.h"

using namespace protocol::frontend::support;

std::vector<MessageKind> SupportMessages()
{
    return Kinds<AcNetData_CSReq_EnableEnterChannelInfo, AcNetData_SCRes_EnableEnterChannelInfo>();
}
