#include "engine/Storage.h"
#include "engine/Json.h"
#include "support/EngineTest.h"
#include <csignal>
#include <sys/stat.h>
#include <sys/wait.h>
#include <unistd.h>

struct Storage : EngineTest { };

TEST_F(Storage, SettingsSurviveARestartOnceSaved)
{
    auto& settings = Preferences::Instance();
    settings.SetInt("Sound", 1);
    settings.SetInt("ticks", 638'000'000'000'000'001);
    settings.SetString("Name", "राजा");
    settings.Save();
    settings.SetInt("Sound", 2);
    Restart();
    EXPECT_EQ(Preferences::Instance().GetInt("Sound"), 1);
    EXPECT_EQ(Preferences::Instance().GetInt("ticks"), 638'000'000'000'000'001);
    EXPECT_EQ(Preferences::Instance().GetString("Name"), "राजा");
    EXPECT_EQ(Preferences::Instance().GetInt("Name", 5), 5);
}

TEST_F(Storage, AKillDuringASaveLeavesTheOldOrTheNewFile)
{
    auto const path = dataFolder / "file";
    std::string const contents[] = {std::string(300'000, 'a'), std::string(500'000, 'b')};
    ASSERT_TRUE(WriteWhole(path, contents[0]));
    for (int attempt = 0; attempt < 15; ++attempt) {
        pid_t const child = fork();
        if (child == 0)
            for (int i = 0;; ++i)
                WriteWhole(path, contents[i % 2]);
        usleep(3000 + attempt * 700);
        kill(child, SIGKILL);
        waitpid(child, nullptr, 0);
        std::string read;
        ASSERT_TRUE(ReadWhole(path, read));
        EXPECT_TRUE(read == contents[0] || read == contents[1]) << read.size();
    }
}

TEST_F(Storage, ASecretIsForItsOwnerOnly)
{
    SecretStore::Instance().Set("token", "abc");
    Restart();
    EXPECT_EQ(SecretStore::Instance().Get("token"), "abc");
    struct stat file;
    ASSERT_EQ(stat((dataFolder / "secret-token").c_str(), &file), 0);
    EXPECT_EQ(file.st_mode & 0777, 0600u);
    Preferences::Instance().Save(); // which holds chats
    ASSERT_EQ(stat((dataFolder / "preferences.json").c_str(), &file), 0);
    EXPECT_EQ(file.st_mode & 0777, 0600u);
    SecretStore::Instance().Set("token", "");
    EXPECT_FALSE(std::filesystem::exists(dataFolder / "secret-token"));
}

namespace {
enum class Kind : std::uint8_t { One = 1 };
struct Row {
    Kind _kind = Kind::One;
    std::int64_t _ticks = 0;
    DateTime _when;
    void Members(auto& member) { member("_kind", _kind), member("_ticks", _ticks), member("_when", _when); }
};
struct Sheet : Row {
    std::string _text;
    std::vector<Row> _rows;
    void Members(auto& member)
    {
        Row::Members(member);
        member("_text", _text), member("_rows", _rows);
    }
};
}

TEST_F(Storage, JsonKeepsOrderAndEveryDigit)
{
    Sheet sheet;
    sheet._ticks = -9'007'199'254'740'993;
    sheet._text = "a\"\n";
    sheet._rows.resize(1);
    auto const text = ToJson(sheet);
    EXPECT_EQ(text, R"({"_kind":1,"_ticks":-9007199254740993,"_text":"a\"\n","_rows":[{"_kind":1,"_ticks":0}]})");
    Sheet read;
    ASSERT_TRUE(FromJson(text, read));
    EXPECT_EQ(ToJson(read), text);
    EXPECT_FALSE(FromJson("{\"_text\":", read));
    EXPECT_TRUE(FromJson(R"({"_text":5,"_rows":{},"_ticks":"x"})", read)) << "wrong kinds read as nothing";

    std::vector<std::shared_ptr<Row>> list(1);
    EXPECT_EQ(ToJson(list), "[null]");
    ASSERT_TRUE(FromJson("[null]", list));
    EXPECT_TRUE(list[0]) << "what was read can be used without asking";
}
