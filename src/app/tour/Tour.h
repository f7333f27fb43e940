#pragma once
#include "engine/input/Player.h"
#include "engine/Screen.h"
#include <chrono>

// A player who walks through the client without a display and takes a picture at each station. Time is real, for the
// servers are.
class Tour : public Player {
public:
    Tour(Application& application, Screen& screen, std::filesystem::path folder);

    void Station(const std::string& name); // a picture, numbered and named
    void ShowAndClose(const std::string& name); // a picture of the window on top, which is closed then
    void CloseTop(); // the window on top, if there is one
    void CloseDownTo(int windows); // an offer may follow on one that closes

    void Press(const std::string& name); // a toast may lie over it for a while
    // The others at a table play on, so what there was to press may be gone by now.
    bool TryPress(const std::string& name);

    void Step(); // one frame
    void Wait(double seconds);
    void WaitFor(const std::string& what, const std::function<bool()>& holds); // throws after three minutes
    void WaitForScene(const std::string& name);

private:
    Application& _application;
    Screen& _screen;
    std::filesystem::path _folder;
    int _stations = 0;
    std::chrono::steady_clock::time_point _stepped = std::chrono::steady_clock::now();
};
