/*
 * Plays hands with random choices against the practice server and fails when the server refuses
 * what the client offers or when the two disagree about the table. PlayHands repeats PlayOn until
 * enough results have come; PlayOn takes a seat again, bets through TakeTurn or replies through
 * Answer. ComeBack restarts the client in the middle of this and enters the same table again. The
 * helpers report failures through the test framework, so their callers ask HasFailure before they
 * go on.
 */
#include "data/PlayerPrefsManager.h"
#include "table/HistoryManager.h"
#include "support/TableTest.h"
#include <random>

using namespace Brenvik::Dalmora;
using namespace protocol::frontend::game;
using enum eBettingType;

namespace {
// The generator starts from a fixed seed, so the same course of events draws the same choices
// again.
struct Play : TableTest {
    std::minstd_rand random{1};
    // Gives 0 to count - 1. The count must be above zero, because it is the divisor.
    int Pick(int count) { return static_cast<int>(random() % static_cast<unsigned>(count)); }

    // One of the things that the table allows. Everything that the client offers, the server must accept.
    eBettingType Choose()
    {
        // Holds a type as many times as it has weight. With four calls, three raises and one show,
        // a call comes in half of the picks that are not folds.
        std::vector<eBettingType> open;
        auto const balance = Own().slotInfo->_userInfo._balance;
        if (balance >= Bets().betChip)
            open.insert(open.end(), 4, TYPE_CALL);
        // A raise doubles the bet, so the balance must cover it twice: with a bet of 100, 199 is
        // too little. From the chaal limit on there is no raise. The cast is unchecked and needs a
        // Teen Patti room.
        if (balance >= 2 * Bets().betChip
            && Record()._stakeChip < static_cast<TeenPattiRoom&>(*room).Stakes().ChaalChipLimit)
            open.insert(open.end(), 3, TYPE_RAISE);
        // Show belongs to two players and side show to more, so the list never holds both.
        if (room->GamePlayerCount == 2 && balance >= Bets().betChip)
            open.push_back(TYPE_SHOW);
        if (room->GamePlayerCount > 2 && Own().canSideShow)
            open.push_back(TYPE_SIDESHOW);
        if (Own().canNoLimitAllIn)
            open.push_back(TYPE_ALLIN);
        if (Own().canPotLimitAllIn)
            open.push_back(TYPE_ALLINPOTLIMIT);
        // Folding is the way out when nothing can be paid, and is otherwise drawn one time in
        // eight. With an empty list the pick is skipped, which also keeps the last line from
        // dividing by zero.
        if (open.empty() || Pick(8) == 0)
            return TYPE_FOLD;
        return open[static_cast<std::size_t>(Pick(static_cast<int>(open.size())))];
    }

    // Writes past the protocol into the server's account, which must already exist because the
    // result of Find is used at once.
    void GiveChips(std::int64_t chips) { server->accounts.Find("guest")->user._safeInfoList.front().SetChip(chips); }

    // Makes one decision for the own seat and waits until the seat's turn is over.
    void TakeTurn()
    {
        auto const session = room->roomInfo->_gameServerSessionKey;
        // A blind player looks at the cards in about a third of the turns. The wait also ends when
        // the main player is gone, and tests that first because Own() needs one.
        if (!Own().slotInfo->_cardSee && Pick(3) == 0) {
            SendPacket_req_cardSee(session, Record()._roomIndex);
            ASSERT_TRUE(Until([&] { return !room->mainPlayer || Own().slotInfo->_cardSee; }));
        }
        auto const type = Choose();
        Bets().isRaise = type == TYPE_RAISE;
        // The price follows isRaise while the application runs, so a raise needs a moment before
        // it is reserved.
        if (type == TYPE_RAISE)
            Run(0.1);
        EXPECT_TRUE(Bets().SetReservationBetType(type));
        // A refused bet leaves the seat in its turn. The message gives the client's price beside
        // the server's, to show which of them went wrong.
        EXPECT_TRUE(Until([&] { return Own().currentPlayerState != ePlayerState::STATE_TURN; }, 3))
            << "refused: " << int(type) << " of " << Bets().betChip << ", price "
            << Table().Price(OwnSeat(), practice::Prices::Call) << ", balance " << Own().slotInfo->_userInfo._balance
            << ", round " << int(Table().Round());
        ++bets[type];
    }

    // Replies to a side show aimed at the own seat or to an all-in, yes or no with equal chance.
    // The conditions look for a reply already recorded, and the time that passes at the end lets
    // one arrive before PlayOn calls again.
    void Answer()
    {
        auto const round = room->roomInfo->_currentRoundState;
        auto const index = Record()._roomIndex;
        auto const session = room->roomInfo->_gameServerSessionKey;
        if (round == eRoundState::STATE_SIDESHOW && Record()._sideShowDstSlotNumber == room->selfSeatNumber
            && !room->roomInfo->_sideShowResult)
            SendPacket_req_sideShowAccept(session, index, Pick(2) == 0);
        if ((round == eRoundState::STATE_ALLIN || round == eRoundState::STATE_ALLINPOTLIMIT)
            && !Own().slotInfo->_allInAccept)
            SendPacket_req_allInAccept(session, index, Pick(2) == 0);
        Run(0.3);
    }

    void PlayOn()
    {
        application->Step(0.1);
        // The main player must be tested before the other branches, which use Own(). A user
        // without a seat gets new chips first, so that the server has a reason to let them sit
        // down.
        if (!room->mainPlayer) {
            GiveChips(1'000'000);
            SendPacket_req_RoomSlotAttend(
                room->roomInfo->_gameServerSessionKey, Record()._roomIndex, Table().FreeSeat());
            Run(0.5);
        } else if (Own().currentPlayerState == ePlayerState::STATE_TURN && IsPlaying(*Own().slotInfo)
            && room->roomInfo->_currentRoundState == eRoundState::STATE_USERTURN)
            TakeTurn();
        else if (IsPlaying(*Own().slotInfo))
            Answer();
    }

