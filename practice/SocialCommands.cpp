#include "practice/SocialCommands.h"
#include "practice/Company.h"
#include "practice/Friendship.h"
#include "practice/People.h"
#include "practice/PostBox.h"
#include "practice/Profile.h"
#include <sstream>

namespace practice {

namespace {
struct SocialCommand {
    const char* name;
    const char* help;
    std::string (*run)(PracticeServer& server, std::istream& words);
};
}

static std::string ForAll(PracticeServer& server, auto act)
{
    int count = 0;
    for (auto& account : server.accounts.All())
        if (server.FindByAccount(account)) {
            act(account);
            ++count;
        }
    return std::to_string(count) + " players";
}

static std::string Rest(std::istream& words, const char* what)
{
    std::string text;
    std::getline(words >> std::ws, text);
    if (text.empty())
        throw std::invalid_argument(std::string{"what is the "} + what + "?");
    return text;
}

// Known to the server like any other player, but played by nobody.
static Account& AccountOf(PracticeServer& server, const std::string& name)
{
    auto const userId = "console " + name;
    auto const known = server.accounts.Find(userId);
    return known ? *known : server.accounts.Create(userId, eAccountLinkType::TYPE_GUEST, name);
}

static std::string LogFriendIn(PracticeServer& server, std::istream& words)
{
    auto const uid = AccountOf(server, Rest(words, "name")).user._uId;
    server.friendsHere.insert(uid);
    auto const said = ForAll(server, [&](Account& account) { Befriend(server, account, uid); });
    TellFriends(server, uid);
    return said;
}

static std::string Ask(PracticeServer& server, std::istream& words)
{
    auto const from = Shown(AccountOf(server, Rest(words, "name")));
    return ForAll(server, [&](Account& account) { ReceiveRequest(server, account, from); });
}

static std::string Say(PracticeServer& server, std::istream& words)
{
    auto const text = Rest(words, "line");
    return ForAll(server, [&](Account& account) {
        for (auto& each : account.friends.friends)
            Write(server, account, each->_friendUserUId, text);
    });
}

static std::string Invite(PracticeServer& server, std::istream&)
{
    return std::to_string(CallFriends(server, FirstFriendly)) + " players";
}

static std::string Send(PracticeServer& server, std::istream& words)
{
    int kind = 0, item = 0;
    std::int64_t count = 0;
    if (!(words >> kind >> item >> count))
        throw std::invalid_argument("which kind, item and count?");
    std::string sender;
    std::getline(words >> std::ws, sender);
    return ForAll(server,
        [&](Account& account) { SendPost(server, account, static_cast<ePostSendType>(kind), item, count, sender); });
}

static std::string CountUp(PracticeServer& server, std::istream&)
{
    return ForAll(server, [&](Account& account) { CountInvited(server, account); });
}

static const SocialCommand socialCommands[] = {
    {"friend", "NAME: becomes everybody's friend, and logs in", LogFriendIn},
    {"ask", "NAME: would like to be a friend", Ask},
    {"say", "TEXT: every friend writes it", Say},
    {"invite", "a friend calls all who know her to her private table", Invite},
    {"post", "KIND ITEM COUNT [SENDER]: kinds as in GamePost.csv, such as 6 2 5000; item 0 for none", Send},
    {"referral", "somebody has come through an invitation", CountUp},
};

std::string RunSocialCommand(PracticeServer& server, std::istream& words)
{
    std::string name;
    words >> name;
    auto const command = std::ranges::find(socialCommands, name, &SocialCommand::name);
    if (command != std::end(socialCommands))
        return command->run(server, words);
    std::string help;
    for (auto& each : socialCommands)
        help += "social " + std::string{each.name} + " " + each.help + "\n";
    return help;
}

}
