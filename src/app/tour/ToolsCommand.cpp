#ifdef DEVELOPER_BUILD
#include "app/Game.h"
#include "app/tour/Tour.h"
#include "engine/Command.h"
#include "engine/Layout.h"
#include "ui/UIManager.h"

static void ShowTools()
{
    PrepareGame();
    Application::Current().ReplaceScene(BuildLayout("tools/parts/list"));
}

static int RunWindow(const ApplicationSettings& settings)
{
    GameWindow window{settings};
    ShowTools();
    window.screen.RunLoop();
    return 0;
}

// Presses one thing after the other, the first of them in the list of screens, and takes a picture after each. A single
// letter is that key.
static int TakePictures(const ApplicationSettings& settings, const std::vector<std::string>& arguments)
{
    Application application{settings};
    Screen screen{Surface::OpenOffscreen(1920, 1200)};
    Tour tour{application, screen, arguments[0]};
    ShowTools();
    tour.WaitFor("the list", [&] { return tour.Sees("_list"); });
    tour.Station("list");
    for (auto press = arguments.begin() + 1; press != arguments.end(); ++press) {
        press->size() == 1 ? tour.PressKey(press->front()) : tour.Press(*press);
        tour.Wait(1);
        tour.WaitFor("an answer", [] { return !Brenvik::Dalmora::UIManager::Instance().isLoading(); });
        tour.Station(*press);
    }
    return 0;
}

static RegisteredCommand const registerTools{
    "tools", [](const ApplicationSettings& settings, const std::vector<std::string>& arguments) {
        return arguments.empty() ? RunWindow(settings) : TakePictures(settings, arguments);
    }};
#endif
