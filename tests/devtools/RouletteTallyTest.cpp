#include "engine/controls/InputField.h"
#include "engine/controls/Text.h"
#include "practice/LobbyCommands.h"
#include "protocol/lobby/SlotMachine.h"
#include "support/SessionTest.h"
#include <sstream>

using namespace protocol::frontend::lobby;
using enum eGameResult;

namespace {
struct RouletteTally : SessionTest {
    RouletteTally()
    {
        _screen = &Instantiate("tools/roulette-tally", application->Scene());
        Run(0.1);
        server->Befall<AcNetData_CSReq_SlotMachinePlay>({.delay = 0.05}); // else several plays fit into a frame
    }

    void Command(const std::string& command)
    {
        std::istringstream words{command};
        practice::RunLobbyCommand(*server, words);
    }
    void Spin(int count)
    {
        _screen->Find("_inputField")->Get<InputField>()->SetText(std::to_string(count));
        Press("_spinButton");
    }
    std::string State() { return _screen->Find("_state")->Get<Text>()->GetText(); }
    int Counted() { return std::stoi(TextOf("_totalSpin")); }
    bool CountsUpTo(int plays)
    {
        return Until([=, this] { return Counted() == plays; }, 5);
    }
    bool Ends()
    {
        return Until([this] { return State().empty() || State().starts_with("Ended"); }, 30);
    }
    practice::Account& Guest() { return *server->accounts.Find(AcUserInfo::User()._uId); }

    // Symbol, normal, share, fever, share, all, share: row by row.
    std::vector<std::string> Cells()
    {
        std::vector<std::string> cells;
        for (auto& text : _screen->GetBelow<Text>(SceneObject::Which::Active))
            if (text->Object().name == "_texts")
                cells.push_back(text->GetText());
        return cells;
    }

private:
    Ref<SceneObject> _screen;
};
}

TEST_F(RouletteTally, CountsAThousandPlays)
{
    constexpr int symbols = 12, playsToFever = 11, plays = 1000;
    EXPECT_EQ(Cells()[2], "-");
    Spin(1); // logs in, and is free
    ASSERT_TRUE(CountsUpTo(1));
    Press("_resetButton");
    Guest().user._rouletteFeverCount = AcUserInfo::User()._rouletteFeverCount = 0;
    Command("diamonds 10000");
    Run(0.1);
    auto const diamonds = Guest().user.Diamond(), chips = Guest().user.Chip();

    int normal[symbols]{}, fever[symbols]{};
    auto& draws = server->nextDraws[3];
    int play = 0;
    auto const drawNext = [&] {
        if (!draws.empty() || play == plays)
            return;
        int const symbol = play * play % symbols;
        Command("draw 3 " + std::to_string(symbol + 1));
        ++(++play % playsToFever ? normal : fever)[symbol];
    };
    drawNext();
    Spin(plays);
    ASSERT_TRUE(Until([&] { return drawNext(), Counted() == plays; }, 1000));

    auto const cells = Cells();
    ASSERT_EQ(cells.size(), symbols * 7u);
    auto const share = [](int count, int all) { return Orvo::Format("{0:0.00%}", static_cast<float>(count) / all); };
    for (int symbol = 0; symbol < symbols; ++symbol) {
        int const n = normal[symbol], f = fever[symbol], fevers = plays / playsToFever;
        std::vector<std::string> const row{cells.begin() + symbol * 7, cells.begin() + symbol * 7 + 7};
        EXPECT_EQ(row,
            (std::vector{std::to_string(symbol + 1), std::to_string(n), share(n, plays - fevers), std::to_string(f),
                share(f, fevers), std::to_string(n + f), share(n + f, plays)}));
    }
    EXPECT_EQ(Guest().user.Diamond(), diamonds - 10 * plays);
    EXPECT_EQ(Guest().user.Chip(), chips) << "nothing is claimed";
}

TEST_F(RouletteTally, ARefusalEndsTheRun)
{
    Spin(1);
    ASSERT_TRUE(Ends());
    Spin(3);
    server->Befall<AcNetData_CSReq_SlotMachinePlay>({.result = RESULT_CONTENTLOCK}); // from the second on
    ASSERT_TRUE(Ends());
    EXPECT_EQ(Counted(), 1 + 1);
    EXPECT_EQ(State(), "Ended by result 16000, 2 to go");
}

TEST_F(RouletteTally, ASecondPressWaitsForTheEndOfTheRun)
{
    Spin(3);
    Spin(5);
    ASSERT_TRUE(CountsUpTo(2));
    Spin(5);
    ASSERT_TRUE(Ends());
    EXPECT_EQ(Counted(), 3);
}

TEST_F(RouletteTally, ACutEndsTheRunAndNothingElseHappens)
{
    Spin(3);
    ASSERT_TRUE(CountsUpTo(1));
    StopServer();
    ASSERT_TRUE(Ends());
    EXPECT_EQ(Counted(), 1);
    EXPECT_EQ(State(), "Ended by result 15, 2 to go");
    Run(60);
    EXPECT_FALSE(IsLoading());
    EXPECT_FALSE(facade->IsConnected()) << "no silent login";
    EXPECT_EQ(windows->UICount(), 0);
    StartServer();
    Spin(2);
    ASSERT_TRUE(CountsUpTo(3));
}

TEST_F(RouletteTally, ASymbolWithoutARowIsLeftOut)
{
    Spin(1);
    ASSERT_TRUE(Ends());
    Spin(2);
    server->Befall<AcNetData_CSReq_SlotMachinePlay>({.copies = 0}); // from the second on
    Run(0.2);
    AcNetData_SCRes_SlotMachineRoulettePlay answer;
    answer._symbolDataId = 99;
    server->FindByAccount(Guest())->Notify(answer);
    ASSERT_TRUE(Ends());
    EXPECT_EQ(State(), "");
    EXPECT_EQ(Counted(), 1 + 1);
}
