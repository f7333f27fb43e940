/*
 * Runs the table view against a practice server and lets two things overlap: a tap with the end of
 * a turn, a lost connection with an open question, an entry with a deal. The fixture reaches both
 * sides, the server's room through TableOf and the client's slot through Slot, so a test can wait
 * for a state on the server and make the client act in that moment. Where an overlap has to be
 * held open, the tests set serverHangs, delay an answer with Befall or switch the network peers
 * off. Some moments are staged by writing the round into the client's own room data.
 */
#include "net/JNetPeer.h"
#include "practice/tables/Cards.h"
#include "protocol/game/Betting.h"
#include "protocol/lobby/RoomEntry.h"
#include "table_view/chips/BetChips.h"
#include "table_view/emoticons/EmoticonProjectile.h"
#include "table_view/TableIn3D.h"

using namespace Brenvik::Dalmora;
using practice::Move;
using enum eRoundState;

// What happens while something else is still on its way.
namespace {
struct OddMoments : TableIn3D {
    BaseGameSlot& Slot() const { return *UIManager::Instance().GetGameSlot(eGameCategory::CATEGORY_TEENPATTI); }

    // Somebody else's table, where the player will find a seat.
    practice::Tables::Room& TableOf(ScriptedClient& other)
    {
        // The other client asks for the seat itself, and the room index in its answer leads to the
        // server's own room object. The request has to succeed, since both the room info and the
        // room found by it are dereferenced at once. With comeAndGo off, a test can rely on who
        // sits there.
        protocol::frontend::lobby::AcNetData_CSReq_RoomQuickEnter wish;
        wish._gameModeDataInfoId = classic;
        wish._gameDataId = 101;
        auto const answer = other.Ask<protocol::frontend::lobby::AcNetData_SCRes_RoomQuickEnter>(wish);
        auto& room = *server->tables.At(answer._roomInfo->_roomIndex);
        room.opponents->comeAndGo = false;
        return room;
    }
    void GoToTable()
    {
        Slot().gameModeId = classic;
        Slot().RoomQuickEnter(101);
    }
    // A room alone is not enough, AttendMe has to be set too. Tests that want the moment in which
    // the table opens wait for Slot().room alone.
    bool IsAtTable() const { return Slot().room && Slot().room->AttendMe; }
    void CutAndComeBack()
    {
        // This copy is a handle that turns false when the old room is gone. The first wait
        // therefore ends after the old table is torn down; without it the second wait could be
        // satisfied by the room that is about to vanish.
        auto const before = Slot().room;
        facade->DisconnectServer("bye");
        ASSERT_TRUE(Until([&] { return !before; }));
        ASSERT_TRUE(Until([this] { return Waits("03.Game") && Slot().room; }, 60));
        Run(0.5);
    }
    std::set<int> Turns() const // of the cards on the table: 180 lies face down
    {
        // The angle is rounded and its sign dropped, so -180 and 180 count as the same. As a set,
        // {180} means that every active card lies face down, {0} that every one is turned over; a
        // mixture gives both, and no cards give an empty set that equals neither.
        std::set<int> all;
        for (auto& card : application->Root().GetBelow<DealtCard>(SceneObject::Which::Active))
            all.insert(std::abs(int(std::round(card->Object().rotation.z))));
        return all;
    }
};
}

// Both taps fall while the server hangs, so no turn changes between them. The bet of the first one
// still ends the turn, and at the next turn a single press has to bet again, which fails if the
// second tap left a wish standing that this press would undo.
TEST_F(OddMoments, ASecondTapLeavesNothingBehindThatTheNextTurnCouldTakeForAWish)
{
    Enter(classic);
    ASSERT_TRUE(WaitForOwnTurn());
    serverHangs = true;
    Press("_blindToggle");
    Press("_blindToggle");
    EXPECT_FALSE(Sees("_blindToggle/on"));
    serverHangs = false;
    ASSERT_TRUE(Until([&] { return Record()._currentTurnSlotNumber != Seat(); }));
    ASSERT_TRUE(WaitForOwnTurn());
    Press("_blindToggle");
    EXPECT_TRUE(Until([&] { return Record()._currentTurnSlotNumber != Seat(); }, 3)) << "the first tap counts";
}

