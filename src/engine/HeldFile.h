#pragma once
#include <filesystem>
#include <string>

// A file as it is now, even when another one takes its place later. Whoever replaces files that may be held writes new
// ones and never into the old.
class HeldFile {
public:
    explicit HeldFile(std::filesystem::path path);
    ~HeldFile();
    HeldFile(const HeldFile&) = delete;

    const std::filesystem::path& Path() const { return _path; }
    std::string Read() const; // from any thread; empty if it cannot be read

private:
    std::filesystem::path _path;
    int _file;
};
