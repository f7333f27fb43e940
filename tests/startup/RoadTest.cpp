#include "data/PlayerPrefsManager.h"
#include "engine/device/Device.h"
#include "engine/device/SocialNetwork.h"
#include "engine/Scenes.h"
#include "protocol/lobby/Account.h"
#include "protocol/lobby/Mission.h"
#include "protocol/relay/Login.h"
#include "support/GameTest.h"
#include "table/BaseGameSlot.h"

using namespace protocol::frontend;
using namespace Brenvik::Dalmora;
using enum eGameResult;

namespace {
struct Road : GameTest {
    // How often the client has asked that, as long as the answers are faulty.
    template <class Request>
    int Asked(practice::Fault fault, const std::function<void()>& run)
    {
        server->Befall<Request>(fault);
        run();
        auto const left = server->faults.find(Request::_packet_id_());
        return fault.times - (left == server->faults.end() ? 0 : left->second.times);
    }
};
}

TEST_F(Road, LeadsANewPlayerIntoTheLobbyAndTheSameOneBack)
{
    Press("_loginButton");
    Run(0.3);
    Press("_okButton");
    PressBack();
    EXPECT_TRUE(Sees("_okButton")) << "the terms are not accepted yet";
    Press("_selectAllToggle");
    Press("_okButton");
    ASSERT_TRUE(Until([this] { return IsInLobby(); }, 0.6)) << "a new account is no reason to wait";
    Run(1);
    EXPECT_EQ(TextOf("_totalChip"), "50.00L");
    EXPECT_EQ(TextOf("_dia"), "500");
    auto const name = TextOf("_nickName");

    StopServer();
    ReopenGame();
    StartServer();
    Press("_loginButton");
    ASSERT_TRUE(Until([this] { return IsInLobby(); }, 10)) << "the terms are accepted once";
    EXPECT_EQ(TextOf("_nickName"), name);
}

// Whatever the servers answer, the login ends: in the lobby, or with a box in which the player reads why.
TEST_F(Road, EndsWithTheRightBox)
{
    struct {
        eGameResult result;
        int times, sentence, asked;
    } const cases[] = {
        {RESULT_LOGIN_BANID, 9, 110080, 1},
        {RESULT_LOGIN_ALREADYLOGIN, 9, 110031, 1},
        {RESULT_FAIL, 9, 110032, 1},
        {RESULT_NOTEXIST, 9, 110032, 3},
        {RESULT_NOTEXIST, 2, 0, 2},
    };
    for (auto const& [result, times, sentence, asked] : cases) {
        SCOPED_TRACE(static_cast<int>(result));
        ReopenGame();
        AcceptTerms();
        EXPECT_EQ(Asked<relay::AcNetData_CSReq_Login>({.result = result, .times = times},
                      [this] {
                          Press("_loginButton");
                          Until([this] { return IsInLobby() || !BoxText().empty(); });
                          Run(3);
                      }),
            asked);
        EXPECT_EQ(BoxText(), sentence ? Sentence(sentence) : "");
    }
}

// One that fails is sent once more. Then the login has failed, whichever it was.
TEST_F(Road, NeedsAllThatTheLobbyShows)
{
    using Missions = lobby::AcNetData_CSReq_MissionList;
    struct {
        practice::Fault fault;
        bool arrives;
    } const cases[] = {
        {{.result = RESULT_UNEXPECTED}, true},
        {{.result = RESULT_FAIL, .times = 1}, true},
        {{.result = RESULT_FAIL, .times = 2}, false},
        {{.copies = 0}, false},
    };
    for (auto const& [fault, arrives] : cases) {
        SCOPED_TRACE(&fault - &cases[0].fault);
        ReopenGame();
        AcceptTerms();
        server->Befall<Missions>(fault);
        Press("_loginButton");
        ASSERT_TRUE(Until([this] { return IsInLobby() || !BoxText().empty(); }, 31));
        EXPECT_EQ(BoxText(), arrives ? "" : Sentence(110032));
        server->faults.clear();
    }
    Run(0.5);
    PressBack();
    EXPECT_EQ(BoxText(), Sentence(110032)) << "only the button leads on";
    Press("_yesButton");
    EXPECT_TRUE(Until([] { return Scenes::Active() == "01.Title"; }, 1));
}

