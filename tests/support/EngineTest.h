#pragma once
#include "engine/Application.h"
#include <gtest/gtest.h>
#include <string>
#include <vector>

// Each test has an application of its own, with an empty data folder, and fails on any error that it did not expect.
class EngineTest : public testing::Test {
protected:
    EngineTest();
    ~EngineTest() override;
    void TearDown() override;

    // Takes the errors logged so far.
    const std::string& Logged() const { return _log; } // line by line
    std::vector<std::string> TakeErrors() { return std::exchange(_errors, {}); }
    void Run(double seconds) { application->Run(seconds); }
    void Restart(); // a new application on the same stored data

    std::filesystem::path assetsFolder = BUILD_FOLDER "/assets", dataFolder;
    std::unique_ptr<Application> application;

private:
    void Begin();
    ApplicationSettings Settings() const;
    std::vector<std::string> _errors;
    std::string _log;
};
