#include "app/Game.h"
#include "engine/Command.h"
#include "engine/device/AppLinks.h"
#include "engine/device/Device.h"
#include <cstdlib>
#include <iostream>
#include <SDL.h>
#include <unistd.h>

// The assets lie beside the program. What it stores goes to the user's folder, or where CLIENT_DATA says.
static ApplicationSettings FindFolders()
{
    std::unique_ptr<char, decltype(&SDL_free)> const program{SDL_GetBasePath(), SDL_free};
    std::filesystem::path const assets = std::filesystem::path{program ? program.get() : "."} / "assets";
    if (auto const data = std::getenv("CLIENT_DATA"))
        return {assets, data};
    std::unique_ptr<char, decltype(&SDL_free)> const data{SDL_GetPrefPath("", "card-client"), SDL_free};
    return {assets, data ? data.get() : ""};
}

// Does not return.
static int Relaunch()
{
    execl("/proc/self/exe", "client", nullptr);
    throw std::runtime_error("The client cannot start anew.");
}

static int RunWindow(const ApplicationSettings& settings, const std::string& link = {})
{
    GameWindow window{settings};
    BeginGame();
    if (!link.empty())
        AppLinks::Instance().Receive(link);
    window.screen.RunLoop();
    return Device::Instance().wantsRelaunch ? Relaunch() : 0;
}

int main(int count, char** words)
try {
    KeepMemoryForDrawing();
    std::vector<std::string> const arguments{words + 1, words + count};
    if (arguments.empty())
        return RunWindow(FindFolders());
    if (arguments[0] == "--link" && arguments.size() == 2)
        return RunWindow(FindFolders(), arguments[1]);
    auto const command = arguments[0].starts_with("--") ? FindCommand(arguments[0].substr(2)) : nullptr;
    if (!command) {
        std::cerr << "This build of the client knows no " << arguments[0] << '\n';
        return 2;
    }
    return command(FindFolders(), {arguments.begin() + 1, arguments.end()});
} catch (const std::exception& fault) {
    std::cerr << fault.what() << '\n';
    return 1;
}
