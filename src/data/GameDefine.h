#pragma once
#include <array>
#include <cstdint>

namespace Brenvik::Dalmora {

// Constants of the game that no table holds.
struct GameDefine {
    static constexpr const char* clientVersion = "V3.0.00"; // shown; the server is sent the application's own version

    // The chips there are: 1, 5, 10, 50 and so on, up to 5,000,000,000,000,000.
    static constexpr auto chipValue = [] {
        std::array<std::int64_t, 32> values{1, 5};
        for (std::size_t i = 2; i < values.size(); ++i)
            values[i] = values[i - 2] * 10;
        return values;
    }();

    static constexpr int maxPlayer = 5;
    static constexpr int receiveMaxCardCount = 3;
    static constexpr int historyListMaxCount = 10;
    static constexpr int historySlotMaxCount = 100;
    static constexpr int classicContentsDataId = 101;
    static constexpr int variationContentsDataId = 102;
    static constexpr int privateContentsDataId = 104;

    static constexpr const char* gameId = "1000000"; // our number with the advert service
    static constexpr const char* placementId = "rewardedVideo";
};

}
