/*
 * Checks how the practice server stores its accounts in a file and how it changes an account when
 * a guest links another id. An Accounts object reads the file when it is made and writes changes
 * when it ends or when Write() is called. StoredAccounts can take the file apart into named
 * records for each account, damage some and put it together again. AccountLink works with a server
 * and a scripted client, while the last test runs the server program itself.
 */
#include "engine/Storage.h"
#include "practice/PracticeTest.h"
#include "protocol/lobby/Account.h"
#include "protocol/Wire.h"

using namespace practice;
using namespace protocol::frontend::lobby;

namespace {
struct StoredAccounts : EngineTest {
    std::filesystem::path const file = dataFolder / "accounts";
    using Stored = std::vector<std::map<std::string, std::string>>;

    Stored Read()
    {
        std::string content;
        EXPECT_TRUE(ReadWhole(file, content));
        Stored stored;
        WireReader reader{{reinterpret_cast<const std::uint8_t*>(content.data()), content.size()}};
        reader(stored);
        return stored;
    }
    void Write(Stored stored)
    {
        WireWriter writer;
        writer(stored);
        auto const bytes = writer.Finish();
        EXPECT_TRUE(WriteWhole(file, {reinterpret_cast<const char*>(bytes.data()), bytes.size()}));
    }
};
}

TEST_F(StoredAccounts, GoOnWithoutOneThatIsDamaged)
{
    {
        // The block matters: the file is written when the object ends, and Read() below needs it.
        Accounts accounts{file};
        for (auto const name : {"asha", "ravi", "tara"})
            accounts.Create(name, eAccountLinkType::TYPE_GUEST, "");
    }
    auto stored = Read();
    ASSERT_EQ(stored.size(), 3u);
    // The records stand in the order of creation. Ravi's user record is cut to 10 bytes and can't
    // be read, so he is left out; tara only lacks a record and is kept.
    stored[1]["user"].resize(10);
    stored[2].erase("friends"); // older than that record
    Write(stored);
    {
        Accounts accounts{file};
        EXPECT_TRUE(accounts.Find("asha") && accounts.Find("tara"));
        EXPECT_FALSE(accounts.Find("ravi"));
        // The file as it was found is kept under this name, so what could not be read is not lost.
        EXPECT_TRUE(std::filesystem::exists(file.string() + ".unreadable"));
    }
    WriteWhole(file, "nothing of the kind");
    // A file that can't be read at all gives an empty list and no exception.
    EXPECT_TRUE(Accounts{file}.All().empty());
}

TEST_F(StoredAccounts, GoOnHoweverMuchThereIs)
{
    constexpr std::size_t payments = 60'000; // more than any message may hold
    {
        Accounts accounts{file};
        accounts.Create("asha", eAccountLinkType::TYPE_GUEST, "").payments.all.resize(payments);
        // Created after the large account, so he would be missing if reading stopped there.
        accounts.Create("ravi", eAccountLinkType::TYPE_GUEST, "");
    }
    Accounts accounts{file};
    ASSERT_EQ(accounts.All().size(), 2u);
    EXPECT_EQ(accounts.Find("asha")->payments.all.size(), payments);
}

TEST_F(StoredAccounts, KeepEachDamagedFile)
{
    {
        Accounts accounts{file};
        for (auto const name : {"asha", "ravi"})
            accounts.Create(name, eAccountLinkType::TYPE_GUEST, "");
    }
    std::string content;
    ASSERT_TRUE(ReadWhole(file, content));
    // Without its last 20 bytes the file still yields asha, who was stored first. The other text
    // yields nobody, and as it has 19 characters, the size tells the two cases apart.
    for (auto const& damaged : {content.substr(0, content.size() - 20), std::string{"nothing of the kind"}}) {
        WriteWhole(file, damaged);
        EXPECT_EQ(Accounts{file}.Find("asha") != nullptr, damaged.size() > 20);
    }
    // The second damaged file gets a number and does not replace the first copy.
    for (auto const copy : {".unreadable", ".unreadable2"})
        EXPECT_TRUE(std::filesystem::exists(file.string() + copy)) << copy;
}

