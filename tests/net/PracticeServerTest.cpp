#include "support/SessionTest.h"

using enum eGameResult;

namespace {
struct PracticeServerSide : SessionTest { };
}

TEST_F(PracticeServerSide, KnowsItsAccountsAgain)
{
    ASSERT_EQ(Login("asha"), RESULT_OK);
    auto const user = AcUserInfo::User();
    AcUserInfo::User()._userOptionInfo._pushReceive = true;
    facade->SendPacket_Logout();
    Run(0.2);
    ASSERT_EQ(Login("ravi"), RESULT_OK);
    StopServer();
    RestartClient();
    StartServer();
    ASSERT_EQ(Login("asha"), RESULT_OK);
    EXPECT_EQ(AcUserInfo::User()._uId, user._uId);
    EXPECT_EQ(AcUserInfo::User().Chip(), user.Chip());
    EXPECT_TRUE(AcUserInfo::User()._userOptionInfo._pushReceive);
}

TEST_F(PracticeServerSide, LetsAnOpenLoginGiveWayToItsOwnDeviceOnly)
{
    ASSERT_EQ(Login(), RESULT_OK);
    auto const first = facade;
    auto const token = AcUserInfo::Instance()._loginToken;
    std::string lost;
    first->RegisterServerDisconnectionCallBack({first, [&](const std::string& reason) { lost = reason; }});
    facade = &application->Scene().AddChild("second client").Add<AcNetFacade>();

    auto& account = *server->accounts.Find("guest");
    auto const device = std::exchange(account.device, "another phone");
    EXPECT_EQ(Login(), RESULT_LOGIN_ALREADYLOGIN);
    EXPECT_NE(AcUserInfo::Instance()._loginToken, token);
    EXPECT_EQ(lost, "");

    account.device = device;
    EXPECT_EQ(Login(), RESULT_LOGIN_ALREADYLOGIN);
    EXPECT_EQ(AcUserInfo::Instance()._loginToken, token);
    Run(0.1);
    EXPECT_EQ(lost, "ForceLogout");
    EXPECT_EQ(Login(), RESULT_OK);
}

TEST_F(PracticeServerSide, RefusesWhatItDoesNotKnowAndWhoHasNotLoggedIn)
{
    facade->SendPacket_checkServerConnectionInfo({});
    Run(0.5);
    EXPECT_EQ(said, std::vector<std::string>{});
    auto result = RESULT_NONE;
    facade->SendPacket_req_contentsLockCheck(
        eContentMainLockType::TYPE_SHOP, 0, {facade, [&](eGameResult answer) { result = answer; }});
    ASSERT_TRUE(Until([&] { return result != RESULT_NONE; }, 1));
    EXPECT_EQ(result, RESULT_FAIL);
    ASSERT_EQ(said.size(), 1u);
    EXPECT_EQ(said[0].find("refused 0x5001c"), 0u) << said[0];
}
