#pragma once
#include "practice/tables/AccountPurse.h"
#include "practice/tables/Opponents.h"
#include "protocol/game/RoomEntry.h"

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
        double seenAt = 0; // when the client was last connected
    };
    struct Room {
        std::unique_ptr<Table> table;
        std::unique_ptr<Opponents> opponents; // in a private room only friends who were called
        std::vector<Visit> visits;
        bool isPrivate = false;
        double isKeptUntil = 0; // a private room where nobody is yet, but somebody may come

        Visit* VisitOf(const Account& account);
        bool IsPrivate() const { return isPrivate; }
    };
    struct Place {
        Room* room = nullptr;
        Visit* visit = nullptr;

        explicit operator bool() const { return room; }
        int Seat() const; // -1 for who only watches
    };
    struct Entry {
        eGameResult result{};
        Place place{};
        int recommended = 0; // a stake level that would suit the player better
    };

    void Step(double now);
    bool HasPeople() const;
    void Close(); // everybody has their money back

    // Of the request that a client has sent about a table; nothing if it is not at that table under that key.
    Place Find(const Account& account, std::int64_t roomIndex, std::uint64_t sessionKey);
    Place FindByKey(const Account& account, std::uint64_t sessionKey);
    std::vector<Place> PlacesOf(const Account& account);
    Room* At(std::int64_t roomIndex);
    std::vector<std::int64_t> Indexes() const;
    int CountPlayers(int roomDataId) const;

    struct Wish {
        int gameModeId;
        int roomDataId = 0; // 0: the highest stake level that the balance allows
        int order = 0;
        std::int64_t buyIn = 0;
        std::int64_t ticket = 0; // what a ticket gives to play with; 0 without one
    };
    Entry QuickEnter(Account& account, const Wish& wish);
    Entry Enter(Account& account, std::int64_t roomIndex, int order, std::int64_t buyIn);
    Entry OpenPrivate(Account& account, const Rules& rules, bool picksBoot);

    // People of the server's own at private tables: as a guest, and as the host, whose table waits for a while.
    void Welcome(std::int64_t roomIndex, std::int64_t person);
    std::int64_t OpenPrivateOf(std::int64_t person, const Rules& rules, double waits);
    std::int64_t PrivateTableOf(std::int64_t userUid) const; // where that user sits; 0 for none
    bool IsAtPrivateTable(std::int64_t userUid) const { return PrivateTableOf(userUid) != 0; }

    // To another table, of the same stake level if none is named. Refused, the player keeps the seat.
    eGameResult MaySwitch(const Place& from, int roomDataId) const;
    Place Switch(const Place& from, int roomDataId);

    eGameResult SitDown(const Place& place, int seat);
    AcNetData_RoomInfo RoomFor(const Place& place) const;
    void Leave(const Place& place);
    void SendAway(const Place& place, eUserRoomLeaveType reason);

    double pace = 1; // of all tables, for tests and the console

private:
    Room& RoomToPlay(const Account& account, const Rules& rules, const Room* otherThan); // never one that it is at
    Room& Open(std::int64_t index, const Rules& rules, bool picksBoot = false);
    Room& OpenPrivate(std::int64_t masterUid, const Rules& rules, bool picksBoot);
    Place Join(Room& room, Account& account, int order, std::shared_ptr<AccountPurse> purse);
    void TakeOut(const Place& place);
    void MakeRoomFor(Account& account, int order, bool isForPoints);
    void SeeWhoIsThere(Room& room, double now);
    static void SeeWhatTheyHave(Room& room);
    void Tell(std::int64_t roomIndex, const Notice& notice);

    PracticeServer& _server;
    Random _random;
    std::map<std::int64_t, Room> _rooms; // by index
    std::int64_t _nextIndex = 1;
};

// Further tables than the main one are open for as long as their time lasts.
bool HasTime(DateTime now, const Account& account, int order);

}