TEST_F(OddMoments, WhoeverComesBackDuringAnAllInIsStillAsked)
{
    for (auto const move : {Move::AllIn, Move::PotLimitAllIn}) {
        // The second pass usually begins at the table of the first, so it enters again just when
        // the buttons are gone.
        if (!Sees("_packToggle"))
            Enter(classic, 101);
        PlayWith(1);
        ASSERT_TRUE(WaitForOwnTurn());
        Press("_seeButton");
        PlanOthers({Move::See, move});
        Press("_blindToggle");
        ASSERT_TRUE(Until([&] { return Sees("_yesButton"); }, 30)) << int(move);
        Run(3);
        CutAndComeBack();
        ASSERT_TRUE(Sees("_yesButton")) << int(move);
        // Read after the question is known to be there, since std::stoi throws on text that does
        // not begin with a number. A range is expected because the time the way back takes is not
        // fixed.
        int const left = std::stoi(TextOf("_allInTimeGage/_remainTimeText"));
        EXPECT_TRUE(left > 5 && left < 18) << left;
        Press("_yesButton");
        ASSERT_TRUE(WaitForRound(STATE_GAMERESULT));
        EXPECT_FALSE(Record()._slotList[Seat()]->_fold);
        ASSERT_TRUE(WaitForRound(STATE_GAMEEND));
    }
}

TEST_F(OddMoments, ALookAtTheCardsThatCrossesTheServersOwnIsNotTakenBack)
{
    Enter(classic, 101);
    PlayWith(1);
    ASSERT_TRUE(WaitForOwnTurn());
    // The one refusal arrives a second after the press. The notice is handed to the table before
    // that, and the two seconds that follow reach past the refusal, which must not cover the cards
    // again.
    server->Befall<game::AcNetData_CSReq_CardSee>({.result = eGameResult::RESULT_FAIL, .delay = 1, .times = 1});
    Press("_seeButton");
    game::AcNetData_SCNotify_ForceCardSee notice; // the blind rounds are over
    notice._roomIndex = Record()._roomIndex;
    notice._slotNumber = static_cast<std::uint8_t>(Seat());
    Table().CardSee(notice);
    Run(2);
    EXPECT_TRUE(Record()._slotList[Seat()]->_cardSee);
    EXPECT_FALSE(Sees("_seeButton"));
}

TEST_F(OddMoments, ACountdownIsShownToWhoeverEntersDuringIt)
{
    auto& room = TableOf(OtherClient("asha"));
    // One seat is emptied per pass, and the break leads back to the count. A table of five loses
    // two players and keeps three, among them the other client, whose seat is spared because the
    // room was reached through it.
    while (room.table->PlayerCount() > 3)
        for (int seat = 0; seat < 5; ++seat)
            if (room.table->IsTaken(seat) && room.table->SeatOf(OtherClient("asha").uid) != seat) {
                room.table->StandUp(seat);
                break;
            }
    ASSERT_TRUE(Until([&] { return room.table->State() == eRoomState::STATE_COUNTDOWN; }, 300));
    GoToTable();
    ASSERT_TRUE(Until([&] { return IsAtTable(); }, 2));
    Run(0.2);
    ASSERT_EQ(Record()._roomIndex, room.table->RoomIndex());
    EXPECT_TRUE(Sees("_starting"));
    ASSERT_TRUE(WaitForRound(STATE_USERTURN));
    EXPECT_FALSE(Sees("_starting"));
}

// The link brings the entry and the deal in one frame.
TEST_F(OddMoments, ADealThatBeginsAsTheTableOpensIsSeen)
{
    auto& room = TableOf(OtherClient("asha"));
    // Asked with -1, which is none of the seats 0 to 4, so the round is read without taking a
    // player's view.
    auto const round = [&] { return room.table->RoomFor(-1)._roundState; };
    auto const hear = [&](bool on) {
        for (auto& peer : application->Root().GetBelow<JNetPeer>())
            peer->SetEnabled(on);
    };
    ASSERT_TRUE(Until([&] { return round() == STATE_ANTEBETTING; }, 100));
    GoToTable();
    // The peers are on for one short step and off for the next until the room has two visits. The
    // loop ends with them off, so what the server sends from then on is not heard until the deal
    // has begun, and then arrives together.
    while (room.visits.size() < 2) {
        hear(true);
        application->Step(0.001);
        hear(false);
        application->Step(0.001);
    }
    ASSERT_TRUE(Until([&] { return round() == STATE_DEFAULTCARDRECEIVE; }, 30));
    hear(true);
    ASSERT_TRUE(Until([&] { return bool(Slot().room); }, 5));
    Run(3.5);
    // Two hands of three cards, the least that a deal can bring.
    EXPECT_GE(Count<DealtCard>(), 6u);
}

