#include "foundation/logging/ConsoleAppender.h"
#include "foundation/logging/CsvLayout.h"
#include "foundation/logging/FileAppender.h"
#include "foundation/logging/LogManager.h"
#include "support/EngineTest.h"
#include <fstream>
#include <gmock/gmock.h>

using namespace Orvo;
using namespace Orvo::Logging;
using testing::ElementsAre;
using testing::HasSubstr;
using Level = Orvo::Logging::LogLevel;

namespace {
struct Win {
    int Chips = 0;
    float Rate = 0;
    std::string Player;

    void Columns(auto& column)
    {
        column("Chips", Chips);
        column("Rate", Rate);
        column("Player", Player);
    }
};
LogMessageType<Win> const registerWin{"Game.Win"};

struct Memory : IAppender {
    explicit Memory(std::shared_ptr<ILayout> layout) : layout(std::move(layout)) { }
    void Append(const LogEvent& event) override { lines.push_back(layout->Format(event)); }
    void Dispose() override { lines.push_back("end"); }
    std::shared_ptr<ILayout> layout;
    std::vector<std::string> lines;
};

class LoggerTest : public EngineTest {
protected:
    void SetUp() override
    {
        application->SetLocalTime(DateTime{{2026, 3, 8, 21, 5}});
        application->Step(0.5);
    }
    // What the layout makes of one warning about a table.
    std::string Written(std::shared_ptr<ILayout> layout, const LogMessage& message, const char* tag = "")
    {
        auto const memory = std::make_shared<Memory>(std::move(layout));
        Logger{Level::Debug, memory}.Warn(message, {tag, &table});
        return memory->lines.empty() ? "" : memory->lines[0];
    }
    static std::string ErrorOf(auto run)
    {
        try {
            run();
        } catch (const std::exception& error) {
            return error.what();
        }
        return "no error";
    }
    SceneObject table{"table 7"};
};
}

TEST_F(LoggerTest, TheManagerFindsTheNearestLogger)
{
    auto& manager = application->Scene().AddChild("logs").Add<LogManager>();
    auto const layout = std::make_shared<SimpleLayout>("", "", "");
    auto const make = [&] { return std::make_shared<Logger>(Level::Warn, std::make_shared<Memory>(layout)); };
    auto& root = manager.GetLogger(typeid(LogManager));
    std::vector<std::pair<std::string, LogManager::LoggerPtr>> const named{{"Game", make()}, {"Game.Table", make()}};
    manager.Init(nullptr, named);
    EXPECT_EQ(&manager.GetLogger("Game.Table.Sound"), named[1].second.get());
    EXPECT_EQ(&manager.GetLogger("Game.Lobby"), named[0].second.get());
    EXPECT_EQ(&manager.GetLogger("Games"), &root);
    EXPECT_EQ(FullName(typeid(LogManager)), "Orvo.Logging.LogManager");

    root.Error("lost", "Table");
    EXPECT_THAT(TakeErrors(), ElementsAre("Table: lost"));
    Log::isDevelopment = false;
    root.Error("lost");
    Log::isDevelopment = true;
    EXPECT_TRUE(TakeErrors().empty());
}

TEST_F(LoggerTest, FiltersByLevelAndOutlivesFaultyAppenders)
{
    struct Faulty : IAppender {
        void Append(const LogEvent&) override { throw std::runtime_error("full"); }
    };
    auto const memory = std::make_shared<Memory>(std::make_shared<SimpleLayout>("", "", ""));
    Logger logger{Level::Warn, {std::make_shared<Faulty>(), memory}};
    logger.Info(nullptr);
    logger.Info(FormatWith("{9}"));
    logger.Fatal(FormatWith("{0} seats", 5), {"Room", &table});
    EXPECT_THROW(logger.Warn(nullptr), ArgumentNullError);
    EXPECT_THAT(TakeErrors(), ElementsAre("table 7: full"));
    logger.Dispose();
    logger.Dispose();
    EXPECT_THAT(memory->lines, ElementsAre("Room: 5 seats", "end"));
    EXPECT_THROW(Logger(Level{5}, memory), ArgumentError);
    EXPECT_THROW(Logger(Level::Info, std::shared_ptr<IAppender>{}), ArgumentNullError);
}

TEST_F(LoggerTest, FollowsAPattern)
{
    std::pair<const char*, const char*> const cases[] = {
        {"[%l] %m%n", "[Warn] hi\n"},
        {"%-5l|%d{HH:mm:ss}|%3m", "Warn |21:05:00| hi"},
        {"{%%} %x %T", "{%} table 7 tag"},
        {"%f %t", "1 500"},
    };
    for (auto [pattern, text] : cases)
        EXPECT_EQ(Written(std::make_shared<PatternLayout>(pattern), "hi", "tag"), text);

    std::pair<const char*, const char*> const faults[] = {
        {"", "빈 문자열일 수 없습니다."},
        {"%-m", "- 기호 뒤에는 반드시 숫자가 필요합니다.(위치: 2)"},
        {"%q", "% 기호 뒤에는 숫자 혹은 정해진 심볼 문자만 쓸 수 있습니다.(위치: 1)"},
        {"a%", "유효한 패턴 문자열이 아닙니다.(위치: 0)"},
        {"%d{HH", "유효한 패턴 문자열이 아닙니다.(위치: 2)"},
        {"%d{q}", "유효한 DateTime 형식 포맷이 아닙니다.(위치: 2)"},
    };
    for (auto [pattern, error] : faults)
        EXPECT_EQ(ErrorOf([&] { PatternLayout{pattern}; }), error);
}

