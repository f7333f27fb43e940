#pragma once
#include "data/PatchGauge.h"
#include "engine/Bundle.h"
#include "engine/Routine.h"
#include "foundation/SceneSingleton.h"

// Keeps the content bundles on this device as the patch server has them. A file in the cache is only ever replaced by a
// whole and right one.
class AssetBundleManager final : public Orvo::SceneSingleton<AssetBundleManager> {
public:
    bool IsGlobal() const override { return true; }

    std::string patchAddress = "http://127.0.0.1:51180/Patch/"; // ends in a slash
    Ref<PatchGauge> gauge; // the title registers its own

    // Each of these tries a few times, and Succeeded tells how it ended. After a failure begin again with CheckAsset:
    // what has arrived stays, and only the rest is fetched.
    Routine DownloadTables(); // the data bundle, which comes before anything is checked
    Routine CheckAsset(); // finds out what else is missing or has changed
    Routine LoadObject(); // fetches that
    bool Succeeded() const { return _succeeded; }
    // It has taken a request and said nothing. Until the next DownloadTables it is not asked again, and what is stored
    // has to do.
    bool IsServerSilent() const { return _isServerSilent; }

    std::vector<std::string> AssetList() const; // all that the server offers; those first that others need
    std::shared_ptr<const Bundle> Open(const std::string& name) const; // from the cache; none if there is no whole one
    // It holds what cannot be used: the next start fetches it anew, once for each version.
    void Forget(const std::string& name);

private:
    using Accept = std::function<bool(const std::string& content)>;
    Routine Download(std::string name, Accept accept);
    Routine SaveAndDownload(BundleManifest::Entry bundle);
    Routine LoadFromCacheOrDownload(std::string saved);
    Routine ListMissing();

    bool Keep(const std::string& name, std::shared_ptr<const Bundle> bundle, const std::string& content);
    std::filesystem::path PathOf(const std::string& name) const;
    std::string VersionMark() const;
    bool ReadVersion(const std::string& text);
    bool ReadManifest(const std::string& content);
    bool SaveManifest() const;

    std::map<std::string, std::shared_ptr<const Bundle>> _unsaved; // for this run, when the disk takes no more
    bool _succeeded = false, _isServerSilent = false;
    int _version = 0;
    std::string _manifest; // as the server sent it; saved once all that it lists is here
    BundleManifest _newAsset;
    std::vector<BundleManifest::Entry> _downAsset;
};
