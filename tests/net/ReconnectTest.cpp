#include "data/PlayerPrefsManager.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "engine/After.h"
#include "engine/device/Device.h"
#include "net/LongWait.h"
#include "net/SessionEvents.h"
#include "net/ShopRequests.h"
#include "protocol/lobby/Shop.h"
#include "support/SessionTest.h"
#include "ui/UnderOverlay.h"

using enum eGameResult;

namespace {
struct Reconnect : SessionTest {
    void SetUp() override
    {
        ASSERT_EQ(Login(), RESULT_OK);
        reconnection->AddReconnectionCallBack();
        After<LinkLost>().Add(reconnection, [this](auto&) {
            ++silentLogins;
            auto const arrive = [this](auto, auto) {
                reconnection->reconnect = false;
                reconnection->AddReconnectionCallBack();
            };
            facade->SendPacket_login("guest", eAccountLinkType::TYPE_GUEST, "", {facade, arrive});
        });
    }
    std::string Sentence(int id)
    {
        return Brenvik::Dalmora::Table::LocalizationSentenceTable::Instance().GetString(id);
    }
    bool IsLoggedIn() { return AcUserInfo::Instance()._isLogin; }

    int silentLogins = 0;
};
}

TEST_F(Reconnect, FollowsEachEndOfTheLinkAsItsReasonSays)
{
    struct Case {
        const char* name;
        std::function<void()> strike;
        int sentence; // of the box, 0 if a silent login follows
    } const cases[] = {
        {"force", [this] { server->EndAll("ForceLogout"); }, 110030},
        {"quick", [this] { server->EndAll("QuickOut"); }, 110032},
        {"kick",
            [this] {
                server->KickAll();
                Run(0.1);
                server->EndAll("gone");
            },
            110030},
        {"other", [this] { server->EndAll("restart"); }, 0},
        {"network", [] { Device::Instance().reachability = NetworkReachability::ReachableViaCarrierDataNetwork; }, 0},
    };
    for (auto& [name, strike, sentence] : cases) {
        SCOPED_TRACE(name);
        RestartClient();
        StartServer();
        SetUp();
        silentLogins = 0;
        windows->StartLoading("Loading...");
        strike();
        Run(3);
        EXPECT_EQ(silentLogins, sentence ? 0 : 1);
        EXPECT_EQ(IsLoggedIn(), sentence == 0);
        EXPECT_EQ(windows->UICount(), sentence ? 1 : 0);
        if (!sentence)
            continue;
        EXPECT_EQ(TextOf("_message"), Sentence(sentence));
        Press("_yesButton");
        EXPECT_TRUE(AcUserInfo::Instance().logOut);
        EXPECT_EQ(windows->UICount(), 0);
        EXPECT_FALSE(IsLoading());
        TakeErrors(); // the title scene is not part of this
    }
}

TEST_F(Reconnect, MeasuresTheServersClockAgainAfterASleep)
{
    application->Pause(true);
    EXPECT_TRUE(ReconnectManager::IsTimeChecking());
    application->SetLocalTime(application->LocalTime().AddSeconds(-7200)); // somebody sets the device's clock
    application->Pause(false);
    EXPECT_TRUE(IsLoading());
    ASSERT_TRUE(Until([this] { return !IsLoading(); }, 1));
    EXPECT_FALSE(ReconnectManager::IsTimeChecking());
    EXPECT_NEAR(AcUserInfo::ServerDateTime() - server->Date(), 0, 100);
    EXPECT_EQ(silentLogins, 0);
}

TEST_F(Reconnect, TheOverlayGivesUpAfterHalfAMinuteUnlessTheWaitIsInOrder)
{
    serverHangs = true;
    {
        LongWait const purchase{LongWait::For::Purchase};
        windows->StartLoading("Loading...");
        Run(60);
        EXPECT_TRUE(IsLoading());
    }
    Run(29);
    EXPECT_TRUE(IsLoading());
    Run(2);
    EXPECT_FALSE(IsLoading());
    EXPECT_EQ(TextOf("_message"), Sentence(110032));
    Press("_yesButton");
    EXPECT_TRUE(AcUserInfo::Instance().logOut);
    server->EndAll("gone");
    Run(1);
    EXPECT_EQ(silentLogins, 0) << "the player has left";
    TakeErrors(); // the title scene is not part of this
}

TEST_F(Reconnect, GivesEachRequestItsOwnHalfMinute)
{
    serverHangs = true;
    for (int i = 0; i < 3; ++i) {
        windows->StartLoading("Loading...");
        Run(20);
        EXPECT_TRUE(IsLoading());
    }
    Run(11);
    EXPECT_FALSE(IsLoading());
    TakeErrors();
}

// A server that never answers one kind of request is asked anew once for every two presses, not for ever. What the client
// asks by itself is asked again after each login, so it is no reason at all.
TEST_F(Reconnect, RenewsALinkThatLosesWhatThePlayerPressesFor)
{
    server->Befall<protocol::frontend::lobby::AcNetData_CSReq_ShopItemBuy>({.copies = 0});
    auto const buy = [this](auto callback) {
        SendPacket_req_shopItemBuy(101, 0, std::move(callback));
        Run(21);
    };
    auto const ignore = [](eGameResult, const auto&) {};
    for (int i = 0; i < 3; ++i)
        buy(AcquireCallback{facade, ignore});
    EXPECT_EQ(silentLogins, 0);

    buy(UnderOverlay{facade, ignore});
    EXPECT_EQ(silentLogins, 0) << "it may have been a slow one";
    {
        LongWait const advert{LongWait::For::Advert};
        buy(UnderOverlay{facade, ignore});
        EXPECT_EQ(silentLogins, 0) << "not while something else is under way";
    }
    Run(60);
    EXPECT_EQ(silentLogins, 1);
    buy(UnderOverlay{facade, ignore});
    Run(60);
    EXPECT_EQ(silentLogins, 1) << "a new link begins anew";
}
