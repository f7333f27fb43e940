/*
 * Reads a typed line about the tables and runs the command it names. The first word picks a row of
 * the command list, and that row's handler reads its own words from the same stream. Where a table
 * and a seat are needed, they come first and in that order. A word that is missing or does not fit
 * is thrown as std::invalid_argument, and a handler's reply goes back as text.
 */
#include "practice/TableCommands.h"
#include "practice/tables/Move.h"
#include <sstream>

namespace practice {

namespace {
// run gets the stream just behind the command's name, so a handler sees only its own arguments.
struct Command {
    const char* name;
    const char* help;
    std::string (*run)(PracticeServer& server, std::istream& words);
};
}

// Reading with >> skips spaces and stops behind the value: Next<int> on "3 AS" gives 3 and leaves
// " AS" for the next reader.
template <class T>
static T Next(std::istream& words, const char* what)
{
    T value;
    if (!(words >> value))
        throw std::invalid_argument(std::string{"what is the "} + what + "?");
    return value;
}

static Tables::Room& NextRoom(PracticeServer& server, std::istream& words)
{
    auto const room = server.tables.At(Next<std::int64_t>(words, "table"));
    if (!room)
        throw std::invalid_argument("there is no such table");
    return *room;
}

// The range is checked before IsTaken, which is therefore asked only about seats from 0 to
// SeatCount() - 1.
static int NextSeat(const Table& table, std::istream& words)
{
    auto const seat = Next<int>(words, "seat");
    if (seat < 0 || seat >= table.SeatCount() || !table.IsTaken(seat))
        throw std::invalid_argument("nobody sits there");
    return seat;
}

static std::string List(PracticeServer& server, std::istream&)
{
    std::ostringstream text;
    for (auto const index : server.tables.Indexes()) {
        auto const& table = *server.tables.At(index)->table;
        text << index << ": level " << table.GetRules().roomDataId << ", round " << int(table.Round());
        // Users with id 0 are left out, so a table where nobody sits shows just its level and
        // round.
        for (auto& seat : table.RoomFor(Everybody)._slotList)
            if (auto& user = seat->_userInfo; user._uId)
                text << ", " << int(seat->_number) << " " << user._nickName << " " << user._balance;
        text << '\n';
    }
    return text.str();
}

static std::string SetCards(PracticeServer& server, std::istream& words)
{
    auto& table = *NextRoom(server, words).table;
    auto const seat = NextSeat(table, words);
    std::string cards;
    std::getline(words, cards);
    table.SetNextCards(seat, ReadCards(cards));
    return "dealt in the next hand";
}

static std::string Plan(PracticeServer& server, std::istream& words)
{
    auto& room = NextRoom(server, words);
    auto const seat = NextSeat(*room.table, words);
    // The moves are all read before the opponents are touched, so a throw on a bad word leaves
    // their earlier plan as it was.
    std::deque<Move> moves;
    for (std::string word; words >> word;)
        moves.push_back(ReadMove(word));
    if (!room.opponents)
        throw std::invalid_argument("there are no opponents");
    room.opponents->Plan(seat, std::move(moves));
    return "so be it";
}

static std::string SetBalance(PracticeServer& server, std::istream& words)
{
    auto& table = *NextRoom(server, words).table;
    auto const seat = NextSeat(table, words);
    table.SetBalance(seat, Next<std::int64_t>(words, "balance"));
    return "set";
}

static std::string SetPace(PracticeServer& server, std::istream& words)
{
    // A negative factor counts as 0: -2 gives no pauses.
    server.tables.pace = std::max(0.0, Next<double>(words, "pace"));
    return "set";
}

static std::string Stay(PracticeServer& server, std::istream& words)
{
    auto& room = NextRoom(server, words);
    if (room.opponents)
        room.opponents->comeAndGo = !room.opponents->comeAndGo;
    return room.opponents && room.opponents->comeAndGo ? "they come and go" : "nobody comes or goes";
}

static std::string SendAway(PracticeServer& server, std::istream& words)
{
    auto& room = NextRoom(server, words);
    // Takes the front visit anew each time instead of walking the list, because sending a player
    // away has to shorten that list. The loop ends only through this.
    while (!room.visits.empty())
        server.tables.SendAway({&room, &room.visits.front()}, eUserRoomLeaveType::TYPE_FORCE);
    return "all players are in the lobby";
}

// A new command needs only a row here, since both the search and the help text go through this
// list.
static const Command commands[] = {
    {"list", "", List},
    {"cards", "TABLE SEAT CARD...: what is dealt there next, such as AS 10H 2C", SetCards},
    {"plan",
        "TABLE SEAT MOVE...: what an opponent does next: see, call, raise, side_show, show, pack, all_in, accept...",
        Plan},
    {"balance", "TABLE SEAT AMOUNT", SetBalance},
    {"pace", "FACTOR: of all pauses; 0 for none, 1 as it was", SetPace},
    {"stay", "TABLE: opponents stop coming and going, or begin again", Stay},
    {"send_away", "TABLE: its players go back to the lobby", SendAway},
};

std::string RunTableCommand(PracticeServer& server, std::istream& words)
{
    // With no word at all the name stays empty, matches no row and leads to the help text, as does
    // an unknown name.
    std::string name;
    words >> name;
    auto const command = std::ranges::find(commands, name, &Command::name);
    if (command != std::end(commands))
        return command->run(server, words);
    std::string help;
    for (auto& each : commands)
        help += "table " + std::string{each.name} + " " + each.help + "\n";
    return help;
}

}
