#include "engine/Storage.h"
#include "table/HistoryManager.h"
#include "support/TableTest.h"

using namespace Brenvik::Dalmora;

namespace {
struct History : TableTest {
    void SetUp() override { OpenLobby(); }

    static GameResultInfo Hand(std::int64_t value)
    {
        return {{0, 13, 26}, {52, 13, 26}, eGenealogyType::TYPE_THREEKIND, value, value > 0};
    }
    void Play(std::int64_t table, int order, std::int64_t value = 10)
    {
        Run(1); // each table begins at a time of its own
        HistoryManager::Instance().AddRoomHistory(table, 101, order, Hand(value));
    }
    static std::vector<std::int64_t> Tables(int order)
    {
        std::vector<std::int64_t> tables;
        for (auto& history : HistoryManager::Instance().GetRoomHistoryList(order))
            tables.push_back(history->roomIndex);
        return tables;
    }
    static std::string Stored(const std::string& key) { return Preferences::Instance().GetString(key); }
    using List = std::vector<std::int64_t>;
};
}

TEST_F(History, IsStoredAsOneTextATable)
{
    Play(77, 1, -50);
    auto const text = Stored("History1_0");
    auto const begin = HistoryManager::Instance().GetRoomHIstory(77)->dateTimeSeconds;
    EXPECT_EQ(text,
        R"({"playerPrefsName":"History1_0","roomIndex":77,"oder":1,"roomId":101,"dateTimeSeconds":)"
            + std::to_string(begin)
            + R"(,"gameResultInfoList":[{"userCard":[0,13,26],"resultCard":[52,13,26],"type":6,"value":-50,"win":false}],)"
              R"("playCount":1,"typeCount":[0,0,0,0,0,0,1],"chip":-50,"winCount":0})");
}

TEST_F(History, KeepsTheLastHundredHandsAndCountsAll)
{
    for (int value = 1; value <= 101; ++value)
        HistoryManager::Instance().AddRoomHistory(5, 101, 0, Hand(value));
    RestartClient();
    OpenLobby();
    auto const history = HistoryManager::Instance().GetRoomHIstory(5);
    ASSERT_TRUE(history);
    EXPECT_EQ(history->gameResultInfoList.size(), 100u);
    EXPECT_EQ(history->gameResultInfoList.front().value, 2);
    EXPECT_EQ(history->playCount, 101);
    EXPECT_EQ(history->winCount, 101);
    EXPECT_EQ(history->chip, 101 * 102 / 2);
}

TEST_F(History, ForgetsTheOldestOfTenTables)
{
    for (int table = 1; table <= 11; ++table)
        Play(table, 0);
    EXPECT_EQ(Tables(0), (List{2, 3, 4, 5, 6, 7, 8, 9, 10, 11}));
    EXPECT_NE(Stored("History0_0").find("\"roomIndex\":11"), std::string::npos);
}

TEST_F(History, NeverOverwritesATableThatIsPlayedElsewhere)
{
    for (int table = 1; table <= 3; ++table)
        Play(table, 0);
    Play(1, 1); // moves, and keeps its key
    Play(4, 0);
    Play(5, 1);
    EXPECT_EQ(Tables(0), (List{2, 3, 4}));
    EXPECT_EQ(Tables(1), (List{1, 5}));
    RestartClient();
    OpenLobby();
    EXPECT_EQ(Tables(0), (List{2, 3, 4}));
    EXPECT_EQ(Tables(1), (List{1, 5}));
}

TEST_F(History, PassesOverWhatItCannotRead)
{
    Preferences::Instance().SetString("History0_0", "{\"typeCount\":[1]}");
    Preferences::Instance().SetString("History0_1", "no text");
    RestartClient();
    OpenLobby();
    EXPECT_EQ(Tables(0), List{});
    Play(1, 0);
    EXPECT_EQ(Tables(0), List{1});
}

TEST_F(History, TakesAHandOnlyIfItsCardsAreKnown)
{
    AcNetData_CardInfo ace, king, queen;
    ace._shapeType = king._shapeType = queen._shapeType = eCardShapeType::TYPE_SPADE;
    ace._number = 14, king._number = 13, queen._number = 12;
    struct {
        const char* name;
        std::vector<AcNetData_CardInfo> cards, besideJoker;
        int rank;
        std::vector<int> ranked; // empty: none is taken
    } const cases[] = {
        {"plain", {ace, king, queen}, {}, 5, {0, 12, 11}},
        {"with a joker", {ace, king, queen}, {king, queen}, 5, {52, 11, 12}},
        {"with wild cards", {ace, king, queen}, {queen, queen, king}, 5, {11, 11, 12}},
        {"two cards", {ace, king}, {}, 5, {}},
        {"not shown", {ace, king, queen}, {}, 0, {}},
        {"a rank that there is not", {ace, king, queen}, {}, 7, {}},
    };
    for (auto& [name, cards, besideJoker, rank, ranked] : cases) {
        AcEnterRoomInfo table{1, 0, std::make_shared<AcNetData_RoomInfo>()};
        table._userDeckList.resize(2);
        table._userJokerDeckList.resize(2);
        auto& deck = table._userDeckList[1].emplace_back();
        deck._cardList = cards;
        deck._genealogyType = static_cast<eGenealogyType>(rank);
        table._userJokerDeckList[1]._cardList = besideJoker;
        auto const hand = ResultOf(table, 1, 10, true);
        EXPECT_EQ(hand ? hand->resultCard : std::vector<int>{}, ranked) << name;
        EXPECT_FALSE(ResultOf(table, 0, 10, true)) << "without a deck";
        EXPECT_FALSE(ResultOf(table, 2, 10, true)) << "without a seat";
    }
}
