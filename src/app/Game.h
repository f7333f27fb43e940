#pragma once
#include "engine/Screen.h"
#include "engine/sound/Speaker.h"

// Begins the game in the current application: the servers that the environment names, then the first scene. Throws if
// no server is named.
void BeginGame();

// What a player sees and hears the game with.
struct GameWindow {
    explicit GameWindow(const ApplicationSettings& settings);

    Application application;
    Screen screen;
    Speaker speaker;
};