// The servers still hold a session with the token that is stored here, and let go of it after a while, or never.
TEST_F(Road, TakesOverItsOwnSession)
{
    struct OwnToken final : Component {
        void Update() override { PlayerPrefsManager::Instance().SetUserToken(AcUserInfo::Instance()._loginToken); }
    };
    LogIn();
    for (int const refusals : {1, 5, 100}) {
        ReopenGame();
        application->Root().AddChild("own").Add<OwnToken>();
        AcceptTerms();
        EXPECT_EQ(Asked<relay::AcNetData_CSReq_Login>({.result = RESULT_LOGIN_ALREADYLOGIN, .times = refusals},
                      [this] {
                          Press("_loginButton");
                          Until([this] { return IsInLobby() || !BoxText().empty(); }, 40);
                      }),
            std::min(refusals, 13));
        EXPECT_EQ(BoxText(), refusals < 100 ? "" : Sentence(110032));
    }
}

TEST_F(Road, LinksTheGuestWithASocialAccount)
{
    AcceptTerms();
    Press("_facebookButton");
    ASSERT_TRUE(Until([this] { return !BoxText().empty(); }));
    EXPECT_EQ(BoxText(), Sentence(110087));
    Run(0.5);
    Press("_yesButton");
    ASSERT_TRUE(Until([this] { return IsInLobby(); }, 10));
    EXPECT_EQ(AcUserInfo::User()._userId, SocialNetwork::Instance().user.id);
    EXPECT_FALSE(Sees("_facebookButton")) << "linked already";
    EXPECT_EQ(server->accounts.Find(SocialNetwork::Instance().user.id)->user.Chip(), 5'000'000 + 100'000)
        << "the login screen promises a reward";

    ReopenGame();
    EXPECT_TRUE(Until([this] { return IsInLobby(); }, 10)) << "known from now on, without a question";
    EXPECT_EQ(AcUserInfo::User()._userId, SocialNetwork::Instance().user.id);
}

// Nothing was wrong with the login itself, so the player chooses again right there.
TEST_F(Road, StaysAtTheLoginIfTheAccountCannotBeMade)
{
    auto const expectToStay = [this] {
        ASSERT_TRUE(Until([this] { return BoxText() == Sentence(110032); }, 5));
        Run(0.5);
        Press("_yesButton");
        Run(0.5);
        EXPECT_TRUE(Waits("02.Login"));
    };
    AcceptTerms();
    server->Befall<relay::AcNetData_CSReq_Account>({.result = RESULT_FAIL, .times = 1});
    Press("_loginButton");
    expectToStay();

    server->Befall<lobby::AcNetData_CSReq_AccountLink>({.result = RESULT_FAIL, .times = 1});
    Press("_facebookButton");
    Run(1);
    Press("_yesButton");
    expectToStay();
    server->EndAll("bye");
    Run(3);
    EXPECT_TRUE(Waits("02.Login")) << "no silent login follows";
    Press("_loginButton");
    EXPECT_TRUE(Until([this] { return IsInLobby(); }, 5));
}

TEST_F(Road, LeadsBackToTheTablesOfThePlayer)
{
    LogIn();
    auto& account = *server->accounts.Find(Device::Instance().UniqueId());
    auto const entry = server->tables.QuickEnter(account, {.gameModeId = 10101, .roomDataId = 101});
    auto const index = entry.place.room->table->RoomIndex();
    ReopenGame();
    LogIn();
    EXPECT_TRUE(AcUserInfo::Instance().GetEnterRoom(index));
}

// While the link is down, or right before, when the word about it went with the old scene.
TEST_F(Road, TellsAfterwardsThatTheSeatWasFreed)
{
    struct {
        const char* name;
        bool isTableLeft, isBefore;
        int sentence;
    } const cases[] = {{"table left", true, false, 22051}, {"seat freed", false, false, 110043},
        {"seat freed before", false, true, 110043}};
    for (auto& [name, isTableLeft, isBefore, sentence] : cases) {
        SCOPED_TRACE(name);
        ReopenGame();
        LogIn();
        auto& account = *server->accounts.Find(Device::Instance().UniqueId());
        Press("classic");
        ASSERT_TRUE(Until([] { return UIManager::Instance().IsActiveSelf(eGameUI::InGame_UI); }, 5));
        auto const place = server->tables.PlacesOf(account).at(0);
        auto const free = [&] {
            isTableLeft ? server->tables.Leave(place)
                        : place.room->table->StandUp(place.Seat(), practice::StandUpReason::MissedTurns);
        };
        if (isBefore)
            free(), Run(0.5);
        server->EndAll("bye");
        if (!isBefore)
            free();
        Run(1);
        ASSERT_TRUE(Until([] { return Scenes::Active() == "03.Game" && AcUserInfo::Instance()._isLogin; }, 20));
        Run(3);
        EXPECT_EQ(isTableLeft ? BoxText() : TextOf("_standUpMessage"), Sentence(sentence));
        if (!isTableLeft)
            server->tables.Leave(place);
    }
}
