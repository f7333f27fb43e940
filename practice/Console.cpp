/*
 * Runs typed commands against the practice server and answers each with a line or more of text.
 * Run takes the first word, finds it in the table of commands and calls the member function beside
 * it with the rest of the line still in the stream. Those functions read their own arguments from
 * there and change the server's state, send notices, or pass the stream on to the social, table
 * and lobby commands. Errors thrown on the way come back as text.
 */
#include "practice/Console.h"
#include "practice/Answers.h"
#include "practice/League.h"
#include "practice/LobbyCommands.h"
#include "practice/Missions.h"
#include "practice/SocialCommands.h"
#include "practice/TableCommands.h"
#include "protocol/lobby/Account.h"
#include "protocol/lobby/RoomEntry.h"
#include <sstream>

namespace practice {

struct Console::Command {
    const char* name;
    const char* help;
    std::string (Console::*run)(std::istream& words);
};

// Run and Help both go by this table, so a new command needs a row here and its function, nothing
// more.
const Console::Command Console::commands[] = {
    {"help", "", &Console::Help},
    {"stop", "the servers go away, but for the patch server", &Console::Stop},
    {"start", "and come back", &Console::Start},
    {"end", "REASON: ends every connection, with ForceLogout, QuickOut or any other reason", &Console::End},
    {"kick", "throws every player out", &Console::Kick},
    {"cut", "SECONDS: nothing arrives here for so long", &Console::Cut},
    {"link", "DELAY LOSS: what arrives here is so many seconds late, and that share is lost", &Console::Link},
    {"fault", "REQUEST result=CODE delay=SECONDS copies=COUNT bytes=COUNT times=COUNT: what becomes of the answer",
        &Console::Befall},
    {"text", "TEXT: what a server under maintenance says: fault ServerConnectionInfoCheck result=3001",
        &Console::SetText},
    {"lock", "NUMBER: closes or opens a content area", &Console::Lock},
    {"announce", "TEXT: runs across every screen", &Console::AnnounceText},
    {"notice", "TEXT: for the notice board, from the next login on; with <img>, <msg> and <http>", &Console::AddNotice},
    {"social", "COMMAND...: friends, chat lines, invitations, post; without a command it lists them", &Console::Social},
    {"stakes", "NUMBER...: these rows of GameRoom.csv have just opened", &Console::OpenStakes},
    {"league", "SECONDS: ends the week of all leagues; the results are there after so long", &Console::EndLeague},
    {"date", "DAYS: moves the date on; the clock of whoever is there follows with the next login", &Console::MoveDate},
    {"mission", "NUMBER COUNT: counts everybody's mission of that number in MissionBase.csv up", &Console::CountUp},
    {"patch", "FILE FAULT: what is wrong with a file such as Android/tables; none, gone, broken, damaged...",
        &Console::Patch},
    {"table", "COMMAND...: next cards, what opponents do and so on; without a command it lists them", &Console::Table},
    {"lobby", "COMMAND...: what the machines draw, what the mascot brings and so on; without a command it lists them",
        &Console::Lobby},
    {"banner", "TEXT: for the mascot's plane, from the next login on; with <img> and, for a link, <http>",
        &Console::AddBanner},
};

std::string Console::Run(const std::string& line)
{
    std::istringstream words{line};
    std::string name;
    words >> name;
    // The whole name has to match, capitals included. An empty line matches nothing and gets the
    // same reply as an unknown word.
    auto const command = std::ranges::find(commands, name, &Command::name);
    if (command == std::end(commands))
        return "no such command: help lists them";
    // Checked here once for the whole table, so that the functions below need not ask whether the
    // server is running.
    if (!_host.IsRunning() && command->run != &Console::Start && command->run != &Console::Help)
        return "the server is stopped";
    try {
        return (this->*command->run)(words);
    } catch (const std::exception& error) { // such as a port that somebody else has taken meanwhile
        return error.what();
    }
}

std::string Console::Help(std::istream&)
{
    std::string text;
    for (auto& command : commands)
        text += std::string{command.name} + " " + command.help + "\n";
    return text;
}

std::string Console::Stop(std::istream&)
{
    _host.Stop();
    return "stopped";
}

std::string Console::Start(std::istream&)
{
    _host.Start();
    return "started";
}

// Without a word the reason is passed on empty.
std::string Console::End(std::istream& words)
{
    std::string reason;
    words >> reason;
    _host.Server().EndAll(reason);
    return "ended";
}

std::string Console::Kick(std::istream&)
{
    _host.Server().KickAll();
    return "kicked";
}

// A missing or unreadable number counts as 0 seconds.
std::string Console::Cut(std::istream& words)
{
    double seconds = 0;
    words >> seconds;
    _host.Server().NetLink().Cut(seconds);
    return "cut";
}

// The order matters: "link 0.2 0.1" means a delay of 0.2 seconds and a loss of one in ten. Left
// out, a number stays as BadLink has it at first.
std::string Console::Link(std::istream& words)
{
    BadLink link;
    words >> link.delay >> link.loss;
    _host.Server().NetLink().SetBadLink(link);
    return "so be it";
}

static Fault ReadFault(std::istream& words)
{
    Fault fault;
    for (std::string word; words >> word;) {
        // In "delay=2.5" the key is the first 5 characters and the value starts at position 6. A
        // word without "=" is all key.
        auto const key = word.substr(0, word.find('='));
        // For a word without "=" the start would lie past its end, where substr throws; the
        // smaller of the two gives an empty value instead, which atof reads as 0. Text that is no
        // number becomes 0 as well, and unknown keys are passed over.
        auto const value = std::atof(word.substr(std::min(word.size(), key.size() + 1)).c_str());
        if (key == "result")
            fault.result = static_cast<eGameResult>(value);
        else if (key == "delay")
            fault.delay = value;
        else if (key == "copies")
            fault.copies = static_cast<int>(value);
        else if (key == "bytes")
            fault.bytes = static_cast<std::size_t>(value);
        else if (key == "times")
            fault.times = static_cast<int>(value);
    }
    return fault;
}

// Part of a name is enough, so one command can reach several requests. Each id gets its own copy
// of the fault in place of an earlier one, and a reply of "0 requests" means that no name matched.
std::string Console::Befall(std::istream& words)
{
    std::string request;
    words >> request;
    auto const fault = ReadFault(words);
    auto const ids = Answers::Named(request);
    for (auto const id : ids)
        _host.Server().faults[id] = fault;
    return std::to_string(ids.size()) + " requests";
}

std::string Console::SetText(std::istream& words)
{
    // Takes the line to its end, blanks between words included, and drops those in front.
    std::getline(words >> std::ws, _host.Server().serverCheckText);
    return "set";
}

std::string Console::Lock(std::istream& words)
{
    int number = 0;
    words >> number;
    auto& locked = _host.Server().locked;
    auto const area = static_cast<eContentMainLockType>(number);
    // erase tells whether the area was locked, which makes this a switch: "lock 5" closes it, and
    // the same again opens it.
    if (locked.erase(area))
        return "open";
    locked.insert(area);
    return "closed";
}

// Gives an empty text if nothing is left on the line.
static std::string RestOf(std::istream& words)
{
    std::string text;
    std::getline(words >> std::ws, text);
    return text;
}

// Sent once and not kept, unlike the notices that AddNotice stores.
std::string Console::AnnounceText(std::istream& words)
{
    protocol::frontend::lobby::AcNetData_SCNotify_BBSNoticeInfo notice;
    notice._noticeStr = RestOf(words);
    _host.Server().NotifyAll(notice);
    return "announced";
}

std::string Console::AddNotice(std::istream& words)
{
    auto& notices = _host.Server().notices;
    auto& notice = notices.emplace_back();
    // Read after the new notice has been added, so the ids begin at 1.
    notice._uId = static_cast<std::int64_t>(notices.size());
    notice._noticeStr = RestOf(words);
    return "there are " + std::to_string(notices.size());
}

std::string Console::OpenStakes(std::istream& words)
{
    protocol::frontend::lobby::AcNetData_SCNotify_ChannelGameRoomOpen notice;
    // Ends at the first word that is no number: "stakes 3 4 x 5" announces 3 and 4.
    for (int id; words >> id;)
        notice._channelRoomDataIdList.push_back(id);
    _host.Server().NotifyAll(notice);
    return "opened";
}

std::string Console::EndLeague(std::istream& words)
{
    double seconds = 0;
    words >> seconds;
    // A negative time counts as none.
    EndLeagues(_host.Server(), std::max(0.0, seconds));
    return "the leagues are being settled";
}

std::string Console::MoveDate(std::istream& words)
{
    int days = 0;
    words >> days;
    // Adds to earlier moves: 3 and then 4 put the date 7 days ahead, and a negative number takes
    // it back.
    _host.Server().daysAhead += days;
    return "it is " + _host.Server().Date().Text();
}

std::string Console::CountUp(std::istream& words)
{
    int number = 0;
    std::int64_t count = 0;
    words >> number >> count;
    // Goes through the stored accounts, whether or not their players are connected.
    for (auto& account : _host.Server().accounts.All())
        CountMission(_host.Server(), account, number, count);
    return "counted";
}

std::string Console::Patch(std::istream& words)
{
    std::string file, fault;
    words >> file >> fault;
    // Looked up before anything is set, so a misspelt fault leaves the file's present one in
    // place.
    auto const known = patchFaults.find(fault);
    if (known == patchFaults.end())
        return "no such fault";
    _patchServer.SetFault(file, known->second);
    return "set";
}

// The stream stands just behind the word "social", so the next word read is the social command
// itself. Table and Lobby hand theirs over in the same way.
std::string Console::Social(std::istream& words) { return RunSocialCommand(_host.Server(), words); }

std::string Console::Table(std::istream& words) { return RunTableCommand(_host.Server(), words); }

std::string Console::Lobby(std::istream& words) { return RunLobbyCommand(_host.Server(), words); }

std::string Console::AddBanner(std::istream& words)
{
    // Added to the banners already there, not put in their place.
    auto& banner = _host.Server().banners.emplace_back();
    banner._bannerType = eBannerType::TYPE_DURURAR;
    banner._noticeStr = RestOf(words);
    return "added";
}

}
