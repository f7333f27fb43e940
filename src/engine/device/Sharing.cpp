#include "engine/device/Sharing.h"
#include "engine/Application.h"
#include "engine/Log.h"

Sharing& Sharing::Instance() { return Application::Current().Single<Sharing>(); }
Attribution& Attribution::Instance() { return Application::Current().Single<Attribution>(); }

static std::filesystem::path NameOnly(const std::string& text) { return std::filesystem::path{text}.filename(); }

std::filesystem::path Sharing::MediaPath(const std::string& album) const
{
    return Application::Current().Settings().data / "gallery" / NameOnly(album);
}

static std::filesystem::path FreeName(const std::filesystem::path& folder, const std::string& name)
{
    auto path = folder / NameOnly(name + ".png");
    for (int number = 2; std::filesystem::exists(path); ++number)
        path = folder / NameOnly(name + " " + std::to_string(number) + ".png");
    return path;
}

bool Sharing::SaveToGallery(const std::string& album, const std::string& name, const Picture& picture)
try {
    auto const folder = MediaPath(album);
    std::filesystem::create_directories(folder);
    auto const started = folder / "unfinished";
    WritePngFile(picture, started);
    std::filesystem::rename(started, FreeName(folder, name));
    return true;
} catch (const std::exception& fault) {
    Log::Write(LogLevel::Warning, fault.what());
    return false;
}

void Sharing::Choose(const std::string& text)
{
    shared.push_back(text);
    if (choose)
        choose(text);
}

bool Sharing::SendMessage(const std::string& number, const std::string& text)
{
    if (hasTelephone)
        shared.push_back(number + ": " + text);
    return hasTelephone;
}

void Attribution::Event(const std::string& name)
{
    ++events[name];
    if (Log::isDevelopment)
        Log::Write(LogLevel::Message, "event " + name);
}

void Attribution::Revenue(const std::string& currency, double amount)
{
    revenue[currency] += amount;
    if (Log::isDevelopment)
        Log::Write(LogLevel::Message, "revenue in " + currency);
}
