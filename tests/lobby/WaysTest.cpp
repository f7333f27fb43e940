/*
 * These tests take each way from the lobby to a table and check which table is reached, or which
 * sentence explains a refusal. They press the lobby's buttons, wait until a table is in front and
 * then read the room record that the client holds. Where points or items matter, the server's
 * account and the client's copy are both prepared, because each side keeps its own. LeaveTable
 * only brings the lobby back, while the seat is kept, and several tests build on that. Others
 * cover the exact buy-in and the screensaver.
 */
#include "data/PlayerPrefsManager.h"
#include "lobby/games/BuyInUI.h"
#include "protocol/lobby/RoomEntry.h"
#include "support/GameTest.h"
#include "table/InGameManager.h"
#include "ui/open/OpenGameRoomChannel.h"

using namespace Brenvik::Dalmora;
using namespace protocol::frontend;

namespace {
struct Ways : GameTest {
    Ways() { LogIn(); }

    // Both are asked, since a hidden lobby alone does not mean that a game is being played.
    bool IsAtTable() const { return !InGameManager::Instance().IsLobbyShown() && Windows().IsInGamePlaying(); }
    bool ComesToTable()
    {
        return Until([this] { return IsAtTable(); }, 5);
    }
    // It reads the first held room, so it may only be called after ComesToTable has succeeded.
    static const AcNetData_RoomInfo& Table() { return *AcUserInfo::Instance()._enterRoomDic.front()->_netData_room; }
    static UIManager& Windows() { return UIManager::Instance(); }
    // The table leaves the screen but remains in _enterRoomDic, so a later press finds it again
    // and a private table is refused.
    void LeaveTable()
    {
        auto const slot = Windows().GetGameSlot(eGameCategory::CATEGORY_TEENPATTI);
        slot->LeaveGame(false);
        Windows().AllCloseUI(); // such as what tells of a new table
        Run(0.2);
    }
    // The session's account on the server and the client's user are set together. With only one of
    // them changed, the two would disagree about what the player can afford.
    void SetPoints(std::int64_t points)
    {
        server->FindByAccount(*server->accounts.Find(AcUserInfo::User()._userId))->account->user.SetQuovaPoint(points);
        AcUserInfo::User().SetQuovaPoint(points);
    }
};
}

TEST_F(Ways, OnePressLeadsToATable)
{
    Press("classic");
    ASSERT_TRUE(ComesToTable());
    // The hundreds of the id tell the kind of stakes: 101 / 100 is 1, while the points table 301
    // would give 3.
    EXPECT_EQ(Table()._roomDataId / 100, 1) << "of the classic stakes";

    // The index is copied before leaving, to be compared with the room that the second press leads
    // to.
    auto const index = Table()._roomIndex;
    LeaveTable();
    EXPECT_TRUE(InGameManager::Instance().IsLobbyShown());
    Press("classic");
    ASSERT_TRUE(ComesToTable());
    EXPECT_EQ(Table()._roomIndex, index) << "the table is still held";
    // Returning must not take a second seat, so there is still exactly one room.
    EXPECT_EQ(AcUserInfo::Instance()._enterRoomDic.size(), 1u);
}

TEST_F(Ways, AModeIsChosenFromAList)
{
    Press("variations");
    ASSERT_TRUE(Until([] { return Windows().IsActiveSelf(eGameUI::SelectGame_UI); }, 3));
    Run(0.3);
    Press("_image"); // the first
    ASSERT_TRUE(ComesToTable());
    // The ids 200 to 209 pass here, whatever the stakes within the mode.
    EXPECT_EQ(Table()._roomDataId / 10, 20) << "Joker";
    EXPECT_FALSE(Windows().IsActiveSelf(eGameUI::SelectGame_UI));
}

