/*
 * Fetches content bundles from the patch server, checks them and keeps them in a cache on the
 * device. The calls go in order: DownloadTables, CheckAsset, which compares the manifest with the
 * cache and fills _downAsset, then LoadObject, which works that list off from the front. Each goes
 * through Download and leaves its outcome in _succeeded, so they must not overlap. A silent server
 * stops further requests until the next DownloadTables. The manifest is written last, so the saved
 * one doesn't list content that has yet to arrive.
 */
#include "data/AssetBundleManager.h"
#include "engine/device/Device.h"
#include "engine/Storage.h"
#include "engine/Web.h"
#include <algorithm>
#include <charconv>

// The folder on the server, and in it the manifest of the same name.
static constexpr const char* platformPath = "Android";
static constexpr const char* dataBundle = "tables";
static constexpr const char* versionKey = "ManifestVersion";
// At most 268,435,456 bytes and half an hour for a request, but just 6 seconds without a word.
static constexpr WebLimits limits{.bytes = 256 << 20, .seconds = 1800, .secondsSilence = 6};
static constexpr std::size_t largestManifest = 1 << 20; // reading one takes a hundred times its size

std::filesystem::path AssetBundleManager::PathOf(const std::string& name) const
{
    return Application::Current().Settings().data / "AssetBundles" / (name + ".bundle");
}

std::shared_ptr<const Bundle> AssetBundleManager::Open(const std::string& name) const
{
    // The copy in memory goes first: it is there because the disk did not take it, so a file under
    // that name may be older.
    auto const unsaved = _unsaved.find(name);
    return unsaved == _unsaved.end() ? Bundle::Open(PathOf(name)) : unsaved->second;
}

void AssetBundleManager::Forget(const std::string& name)
{
    auto const bundle = Open(name);
    auto const version = bundle ? bundle->Hash().Text() : "";
    auto& preferences = Preferences::Instance();
    // The mark holds the hash last given up on. If the same hash is bad again, the file stays and
    // isn't fetched over and over; a new hash gets its own try.
    if (auto const key = "FetchedAgain " + name; preferences.GetString(key) != version)
        preferences.SetString(key, version);
    else
        return; // it came the same way again
    // The mark is saved before the file goes. The other way round, a stop in between would lose
    // the note that this version was already tried.
    preferences.Save();
    std::error_code error;
    std::filesystem::remove(PathOf(name), error);
}

// What cannot be saved still serves until the end of this run.
bool AssetBundleManager::Keep(const std::string& name, std::shared_ptr<const Bundle> bundle, const std::string& content)
{
    if (!bundle)
        return false;
    // An older copy in memory would otherwise win over the new file in Open.
    _unsaved.erase(name);
    if (!WriteWhole(PathOf(name), content)) {
        Debug::LogWarning(name + " cannot be saved");
        _unsaved[name] = std::move(bundle);
    }
    return true;
}

Routine AssetBundleManager::Download(std::string name, Accept accept)
{
    _succeeded = false;
    if (_isServerSilent)
        co_return;
    auto const address = patchAddress + platformPath + "/" + name;
    if (!IsTrusted(address)) {
        Debug::LogWarning("Content comes from this machine or by https, not from " + address);
        co_return;
    }
    // Up to three tries, with a second before the second and the third. Silence ends them at once,
    // since each further try could cost another 6 seconds.
    for (int attempt = 0; attempt < 3 && !_succeeded && !_isServerSilent; ++attempt) {
        if (attempt > 0)
            co_await RealSeconds{1};
        auto const request = WebRequest::Get(address, limits);
        while (!request->IsDone())
            co_await NextFrame{};
        _isServerSilent = request->WasSilent();
        // The accept function both judges the content and stores it. It sees just the body of a
        // request that succeeded, and its no counts as a failed try.
        _succeeded = request->Succeeded() && accept(request->Body());
        if (!_succeeded)
            Debug::LogWarning(address + ": " + (request->Succeeded() ? "not what was expected" : request->Error()));
    }
}

static bool HoldsTables(const Bundle& bundle)
{
    return std::ranges::any_of(bundle.Paths(), [](auto& path) { return path.ends_with(".csv"); });
}

Routine AssetBundleManager::DownloadTables()
{
    // The one place where silence is forgotten, so the other routines keep to the stored content
    // until this one runs again.
    _isServerSilent = false;
    auto const download = Download(dataBundle, [this](const std::string& content) {
        auto const arrived = Bundle::FromBytes(content);
        // No manifest has been read for this bundle, so there is no hash to compare. Holding at
        // least one .csv file is the test instead.
        return arrived && HoldsTables(*arrived) && Keep(dataBundle, arrived, content);
    });
    co_await download;
}

Routine AssetBundleManager::SaveAndDownload(BundleManifest::Entry bundle)
{
    // The lambda refers to the bundle parameter, which is taken by value and so lives in this
    // routine until the download has ended.
    auto const download = Download(bundle.name, [&](const std::string& content) {
        auto const arrived = Bundle::FromBytes(content);
        return arrived && arrived->Hash() == bundle.hash && Keep(bundle.name, arrived, content);
    });
    co_await download;
    if (!_succeeded) { // perhaps it is the manifest that is not as it should be
        // Without the key the next CheckAsset fetches the manifest again, even if the version has
        // not changed.
        Preferences::Instance().DeleteKey(versionKey);
        Preferences::Instance().Save();
    }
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
    // With a silent server the saved manifest stands in. That is good enough only if nothing it
    // lists is missing, which is tested after ListMissing.
    if (_isServerSilent)
        _succeeded = ReadManifest(saved);
    if (!_succeeded)
        co_return;
    auto const list = ListMissing();
    co_await list;
    if (_isServerSilent && !_downAsset.empty())
        _succeeded = false;
    // An entry with the manifest's own name tells LoadObject to write the manifest. With two
    // changed bundles the list has three entries, and this one comes up when both are stored.
    if (_manifest != saved)
        _downAsset.emplace_back().name = platformPath; // last, when all that it lists is here
}

