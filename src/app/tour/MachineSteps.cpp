#include "app/tour/ServerCommand.h"
#include "app/tour/TourSteps.h"
#include "net/AcUserInfo.h"
#include "progression/highlow/HighLowUI.h"
#include "ui/open/OpenDururarGacha.h"
#include "ui/UIManager.h"

using namespace Brenvik::Dalmora;

static void Slots(Tour& tour)
{
    tour.Press("_slotButton");
    tour.WaitFor("the slot machine", [&] { return tour.Sees("_spinButton"); });
    tour.Wait(0.5);
    tour.Station("slots");
    CommandServer(tour, "draw 1 10 10 4 1 5 9 4 2 10");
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
    CommandServer(tour, "draw 3 7");
    tour.Press("_spinButton");
    tour.Wait(2);
    tour.Station("roulette-spinning");
    tour.WaitFor("the end of the spin", [&] { return tour.Sees("_closeButton"); });
    tour.ShowAndClose("roulette-won");
    tour.CloseDownTo(0); // an offer follows
}

static void HighLow(Tour& tour)
{
    UIManager::Instance().OpenUI(OpenHighLow{});
    tour.Wait(0.5);
    tour.Press("_maxButton");
    tour.Wait(1);
    tour.Station("high-low");
    tour.PressBack();
    tour.Wait(0.5);
    tour.Station("high-low-menu");
    tour.Press("_exitButton");
    tour.WaitFor("the lobby", [] { return UIManager::Instance().UICount() == 0; });
    tour.Wait(0.5);
}

static void Machines(Tour& tour)
{
    Slots(tour);
    Roulette(tour);
    HighLow(tour);
}

static void BringGifts(Tour& tour, const std::string& name, const std::string& steps)
{
    auto const& waiting = AcUserInfo::Instance()._tutorialCompleteInfo._tutorialEnableCompleteDururarIdList;
    CommandServer(tour, "step " + steps);
    tour.WaitFor("the mascot's gifts", [&] { return !waiting.empty(); });
    tour.Wait(2.6);
    tour.Station(name + "-gift");
    tour.WaitFor("the end of the gifts", [&] { return waiting.empty(); });
    tour.Station(name + "-gift-given");
}

static void Mascot(Tour& tour)
{
    tour.Press("_tipButton");
    tour.Wait(1.2);
    tour.Station("mascot-tip");
    tour.Wait(3);
    BringGifts(tour, "mascot", "1 2");
    CommandServer(tour, "pocket 999999");
    tour.Press("_tipButton");
    tour.Wait(4);
    tour.Station("mascot-bowl");
    UIManager::Instance().OpenUI(eGameUI::Dururar_UI);
    tour.Wait(0.5);
    tour.Station("mascot-pocket");
    tour.Press("_getButton");
    tour.Wait(0.5);
    tour.ShowAndClose("mascot-pocket-changed");

    CommandServer(tour, "step 201");
    UIManager::Instance().OpenUI(OpenDururarGacha{201});
    tour.Wait(2.6);
    tour.Station("mascot-brings-gift");
    tour.WaitFor("the gift", [] { return !UIManager::Instance().IsActiveSelf(eGameUI::DururarGacha_UI); });
    tour.Wait(1);
    tour.Station("mascot-gift-claimed");
    tour.Press("_startButton");
    tour.WaitFor("the rewards", [&] { return tour.Sees("_closeButton"); });
    tour.Press("_closeButton");
    tour.Wait(0.5);
}

static void MascotAtTable(Tour& tour) { BringGifts(tour, "table-mascot", "3 1"); }

static TourSteps const tourMascot{TourStage::Lobby, "mascot", Mascot};
static TourSteps const tourMascotAtTable{TourStage::Table, "mascot", MascotAtTable};
static TourSteps const tourMachines{TourStage::Lobby, "machines", Machines};
