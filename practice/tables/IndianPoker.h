#pragma once
#include "practice/tables/Table.h"

namespace practice {

// Two players, one card each, and everybody sees the other's only. The higher one wins. The stake is what each must
// have put in; packing costs a penalty, which is taken from a deposit.
class IndianPoker final : public Table {
public:
    using Table::Table;

    eGameResult Act(int seat, Bet bet) override;
    bool IsAwaited(int seat) const override;
    std::int64_t Price(int seat, Prices price) const override;

private:
    std::int64_t LeastBalance(const Player& player) const override;
    void StartHand() override;
    void Leave(int seat) override;
    void TakeDeposit(int seat) override;
    void SettleUp(int seat) override;

    bool Deal(); // true if the deck was shuffled for it
    eGameResult Raise(int seat, std::int64_t amount, eBettingType type);
    eGameResult Show(int seat, eBettingType type);
    void Pack(int seat);
    void TellBet(int seat, eBettingType type, std::int64_t amount);
    int Other(int seat) const { return 1 - seat; }

    void ShowDown(eRoundState state, double seconds);
    void GiveBackUncalled();
    void Result();
    AcNetData_RoomCardHistoryInfo Shown() const;

    Cards _deck;
    int _hands = 0; // dealt from it
    AcNetData_GameResultPenaltyInfo _penalty; // of who has packed
    AcNetData_RoomCardHistoryInfo _shown; // both cards, for whoever lost may leave before the hand is over
};

}
