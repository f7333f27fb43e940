#pragma once
#include "engine/Screen.h"
#include "engine/sound/Speaker.h"

// Begins the game in the current application, with the servers that the environment names, up to its first scene.
// Throws if no server is named.
void PrepareGame();
void BeginGame(); // and shows that scene

// What a player sees and hears the game with.
struct GameWindow {
    explicit GameWindow(const ApplicationSettings& settings);

    Application application;
    Screen screen;
    Speaker speaker;
};
