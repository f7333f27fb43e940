/*
 * Turns words from the console into changes of the lobby: the first word picks a row of a table,
 * and the row's function reads the rest from the same stream. Some functions leave a value in the
 * server for a later draw, code or exchange; the others act at once on the accounts that are
 * present. Wrong arguments leave as exceptions, and a name that is not in the table gets the list
 * of commands.
 */
#include "practice/LobbyCommands.h"
#include "data/tables/ItemBaseTable.h"
#include "practice/Belongings.h"
#include "practice/Missions.h"
#include <sstream>

namespace practice {

namespace {
struct LobbyCommand {
    const char* name;
    const char* help;
    std::string (*run)(PracticeServer& server, std::istream& words);
};
}

static std::vector<int> Numbers(std::istream& words)
{
    std::vector<int> numbers;
    // Reading ends at the first word that is not an int, so "5 x 7" gives just 5.
    for (int number; words >> number;)
        numbers.push_back(number);
    if (numbers.empty())
        throw std::invalid_argument("which numbers?");
    return numbers;
}

static std::string SetDraw(PracticeServer& server, std::istream& words)
{
    auto symbols = Numbers(words);
    // The list has at least one number here, or Numbers would have thrown. "draw 3 12" leaves {12}
    // for machine 3.
    auto const machine = symbols.front();
    symbols.erase(symbols.begin());
    server.nextDraws[machine] = symbols;
    return "comes next";
}

// Gives pointers and not copies, so that the commands change the accounts themselves.
static std::vector<Account*> Present(PracticeServer& server)
{
    std::vector<Account*> present;
    for (auto& account : server.accounts.All())
        if (server.FindByAccount(account))
            present.push_back(&account);
    return present;
}

static std::string ReachSteps(PracticeServer& server, std::istream& words)
{
    auto const steps = Numbers(words);
    // An unknown step throws in the middle of this; what was reached before it stays reached.
    for (auto const account : Present(server))
        for (int const step : steps)
            ReachTutorialStep(server, *account, step);
    return "reached";
}

static std::string SetPocket(PracticeServer& server, std::istream& words)
{
    auto const chips = Numbers(words).front();
    for (auto const account : Present(server))
        account->user._dururarPocketChip = chips;
    return "from the next tip or login on";
}

// The item is a template argument, so that each kind of money has a plain function that fits the
// table's pointer.
template <int item>
static std::string GiveMoney(PracticeServer& server, std::istream& words)
{
    auto const amount = Numbers(words).front();
    for (auto const account : Present(server))
        Belongings{server, *account}.Give(item, amount);
    return "given";
}

static std::string GiveItems(PracticeServer& server, std::istream& words)
{
    auto const numbers = Numbers(words);
    // The size is tested first, as the other tests read both numbers. All of it comes before the
    // first gift, so a wrong item or count gives nobody anything.
    if (numbers.size() != 2 || numbers[1] <= 0 || !Brenvik::Dalmora::Table::ItemBaseTable::Instance().GetData(numbers[0]))
        throw std::invalid_argument("which item of ItemBase.csv, and how many?");
    for (auto const account : Present(server)) {
        Belongings belongings{server, *account};
        belongings.GiveApart(numbers[0], numbers[1]);
        belongings.TellChanges();
    }
    return "given";
}

static std::string SetCode(PracticeServer& server, std::istream& words)
{
    words >> server.nextWalletCode;
    return "comes next";
}

static std::string SlowExchange(PracticeServer& server, std::istream&)
{
    ++server.slowExchanges;
    return "the next exchange is paid, but answered as pending";
}

static const LobbyCommand lobbyCommands[] = {
    {"draw", "MACHINE SYMBOL...: what it shows next: 1 slots, nine symbols; 2 daily gift, three; 3 roulette, one",
        SetDraw},
    {"step", "NUMBER...: everybody reaches these steps of TutorialDururar.csv or TutorialBase.csv, even once more",
        ReachSteps},
    {"pocket", "CHIPS: what the mascot has in its pocket", SetPocket},
    {"points", "AMOUNT: everybody gets these QP, 100000 for one", GiveMoney<PointItem>},
    {"diamonds", "AMOUNT: everybody gets these", GiveMoney<DiamondItem>},
    {"items", "ITEM COUNT: everybody gets these, apart from what they have of it: 41 coupons, 42 tickets", GiveItems},
    {"code", "CODE: what the next text message for the wallet says", SetCode},
    {"pending", "the next exchange for rupees is paid, but its answer says that it takes time", SlowExchange},
};

std::string RunLobbyCommand(PracticeServer& server, std::istream& words)
{
    std::string name;
    words >> name;
    // Comparing with a std::string compares the letters, not the pointers. An empty line leaves
    // the name empty, finds no row and so gets the help.
    auto const command = std::ranges::find(lobbyCommands, name, &LobbyCommand::name);
    if (command != std::end(lobbyCommands))
        return command->run(server, words);
    std::string help;
    for (auto& each : lobbyCommands)
        help += "lobby " + std::string{each.name} + " " + each.help + "\n";
    return help;
}

}
