#include "data/AssetBundleManager.h"
#include "engine/device/Device.h"
#include "engine/Storage.h"
#include "engine/Web.h"
#include <charconv>

// The folder on the server, and in it the manifest of the same name.
static constexpr const char* platformPath = "Android";
static constexpr const char* dataBundle = "tables";
static constexpr const char* versionKey = "ManifestVersion";
// Three tries at a server that stays silent take less than half a minute, and then the player hears of it.
static constexpr WebLimits limits{.bytes = 256 << 20, .seconds = 1800, .secondsSilence = 8};

std::filesystem::path AssetBundleManager::PathOf(const std::string& name) const
{
    return Application::Current().Settings().data / "AssetBundles" / (name + ".bundle");
}

std::shared_ptr<const Bundle> AssetBundleManager::Open(const std::string& name) const
{
    return Bundle::Open(PathOf(name));
}

Routine AssetBundleManager::Download(std::string name, Accept accept)
{
    _succeeded = false;
    auto const address = patchAddress + platformPath + "/" + name;
    for (int attempt = 0; attempt < 3 && !_succeeded; ++attempt) {
        if (attempt > 0)
            co_await RealSeconds{1};
        auto const request = WebRequest::Get(address, limits);
        while (!request->IsDone())
            co_await NextFrame{};
        _succeeded = request->Succeeded() && accept(request->Body());
        if (!_succeeded)
            Debug::LogWarning(address + ": " + (request->Succeeded() ? "not what was expected" : request->Error()));
    }
}

Routine AssetBundleManager::DownloadTables()
{
    auto const download = Download(dataBundle, [this](const std::string& content) {
        return Bundle::FromBytes(content) && WriteWhole(PathOf(dataBundle), content);
    });
    co_await download;
}

Routine AssetBundleManager::SaveAndDownload(BundleManifest::Entry bundle)
{
    auto const download = Download(bundle.name, [&](const std::string& content) {
        auto const arrived = Bundle::FromBytes(content);
        return arrived && arrived->Hash() == bundle.hash && WriteWhole(PathOf(bundle.name), content);
    });
    co_await download;
}

Routine AssetBundleManager::CheckAsset()
{
    _succeeded = false;
    _newAsset = {};
    _downAsset.clear();
    std::string saved;
    if (ReadWhole(PathOf(platformPath), saved) && !ReadManifest(saved)) {
        Debug::Log("Failed to load AssetBundle!");
        std::filesystem::remove(PathOf(platformPath)); // the next run shall not end here as well
        Device::Instance().Relaunch();
        co_return;
    }
    auto const load = LoadFromCacheOrDownload(saved);
    co_await load;
    if (!_succeeded)
        co_return;
    auto const list = ListMissing();
    co_await list;
    if (_manifest != saved)
        _downAsset.emplace_back().name = platformPath; // last, when all that it lists is here
}

// As long as the server's version stays the same, so does its manifest.
Routine AssetBundleManager::LoadFromCacheOrDownload(std::string saved)
{
    auto const version = Download("version.txt", [this](const std::string& text) { return ReadVersion(text); });
    co_await version;
    if (!_succeeded || (!saved.empty() && Preferences::Instance().GetString(versionKey) == VersionMark()))
        co_return;
    auto const manifest = Download(platformPath, [this](const std::string& content) { return ReadManifest(content); });
    co_await manifest;
}

Routine AssetBundleManager::ListMissing()
{
    for (auto& bundle : _newAsset.entries) {
        if (bundle.name == dataBundle)
            continue;
        auto const cached = Open(bundle.name);
        if (!cached || cached->Hash() != bundle.hash)
            _downAsset.push_back(bundle);
        co_await NextFrame{}; // a large one takes a while to read
    }
}

bool AssetBundleManager::ReadVersion(const std::string& text)
{
    return std::from_chars(text.data(), text.data() + text.size(), _version).ec == std::errc{};
}

std::string AssetBundleManager::VersionMark() const { return std::to_string(_version) + " " + patchAddress; }

// Names become paths on this device.
static bool IsSafe(const std::string& name)
{
    static constexpr std::string_view allowed = "abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789_-./";
    return !name.empty() && name != platformPath && name.front() != '/' && name.find("..") == name.npos
        && name.find_first_not_of(allowed) == name.npos;
}

static bool HasSafeNames(const BundleManifest::Entry& bundle)
{
    return IsSafe(bundle.name) && std::ranges::all_of(bundle.dependencies, IsSafe);
}

bool AssetBundleManager::ReadManifest(const std::string& content)
{
    auto const bundle = Bundle::FromBytes(content);
    auto const manifest = bundle ? BundleManifest::Read(*bundle) : nullptr;
    if (!manifest || !std::ranges::all_of(manifest->entries, HasSafeNames))
        return false;
    _manifest = content;
    _newAsset = *manifest;
    return true;
}

bool AssetBundleManager::SaveManifest() const
{
    auto& preferences = Preferences::Instance();
    preferences.DeleteKey(versionKey); // it holds for the file as it was
    if (!preferences.Save() || !WriteWhole(PathOf(platformPath), _manifest))
        return false;
    preferences.SetString(versionKey, VersionMark());
    return preferences.Save();
}

Routine AssetBundleManager::LoadObject()
{
    _succeeded = true;
    if (gauge)
        _downAsset.empty() ? gauge->OnFakeGage() : gauge->OnGage();
    for (auto const all = _downAsset.size(); !_downAsset.empty();) {
        auto const bundle = _downAsset.front();
        if (bundle.name == platformPath) {
            _succeeded = SaveManifest();
        } else {
            auto const download = SaveAndDownload(bundle);
            co_await download;
        }
        if (!_succeeded)
            co_return;
        _downAsset.erase(_downAsset.begin());
        if (gauge)
            gauge->SetPatchGage(static_cast<float>(all - _downAsset.size()) / static_cast<float>(all));
    }
}

std::vector<std::string> AssetBundleManager::AssetList() const
{
    std::vector<std::string> names;
    auto const add = [&](const std::string& name) {
        if (std::ranges::find(names, name) == names.end())
            names.push_back(name);
    };
    for (auto& bundle : _newAsset.entries)
        std::ranges::for_each(bundle.dependencies, add);
    std::ranges::for_each(_newAsset.entries, add, &BundleManifest::Entry::name);
    return names;
}
