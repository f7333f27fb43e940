#pragma once
#include "engine/device/Adverts.h"
#include "engine/Routine.h"
#include "foundation/SceneSingleton.h"
#include "net/LongWait.h"
#include "net/RewardRequests.h"
#include <optional>

// Shows rewarded adverts and claims what they earn: once, and also if the link is lost meanwhile.
//     AdvertisementManager::Instance().ShowAd({SendPacket_req_aDRewardRewardAcquire, StandOfLadder, ShowLadder});
class AdvertisementManager final : public Orvo::SceneSingleton<AdvertisementManager> {
public:
    // By the time of the claim a new scene may stand there, so this holds no windows.
    struct Reward {
        void (*claim)(AmountCallback);
        // What the user record says of such rewards, which is different after each. It tells whether a claim without an
        // answer has succeeded.
        using Stand = std::pair<int, DateTime>;
        Stand (*stand)();
        // Hears the result of the claim and the amount, which is 0 if the answer was lost.
        std::function<void(eGameResult, std::int64_t)> told;
    };

    bool IsGlobal() const override { return true; }

    bool IsReady() const { return Adverts::Instance().IsSupported() && Adverts::Instance().IsReady(); }
    bool IsPlaying() const { return _film.has_value(); }
    void ShowAd(Reward reward); // a film that fails is told to the player, one that is skipped earns nothing

private:
    void HandleShowResult(Adverts::Result result, const Reward& reward);
    Routine Claim(Reward reward);

    std::optional<LongWait> _film;
};
