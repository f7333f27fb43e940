#pragma once
#include <array>
#include <filesystem>
#include <map>
#include <memory>
#include <string>
#include <vector>

// 128 bits over a bundle's content.
struct ContentHash {
    std::array<std::uint8_t, 16> bytes{};

    std::string Text() const; // 32 hexadecimal digits
    static bool Read(std::string_view text, ContentHash& hash);
    friend bool operator==(const ContentHash&, const ContentHash&) = default;
};

// A file of named assets that carries the hash of its own content, so a damaged or half-written one never opens.
class Bundle {
public:
    using Assets = std::map<std::string, std::string>; // path in the bundle and content

    static std::shared_ptr<const Bundle> Open(const std::filesystem::path& path); // none if it is not whole
    static std::shared_ptr<const Bundle> FromBytes(std::string bytes);
    static std::string Pack(const Assets& assets); // the same bytes for the same assets

    const ContentHash& Hash() const { return _hash; }
    std::vector<std::string> Paths() const;
    const std::string* Find(const std::string& path) const;

private:
    ContentHash _hash;
    Assets _assets;
};

// What a patch server offers: its bundles in order, each with its hash and the names of those that it needs. It travels
// as a bundle of its own.
struct BundleManifest {
    struct Entry {
        std::string name;
        ContentHash hash;
        std::vector<std::string> dependencies;
    };
    std::vector<Entry> entries;

    std::string Pack() const;
    static std::shared_ptr<const BundleManifest> Read(const Bundle& bundle); // none if it holds no manifest
};
