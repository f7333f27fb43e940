#pragma once
#include "practice/tables/Hand.h"
#include "practice/tables/Rules.h"
#include "protocol/game/Betting.h"
#include <functional>
#include <utility>

namespace practice {

// Something that happened at a table, in the words in which clients hear of it.
struct Notice {
    std::uint32_t id;
    std::shared_ptr<AcNetData_base> message;
    int seat; // only that one hears it, or all who are at the table
};
constexpr int Everybody = -1; // also those who only watch

constexpr int chipsAPoint = 10; // that are bet

// The money with which somebody plays, wherever it is kept.
class Purse {
public:
    virtual ~Purse() = default;
    virtual std::int64_t Balance() const = 0;
    virtual void Add(std::int64_t amount) = 0;
    virtual void EarnPoints(std::int64_t) { } // for having played
    // The points that a running boost adds for a bet. They are paid with the others.
    virtual std::int64_t BoostBet(std::int64_t, eRoomOpenType) { return 0; }
    virtual void PutAway(std::int64_t) { } // what is more than that, if it can be
};

struct Player {
    AcNetData_UserSimpleInfo shown; // as others see the player; the balance comes from the purse
    std::shared_ptr<Purse> purse;
};

struct Bet {
    eBettingType type{};
    std::int64_t amount = 0;
};

enum class Prices { Call, Raise };
enum class StandUpReason { Own, LackOfBalance, MissedTurns, EndOfMultiTime };

// A table where people and playing opponents sit alike. It knows of no link and no clock: somebody calls Step with the
// time that it is, and passes on what the table tells.
class Table {
public:
    struct Settings {
        Rules rules{};
        std::int64_t roomIndex = 1;
        std::function<DateTime()> date = [] { return DateTime{}; };
        std::function<void(const Notice&)> tell = [](const Notice&) {};
        Random::result_type seed = 1;
        // Where the table picks its stake level itself: the rules for the least balance of all who play.
        std::function<Rules(const Rules& now, std::int64_t balance)> levelFor{};
    };
    explicit Table(Settings settings);
    virtual ~Table() = default;

    void Step(double now); // at most one thing happens in each

    // Everything refused leaves the table as it was.
    eGameResult Sit(int seat, Player player);
    void StandUp(int seat, StandUpReason reason = StandUpReason::Own);
    virtual eGameResult Act(int seat, Bet bet) = 0;
    virtual std::int64_t Price(int seat, Prices price) const = 0; // what a bet costs; of a raise the least
    virtual eGameResult See(int) { return eGameResult::RESULT_FAIL; } // the own cards
    virtual eGameResult AnswerSideShow(int, bool) { return eGameResult::RESULT_FAIL; }
    virtual eGameResult AnswerAllIn(int, bool) { return eGameResult::RESULT_FAIL; }

    // What players do beside the hand.
    eGameResult Talk(int seat, const std::string& text);
    eGameResult TipDealer(int seat);
    eGameResult Throw(int seat, int target, int emoticonId);

    // A private table plays while its master wants it.
    void MakePrivate(std::int64_t masterUid, bool picksBoot);
    std::int64_t Master() const { return _room._masterUserUId; }
    void SetMaster(std::int64_t userUid);
    eGameResult SetPlayState(ePrivateRoomPlayState state);

    // Ends the hand as if it had not begun.
    void CallOff();

    const Rules& GetRules() const { return _settings.rules; }
    std::int64_t RoomIndex() const { return _settings.roomIndex; }
    eRoomState State() const { return _room._state; }
    eRoundState Round() const { return _room._roundState; }
    int SeatOf(std::int64_t userUid) const; // -1 for who has none
    int FreeSeat() const; // -1 if all are taken
    int SeatCount() const { return static_cast<int>(_seats.size()); }
    int PlayerCount() const; // all who sit here
    const Player* FindPlayer(std::int64_t userUid) const;
    std::int64_t DepositOf(int seat) const; // 0 without a seat
    // Whom it has made stand up, where nobody may stay without a seat; told once.
    std::optional<StandUpReason> TakeSentAway(std::int64_t userUid);
    bool IsTaken(int seat) const { return _seats.at(seat).player.purse != nullptr; }
    bool IsPlaying(int seat) const; // has cards and has not packed
    virtual bool IsAwaited(int seat) const = 0; // the hand goes on with what this seat does
    int QuestionCount() const { return _questions; } // grows whenever others are awaited

    // The table as it looks from a seat, or to everybody.
    AcNetData_RoomInfo RoomFor(int seat) const;

    void TellBalances(); // of all seats; whoever else changes a purse calls it

    // For tests and the console.
    double pace = 1; // stretches the pauses, but no time limit
    void SetNextCards(int seat, Cards cards); // as they are dealt; throws if those are more than a hand
    void SetBalance(int seat, std::int64_t balance);
    std::int64_t Pot() const { return _room._totalPot; }
    std::int64_t house = 0; // what tips and emoticons have cost, and what was left in a hand called off

protected:
    struct Seat {
        AcNetData_RoomSlotInfo info;
        Player player;
        HandRank rank;
        std::vector<bool> shownTo; // which seats have seen the hand
        bool isOpen = false; // everybody has
        int missedTurns = 0;
    };

    virtual bool MayStart() const;
    virtual std::int64_t LeastBalance(const Player&) const { return 3 * GetRules().boot; } // to play another hand
    virtual void TakeDeposit(int) { } // before each hand
    virtual void SettleUp(int) { } // with who gives up the seat
    virtual void StartHand() = 0; // the seats play, and the dealer is known
    virtual void Leave(int seat) = 0; // in the middle of a hand

    // One thing follows the other, so there is never more than one.
    void After(double seconds, std::function<void()> next);
    void AfterPause(double seconds, std::function<void()> next) { After(seconds * pace, std::move(next)); }
    void Await() { ++_questions; }
    void BeginTurn(int seat); // who lets it pass has packed

    template <class Message>
    void Tell(Message message, int seat = Everybody)
    {
        message._roomIndex = RoomIndex();
        _settings.tell({Message::_packet_id_(), std::make_shared<Message>(std::move(message)), seat});
    }
    void TellRound(eRoundState state);
    void TellRoom(eRoomState state);
    void TellSeat(int seat);
    void ShowHand(int seat, int to); // to a seat or to everybody

    std::int64_t Balance(int seat) const { return _seats[seat].player.purse->Balance(); }
    eGameResult LackOfBalance() const;
    void PutIntoPot(int seat, std::int64_t amount);
    int NextPlaying(int seat) const; // in the order of turns
    std::vector<int> Playing() const;
    void EndHand(); // after its result

    Settings _settings;
    AcNetData_RoomInfo _room; // all but the seats
    std::vector<Seat> _seats;
    std::map<int, Cards> _nextCards;
    Random _random;

private:
    void PickLevel();
    void CountDown();
    void Start();
    void Clear();
    void KeepToMaximum();
    void DropOut();
    void MissTurn();
    AcNetData_RoomSlotInfo SeatFor(int seat, int viewer) const;

    std::map<std::int64_t, StandUpReason> _sentAway;
    double _now = 0, _due = 0;
    std::function<void()> _next;
    int _questions = 0;
};

}