TEST_F(LoggerTest, WritesRecords)
{
    auto const layout = [](QuoteMode mode) {
        return std::make_shared<CsvLayout>(CsvLayoutSettings{.messageType = "Game.Win",
            .fields = {"Chips{N0}", "Rate", "Player", "%Level", "%Tag", "%TimeStamp{HH:mm}", "%Context"},
            .quoteMode = mode});
    };
    Win const win{1500, 0.5f, "a \"b\""};
    EXPECT_EQ(
        Written(layout(QuoteMode::Auto), win, "x\ny"), "\"1,500\",0.5,\"a \"\"b\"\"\",Warn,\"x\ny\",21:05,table 7\n");
    EXPECT_EQ(Written(layout(QuoteMode::NonNumeric), Win{7, 1e-5f, "012"}, "-3"),
        "7,1E-05,\"012\",\"Warn\",-3,\"21:05\",\"table 7\"\n");
    EXPECT_EQ(Written(layout(QuoteMode::All), "no win"), "");
    EXPECT_THAT(
        TakeErrors(), ElementsAre(HasSubstr("evt.Message의 타입이 지정한 타입(Game.Win)과 일치하지 않습니다.")));
}

TEST_F(LoggerTest, RefusesFaultyRecordLayouts)
{
    std::pair<const char*, const char*> const cases[] = {
        {"", "빈 필드는 허용되지 않습니다."},
        {"Chips}{", "Chips}{은 유효한 필드 형식이 아닙니다."},
        {"%{x}", "%{x}은 유효한 필드 형식이 아닙니다."},
        {"Seat", "Seat는 Game.Win에 대한 유효한 필드 이름이 아닙니다."},
        {"Player{D}", "Player은 포맷이 지원되는 형식이 아닙니다."},
        {"%Seat", "Seat은 지원되는 로그 이벤트 이름이 아닙니다."},
        {"%Tag{D}", "Tag은 포맷이 지원되는 로그 이벤트가 아닙니다."},
        {"Rate{X}", "X은 유효한 float 형식 포맷이 아닙니다."},
    };
    for (auto [field, error] : cases)
        EXPECT_EQ(ErrorOf([&] { CsvLayout{{.messageType = "Game.Win", .fields = {field}}}; }), error);
    EXPECT_EQ(ErrorOf([] { CsvLayout{{.messageType = "Game.Win"}}; }), "필드 값이 하나 이상 있어야 합니다.");
    EXPECT_EQ(
        ErrorOf([] { CsvLayout{{.messageType = "Win"}}; }), "지정한 메세지 타입과 일치하는 타입을 찾을 수 없습니다.");
}

TEST_F(LoggerTest, WritesAFileFromHeaderToFooter)
{
    auto const path = dataFolder / "logs" / "game.log";
    auto const layout = std::make_shared<SimpleLayout>("<", ">", "\n");
    auto const write = [&](FileAppender::Content content) {
        auto const file = std::make_shared<FileAppender>(layout, path, content);
        Logger logger{Level::Debug, file};
        for (int i = 0; i < 3; ++i)
            logger.Debug(i);
        file->Dispose();
        logger.Debug("too late");
        file->Dispose();
        std::ifstream written{path};
        return std::string(std::istreambuf_iterator<char>{written}, {});
    };
    EXPECT_EQ(write(FileAppender::Content::Replace), "<\n0\n1\n2\n>\n");
    EXPECT_EQ(write(FileAppender::Content::Replace), "<\n0\n1\n2\n>\n");
    EXPECT_EQ(write(FileAppender::Content::Append), "<\n0\n1\n2\n>\n<\n0\n1\n2\n>\n");
}

TEST_F(LoggerTest, KeepsWhatAFileRefused)
{
    auto const path = dataFolder / "game.log";
    std::filesystem::create_directory(path);
    FileAppender file{std::make_shared<SimpleLayout>("", "", "\n"), path, FileAppender::Content::Append};
    LogMessage const message{"kept"};
    LogEvent const event{Level::Info, "", message, {}, 0, 0, nullptr};
    file.Append(event);
    file.Append(event); // waits until the first has failed
    file.Append(event); // and the second
    std::filesystem::remove(path);
    file.Append(event);
    file.Dispose();
    EXPECT_EQ(std::filesystem::file_size(path), 4 * 5u);
    EXPECT_GE(TakeErrors().size(), 2u);
}
