#pragma once
#include "practice/tables/Table.h"

namespace practice {

struct Account;
class PracticeServer;

// What an account plays with at one table, and what the stay there has brought. At a chip table it is the safe of the
// table's order; other tables than the main one buy their chips from the main safe. Points are set aside from the
// account. The client hears of every change.
class AccountPurse final : public Purse {
public:
    AccountPurse(PracticeServer& server, Account& account, const Rules& rules, int order);

    std::int64_t Balance() const override;
    void Add(std::int64_t amount) override;

    std::int64_t Reach(std::int64_t buyIn) const; // what there is to play with after buying in; -1 if that cannot be
    void BuyIn(std::int64_t buyIn);
    void BuyInWithTicket(std::int64_t points);
    void CashOut();
    void PutAway(std::int64_t most) override;
    void EarnPoints(std::int64_t points) override;
    std::int64_t BoostBet(std::int64_t chips, eRoomOpenType openType) override;
    bool HasChangedElsewhere(); // since it was last asked: by the shop, a gift or another safe

    // Over the whole stay.
    std::int64_t change = 0;
    std::int64_t earnedPoints = 0;
    std::int64_t boostedPoints = 0; // of them, what boosts have added
    std::int64_t tippedPoints = 0;
    std::int64_t ticket = 0; // what it was worth; the house has it back in the end

private:
    void Set(std::int64_t balance);
    void MoveFromMain(std::int64_t amount);
    void TellMoved();

    PracticeServer& _server;
    Account& _account;
    bool _isForPoints;
    std::int64_t _maxBalance;
    int _order;
    int _gameModeId;
    std::int64_t _boost = 0; // that is not paid yet, in parts of a point
    std::int64_t _known = 0; // the balance, as the table has left it
};

}
