#pragma once
#include <cstdint>
#include <map>

namespace Brenvik::Dalmora {

// Who loses the link may lose the seat too, and what was said about a seat goes with the scene. So the player hears of
// it after coming back: in the lobby if the table is gone, otherwise from the table's view.
class FreedSeats {
public:
    static FreedSeats& Instance();
    static constexpr int OwnWish = 0;

    void StoodUp(std::int64_t roomIndex, int reason) { _reasons[roomIndex] = reason; } // a sentence, or OwnWish
    void SatDown(std::int64_t roomIndex) { _reasons.erase(roomIndex); }
    void LoseLink();
    bool ComeBack(); // whether a table is gone
    int TakeReason(std::int64_t roomIndex); // 0 if there is nothing to say

private:
    std::map<std::int64_t, int> _reasons, _toTell; // by table
    std::int64_t _user = 0; // whose seats they were
    bool _isAway = false;
};

}
