#include "app/Game.h"
#include "app/tour/Boost.h"
#include "app/tour/TourSteps.h"
#include "engine/Command.h"
#include "table/InGameManager.h"
#include "ui/UIManager.h"
#include <iostream>

using namespace Brenvik::Dalmora;

// It comes by itself, each time that the player is back in the lobby, until its free spin has been used.
static void TakeDailyGift(Tour& tour)
{
    tour.WaitFor("the daily gift", [&] { return tour.Sees("_freeButton"); });
    tour.Wait(0.5);
    tour.Station("daily-gift");
    tour.Press("_freeButton");
    tour.Wait(1);
    tour.Station("daily-gift-spinning");
    tour.WaitFor("the sum", [&] { return tour.Sees("_closeButton"); });
    tour.ShowAndClose("daily-gift-won");
}

static void EnterLobby(Tour& tour)
{
    BeginGame();
    tour.WaitForScene("00.Intro");
    tour.Station("intro");
    tour.WaitForScene("01.Title");
    tour.WaitFor("the gauge", [&] { return tour.Sees("_gage"); });
    tour.Wait(0.8);
    tour.Station("title");
    tour.WaitForScene("02.Login");
    tour.Wait(0.5);
    tour.Station("login");
    tour.Press("_loginButton");
    tour.Wait(0.5);
    tour.Station("terms");
    tour.Press("_selectAllToggle");
    tour.Press("_okButton");
    tour.WaitForScene("03.Game");
    TakeDailyGift(tour);
    tour.Station("lobby");
}

static void SitDown(Tour& tour)
{
    HaveBoost(tour); // which the table shows
    tour.WaitFor("the games", [&] { return tour.Sees("classic"); });
    tour.Press("classic");
    tour.WaitFor("the table", [] { return UIManager::Instance().IsActiveSelf(eGameUI::InGame_UI); });
    tour.Wait(1);
    tour.Station("table-rules");
    tour.CloseTop(); // they close by themselves when a hand begins
}

static void StandUp(Tour& tour)
{
    tour.Press("_menuButton");
    tour.Wait(0.5);
    tour.Station("table-menu");
    tour.Press("_exitRoomButton");
    tour.WaitFor("the lobby", [] { return InGameManager::Instance().IsLobbyShown(); });
    tour.Wait(0.5);
    tour.Station("table-left");
    tour.CloseDownTo(0);
}

static void Visit(Tour& tour, const TourSteps::List& steps)
{
    auto atTable = false;
    auto const goTo = [&](TourStage stage) {
        auto const toTable = stage == TourStage::Table;
        if (std::exchange(atTable, toTable) != toTable)
            toTable ? SitDown(tour) : StandUp(tour);
    };
    for (auto& [place, run] : steps) {
        goTo(place.first);
        run(tour);
    }
    goTo(TourStage::End);
}

static void Quit(Tour& tour)
{
    tour.CloseDownTo(0);
    tour.PressBack();
    tour.Wait(0.5);
    tour.Station("quit");
    tour.Press("_yesButton");
    tour.WaitFor("the end", [] { return Application::Current().Quitting(); });
}

// "2400x1080", or the reference screen
static std::unique_ptr<Surface> ScreenOf(const std::vector<std::string>& arguments)
{
    int width = 1920, height = 1200;
    if (arguments.size() > 2 && std::sscanf(arguments[2].c_str(), "%dx%d", &width, &height) != 2)
        throw std::invalid_argument{"No size of a screen: " + arguments[2]};
    return Surface::OpenOffscreen(width, height);
}

static RegisteredCommand const registerTour{
    "tour", [](const ApplicationSettings& settings, const std::vector<std::string>& arguments) {
        if (arguments.empty() || arguments.size() > 3) {
            std::cerr << "usage: client --tour DIR [STEPS [WIDTHxHEIGHT]]\n";
            return 2;
        }
        auto const steps = TourSteps::Named(arguments.size() > 1 ? arguments[1] : "");
        if (steps.empty()) {
            std::cerr << "The tour has no steps whose name begins with " << arguments[1] << ". It has:";
            for (auto& [place, run] : TourSteps::Named(""))
                std::cerr << ' ' << place.second;
            std::cerr << '\n';
            return 2;
        }
        Application application{settings};
        Screen screen{ScreenOf(arguments)};
        Tour tour{application, screen, arguments[0]};
        try {
            EnterLobby(tour);
            Visit(tour, steps);
            Quit(tour);
        } catch (const std::exception&) {
            tour.Station("where-it-ended");
            throw;
        }
        return 0;
    }};
