#pragma once
#include "devtools/GalleryPage.h"
#include "engine/ReadLog.h"
#include "support/SessionTest.h"
#include <gmock/gmock.h>

// One of the developers' screens, and what it writes into the log.
class DeveloperScreenTest : public SessionTest {
protected:
    DeveloperScreenTest() { PrepareGallery(); }

    void TearDown() override
    {
        ReadLog({});
        SessionTest::TearDown();
    }

    SceneObject& Open(const std::string& screen)
    {
        ReadLog([this](LogLevel, std::string_view line, std::string_view) { lines.emplace_back(line); });
        auto& opened = Instantiate("tools/" + screen, application->Scene());
        Run(0.1);
        return opened;
    }

    // What came since the last time.
    std::vector<std::string> TakeLines() { return std::exchange(lines, {}); }

    std::vector<std::string> lines;
};
