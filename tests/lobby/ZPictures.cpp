/*
 * A tool in the form of a test: it opens the windows named in SHOTS and saves a picture of each,
 * for every chosen language and size. Without SHOTS it is skipped, so ordinary runs are not
 * slowed.
 */
#include "data/PlayerPrefsManager.h"
#include "engine/Screen.h"
#include "practice/DataTables.h"
#include "support/GameTest.h"
#include <cstdlib>

using namespace Brenvik::Dalmora;

// Scratch: pictures of the windows named in SHOTS, in sizes and languages.
struct ZPictures : GameTest { };

TEST_F(ZPictures, Take)
{
    if (!std::getenv("SHOTS"))
        GTEST_SKIP();
    LogIn();
    Run(1);
    std::filesystem::path const folder = "/tmp/pics/shots";
    std::filesystem::create_directories(folder);
    struct { int w, h; const char* name; } const sizes[] = {{1920, 1200, "a"}, {1280, 720, "b"}, {2400, 1080, "c"}};
    // LANGS holds numbers with spaces between them, and reading stops at the first word that is
    // not one.
    std::istringstream languages{std::getenv("LANGS") ? std::getenv("LANGS") : "0"};
    std::string only = std::getenv("SIZES") ? std::getenv("SIZES") : "a";
    for (int language; languages >> language;) {
        PlayerPrefsManager::Instance().SetLanguage(static_cast<eLanguageType>(language));
        for (auto size : sizes) {
            // SIZES is a string of letters, so "ac" takes the first and the third size.
            if (only.find(size.name) == only.npos)
                continue;
            Screen screen{Surface::OpenOffscreen(size.w, size.h)};
            // The names are read anew for each size, because the stream is used up after one pass.
            std::istringstream windows{std::getenv("SHOTS")};
            for (std::string window; windows >> window;) {
                // A name that is no window opens nothing, and the picture shows the screen as it
                // is.
                auto const id = WindowNamed(window);
                if (id)
                    UIManager::Instance().OpenUI(*id);
                Run(1);
                screen.SavePng(folder / (window + "-" + size.name + std::to_string(language) + ".png"));
                if (id)
                    UIManager::Instance().CloseUI(false);
                Run(0.5);
            }
        }
    }
}
