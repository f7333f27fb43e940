/*
 * Plays the letter box through both of its copies: letters are put into the account on the server,
 * and presses in the client then read, take or delete them. A letter can change or be paid on the
 * server before the client hears of it, so the tests look at both lists. Chips are read from the
 * server's account, so that a sum proves what was paid and not just what is shown.
 */
#include "protocol/lobby/Post.h"
#include "data/tables/ItemBaseTable.h"
#include "foundation/Format.h"
#include "practice/PostBox.h"
#include "social/SocialTest.h"

using namespace Brenvik::Dalmora;
using namespace protocol::frontend;

namespace {
struct PostBox : SocialTest {
    static constexpr int chips = 2;

    // Returns once the client holds as many letters as the account, so a test may press right
    // after it. The count is also the title, "from 200" for 200. Item 0 makes a letter that holds
    // nothing.
    void Send(int count, int item = chips)
    {
        practice::SendPost(*server, Account(), ePostSendType::TYPE_EVENT, item, count, "from " + std::to_string(count));
        ASSERT_TRUE(Until([this] { return InClient() == Account().progress.posts.size(); }, 5));
    }
    static std::size_t InClient() { return AcUserInfo::Instance()._netData_postbox->_postList.size(); }
    void Expire(std::size_t index)
    {
        // The index follows the order of sending, not that of the window. Only the server's copy
        // is dated back; the client goes on showing the letter until it tries to take it.
        auto& post = *Account().progress.posts.at(index);
        post._periodType = ePostPeriodType::TYPE_LIMITED;
        post._endDate = server->Date().AddDays(-1);
    }
    void Open()
    {
        Press("post/_button");
        ASSERT_TRUE(Until([] { return UIManager::Instance().IsActiveSelf(eGameUI::Post_UI); }, 5));
        Run(0.3);
    }
    void SetUp() override
    {
        // Send compares the two sizes and the tests count from zero, so both sides have to start
        // out empty.
        Account().progress.posts.clear();
        AcUserInfo::Instance()._netData_postbox->_postList.clear();
    }
};
}

TEST_F(PostBox, ItemsAreTakenOnceAndWhatIsGoneGoes)
{
    Send(100);
    Run(2);
    Send(200);
    Open();
    EXPECT_EQ(Texts("Post_UI", "_title").size(), 3u) << "with that of the window";
    EXPECT_EQ(Texts("Post_UI", "_title").at(1), "from 200") << "the newest first";

    auto const before = Account().user.Chip();
    Press("_getButton");
    ASSERT_TRUE(Until([] { return InClient() == 1; }, 5));
    EXPECT_EQ(Account().user.Chip(), before + 200);

    // The letter of 200 has left the account by now, so index 0 is the one of 100. Taking it
    // brings a message and no chips.
    Expire(0);
    Press("_getButton");
    ASSERT_TRUE(Until([this] { return BoxText() == Sentence(110062); }, 5));
    EXPECT_EQ(InClient(), 0u);
    EXPECT_EQ(Account().user.Chip(), before + 200);
    PressBack();
    Run(0.3);
    EXPECT_TRUE(Sees("_noMessage"));
}

TEST_F(PostBox, ADoubledTapDeletesOneLetter)
{
    // Letters that hold nothing go without a question, so a press deletes directly. Three become
    // two; the press 0.1 seconds later does nothing, and the one about 0.7 seconds after the
    // deletion leaves one.
    for (int i = 0; i < 3; ++i)
        Send(0, 0);
    Open();
    auto const before = InClient();
    Press("_deleteButton");
    ASSERT_TRUE(Until([&] { return InClient() == before - 1; }, 5));
    Run(0.1);
    Press("_deleteButton");
    Run(0.3);
    EXPECT_EQ(InClient(), before - 1) << "the next one has come under the finger";
    Run(0.3);
    Press("_deleteButton");
    Run(0.3);
    EXPECT_EQ(InClient(), before - 2);
}

TEST_F(PostBox, APostIsReadInItsOwnWindowAndTakenThere)
{
    Send(100);
    Open();
    Press("Post_UI/_button");
    ASSERT_TRUE(Until([] { return UIManager::Instance().IsActiveSelf(eGameUI::PostDetail_UI); }, 5));
    Run(0.3);
    EXPECT_TRUE(AcUserInfo::Instance()._netData_postbox->_postList.front()->_postRead);
    // Just the next request fails, so the second press for the same letter gets through.
    server->Befall<lobby::AcNetData_CSReq_PostItemAcquire>({.result = eGameResult::RESULT_FAIL, .times = 1});
    Press("PostDetail_UI/_getButton");
    ASSERT_TRUE(Until([this] { return !BoxText().empty(); }, 5));
    PressBack();
    Run(0.5);
    EXPECT_TRUE(UIManager::Instance().IsActiveSelf(eGameUI::PostDetail_UI)) << "one can try again";
    Press("PostDetail_UI/_getButton");
    ASSERT_TRUE(Until([] { return InClient() == 0; }, 5));
    Run(0.5);
    EXPECT_FALSE(UIManager::Instance().IsActiveSelf(eGameUI::PostDetail_UI));
    EXPECT_TRUE(UIManager::Instance().IsActiveSelf(eGameUI::Post_UI));
}

