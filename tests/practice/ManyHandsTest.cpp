/*
 * Runs thousands of random hands of each game directly on a table, without server or clients, and
 * checks the money and the winners after each one. The table tells its notices to the Judge, which
 * scores the openly shown cards with its own slow method and compares the best of them with the
 * announced winners. The test loop fills empty seats, lets players act or leave at random and
 * steps the clock. When the Judge has counted another result, all chips must add up to what was
 * ever brought in.
 */
#include "practice/tables/IndianPoker.h"
#include "practice/tables/Manner.h"
#include "practice/tables/Opponents.h"
#include "practice/tables/TeenPatti.h"
#include "protocol/game/Hand.h"
#include <gtest/gtest.h>
#include <ranges>
#include <set>

using namespace practice;
using namespace protocol::frontend::game;

namespace {

// A second opinion on three cards: one number that grows with the hand.
int Score(const Cards& cards)
{
    std::map<int, int, std::greater<>> counts;
    std::set<int> suits;
    for (auto& card : cards)
        ++counts[card._number], suits.insert(int(card._shapeType));
    std::vector<std::pair<int, int>> order; // most frequent first, then highest
    for (auto [number, count] : counts)
        order.emplace_back(count, number);
    std::ranges::sort(order, std::greater{});
    int kickers = 0;
    // Base 15 leaves room for an ace at 14. Two kings and a four give 13 * 15 + 4 = 199, and with
    // category 1 the score is 10199.
    for (auto [count, number] : order)
        kickers = kickers * 15 + number;
    auto const highest = counts.begin()->first, lowest = counts.rbegin()->first;
    // Ace, two and three span twelve numbers, so the test for a spread of two misses them.
    auto const isLowRun = counts.size() == 3 && highest == 14 && counts.contains(2) && counts.contains(3);
    auto const isRun = isLowRun || (counts.size() == 3 && highest - lowest == 2);
    int category = 0;
    if (counts.size() == 1)
        category = 5;
    else if (isRun)
        category = suits.size() == 1 ? 4 : 3, kickers = isLowRun ? 3 : highest;
    else if (suits.size() == 1)
        category = 2;
    else if (counts.size() == 2)
        category = 1;
    return category * 10'000 + kickers;
}

// Tries every card for every wild one.
int BestScore(const Cards& natural)
{
    static std::map<std::vector<int>, int> known;
    std::vector<int> key;
    for (auto& card : natural)
        key.push_back(card.CardIndex());
    // Sorting makes the same cards in another order share one entry.
    std::ranges::sort(key);
    // Results are kept across all games in the run, since a score depends on the cards alone. The
    // entry made here is unfinished until the end, but the recursion asks only for longer keys and
    // can't meet it.
    auto const [place, isNew] = known.try_emplace(key);
    if (!isNew)
        return place->second;
    int best = 0;
    if (natural.size() == 3)
        best = Score(natural);
    else
        for (auto& card : DeckWithout(natural)) {
            auto more = natural;
            more.push_back(card);
            best = std::max(best, BestScore(more));
        }
    return known[key] = best;
}

int ScoreAsDealt(eGameType game, Cards dealt)
{
    // These four numbers are wild, so they are removed and BestScore fills their places. A hand of
    // ace, king and four has no natural card left.
    if (game == eGameType::TYPE_AK47)
        std::erase_if(dealt, [](auto& card) { return std::set{14, 13, 4, 7}.contains(card._number); });
    auto const score = BestScore(dealt);
    // The lowest hand wins here; the sign turns it into the highest score, so Check needs no
    // special case.
    return game == eGameType::TYPE_MUFLIS ? -score : score;
}

// Hears a table, and checks every result that it tells.
struct Judge {
    eGameType game{};
    int hands = 0, showDowns = 0;
    std::map<int, int> scores; // of the open hands
    std::map<eBettingType, int> bets;

