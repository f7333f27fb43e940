#pragma once

namespace Brenvik::Dalmora {

// Hands of a preset that depend on one another, as rows of the strength table: up to the first one it packs, up to the
// second it shows, and up to the third it stops betting after some turns. Whichever the player moves keeps its new
// place; the others give way.
struct HandLimits {
    int fold = 0, show = 0, most = 0;

    void SetFold(int hand);
    void SetShow(int hand);
    void SetMost(int hand);

    bool AlwaysEnds() const; // every hand is shown or packed, so that there is no third limit
    friend bool operator==(const HandLimits&, const HandLimits&) = default;

private:
    void MakeRoomAboveShow();
};

}
