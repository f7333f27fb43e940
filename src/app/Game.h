#pragma once

// Begins the game in the current application: the servers that the environment names, then the first scene. Throws if
// no server is named.
void BeginGame();
