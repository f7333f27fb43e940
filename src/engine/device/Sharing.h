#pragma once
#include <filesystem>
#include <map>
#include <string>
#include <vector>

// The device's ways to hand something on: its gallery, its chooser and text messages. The desktop's gallery is a folder
// in the client's data.
class Sharing {
public:
    static Sharing& Instance();
    bool SaveToGallery(const std::string& album, const std::string& file, const std::string& png);
    std::string ReadFromGallery(const std::string& album, const std::string& file) const;
    void Choose(const std::string& text, const std::filesystem::path& picture = {})
    {
        shared.push_back(text + picture.string());
    }
    void SendMessage(const std::string& text) { shared.push_back(text); }

    std::vector<std::string> shared; // what the desktop was given
};

// Events and revenue for attribution. The desktop keeps them, and tells the development log.
class Attribution {
public:
    static Attribution& Instance();
    void Begin() { hasBegun = true; }
    void Event(const std::string& name);
    void Revenue(const std::string& currency, double amount); // a currency of three letters

    bool hasBegun = false;
    std::map<std::string, int> events;
    std::map<std::string, double> revenue;
};
