/*
 * Drives the application frame by frame, presses things as a player would and saves numbered
 * pictures. The waiting methods all come down to Step, which is what lets the client move on, so a
 * condition can change while it is waited for. Deadlines run on RealNow, while Wait counts on Now.
 */
#include "app/tour/Tour.h"
#include "engine/Scenes.h"
#include "ui/UIManager.h"
#include <iostream>
#include <thread>

using Brenvik::Dalmora::UIManager;

Tour::Tour(Application& application, Screen& screen, std::filesystem::path folder)
    : Player(application)
    , _application(application)
    , _screen(screen)
    , _folder(std::move(folder))
{
    std::filesystem::create_directories(_folder);
}

void Tour::Station(const std::string& name)
{
    // A fresh frame first, so that the picture shows what the last press or change did.
    Step();
    auto const number = std::to_string(++_stations);
    // Pads to two digits, so that files sort in order: 7 becomes "07", 12 stays "12". For 100 the
    // min keeps the unsigned subtraction from wrapping, and no zero is added.
    auto const file = std::string(2 - std::min<std::size_t>(2, number.size()), '0') + number + '-' + name + ".png";
    _screen.SavePng(_folder / file);
    std::cout << file << std::endl;
}

void Tour::ShowAndClose(const std::string& name)
{
    Wait(0.5);
    Station(name);
    PressBack();
    Wait(0.5);
}

void Tour::CloseTop()
{
    if (UIManager::Instance().UICount() > 0)
        PressBack();
}

void Tour::CloseDownTo(int windows)
{
    Wait(0.5);
    for (; UIManager::Instance().UICount() > windows; Wait(0.5))
        PressBack();
}

void Tour::Press(const std::string& name)
{
    for (auto const end = _application.RealNow() + 10; _application.RealNow() < end; Step())
        if (TryPress(name))
            return;
    Player::Press(name); // tells why it cannot be done
}

bool Tour::TryPress(const std::string& name)
{
    if (!Sees(name))
        return false;
    // Being seen is no promise that the press works; a throw counts as not pressed, so that Press
    // can try again in the next frame.
    try {
        Player::Press(name);
        return true;
    } catch (const std::exception&) {
        return false;
    }
}

void Tour::Step()
{
    std::this_thread::sleep_until(_stepped + std::chrono::milliseconds{33});
    auto const now = std::chrono::steady_clock::now(); // a frame may take longer
    // The exchange hands back the time of the last frame and stores this one, so the application
    // gets the time that really passed, at least about 33 milliseconds.
    _application.Step(std::chrono::duration<double>{now - std::exchange(_stepped, now)}.count());
}

void Tour::Wait(double seconds)
{
    for (auto const end = _application.Now() + seconds; _application.Now() < end;)
        Step();
}

void Tour::WaitFor(const std::string& what, const std::function<bool()>& holds)
{
    for (auto const end = _application.RealNow() + 180; !holds(); Step())
        if (_application.RealNow() > end)
            throw std::runtime_error("The tour waited in vain for " + what + ".");
}

void Tour::WaitForScene(const std::string& name)
{
    WaitFor("the scene " + name, [&] { return Scenes::Active() == name; });
}