TEST_F(StoredAccounts, AreWrittenTogether)
{
    Accounts accounts{file};
    accounts.Create("asha", eAccountLinkType::TYPE_GUEST, "");
    // Creating an account changes memory only; the file appears with Write().
    EXPECT_FALSE(std::filesystem::exists(file));
    accounts.Write();
    EXPECT_EQ(Read().size(), 1u);
    // With the file gone, a second write would show by bringing it back.
    std::filesystem::remove(file);
    accounts.Write();
    EXPECT_FALSE(std::filesystem::exists(file)) << "nothing has changed";
}

using AccountLink = PracticeTest;

TEST_F(AccountLink, CutsALongNameBetweenTwoLetters)
{
    std::string name = "A";
    while (name.size() < 600'000)
        name += "\u0905"; // of three bytes
    // After the one-byte "A" letters end at 1 + 3n bytes: at 58 = 1 + 3 * 19 and next at 61. A
    // limit of 58, 59 or 60 bytes therefore has to give 58, as more would split a letter.
    auto const cut = name.substr(0, 58);
    auto& client = Client("guest");
    auto const link = [&](const std::string& userId) {
        AcNetData_CSReq_AccountLink request;
        request._linkUserId = userId;
        request._nickName = name;
        request._accountLinkType = eAccountLinkType::TYPE_FACEBOOK;
        return client.Ask<AcNetData_SCRes_AccountLink>(request);
    };
    // An id that is too long is refused and not cut as the name is. The guest stays unlinked, so
    // the next call can still succeed.
    EXPECT_EQ(link(std::string(61, '7'))._result, eGameResult::RESULT_FAIL);
    EXPECT_EQ(link("asha")._nickName, cut);
    // The account is now found under its new id, and Create() below shortens names in the same
    // way.
    EXPECT_EQ(server->accounts.Find("asha")->user._nickName, cut);
    EXPECT_EQ(server->accounts.Create("ravi", eAccountLinkType::TYPE_GUEST, name).user._nickName, cut);
}

TEST_F(AccountLink, BringsItsRewardOnce)
{
    auto& client = Client("guest");
    // Taken before the link and used throughout, although the account's id changes from "guest" to
    // "asha" on the way.
    auto& account = *server->accounts.Find("guest");
    auto const link = [&](const std::string& userId, eAccountLinkType type) {
        AcNetData_CSReq_AccountLink request;
        request._linkUserId = userId;
        request._nickName = "Asha";
        request._accountLinkType = type;
        return client.Ask<AcNetData_SCRes_AccountLink>(request)._result;
    };
    auto const before = account.user.Chip();
    // Linking to a guest type is no link: it fails and brings no chips.
    EXPECT_EQ(link("other", eAccountLinkType::TYPE_GUEST), eGameResult::RESULT_FAIL);
    EXPECT_EQ(account.user.Chip(), before);
    EXPECT_EQ(link("asha", eAccountLinkType::TYPE_FACEBOOK), eGameResult::RESULT_OK);
    auto const rewarded = account.user.Chip();
    EXPECT_GT(rewarded, before);
    // Whatever this second link answers, the chips must stay as they are.
    link("asha2", eAccountLinkType::TYPE_FACEBOOK);
    EXPECT_EQ(account.user.Chip(), rewarded);
}

// The first server starts the second as its client. Once it has ended, the folder is free again.
TEST_F(StoredAccounts, BelongToOneServerAtATime)
{
    // The program, its patch folder and its data folder, quoted for the shell. The command of the
    // client to start is appended by run().
    auto const server = "'" BUILD_FOLDER "/practice_server' '" BUILD_FOLDER "/patch' '" + dataFolder.string() + "' ";
    auto const errors = dataFolder / "errors";
    auto const run = [&](const std::string& client) {
        return std::system((server + client + " </dev/null 2>'" + errors.string() + "'").c_str());
    };
    // The outer server's client is a second server with the same folder. That one fails, and the
    // outer one passes the failure on as its own exit status.
    EXPECT_NE(run(server + "/bin/true"), 0);
    std::string said;
    EXPECT_TRUE(ReadWhole(errors, said));
    // The redirection is given to the outer program, but the inner one inherits its error stream,
    // so its message is in this file too.
    EXPECT_TRUE(said.starts_with("Another practice server uses " + dataFolder.string())) << said;
    EXPECT_EQ(run("/bin/true"), 0);
}
