#include "engine/Command.h"
#include "engine/Layout.h"
#include "engine/Screen.h"
#include <iostream>

namespace {
// Walks through the client as a player would, without a display, and takes a picture at each station.
class Tour {
public:
    Tour(const ApplicationSettings& settings, std::filesystem::path folder)
        : _application(settings)
        , _screen(Surface::OpenOffscreen(1920, 1200))
        , _folder(std::move(folder))
    {
        std::filesystem::create_directories(_folder);
    }

    void Walk()
    {
        _application.ReplaceScene(BuildLayout("scenes/Start"));
        Station("start");
    }

private:
    void Station(const std::string& name)
    {
        _application.Run(0.5);
        auto const number = std::to_string(++_stations);
        auto const file = std::string(2 - std::min<std::size_t>(2, number.size()), '0') + number + '-' + name + ".png";
        _screen.SavePng(_folder / file);
        std::cout << file << std::endl;
    }

    Application _application;
    Screen _screen;
    std::filesystem::path _folder;
    int _stations = 0;
};
}

static RegisteredCommand const registerTour{
    "tour", [](const ApplicationSettings& settings, const std::vector<std::string>& arguments) {
        if (arguments.size() != 1) {
            std::cerr << "usage: client --tour DIR\n";
            return 2;
        }
        Tour{settings, arguments[0]}.Walk();
        return 0;
    }};