// One has expired, and the answer about another is lost.
TEST_F(PostBox, TakingAllShowsWhatCameAndLeavesTheRest)
{
    for (int count : {100, 200, 300, 400})
        Send(count);
    Expire(1);
    Open();
    auto const before = Account().user.Chip();
    Press("_getAllButton");
    ASSERT_TRUE(Until([] { return InClient() == 2; }, 5));
    // Letters are taken oldest first: 100 is paid, 200 has expired and goes unpaid, and the
    // request for 300 meets this failure, which ends the round before 400. Set any earlier, it
    // would hit another letter. The second round adds 300 + 400, which makes 800.
    server->Befall<lobby::AcNetData_CSReq_PostItemAcquire>({.result = eGameResult::RESULT_UNEXPECTED, .times = 1});
    ASSERT_TRUE(Until([] { return UIManager::Instance().IsActiveSelf(eGameUI::PostGetAll_UI); }, 30));
    EXPECT_FALSE(IsLoading());
    EXPECT_EQ(Account().user.Chip(), before + 100);
    EXPECT_NE(BoxText(), "");
    EXPECT_EQ(InClient(), 2u);

    UIManager::Instance().CloseUI(true);
    UIManager::Instance().CloseUI(true);
    Run(0.5);
    Press("_getAllButton");
    ASSERT_TRUE(Until([] { return InClient() == 0; }, 5));
    EXPECT_EQ(Account().user.Chip(), before + 800);
}

TEST_F(PostBox, ACutWhileAllIsTakenCostsNothing)
{
    for (int count : {100, 200, 300, 400})
        Send(count);
    Open();
    auto const before = Account().user.Chip();
    Press("_getAllButton");
    ASSERT_TRUE(Until([] { return InClient() == 2; }, 5));
    AcNetFacade::Instance().DisconnectServer("bye");
    ASSERT_TRUE(Until([this] { return IsInLobby() && AcUserInfo::Instance()._isLogin; }));
    Run(1);
    UIManager::Instance().AllCloseUI();
    Run(0.5);
    Open();
    // The cut may fall after the server has paid but before the client has heard, so the number of
    // letters left is not fixed and may be zero. The sum is: 100 + 200 + 300 + 400, on both sides.
    if (Sees("_getAllButton") && InClient() > 0)
        Press("_getAllButton");
    ASSERT_TRUE(Until([] { return InClient() == 0; }, 5));
    EXPECT_EQ(Account().user.Chip(), before + 1000);
    EXPECT_EQ(AcUserInfo::User().Chip(), before + 1000);
}

TEST_F(PostBox, ABoostAsksBeforeItBegins)
{
    auto const boost = Table::ItemBaseTable::Instance().GetDatabyBuffIndex(1);
    ASSERT_TRUE(boost);
    auto const name = Sentence(boost->ItemNameId);
    Send(1, boost->Id);
    Send(2, boost->Id);
    Open();
    // The question depends on whether a boost is running: 110106 without one, 110104 with one.
    auto const take = [&](int question) {
        Press("_getButton");
        Run(0.3);
        EXPECT_EQ(BoxText(), Orvo::Format(Sentence(question), name));
    };
    take(110106);
    Press("_noButton");
    Run(0.5);
    EXPECT_EQ(InClient(), 2u);

    take(110106);
    Press("_yesButton");
    ASSERT_TRUE(Until([] { return InClient() == 1; }, 5));
    Run(0.5);
    EXPECT_EQ(BoxText(), Orvo::Format(Sentence(110084), name));
    PressBack();
    Run(0.5);
    EXPECT_EQ(AcUserInfo::Instance().BuffInfoList().size(), 1u);
    take(110104); // it would run longer
}

TEST_F(PostBox, OnlyAPostThatHoldsSomethingAsksBeforeItIsDeleted)
{
    Send(1, 0);
    Open();
    Press("_deleteButton");
    ASSERT_TRUE(Until([] { return InClient() == 0; }, 5));
    Send(2);
    // A press too soon after a deletion is ignored, as the doubled tap shows, so the pause has to
    // outlast that.
    Run(0.6);
    Press("_deleteButton");
    Run(0.3);
    EXPECT_EQ(BoxText(), Sentence(110064));
    Press("_yesButton");
    ASSERT_TRUE(Until([] { return InClient() == 0; }, 5));
    EXPECT_TRUE(Account().progress.posts.empty());
}

TEST_F(PostBox, ABoxIsOpenedAtOnce)
{
    auto const& items = Table::ItemBaseTable::Instance();
    int box = 1;
    // Ids may have gaps, so the row is checked before its type is read. The search relies on the
    // table holding a random box.
    while (!items.GetData(box) || items.GetData(box)->ItemType != eItemType::TYPE_RANDOMBOX)
        ++box;
    Send(1, box);
    Open();
    Press("_getButton");
    EXPECT_TRUE(Until([] { return UIManager::Instance().IsActiveSelf(eGameUI::GachaResult_UI); }, 5));
    EXPECT_EQ(InClient(), 0u);
}
