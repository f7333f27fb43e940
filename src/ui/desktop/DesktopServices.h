#pragma once

// On the desktop, the client itself plays the programs that a phone would show over the game: the film of an advert,
// the social network's questions, the chooser of a share. Without this call, as in tests, they answer at once.
void PlayDesktopServices();
