#include "engine/input/Clipboard.h"
#include "engine/Application.h"
#include <SDL.h>

namespace {
struct OwnClipboard {
    std::string text;
};
}

static bool HasWindowSystem() { return SDL_WasInit(SDL_INIT_VIDEO) != 0; }

std::string ReadClipboard()
{
    if (!HasWindowSystem())
        return Application::Current().Single<OwnClipboard>().text;
    std::unique_ptr<char, decltype(&SDL_free)> const text{SDL_GetClipboardText(), SDL_free};
    return text ? text.get() : "";
}

void WriteClipboard(const std::string& text)
{
    if (HasWindowSystem())
        SDL_SetClipboardText(text.c_str());
    else
        Application::Current().Single<OwnClipboard>().text = text;
}
