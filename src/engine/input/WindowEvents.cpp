#include "engine/input/WindowEvents.h"
#include "engine/controls/InputField.h"
#include "engine/device/Device.h"
#include "engine/draw/Surface.h"
#include "engine/input/Input.h"
#include <optional>
#include <SDL.h>

using Pointer = Input::Pointer;

static Vec2 FromWindow(const Surface& surface, int x, int y)
{
    int width = 1, height = 1;
    SDL_GetWindowSize(surface.Window(), &width, &height);
    Vec2 const part{
        static_cast<float>(x) / static_cast<float>(width), static_cast<float>(y) / static_cast<float>(height)};
    return Application::Current().Root().size * Vec2{part.x - 0.5f, 0.5f - part.y};
}

static std::optional<Key> Letter(SDL_Keycode code)
{
    switch (code) {
    case SDLK_a:
        return Key::SelectAll;
    case SDLK_c:
        return Key::Copy;
    case SDLK_x:
        return Key::Cut;
    case SDLK_v:
        return Key::Paste;
    default:
        return {};
    }
}

static std::optional<Key> Named(SDL_Keycode code)
{
    switch (code) {
    case SDLK_ESCAPE:
    case SDLK_AC_BACK:
        return Key::Back;
    case SDLK_RETURN:
    case SDLK_KP_ENTER:
        return Key::Enter;
    case SDLK_TAB:
        return Key::Tab;
    case SDLK_BACKSPACE:
        return Key::Backspace;
    case SDLK_DELETE:
        return Key::Delete;
    case SDLK_LEFT:
        return Key::Left;
    case SDLK_RIGHT:
        return Key::Right;
    case SDLK_UP:
        return Key::Up;
    case SDLK_DOWN:
        return Key::Down;
    case SDLK_HOME:
        return Key::Home;
    case SDLK_END:
        return Key::End;
    default:
        return {};
    }
}

static void TakeKey(const SDL_KeyboardEvent& event)
{
    bool const control = event.keysym.mod & KMOD_CTRL;
    if (auto const code = event.keysym.sym; code >= SDLK_a && code <= SDLK_z && !control && !event.repeat)
        return Input::Current().Send(Input::Letter{static_cast<char>(code)});
    auto const key = control ? Letter(event.keysym.sym) : Named(event.keysym.sym);
    if (key && !(key == Key::Back && event.repeat))
        Input::Current().Send(KeyPress{*key, (event.keysym.mod & KMOD_SHIFT) != 0});
}

static void SetFocus(bool focused)
{
    Device::Instance().hasFocus = focused;
    Application::Current().Focus(focused);
}

static void TakeWindow(const SDL_WindowEvent& event)
{
    auto& application = Application::Current();
    switch (event.event) {
    case SDL_WINDOWEVENT_FOCUS_GAINED:
        return SetFocus(true);
    case SDL_WINDOWEVENT_FOCUS_LOST:
        return SetFocus(false);
    case SDL_WINDOWEVENT_MINIMIZED:
        return application.Pause(true);
    case SDL_WINDOWEVENT_RESTORED:
        return application.Pause(false);
    }
}

static void Take(const Surface& surface, const SDL_Event& event)
{
    auto& input = Input::Current();
    auto const pointer = [&](Pointer::Kind kind, int x, int y) {
        input.Send(Pointer{kind, FromWindow(surface, x, y)});
    };
    switch (event.type) {
    case SDL_QUIT:
        return Application::Current().Quit();
    case SDL_WINDOWEVENT:
        return TakeWindow(event.window);
    case SDL_MOUSEBUTTONDOWN:
    case SDL_MOUSEBUTTONUP:
        if (event.button.button == SDL_BUTTON_LEFT)
            pointer(event.type == SDL_MOUSEBUTTONDOWN ? Pointer::Kind::Down : Pointer::Kind::Up, event.button.x,
                event.button.y);
        return;
    case SDL_MOUSEMOTION:
        return pointer(Pointer::Kind::Move, event.motion.x, event.motion.y);
    case SDL_MOUSEWHEEL:
        return input.Send(
            Pointer{Pointer::Kind::Wheel, input.PointerAt(), {event.wheel.preciseX, event.wheel.preciseY}});
    case SDL_KEYDOWN:
        return TakeKey(event.key);
    case SDL_TEXTINPUT:
        return input.Send(Input::Written{event.text.text});
    case SDL_TEXTEDITING:
        return input.Send(Input::Written{event.edit.text, false});
    }
}

// The screen keyboard and input methods work only while a field is edited, and stand beside it.
static void FollowEditing(const Surface& surface)
{
    auto const field = Input::Current().Edited();
    if (!field && SDL_IsTextInputActive())
        return SDL_StopTextInput();
    if (!field || SDL_IsTextInputActive())
        return;
    int width = 1, height = 1;
    SDL_GetWindowSize(surface.Window(), &width, &height);
    auto const screen = Application::Current().Root().size;
    float const scale = static_cast<float>(width) / screen.x;
    auto const at = field->Object().WorldPosition();
    auto const size = field->Object().Area();
    SDL_Rect const place{static_cast<int>((at.x - size.x / 2 + screen.x / 2) * scale),
        static_cast<int>((screen.y / 2 - at.y - size.y / 2) * scale), static_cast<int>(size.x * scale),
        static_cast<int>(size.y * scale)};
    SDL_SetTextInputRect(&place);
    SDL_StartTextInput();
}

void TakeWindowEvents(const Surface& surface)
{
    for (SDL_Event event; SDL_PollEvent(&event);)
        Take(surface, event);
    FollowEditing(surface);
}

void WaitForWindowEvent(std::chrono::nanoseconds longest)
{
    auto const milliseconds = std::chrono::duration_cast<std::chrono::milliseconds>(longest).count();
    if (milliseconds > 0)
        SDL_WaitEventTimeout(nullptr, static_cast<int>(milliseconds));
}
