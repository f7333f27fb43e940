#include "app/tour/TourSteps.h"
#include "net/AcNetFacade.h"
#include "protocol/lobby/DebugCommand.h"
#include "ui/UIManager.h"

using namespace Brenvik::Dalmora;
using namespace protocol::frontend::lobby;

// What the practice server's console runs as "lobby COMMAND".
static void Command(Tour& tour, const std::string& command)
{
    bool isDone = false;
    AcNetData_CSReq_DebugCommand request;
    request._writeString = command;
    AcNetFacade::Instance().Ask<AcNetData_SCRes_DebugCommand>(
        request, ResultCallback{&AcNetFacade::Instance(), [&](eGameResult) { isDone = true; }});
    tour.WaitFor("the command", [&] { return isDone; });
}

static void Slots(Tour& tour)
{
    tour.Press("_slotButton");
    tour.WaitFor("the slot machine", [&] { return tour.Sees("_spinButton"); });
    tour.Wait(0.5);
    tour.Station("slots");
    Command(tour, "draw 1 10 10 4 1 5 9 4 2 10");
    tour.Press("_spinButton");
    tour.Wait(1.2);
    tour.Station("slots-spinning");
    auto const& line = *Application::Current().Scene().Find("_resultLines");
    tour.WaitFor("a pay line", [&] { return line.Active(); });
    tour.Station("slots-line");
    tour.Wait(3);
    tour.ShowAndClose("slots-won");
}

static void Roulette(Tour& tour)
{
    tour.Press("roulette/_button");
    tour.WaitFor("the roulette", [&] { return tour.Sees("_spinButton"); });
    tour.Wait(0.5);
    tour.Station("roulette");
    Command(tour, "draw 3 7");
    tour.Press("_spinButton");
    tour.Wait(2);
    tour.Station("roulette-spinning");
    tour.WaitFor("the end of the spin", [&] { return tour.Sees("_closeButton"); });
    tour.ShowAndClose("roulette-won");
}

static void Machines(Tour& tour)
{
    Slots(tour);
    Roulette(tour);
}

static TourSteps const tourMachines{TourStage::Lobby, "machines", Machines};
