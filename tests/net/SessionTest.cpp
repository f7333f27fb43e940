/*
 * Drives the client's facade through sessions with a test server, once for each value of the bool
 * parameter, which decides whether UseRealLink() is called first. The facade answers through
 * callbacks; Ask() waits for such an answer and returns it, so that a test reads as a sequence of
 * steps. After each step the tests compare the answer with the state the client keeps in
 * AcUserInfo and PlayerPrefsManager.
 */
#include "support/SessionTest.h"
#include "data/PlayerPrefsManager.h"
#include "net/LogRequests.h"

using enum eGameResult;

namespace {
// What a caller heard, and how often.
struct Heard {
    int times = 0;
    eGameResult result{};
    void operator()(eGameResult answer, auto&&...) { ++times, result = answer; }
};

struct Session : SessionTest, testing::WithParamInterface<bool> {
    void SetUp() override
    {
        if (GetParam())
            UseRealLink();
    }
    eGameResult Ask(const std::function<void(ResultCallback)>& request)
    {
        Heard heard;
        // If no answer comes in time, the expectation fails and the value-initialised result is
        // returned.
        request({facade, [&](eGameResult result) { heard(result); }});
        EXPECT_TRUE(Until([&] { return heard.times > 0; }));
        return heard.result;
    }
};
INSTANTIATE_TEST_SUITE_P(OverBothLinks, Session, testing::Bool());
}

TEST_P(Session, LeadsFromTheFirstKnockToTheLogout)
{
    Heard check;
    facade->SendPacket_checkServerConnectionInfo({facade, [&](eGameResult result, std::string) { check(result); }});
    ASSERT_TRUE(Until([&] { return check.times == 1; }));
    EXPECT_EQ(check.result, RESULT_OK);
    EXPECT_EQ(Ask([&](auto callback) {
        facade->SendPacket_req_contentsLockCheck_noLogin(eContentMainLockType::TYPE_GPS, 0, callback);
    }),
        RESULT_CONTENTLOCK);

    ASSERT_EQ(Login("asha"), RESULT_OK);
    auto const& state = AcUserInfo::Instance();
    EXPECT_TRUE(state._isLogin);
    EXPECT_EQ(state.User()._userId, "asha");
    EXPECT_GT(state.User().Chip(), 0);
    EXPECT_EQ(PlayerPrefsManager::Instance().userToken(), state._loginToken);
    // The server's clock is expected one hour ahead of the local one, which is 3'600'000 ms, give
    // or take half a second.
    auto const ahead = state.ServerDateTime() - application->LocalTime();
    EXPECT_NEAR(ahead, 3'600'000, 500);

    EXPECT_EQ(Ask([&](auto callback) {
        facade->SendPacket_req_contentsLockCheck(eContentMainLockType::TYPE_SHOP, 0, callback);
    }),
        RESULT_OK);
    // No callback reports on this call, so its effect is read from `said`, after the logout's
    // answer has been waited for.
    SendPacket_req_logButtonClick(eButtonType::TYPE_SHOP, 7);
    EXPECT_EQ(Ask([&](auto callback) { facade->SendPacket_Logout(callback); }), RESULT_OK);
    EXPECT_FALSE(state._isLogin);
    EXPECT_EQ(said, std::vector<std::string>{"log 8/7"});
}

TEST_P(Session, HearsWhyTheServerEndsItAndConnectsAgain)
{
    // Each round needs its own login, because the end of the previous one has cleared _isLogin.
    for (std::string const reason : {"QuickOut", "ForceLogout"}) {
        ASSERT_EQ(Login(), RESULT_OK);
        std::string heard;
        // The text is appended and not assigned, so a second call would show as "QuickOutQuickOut"
        // and fail the comparison.
        facade->RegisterServerDisconnectionCallBack({facade, [&](const std::string& text) { heard += text; }});
        server->EndAll(reason);
        ASSERT_TRUE(Until([&] { return !heard.empty(); }, 3));
        EXPECT_EQ(heard, reason);
        EXPECT_FALSE(AcUserInfo::Instance()._isLogin);
    }
    StopServer();
    StartServer();
    EXPECT_EQ(Login(), RESULT_OK);
}
