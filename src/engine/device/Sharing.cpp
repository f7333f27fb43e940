#include "engine/device/Sharing.h"
#include "engine/Application.h"
#include "engine/Log.h"
#include "engine/Storage.h"

Sharing& Sharing::Instance() { return Application::Current().Single<Sharing>(); }
Attribution& Attribution::Instance() { return Application::Current().Single<Attribution>(); }

static std::filesystem::path InGallery(const std::string& album, const std::string& file)
{
    auto const name = [](const std::string& text) { return std::filesystem::path{text}.filename(); };
    return Application::Current().Settings().data / "gallery" / name(album) / name(file);
}

bool Sharing::SaveToGallery(const std::string& album, const std::string& file, const std::string& png)
{
    return WriteWhole(InGallery(album, file), png);
}

std::string Sharing::ReadFromGallery(const std::string& album, const std::string& file) const
{
    std::string png;
    ReadWhole(InGallery(album, file), png);
    return png;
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
