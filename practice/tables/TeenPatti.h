#pragma once
#include "practice/tables/Table.h"
#include "protocol/records/LeagueRecords.h"

namespace practice {

// Three cards each, blind or seen, until one is left or the cards are shown. The stake is what a player who has seen
// the cards pays; a blind one pays half.
class TeenPatti final : public Table {
public:
    using Table::Table;

    eGameResult Act(int seat, Bet bet) override;
    eGameResult See(int seat) override;
    eGameResult AnswerSideShow(int seat, bool accept) override;
    eGameResult AnswerAllIn(int seat, bool accept) override;
    bool IsAwaited(int seat) const override;

    std::int64_t Price(int seat, Prices price = Prices::Call) const override;

private:
    void StartHand() override;
    void Leave(int seat) override;
    void SettleUp(int seat) override;

    // Cards
    void Deal();
    void DealTo(int seat, const Cards& dealt);

    // Turns
    void NextTurn();
    void GoOn(int seat);
    void CountCircle(int next);
    void OpenBlindHands();
    void TurnCards(int seat);
    eGameResult Chaal(int seat, Bet bet);
    eGameResult AskShow(int seat);
    void Pack(int seat);
    void TellBet(int seat, eBettingType type, std::int64_t amount);

    // Side show: the players before and after compare their cards, and one packs.
    eGameResult AskSideShow(int seat);
    int SideShowTarget(int seat) const; // -1 if none can be asked
    void EndSideShow();

    // All-in: nobody is asked for more than they have.
    eGameResult GoAllIn(int seat, eBettingType type);
    std::vector<std::int64_t> NoLimitAmounts(int seat) const; // by seat; empty if it is not open to this one
    std::vector<std::int64_t> PotLimitAmounts(int seat) const;
    bool OthersHaveSeen(int seat) const;
    void CheckAllIn();
    std::int64_t MissingInAllIn(int seat) const; // what it was asked for and did not have
    void GiveBackUnmatched(const std::vector<int>& winners);
    bool IsAllIn() const;

    // End
    void ShowDown(eShowDownType type);
    std::vector<int> Winners() const;
    std::int64_t PayPoints(const Seat& seat);
    std::vector<AcNetData_LeaguePointInfo> EarnPoints();
    void Result();

    int _opener = 0; // whose turn began the hand; circles are counted from there
};

}
