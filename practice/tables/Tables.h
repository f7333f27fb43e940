#pragma once
#include "practice/tables/AccountPurse.h"
#include "practice/tables/Opponents.h"

namespace practice {

// All tables of the server, and the people at them. A table where nobody is rests.
class Tables {
public:
    Tables(PracticeServer& server, Random::result_type seed) : _server(server), _random(seed) { }

    // Somebody at a table, with or without a seat. It lasts while the client is away.
    struct Visit {
        Account* account;
        std::uint64_t sessionKey; // every request about the table carries it
        int order; // the place among the tables that the player has open
        std::shared_ptr<AccountPurse> purse;
    };
    struct Room {
        std::unique_ptr<Table> table;
        std::unique_ptr<Opponents> opponents; // none in a private room
        std::vector<Visit> visits;

        Visit* VisitOf(const Account& account);
    };
    struct Place {
        Room* room = nullptr;
        Visit* visit = nullptr;

        explicit operator bool() const { return room; }
    };

    void Step(double now);

    // Of the request that a client has sent about a table; nothing if it is not at that table under that key.
    Place Find(const Account& account, std::int64_t roomIndex, std::uint64_t sessionKey);
    Place FindByOrder(const Account& account, int order);
    std::vector<Place> PlacesOf(const Account& account);
    Room* At(std::int64_t roomIndex);

    struct Wish {
        int gameModeId;
        int roomDataId; // 0: the highest stake level that the balance allows
        int order;
        std::int64_t buyIn;
        const Room* otherThan = nullptr;
    };
    struct Entry {
        eGameResult result{};
        Place place{};
    };
    Entry QuickEnter(Account& account, const Wish& wish);
    AcNetData_RoomInfo RoomFor(const Place& place) const;
    void Leave(const Place& place);

    double pace = 1; // of all tables, for tests and the console

private:
    Room& RoomToPlay(const Rules& rules, const Room* otherThan);
    Room& Open(const Rules& rules);
    Place Enter(Room& room, Account& account, int order);
    void Tell(std::int64_t roomIndex, const Notice& notice);

    PracticeServer& _server;
    Random _random;
    std::map<std::int64_t, Room> _rooms; // by index
    std::int64_t _nextIndex = 1;
};

// The seated player as all others see it.
AcNetData_UserSimpleInfo Shown(const Account& account);

}
