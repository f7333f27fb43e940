#include "support/EngineTest.h"
#include "engine/Log.h"
#include <unistd.h>

static std::filesystem::path MakeFolder()
{
    auto name = (std::filesystem::temp_directory_path() / "client-test-XXXXXX").string();
    if (!mkdtemp(name.data()))
        throw std::runtime_error("no folder for the test's data");
    return name;
}

ApplicationSettings EngineTest::Settings() const { return {assetsFolder, dataFolder}; }

EngineTest::EngineTest() : dataFolder(MakeFolder())
{
    Log::SetSink([this](LogLevel level, std::string_view text, std::string_view about) {
        (_log += text) += '\n';
        if (level == LogLevel::Error || level == LogLevel::Exception)
            _errors.push_back(about.empty() ? std::string{text} : std::string{about} + ": " + std::string{text});
    });
    Begin();
}

EngineTest::~EngineTest()
{
    application.reset();
    Log::SetSink({});
    std::filesystem::remove_all(dataFolder);
}

void EngineTest::TearDown()
{
    application.reset();
    EXPECT_EQ(TakeErrors(), std::vector<std::string>{});
}

void EngineTest::Begin()
{
    application = std::make_unique<Application>(Settings());
    application->SetLocalTime(DateTime{{.year = 2024, .month = 5, .day = 15, .hour = 12}});
}

void EngineTest::Restart()
{
    application.reset();
    Begin();
}
