#include "app/tour/ServerCommand.h"
#include "net/AcNetFacade.h"
#include "protocol/lobby/DebugCommand.h"

using namespace protocol::frontend::lobby;

void CommandServer(Tour& tour, const std::string& command)
{
    bool isDone = false;
    AcNetData_CSReq_DebugCommand request;
    request._writeString = command;
    AcNetFacade::Instance().Ask<AcNetData_SCRes_DebugCommand>(
        request, ResultCallback{&AcNetFacade::Instance(), [&](eGameResult) { isDone = true; }});
    tour.WaitFor("the command", [&] { return isDone; });
}
