#include "engine/models/Camera.h"
#include "net/TableRequests.h"
#include "table_view/TableIn3D.h"
#include "table_view/windows/EmoticonUI.h"

using namespace Brenvik::Dalmora;

TEST_F(TableIn3D, ShowsAHandAsTheRecordHasIt)
{
    StartHand();
    EXPECT_EQ(Count<TeenPattiCharacter>(), 5u);
    EXPECT_EQ(Count<TeenPattiDealer>(), 1u);
    ASSERT_TRUE(WaitForOwnTurn());
    Run(3);
    EXPECT_EQ(Count<DealtCard>(), 15u);
    EXPECT_EQ(Count<BetChips>(), 0u) << "all have come to the pot";
    EXPECT_EQ(Pot(), Record()._totalPot);
}

TEST_F(TableIn3D, IsClearedWhoeverLeavesWhateverFlies)
{
    StartHand();
    ASSERT_TRUE(WaitForRound(eRoundState::STATE_DEFAULTCARDRECEIVE));
    Run(1.9); // the first cards are on their way
    int const target = (Seat() + 1) % 5;
    Throw(target, 2);
    Run(0.5);
    Room()->table->StandUp(target);
    Run(0.1);
    EXPECT_EQ(Count<TeenPattiCharacter>(), 4u);
    EXPECT_GT(Count<DealtCard>(), 0u);
    Leave();
    EXPECT_EQ(Count<TeenPattiCharacter>() + Count<TeenPattiDealer>() + Count<DealtCard>() + Count<BetChips>(), 0u);
    EXPECT_EQ(Count<UFO>() + Count<Backdrop>(), 0u);
}

// People come and go all the time.
TEST_F(TableIn3D, LeavesNothingBehindHowManyHandsArePlayed)
{
    Enter(classic);
    Room()->opponents->comeAndGo = true;
    PlanAll(practice::Move::Pack, 0);
    server->tables.pace = 0.05;
    auto const play = [&](int hands) {
        for (int hand = 0; hand < hands; ++hand) {
            ASSERT_TRUE(WaitForRound(eRoundState::STATE_USERTURN));
            ASSERT_TRUE(Until([&] { return Room()->table->State() != eRoomState::STATE_GAMEPLAY; }, 400));
        }
        Run(0.1);
    };
    play(10);
    auto const others = [this] { return int(Objects()) - Table().AttendPlayerCount; }; // each has a player's model
    auto const before = others();
    play(Hands());
    EXPECT_EQ(others(), before);
    auto const& pools = ObjectPoolManager::Instance();
    EXPECT_LE(pools.Count("Card"), 30) << "one hand dealt while the last one flies back";
    EXPECT_LE(pools.Count("PrivateChips"), 5);
    for (auto const& body : Table::GameCharacterTable::Instance().OnCharacterPrefabList())
        EXPECT_LE(pools.Count(body), 5) << body;
}

TEST_F(TableIn3D, ThrowsWhatThePlayerPicksForASeat)
{
    StartHand();
    auto const& emoticons = Table::GameEmoticonTable::Instance();
    auto const shown = [&](int seat) {
        UIManager::Instance().OpenUI(OpenEmoticon{seat, Record()._roomIndex});
        Run(0.5);
        return Count<EmoticonSlot>();
    };
    EXPECT_EQ(shown((Seat() + 1) % 5), emoticons.GetDatas(eEmoticonUseTargetType::TYPE_TARGET).size());
    PressBack();
    Run(0.5);
    Press("_mainPlayerInfo/_giftButton");
    Run(0.5);
    EXPECT_EQ(Count<EmoticonSlot>(), emoticons.GetDatas(eEmoticonUseTargetType::TYPE_ME).size());
    Press("emoticon_confetti");
    ASSERT_TRUE(Until([&] { return Count<UFO>() == 1; }, 3));
    ASSERT_TRUE(Until([&] { return Count<UFO>() == 0; }, 10)) << "it leaves again";
}

TEST_F(TableIn3D, LetsOneHearWhatTheSaucerBrings)
{
    LoadBundles({"sound"}, BUILD_FOLDER "/bundles/");
    StartHand();
    auto const isHeard = [this] { // beside people, dealer and the saucer itself
        auto const sources = application->Root().GetBelow<AudioSource>(SceneObject::Which::Active);
        return std::ranges::any_of(sources, [](auto& source) {
            auto const& object = source->Object();
            return source->IsPlaying() && object.template Get<VoiceSound>() && !object.template Get<UFO>()
                && !object.template GetInParents<CharParts>() && !object.template GetInParents<DealerSetting>();
        });
    };
    constexpr int tomatoes = 2, rockets = 3, snake = 10;
    for (int const emoticon : {tomatoes, rockets, snake}) {
        Throw((Seat() + 1) % 5, emoticon);
        EXPECT_TRUE(Until(isHeard, 6)) << emoticon;
        Run(6);
    }
}

TEST_F(TableIn3D, TakesATipToTheDealerWhoThanksForIt)
{
    StartHand();
    ASSERT_TRUE(WaitForOwnTurn());
    Run(3);
    auto const pot = Pot();
    SendPacket_req_dealerTip(Table().roomInfo->_gameServerSessionKey, Record()._roomIndex);
    ASSERT_TRUE(Until([&] { return Count<BetChips>() == 1; }, 3));
    auto const& dealer = *application->Root().GetBelow<TeenPattiDealer>().front();
    EXPECT_TRUE(Until([&] { return dealer.Rig().Motions().State() == "Tip"; }, 6));
    Run(3);
    EXPECT_EQ(Count<BetChips>(), 0u);
    EXPECT_EQ(Pot(), pot);
}

// Also while one only watches: then it is somebody else.
TEST_F(TableIn3D, ShowsWhoeverSitsInFrontInAPortraitAndNotBeforeTheCards)
{
    StartHand();
    auto const seen = [&](const char* camera) {
        Run(0.1);
        auto const& eye = *application->Scene().Find(camera)->Get<Camera>();
        int count = 0;
        for (auto& rig : application->Root().GetBelow<CharacterSetting>(SceneObject::Which::Active))
            count += eye.Sees(rig->Object());
        return count;
    };
    EXPECT_EQ(seen("tableCamera"), 4);
    EXPECT_EQ(seen("portraitCamera"), 1);
    Room()->table->StandUp(Seat());
    Room()->table->StandUp(0);
    ASSERT_TRUE(Until([&] { return !Table().AttendMe; }));
    EXPECT_EQ(seen("tableCamera") + seen("portraitCamera"), 3);
    EXPECT_EQ(seen("portraitCamera"), Room()->table->IsTaken(2));
}

TEST(EmoticonPrice, DependsOnTheStakes)
{
    Table::GameEmoticonTableData emoticon;
    emoticon.EmoticonPrice = emoticon.EmoticonQPPrice = 1000;
    EXPECT_EQ(EmoticonPrice(emoticon, 0.5, eGamePlayGoodsType::TYPE_CHIP), 1500);
    EXPECT_EQ(EmoticonPrice(emoticon, 0.5, eGamePlayGoodsType::TYPE_QP), 500);
}
