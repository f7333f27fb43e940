/*
 * Checks which announced events reach the attribution service and the social network, and how
 * often. The first test sends one table of keys three times, before and after a logout and after a
 * restart, to tell apart what is counted once for good, once per login or each time. The second
 * announces hands, league ranks and payments and checks the event names made from them.
 */
#include "ui/AppEvent.h"
#include "data/PlayerPrefsManager.h"
#include "engine/After.h"
#include "engine/device/Sharing.h"
#include "engine/device/SocialNetwork.h"
#include "net/SessionEvents.h"
#include "support/SessionTest.h"

using namespace Brenvik::Dalmora;

namespace {
struct AppEvents : SessionTest {
    // How often the attribution service and the social network have heard of it.
    static std::pair<int, int> Told(const std::string& attribution, const std::string& network)
    {
        auto const& events = SocialNetwork::Instance().events;
        auto const found = events.find(network);
        // The lookup with brackets leaves a zero entry behind in the attribution events, which a
        // comparison of the whole map would see.
        return {
            Attribution::Instance().events[attribution], found == events.end() ? 0 : static_cast<int>(found->second)};
    }
};
}

TEST_F(AppEvents, AreToldAsOftenAsTheirRuleSays)
{
    using Counts = std::pair<int, int>;
    struct {
        const char *key, *attribution, *network;
        int times;
        // 5play_first is sent twice per round and its count outlives logout and restart, so the
        // fifth comes in the last round: 2 + 2 + 1. multi_5play is sent three times per round but
        // starts over each time, so it never gets to five.
        Counts atOnce, afterLogout, afterRestart; // told by then, of which the restart forgets the earlier ones
    } const cases[] = {
        {"registration", "registration", "registration", 2, {1, 0}, {1, 0}, {0, 0}},
        {"play_first", "play_first", "fb_mobile_content_view", 2, {1, 1}, {1, 1}, {0, 0}},
        {"5play_first", "5play_first", "5play_first", 2, {0, 0}, {0, 0}, {1, 1}},
        {"purchase", "purchase", "fb_mobile_purchase", 2, {0, 2}, {0, 4}, {0, 2}},
        {"classic_1play", "classic_1play", "classic_1play", 3, {1, 1}, {2, 2}, {1, 1}},
        {"multi_5play", "multi_5play", "multi_5play", 3, {0, 0}, {0, 0}, {0, 0}},
        {"TESTON", "TESTON", "TESTON", 1, {0, 1}, {0, 2}, {0, 1}},
        {"GameMode_Touch_7", "GameMode_Touch_7", "GameMode_Touch_7", 2, {2, 2}, {4, 4}, {2, 2}},
    };
    auto const send = [&] {
        for (auto& event : cases)
            for (int i = 0; i < event.times; ++i)
                Announce(AppEvent{event.key});
    };
    auto const expect = [&](auto counts) {
        for (auto& event : cases)
            EXPECT_EQ(Told(event.attribution, event.network), event.*counts) << event.key;
    };
    using Case = std::remove_cvref_t<decltype(cases[0])>;
    send();
    expect(&Case::atOnce);
    Announce(LoggedOut{});
    send();
    expect(&Case::afterLogout);
    RestartClient();
    send();
    expect(&Case::afterRestart);
}

TEST_F(AppEvents, FollowFromHandsLeaguesAndPurchases)
{
    for (int hand = 0; hand < 10; ++hand)
        Announce(GamePlayed{eGameType::TYPE_CLASSIC});
    PlayerPrefsManager::Instance().SetPlayMulti(true);
    Announce(GamePlayed{eGameType::TYPE_JOKER});
    Announce(LeagueRanked{eLeagueGradeType::TYPE_DIAMOND, 2});
    Announce(LeagueRanked{eLeagueGradeType::TYPE_GOLD, 4});
    Announce(LeagueRanked{eLeagueGradeType{6}, 1});
    Announce(PaidInStore{"INR", 80});
    Announce(PaidInStore{"INR", 0.5});
    std::map<std::string, int> const expected{{"classic_1play", 1}, {"classic_5play", 1}, {"classic_10play", 1},
        {"variation_1play", 1}, {"multi_1play", 1}, {"DiamondLeague_Rank2", 1}};
    // The whole map is compared, so an extra event fails too: ten classic hands tell only the 1st,
    // 5th and 10th, and neither the fourth place in gold nor grade 6 is told.
    EXPECT_EQ(Attribution::Instance().events, expected);
    EXPECT_EQ(Attribution::Instance().revenue, (std::map<std::string, double>{{"INR", 80.5}}));
}
