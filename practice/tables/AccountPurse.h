#pragma once
#include "practice/tables/Table.h"

namespace practice {

struct Account;
class PracticeServer;

// What an account brings to a table: the chips of one of its safes, or its points. It tells the client of every change.
class AccountPurse final : public Purse {
public:
    enum class Holds { Chips, Points };
    AccountPurse(PracticeServer& server, Account& account, Holds holds, int safeNumber)
        : _server(server)
        , _account(account)
        , _holds(holds)
        , _safeNumber(safeNumber)
    {
    }

    std::int64_t Balance() const override;
    void Add(std::int64_t amount) override;
    std::int64_t Change() const { return _change; } // over the whole stay

private:
    PracticeServer& _server;
    Account& _account;
    Holds _holds;
    int _safeNumber;
    std::int64_t _change = 0;
};

}
