#include "engine/Bundle.h"
#include "engine/Json.h"
#include "engine/Storage.h"
#include <charconv>
#include <cstring>
#include <sodium/crypto_generichash.h>

// The file: magic, hash, then for each asset the lengths of path and content, and both.
static constexpr std::string_view magic = "BUNDLE01";

static ContentHash HashOf(std::string_view content)
{
    ContentHash hash;
    crypto_generichash(hash.bytes.data(), hash.bytes.size(), reinterpret_cast<const unsigned char*>(content.data()),
        content.size(), nullptr, 0);
    return hash;
}

std::string ContentHash::Text() const
{
    std::string text;
    for (auto byte : bytes)
        (text += "0123456789abcdef"[byte >> 4]) += "0123456789abcdef"[byte & 15];
    return text;
}

bool ContentHash::Read(std::string_view text, ContentHash& hash)
{
    if (text.size() != 32)
        return false;
    for (std::size_t i = 0; i < 16; ++i) {
        auto const end = text.data() + 2 * i + 2;
        if (std::from_chars(end - 2, end, hash.bytes[i], 16).ptr != end)
            return false;
    }
    return true;
}

static void AppendLength(std::string& to, std::size_t length)
{
    for (int shift = 0; shift < 32; shift += 8)
        to += static_cast<char>(length >> shift);
}

static bool TakeLength(std::string_view& from, std::size_t& length)
{
    if (from.size() < 4)
        return false;
    length = 0;
    for (int i = 0; i < 4; ++i)
        length |= std::size_t{static_cast<unsigned char>(from[static_cast<std::size_t>(i)])} << (8 * i);
    from.remove_prefix(4);
    return true;
}

static std::string Take(std::string_view& from, std::size_t length)
{
    std::string taken{from.substr(0, length)};
    from.remove_prefix(length);
    return taken;
}

std::string Bundle::Pack(const Assets& assets)
{
    std::string content;
    for (auto& [path, asset] : assets) {
        AppendLength(content, path.size());
        AppendLength(content, asset.size());
        (content += path) += asset;
    }
    auto const hash = HashOf(content);
    return std::string{magic} + std::string{hash.bytes.begin(), hash.bytes.end()} + content;
}

std::shared_ptr<const Bundle> Bundle::FromBytes(std::string bytes)
{
    auto const bundle = std::make_shared<Bundle>();
    std::string_view rest = bytes;
    if (!rest.starts_with(magic) || rest.size() < magic.size() + 16)
        return nullptr;
    std::memcpy(bundle->_hash.bytes.data(), rest.data() + magic.size(), 16);
    rest.remove_prefix(magic.size() + 16);
    if (HashOf(rest) != bundle->_hash)
        return nullptr;
    while (!rest.empty()) {
        std::size_t path = 0, asset = 0;
        if (!TakeLength(rest, path) || !TakeLength(rest, asset) || path + asset > rest.size())
            return nullptr;
        auto const name = Take(rest, path);
        bundle->_assets[name] = Take(rest, asset);
    }
    return bundle;
}

std::shared_ptr<const Bundle> Bundle::Open(const std::filesystem::path& path)
{
    std::string bytes;
    return ReadWhole(path, bytes) ? FromBytes(std::move(bytes)) : nullptr;
}

std::vector<std::string> Bundle::Paths() const
{
    std::vector<std::string> paths;
    for (auto& [path, asset] : _assets)
        paths.push_back(path);
    return paths;
}

const std::string* Bundle::Find(const std::string& path) const
{
    auto const found = _assets.find(path);
    return found == _assets.end() ? nullptr : &found->second;
}

namespace {
struct ManifestLine {
    std::string name, hash;
    std::vector<std::string> dependencies;
    void Members(auto& member) { member("name", name), member("hash", hash), member("dependencies", dependencies); }
};
struct ManifestText {
    std::vector<ManifestLine> bundles;
    void Members(auto& member) { member("bundles", bundles); }
};
}

std::string BundleManifest::Pack() const
{
    ManifestText text;
    for (auto& entry : entries)
        text.bundles.push_back({entry.name, entry.hash.Text(), entry.dependencies});
    return Bundle::Pack({{"manifest.json", ToJson(text)}});
}

std::shared_ptr<const BundleManifest> BundleManifest::Read(const Bundle& bundle)
{
    auto const found = bundle.Find("manifest.json");
    ManifestText text;
    if (!found || !FromJson(*found, text))
        return nullptr;
    auto const manifest = std::make_shared<BundleManifest>();
    for (auto& line : text.bundles) {
        Entry entry{line.name, {}, line.dependencies};
        if (!ContentHash::Read(line.hash, entry.hash))
            return nullptr;
        manifest->entries.push_back(std::move(entry));
    }
    return manifest;
}