// Entered while the cards are dealt, and the first turn begins before the table stands.
TEST_F(OddMoments, ADealThatEndsAsTheTableOpensLeavesItsCards)
{
    auto& room = TableOf(OtherClient("asha"));
    ASSERT_TRUE(Until([&] { return room.table->RoomFor(-1)._roundState == STATE_DEFAULTCARDRECEIVE; }, 100));
    GoToTable();
    ASSERT_TRUE(Until([&] { return bool(Slot().room); }, 2));
    // The table must really have opened during the deal, or the test would prove nothing. Then the
    // round is moved on in the client alone, both in the stored data and in the view.
    ASSERT_EQ(Table().roomInfo->_currentRoundState, STATE_DEFAULTCARDRECEIVE);
    Table().roomInfo->_currentRoundState = STATE_USERTURN;
    Table().SetRoundState(STATE_USERTURN, false);
    Run(1);
    EXPECT_GE(Count<DealtCard>(), 6u);
}

TEST_F(OddMoments, CardsThatComeAfterTheShowHasBegunAreTurnedOver)
{
    Enter(classic, 101);
    PlayWith(1);
    server->tables.pace = 1;
    ASSERT_TRUE(WaitForOwnTurn());
    Run(3);
    // Keeps the server from moving the round on while the showdown is staged in the client.
    serverHangs = true;
    Table().roomInfo->_currentRoundState = STATE_SHOWDOWN;
    Table().SetRoundState(STATE_SHOWDOWN, false);
    Run(1);
    // The show has begun, but no hand is known yet, so nothing may be turned over.
    EXPECT_EQ(Turns(), std::set{180});
    AcNetData_DeckInfo hand;
    hand._cardList = practice::ReadCards("AS KS QS");
    hand._genealogyType = eGenealogyType::TYPE_STRAIGHTFLUSH;
    for (int seat = 0; seat < 5; ++seat)
        Table().roomInfo->ReceiveCards(seat, hand, {});
    Run(1);
    EXPECT_EQ(Turns(), std::set{0});
}

template <class T>
static std::size_t InUse(const SceneObject& root) // also what is hidden with something around it
{
    // Asks for each object's own flag, not whether it can be seen. One that is still switched on
    // below a hidden parent would appear again with that parent, and a count of active objects
    // would miss it.
    auto const all = root.GetBelow<T>();
    return std::size_t(std::ranges::count_if(all, [](auto& one) { return one->Object().SelfActive(); }));
}

TEST_F(OddMoments, WhatFliesWhenATableIsLeftIsNotSeenAtTheNext)
{
    // The number of the emoticon is also the distance to its target: from seat 4 they fly to seats
    // 1 and 2, so never to the player's own seat. The table is left while both emoticons and chips
    // are under way.
    StartHand();
    for (int const emoticon : {2, 3})
        Throw((Seat() + emoticon) % 5, emoticon);
    ASSERT_TRUE(Until([&] { return Count<EmoticonProjectile>() > 2 && Count<BetChips>() + Count<UFO>() > 2; }, 20));
    Leave();
    auto const& root = application->Root();
    EXPECT_EQ(InUse<EmoticonProjectile>(root) + InUse<UFO>(root) + InUse<BetChips>(root), 0u);
}

TEST_F(OddMoments, TheWayToAnotherTableIsCoveredAllAlong)
{
    Enter(classic, 101);
    // The answer takes two seconds and the first look comes after one, so the cover is checked
    // while the request is still open.
    server->Befall<game::AcNetData_CSReq_RoomRecommendEnter>({.delay = 2, .times = 1});
    Table().RecommandEnterRoom(101);
    Run(1);
    EXPECT_TRUE(Sees("_switchRoomPanel"));
    EXPECT_FALSE(Sees("_packToggle"));
    ASSERT_TRUE(Until([&] { return IsAtTable(); }, 5));
    Run(0.1);
    EXPECT_FALSE(Sees("_switchRoomPanel"));
}