// As long as the server's version stays the same, so does its manifest.
Routine AssetBundleManager::LoadFromCacheOrDownload(std::string saved)
{
    auto const version = Download("version.txt", [this](const std::string& text) { return ReadVersion(text); });
    co_await version;
    // An unchanged version ends here with _succeeded still true, and the saved manifest that
    // CheckAsset has read stays in use. Without a saved one the version doesn't matter, and the
    // manifest is fetched.
    if (!_succeeded || (!saved.empty() && Preferences::Instance().GetString(versionKey) == VersionMark()))
        co_return;
    auto const manifest = Download(platformPath, [this](const std::string& content) { return ReadManifest(content); });
    co_await manifest;
}

// Pauses now and then, for large ones take a while to read.
Routine AssetBundleManager::ListMissing()
{
    constexpr std::uintmax_t mostAtOnce = 8 << 20;
    std::uintmax_t read = 0;
    for (auto& bundle : _newAsset.entries) {
        // DownloadTables fetches this one by itself, whatever the manifest says.
        if (bundle.name == dataBundle)
            continue;
        auto const cached = Open(bundle.name);
        if (!cached || cached->Hash() != bundle.hash)
            _downAsset.push_back(bundle);
        std::error_code missing;
        if (auto const size = std::filesystem::file_size(PathOf(bundle.name), missing); !missing)
            read += size;
        // Lets a frame pass after more than 8,388,608 bytes: with files of 3 MiB each, after every
        // third. Files that aren't there add nothing.
        if (read > mostAtOnce) {
            read = 0;
            co_await NextFrame{};
        }
    }
}

bool AssetBundleManager::ReadVersion(const std::string& text)
{
    // Reads the number at the start and ignores what follows, so "12" with a line break gives 12.
    // Text without a number there, or one too large for an int, is refused.
    return std::from_chars(text.data(), text.data() + text.size(), _version).ec == std::errc{};
}

// The address is part of the mark, so the same version number from another server still leads to a
// new manifest.
std::string AssetBundleManager::VersionMark() const { return std::to_string(_version) + " " + patchAddress; }

// Names become paths on this device. None may lead out of its folder, or to the place of another bundle or folder.
static bool IsSafe(const std::string& name)
{
    static constexpr std::string_view allowed = "abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789_-./";
    if (name.empty() || name.size() > 200 || name == platformPath || name.find("//") != name.npos
        || name.find_first_not_of(allowed) != name.npos)
        return false;
    // Goes through the name part by part: "a/../b" fails by the dot, "a/" by its empty last part,
    // "/a" by its root. "ui.bundle/x" fails too, as its folder would lie where the bundle "ui" is
    // stored.
    return std::ranges::none_of(std::filesystem::path{name}, [](const std::filesystem::path& part) {
        return part.empty() || part.native().starts_with('.') || part.is_absolute() || part.extension() == ".bundle";
    });
}

static bool HasSafeNames(const BundleManifest::Entry& bundle)
{
    return IsSafe(bundle.name) && std::ranges::all_of(bundle.dependencies, IsSafe);
}

bool AssetBundleManager::ReadManifest(const std::string& content)
{
    // The size is looked at before the content is unpacked, as reading is what costs the memory.
    auto const bundle = content.size() > largestManifest ? nullptr : Bundle::FromBytes(content);
    auto const manifest = bundle ? BundleManifest::Read(*bundle) : nullptr;
    if (!manifest || !std::ranges::all_of(manifest->entries, HasSafeNames))
        return false;
    // Set after all checks, so content that is refused leaves the manifest and list in use as they
    // were.
    _manifest = content;
    _newAsset = *manifest;
    return true;
}

bool AssetBundleManager::SaveManifest() const
{
    auto& preferences = Preferences::Instance();
    // The key goes first and comes back last. If the run stops in between, there is a file without
    // a key, and the next check fetches the manifest anew instead of trusting an old mark.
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
    // The total is taken before the loop, as the list shrinks: with 4 entries the gauge stands at
    // (4 - 3) / 4 = 0.25 after the first.
    for (auto const all = _downAsset.size(); !_downAsset.empty();) {
        auto const bundle = _downAsset.front();
        if (bundle.name == platformPath) {
            if (!SaveManifest())
                Debug::LogWarning("the list of content cannot be saved; the next start asks for it again");
        } else {
            auto const download = SaveAndDownload(bundle);
            co_await download;
        }
        // The entry that failed and those behind it stay in the list. A manifest that can't be
        // saved doesn't come to this, for it leaves _succeeded as it was.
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
    // Dependencies of all entries go in first, then the entries themselves, each name once. If a
    // needs c and b needs a, the result is c, a, b.
    for (auto& bundle : _newAsset.entries)
        std::ranges::for_each(bundle.dependencies, add);
    std::ranges::for_each(_newAsset.entries, add, &BundleManifest::Entry::name);
    return names;
}
