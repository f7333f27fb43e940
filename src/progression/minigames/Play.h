#pragma once
#include "net/RewardRequests.h"
#include <utility>

namespace Brenvik::Dalmora {

// A machine's play, from the press to the claim of what it has won. That is claimed once: when the machine has shown
// it, or when its window goes before. An answer that comes later still has its win claimed, and changes nothing more.
class Play {
public:
    using ClaimRequest = void (*)(std::int64_t rewardUId, AmountCallback callback);
    explicit Play(ClaimRequest claim) : _claim(claim) { }

    int Begin() // gives the number by which its answer finds it
    {
        Leave();
        return _number;
    }
    bool Take(int number, std::int64_t rewardUId) // false if the window has gone since then
    {
        _rewardUId = rewardUId;
        if (number != _number)
            Claim();
        return number == _number;
    }
    void Claim()
    {
        if (auto const rewardUId = std::exchange(_rewardUId, 0))
            _claim(rewardUId, {});
    }
    void Leave()
    {
        Claim();
        ++_number;
    }

private:
    ClaimRequest _claim;
    std::int64_t _rewardUId = 0; // 0: nothing to claim
    int _number = 0;
};

}
