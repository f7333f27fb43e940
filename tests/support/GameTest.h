#pragma once
#include "support/SessionTest.h"

// The game itself from the login scene on, beside a practice server on the test's clock. What the title would download
// is there already.
class GameTest : public SessionTest {
protected:
    GameTest() { OpenGame(); }

    void OpenGame(); // at the login scene
    void ReopenGame(); // after the client was closed
    static void AcceptTerms();
    void LogIn(); // as a guest who has accepted the terms, and has taken the daily gift
    void TakeDailyGift(); // so that its window is out of the way, also when the player comes back to the lobby

    bool IsInLobby() const; // and may touch it
    bool Waits(const std::string& scene) const; // for the player, in this scene
    std::string BoxText() const; // of the message box that is open; empty without one
    static std::string Sentence(int id);
};