    void operator()(const Notice& notice)
    {
        if (auto const cards = dynamic_cast<AcNetData_SCNotify_CardReceive*>(notice.message.get()))
            Hear(*cards, notice.seat);
        if (auto const result = dynamic_cast<AcNetData_SCNotify_GameResult*>(notice.message.get()))
            Check(*result);
        if (auto const bet = dynamic_cast<AcNetData_SCNotify_Betting*>(notice.message.get()))
            ++bets[bet->_bettingType];
    }
    // Two natural cards come with a joker hand and three with AK47; the wild ones are scored again
    // from these, not taken from the hand that the table shows.
    void Hear(const AcNetData_SCNotify_CardReceive& notice, int to)
    {
        auto const& shown = notice._deckInfo._cardList;
        auto const& dealt = notice._deckInfo_joker._cardList;
        if (game != eGameType::TYPE_INDIANPOKER) {
            EXPECT_EQ(shown.size(), 3u);
            EXPECT_EQ(dealt.size(), game == eGameType::TYPE_JOKER ? 2u : game == eGameType::TYPE_AK47 ? 3u : 0u);
        }
        // Cards sent to a single seat are a private view and don't mean that the hand was opened.
        if (to == Everybody)
            scores[notice._slotNumber] = game == eGameType::TYPE_INDIANPOKER
                ? shown[0]._number
                : ScoreAsDealt(game, dealt.empty() ? shown : dealt);
    }
    void Check(const AcNetData_SCNotify_GameResult& result)
    {
        ++hands;
        // A penalty or a lack of open cards means that somebody packed, and then there is nothing
        // to compare.
        if (result._penaltyInfoList.empty() && !scores.empty()) {
            ++showDowns;
            auto const best = std::ranges::max(std::views::values(scores));
            for (auto [seat, score] : scores)
                EXPECT_EQ(std::ranges::count(result._winnerSlotNumberList, seat), score == best) << "hand " << hands;
        }
        // Must happen after every result, or cards from this hand would be compared in the next.
        scores.clear();
    }
};

// Four who do whatever comes to their minds, allowed or not, and one who plays well.
struct ManyHands : testing::TestWithParam<eGameType> {
    ManyHands()
    {
        Rules rules;
        rules.game = judge.game = GetParam();
        if (GetParam() == eGameType::TYPE_INDIANPOKER) {
            rules.category = eGameCategory::CATEGORY_INDIANPOKER;
            rules.penalty = rules.penaltyDeposit = 100;
        }
        // The seed comes from the game's number, so a failing run can be repeated.
        Table::Settings const settings{
            .rules = rules, .tell = [this](auto& notice) { judge(notice); }, .seed = std::uint64_t(GetParam())};
        if (GetParam() == eGameType::TYPE_INDIANPOKER)
            table = std::make_unique<IndianPoker>(settings);
        else
            table = std::make_unique<TeenPatti>(settings);
        table->pace = 0;
    }

    // Brings money along for whoever lacks it, and counts what there is.
    void SitDown(int seat)
    {
        auto& purse = purses[seat];
        // The purse outlives its owner's stay at the table, so what somebody leaves with is still
        // counted and comes back later.
        if (!purse)
            purse = std::make_shared<OwnPurse>(0);
        // The number is drawn even if it isn't needed. chips grows only here and is the total that
        // CountChips must find again.
        if (auto const more = Pick(random, 500, 40'000); purse->Balance() < 500)
            purse->Add(more), chips += more;
        AcNetData_UserSimpleInfo shown;
        shown._uId = seat + 1;
        table->Sit(seat, {shown, purse});
    }

    void Play(int seat)
    {
        if (Chance(random, 0.002))
            return table->StandUp(seat);
        auto const move = seat == 0 ? Decide(table->RoomFor(seat), seat, table->GetRules(), {}, random)
                                    : Move(Pick(random, 0, int(Move::Wait)));
        // The result is ignored on purpose: a refused move must do no harm, and the seat tries
        // again in a later step.
        Make(*table, seat, move);
    }

    // Chips are in the pot, with the house, in a purse or reserved at a seat. Each seat must have
    // had a purse entry made by SitDown before.
    std::int64_t CountChips() const
    {
        auto sum = table->Pot() + table->house;
        for (int seat = 0; seat < table->SeatCount(); ++seat)
            sum += (purses.at(seat) ? purses.at(seat)->Balance() : 0)
                + table->RoomFor(seat)._slotList[seat]->_userInfo._balanceReservation;
        return sum;
    }

    // Declared before the table, which calls it, and so destroyed after it.
    Judge judge;
    std::unique_ptr<Table> table;
    std::map<int, std::shared_ptr<OwnPurse>> purses;
    std::int64_t chips = 0;
    Random random{7};
};

}

TEST_P(ManyHands, KeepTheirChipsAndEndRightly)
{
    constexpr int wanted = 10'000;
    double now = 0, lastHandAt = 0;
    for (int hands = 0; judge.hands < wanted; now += 0.1) {
        for (int seat = 0; seat < table->SeatCount(); ++seat)
            if (!table->IsTaken(seat))
                SitDown(seat);
            else if (Chance(random, 0.003)) // whatever goes on
                table->StandUp(seat);
            else if (table->IsAwaited(seat) && Chance(random, 0.5))
                Play(seat);
        table->Step(now);
        if (judge.hands == hands) {
            // 600 on the clock are about 6000 steps without a result.
            ASSERT_LT(now - lastHandAt, 600) << "a hand hangs after " << hands;
            continue;
        }
        hands = judge.hands;
        lastHandAt = now;
        // Compared only when a hand has just ended.
        ASSERT_EQ(CountChips(), chips) << "after hand " << hands;
    }
    // Without enough show-downs the Judge would have compared next to nothing, and the test would
    // pass for no reason.
    EXPECT_GT(judge.showDowns, wanted / 10);
    EXPECT_EQ(judge.bets.size(), GetParam() == eGameType::TYPE_INDIANPOKER ? 5u : 9u) << "not every bet was made";
}

INSTANTIATE_TEST_SUITE_P(OfEachGame, ManyHands,
    testing::Values(eGameType::TYPE_CLASSIC, eGameType::TYPE_JOKER, eGameType::TYPE_MUFLIS, eGameType::TYPE_AK47,
        eGameType::TYPE_INDIANPOKER));
