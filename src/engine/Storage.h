#pragma once
#include <cstdint>
#include <filesystem>
#include <future>
#include <map>
#include <string>
#include <variant>

// Writes beside the file, makes it durable, then renames: whatever happens, the old or the new content stands there.
enum class Access { Normal, OwnerOnly };
bool WriteWhole(const std::filesystem::path& path, std::string_view content, Access access = Access::Normal);
bool ReadWhole(const std::filesystem::path& path, std::string& content);

// Integers and texts by key, kept in the data folder from the next save on.
class Preferences {
public:
    static Preferences& Instance();
    Preferences();

    bool HasKey(const std::string& key) const { return _values.contains(key); }
    std::int64_t GetInt(const std::string& key, std::int64_t otherwise = 0) const;
    std::string GetString(const std::string& key, std::string otherwise = {}) const;
    void SetInt(const std::string& key, std::int64_t value) { _values[key] = value; }
    void SetString(const std::string& key, std::string value) { _values[key] = std::move(value); }
    void DeleteKey(const std::string& key) { _values.erase(key); }
    bool Save();
    void SaveInBackground(); // for what changes often: nobody waits for the disk

private:
    using Values = std::map<std::string, std::variant<std::int64_t, std::string>>;
    static bool Write(const std::filesystem::path& path, const Values& values);

    std::filesystem::path _path;
    Values _values;
    std::future<bool> _writing; // one at a time, in order
};

// A secret of the player, in a file that only its owner may read.
class SecretStore {
public:
    static SecretStore& Instance();
    std::string Get(const std::string& name);
    bool Set(const std::string& name, const std::string& secret); // an empty one takes it away

private:
    std::filesystem::path PathOf(const std::string& name) const;
    std::map<std::string, std::string> _secrets; // as far as read, and all of them without a data folder
};