    void PlayHands(int count)
    {
        int hands = 0;
        After<AcNetData_SCNotify_GameResult>().Add(&*room, [&](auto&) { ++hands; });
        // Hands end at their own speed, so the loop counts announced results and not steps. The
        // limit of 1,000 steps a hand, 150,000 for 150 hands, turns a table that is stuck into a
        // failure.
        for (int step = 0; hands < count && !HasFailure(); ++step) {
            ASSERT_LT(step, count * 1'000);
            PlayOn();
            if (step % 7 == 0)
                ExpectSameTable();
        }
    }

    static int Remembered()
    {
        int hands = 0;
        for (auto& history : HistoryManager::Instance().GetRoomHistoryList(0))
            hands += history->playCount;
        return hands;
    }

    // The number of remembered hands is taken before the restart and compared after it, so a hand
    // that is loaded again must not be added again.
    void ComeBack()
    {
        int const remembered = Remembered();
        RestartClient();
        PlayerPrefsManager::Instance().SetPlayMulti(true);
        OpenLobby(); // before the login, so that it opens no window for the table
        bool isBack = false;
        // The second request needs the list of tables from the login's answer, so it is sent from
        // inside that answer. Only its own answer ends the wait.
        facade->SendPacket_login("guest", eAccountLinkType::TYPE_GUEST, "",
            {facade, [&](eGameResult, const GameServerList& tables) {
                 facade->SendPacket_req_reconnectionInfo(tables, {facade, [&](eGameResult) { isBack = true; }});
             }});
        ASSERT_TRUE(Until([&] { return isBack; }));
        auto const& held = AcUserInfo::Instance()._enterRoomDic;
        ASSERT_EQ(held.size(), 1u);
        MakeRoom(held.front()->_netData_room->_roomIndex);
        EXPECT_EQ(Remembered(), remembered) << "no hand counts twice";
    }
    // Counts the choices over a whole test; the first test uses it to prove that the random play
    // has reached the types it lists.
    std::map<eBettingType, int> bets;
};
}

TEST_F(Play, AgreesWithTheServerThroughHundredsOfHandsOfEveryMode)
{
    for (int const mode : {classic, joker, muflis, ak47}) {
        SCOPED_TRACE(mode);
        GiveChips(1'000'000);
        Enter(mode);
        PlayHands(150);
        // A fatal assertion in a helper leaves just that helper, so the test has to stop itself
        // here.
        if (HasFailure())
            return;
        SendPacket_req_leaveRoom(room->roomInfo->_gameServerSessionKey, Record()._roomIndex);
        Run(0.2);
        // The client's old room is ended by hand after leaving, before the next mode is entered.
        room->SetRoundState(eRoundState::STATE_END, false);
        Run(0.1);
    }
    for (auto const type : {TYPE_CALL, TYPE_RAISE, TYPE_SIDESHOW, TYPE_SHOW, TYPE_FOLD, TYPE_ALLIN})
        EXPECT_GT(bets[type], 0) << int(type);
}

TEST_F(Play, IsRememberedWithWhatEachHandHasBrought)
{
    PlayerPrefsManager::Instance().SetPlayMulti(true);
    GiveChips(10'000'000);
    Enter(classic, 101);
    // The change of balance is later compared with the history. This holds only while PlayOn has
    // no cause to hand out chips, hence the large sum at the start.
    auto const before = Own().slotInfo->_userInfo._balance;
    PlayHands(60);
    // Waits for the next hand to get ready, so that the last one is paid out on both sides of the
    // comparison.
    ASSERT_TRUE(Until([&] { return Table().Round() == eRoundState::STATE_READY; }));
    Run(0.1);
    auto const history = HistoryManager::Instance().GetRoomHIstory(Record()._roomIndex);
    ASSERT_TRUE(history);
    EXPECT_GT(history->playCount, 50);
    EXPECT_GT(history->winCount, 0);
    EXPECT_NEAR(history->chip, Own().slotInfo->_userInfo._balance - before, 10) << "all but what cannot be shared";
}

TEST_F(Play, ComesBackAfterACutInEachRound)
{
    using enum eRoundState;
    GiveChips(1'000'000);
    Enter(classic, 101);
    // Fills the table to five and plays until the server, not the client, is in the wanted round.
    auto const reach = [this](eRoundState round) {
        ServerRoom().opponents->Fill(5);
        for (int step = 0; Table().Round() != round && !HasFailure(); ++step) {
            ASSERT_LT(step, 100'000);
            PlayOn();
        }
    };
    auto const comeBackIn = [&](eRoundState round) {
        SCOPED_TRACE("cut in " + std::to_string(int(round)));
        // Coming back takes time in which the server may move on. The tables must agree after
        // every attempt, but the loop ends only when the round is still the one that was cut.
        do { // sometimes the others are faster
            reach(round);
            ComeBack();
            if (HasFailure())
                return;
            ExpectSameTable();
        } while (Table().Round() != round);
    };
    for (auto const round : {STATE_USERTURN, STATE_SIDESHOW, STATE_ALLINPOTLIMIT, STATE_ALLIN})
        comeBackIn(round);
    server->tables.pace = 5; // these pass by themselves, too soon for anybody to be back
    for (auto const round :
        {STATE_READY, STATE_ANTEBETTING, STATE_DEFAULTCARDRECEIVE, STATE_SHOWDOWN, STATE_GAMERESULT, STATE_GAMEEND})
        comeBackIn(round);
}
