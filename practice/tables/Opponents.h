#pragma once
#include "practice/tables/Manner.h"
#include <deque>

namespace practice {

// Those who play at a table without being there. They come and go, and take their time.
class Opponents {
public:
    Opponents(Table& table, Random::result_type seed)
        : _table(table)
        , _random(seed)
        , _nextUid(1'000'000'000 + table.RoomIndex() % 1'000'000 * 1'000'000)
    {
    }

    void Step(double now);
    void Fill(int count); // at once; so many sit at the table afterwards
    bool Join(const AcNetData_UserSimpleInfo& person); // false if all seats are taken

    // For tests and the console: what a seat does next, whenever it is waited for; after that it decides again.
    void Plan(int seat, std::deque<Move> moves) { _plans[seat] = std::move(moves); }
    bool comeAndGo = true; // and talk
    int guestAvatar = 0; // of the player for whom the table was opened: no opponent has it

private:
    struct Opponent {
        std::int64_t uid;
        Manner manner;
        int question = -1; // the last one that was thought about
        double answersAt = 0;
    };

    void Play(Opponent& opponent, int seat, double now);
    void Answer(Opponent& opponent, int seat);
    void ComeAndGo(double now);
    AcNetData_UserSimpleInfo SomebodyElse();
    void Arrive();
    void Socialize(double now);

    Table& _table;
    Random _random;
    std::int64_t _nextUid; // far from the numbers of accounts
    std::vector<Opponent> _opponents;
    std::map<int, std::deque<Move>> _plans;
    double _looksAt = 0; // when somebody may come or go again
    double _speaksAt = 20;
};

// An opponent's money, which nobody else knows of.
class OwnPurse final : public Purse {
public:
    explicit OwnPurse(std::int64_t balance) : _balance(balance) { }
    std::int64_t Balance() const override { return _balance; }
    void Add(std::int64_t amount) override { _balance += amount; }

private:
    std::int64_t _balance;
};

}
