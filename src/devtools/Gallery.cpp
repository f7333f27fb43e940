#include "devtools/GalleryPage.h"
#include "engine/Command.h"
#include "engine/Screen.h"
#include <iostream>

namespace fs = std::filesystem;

static void DrawPages(const ApplicationSettings& settings, const fs::path& folder, int width, int height)
{
    fs::create_directories(folder);
    Application application{settings};
    Screen screen{Surface::OpenOffscreen(width, height)};
    for (auto const& name : GalleryPages()) {
        ShowGalleryPage(name);
        application.Run(0.5);
        auto const file = folder / (name + ".png");
        screen.SavePng(file);
        std::cout << file.string() << std::endl;
    }
}

// Every control, style, card and text, on the reference screen, a small one and a long one.
static RegisteredCommand const registerGallery{
    "gallery", [](const ApplicationSettings& settings, const std::vector<std::string>& arguments) {
        if (arguments.size() != 1) {
            std::cerr << "usage: client --gallery DIR\n";
            return 2;
        }
        fs::path const folder = arguments[0];
        DrawPages({settings.assets, {}}, folder, 1920, 1200);
        DrawPages({settings.assets, {}}, folder / "small", 1280, 720);
        DrawPages({settings.assets, {}}, folder / "long", 2400, 1080);
        return 0;
    }};