TEST_F(Ways, ATableForPointsIsChosenByItsStakes)
{
    SetPoints(186'000);
    Press("points");
    ASSERT_TRUE(Until([] { return Windows().IsActiveSelf(eGameUI::SelectGame_UI); }, 3));
    Run(0.3);
    Press("_image");
    ASSERT_TRUE(Until([this] { return Sees("_joinButton"); }, 3));
    EXPECT_EQ(TextOf("_localTitle"), Sentence(600205));
    // Several rows carry a text of this name, so all that are active are collected and one of them
    // has to match.
    std::set<std::string> missing;
    for (auto& text : application->Root().GetBelow<Text>(SceneObject::Which::Active))
        if (text->Object().name == "_needValue")
            missing.insert(text->GetText());
    // The missing points are rounded up: 198.14 becomes 199, as 198 would still leave the player
    // short.
    EXPECT_TRUE(missing.contains("199QP")) << "198.14 would not be enough in whole points";
    EXPECT_FALSE(Sees("_tutorialButton")) << "there is no film";
    Press("_joinButton");
    ASSERT_TRUE(ComesToTable());
    EXPECT_EQ(Table()._roomDataId, 301);
    EXPECT_FALSE(Windows().IsActiveSelf(eGameUI::GameRoomChannel_UI));
}

TEST_F(Ways, APrivateTableHasTheRulesThatWereChosen)
{
    Press("privateTable");
    ASSERT_TRUE(Until([] { return Windows().IsActiveSelf(eGameUI::Private_UI); }, 3));
    Run(0.3);
    Press("_startButton");
    ASSERT_TRUE(ComesToTable());
    EXPECT_EQ(Table()._roomOpenType, eRoomOpenType::TYPE_PRIVATE);
    EXPECT_EQ(Table()._roomDataId, 101);
}

TEST_F(Ways, EachRefusalIsTold)
{
    using Request = lobby::AcNetData_CSReq_RoomQuickEnter;
    struct {
        eGameResult result;
        int sentence;
    } const cases[] = {
        {eGameResult::RESULT_CONTENTLOCK, 110077},
        {eGameResult::RESULT_ITEM_DATEEXPIRE, 110107},
        {eGameResult::RESULT_LACKCHIP, 110010},
        {eGameResult::RESULT_DISTANCE_IS_NEAR, 500005},
        {eGameResult::RESULT_NOTEXIST, 21050},
        {eGameResult::RESULT_FAIL, 22804},
    };
    for (auto [result, sentence] : cases) {
        SCOPED_TRACE(static_cast<int>(result));
        // The server is told to answer the request with this result, so each refusal can be had
        // without bringing about its cause.
        server->Befall<Request>({.result = result});
        Press("classic");
        Run(2);
        EXPECT_EQ(BoxText(), Sentence(sentence));
        // A refusal must also end the loading state and leave the player in the lobby, not only
        // show its box.
        EXPECT_FALSE(Windows().isLoading());
        EXPECT_TRUE(InGameManager::Instance().IsLobbyShown());
        // The box is closed before the next case, so its sentence cannot be mistaken for the next
        // one.
        PressBack();
        Run(0.3);
    }
}

TEST_F(Ways, NobodyEntersWithoutTheMinimumOrWithATableOpen)
{
    AcUserInfo::User()._emptyChipRewardLastUpdateDateTime = AcUserInfo::ServerDateTime(); // no free chips any more
    // One chip below the minimum of 10'000 is refused, and with exactly that many the same press
    // succeeds further down.
    AcUserInfo::User()._safeInfoList.front().SetChip(9'999);
    Press("classic");
    Run(1);
    EXPECT_EQ(BoxText(), Sentence(110010));
    Windows().AllCloseUI(); // free chips are offered, too
    Run(0.3);

    AcUserInfo::User()._safeInfoList.front().SetChip(10'000);
    Press("classic");
    ASSERT_TRUE(ComesToTable());
    LeaveTable();
    // The classic table has been left but is still held, and this is what the refusal is about.
    Press("privateTable");
    Run(1);
    EXPECT_EQ(BoxText(), Sentence(110023));
}

// What is confirmed is what was shown, to the last chip.
TEST_F(Ways, ABuyInIsExact)
{
    // This is 2^53 + 1, the first whole number that a double cannot hold. The typed 16'777'217 is
    // 2^24 + 1, the same limit for a float, so a detour through either type would show.
    static constexpr std::int64_t much = 9'007'199'254'740'993;
    // An amount below 10'000 is raised to it and one above the safe is lowered to the safe. The
    // safe has the last word, so an empty one gives 0 and not the minimum. With nothing typed the
    // window proposes 10'000.
    struct {
        std::int64_t safe;
        const char* typed;
        std::int64_t amount;
    } const cases[] = {
        {40'000, "", 10'000},
        {40'000, "5000", 10'000},
        {40'000, "12345", 12'345},
        {40'000, "99999", 40'000},
        {much, "16777217", 16'777'217},
        {much, "999999999999999999", much},
        {0, "5", 0},
    };
    auto& slot = application->Scene().AddChild("slot").Add<BaseGameSlot>();
    for (auto& [safe, typed, amount] : cases) {
        SCOPED_TRACE(std::to_string(safe) + " " + typed);
        AcUserInfo::User()._safeInfoList.front().SetChip(safe);
        Windows().OpenUI(OpenBuyIn{&slot});
        Run(0.3);
        if (*typed) {
            Press("_inputField");
            // The proposed amount has to go before typing, and a 64-bit number has no more than 19
            // digits.
            for (int i = 0; i < 20; ++i)
                PressKey(Key::Backspace);
            Type(typed);
            PressKey(Key::Enter);
        }
        EXPECT_EQ(Windows().GetUIWindow<BuyInUI>(eGameUI::BuyIn_UI).Amount(), amount);
        PressBack();
        Run(0.3);
    }
}

// Tables that play on their own are watched from the screensaver. Touching it leads back.
TEST_F(Ways, TheScreensaverComesWhileTablesPlayOnTheirOwn)
{
    constexpr int notPlaying = 90044;
    Press("classic");
    ASSERT_TRUE(ComesToTable());
    // The screensaver is due after at most 121 seconds. The same wait is used three times, so only
    // the conditions differ: a table in front, then the lobby, then the lobby with several tables
    // allowed.
    Run(121);
    EXPECT_FALSE(Windows().IsActiveSelf(eGameUI::ScreenSaver_UI)) << "a table is in front";
    LeaveTable();
    Run(121);
    EXPECT_FALSE(Windows().IsActiveSelf(eGameUI::ScreenSaver_UI)) << "only with several tables";

    PlayerPrefsManager::Instance().SetPlayMulti(true);
    // A window is left open on purpose, to show that the screensaver takes its place.
    Windows().OpenUI(eGameUI::Option_UI);
    Run(121);
    ASSERT_TRUE(Windows().IsActiveSelf(eGameUI::ScreenSaver_UI));
    EXPECT_FALSE(Windows().IsActiveSelf(eGameUI::Option_UI));
    EXPECT_FALSE(InGameManager::Instance().IsLobbyShown());
    EXPECT_NE(TextOf("_state"), Sentence(notPlaying));
    auto const place = server->tables.PlacesOf(*server->accounts.Find(AcUserInfo::User()._userId)).at(0);
    place.visit->purse->change = 0; // so there is no result to show
    // The server takes the seat away while the screensaver is up, and its state text must follow
    // without a touch.
    server->tables.SendAway(place, eUserRoomLeaveType::TYPE_FORCE);
    Run(0.3);
    EXPECT_EQ(TextOf("_state"), Sentence(notPlaying));
    Press("_screen");
    Run(0.3);
    EXPECT_FALSE(Windows().IsActiveSelf(eGameUI::ScreenSaver_UI));
    // Either place is accepted, the lobby or the view of several tables.
    EXPECT_TRUE(InGameManager::Instance().IsLobbyShown() || Windows().IsActiveSelf(eGameUI::MultiBigRoom_UI));
}

TEST_F(Ways, ATicketOpensATableForPoints)
{
    auto const ticket = std::make_shared<AcNetData_ItemInfo>();
    ticket->_uId = "ticket-1";
    ticket->_itemDataId = 6;
    ticket->_count = 1;
    server->accounts.Find(AcUserInfo::User()._userId)->inventory._itemList.push_back(ticket);
    // The client gets a copy of its own. If both inventories shared one item, a ticket used up on
    // one side would vanish on the other unasked.
    AcUserInfo::Instance()._netData_inventory->_itemList.push_back(std::make_shared<AcNetData_ItemInfo>(*ticket));
    // Without points only the ticket can pay for the seat.
    SetPoints(0);
    Windows().OpenUI(OpenGameRoomChannel{10501});
    ASSERT_TRUE(Until([this] { return Sees("_itemJoinButton"); }, 3));
    Press("_itemJoinButton");
    Run(0.3);
    Press("_enterButton");
    ASSERT_TRUE(ComesToTable());
    EXPECT_EQ(Table()._roomDataId, 301);
    EXPECT_FALSE(Windows().IsActiveSelf(eGameUI::GameRoomChannel_UI)) << "the list is closed";
}
