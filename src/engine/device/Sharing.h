#pragma once
#include "engine/draw/Picture.h"
#include <filesystem>
#include <functional>
#include <map>
#include <string>
#include <vector>

// The device's ways to hand something on: its gallery, its chooser and text messages. The desktop's gallery is a folder
// in the client's data.
class Sharing {
public:
    static Sharing& Instance();
    // Into the album, under a name of its own if there is such a file already. False if it cannot be kept.
    bool SaveToGallery(const std::string& album, const std::string& name, const Picture& picture);
    std::filesystem::path MediaPath(const std::string& album) const; // the album's folder
    void Choose(const std::string& text);
    bool SendMessage(const std::string& number, const std::string& text); // false if it cannot be sent

    bool hasTelephone = false; // the desktop has none; a test's keeps what it sent
    std::vector<std::string> shared; // what the desktop was given
    std::function<void(const std::string& text)> choose; // what it does with it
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
