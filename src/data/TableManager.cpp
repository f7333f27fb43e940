/*
 * Feeds the data tables from a bundle, either the downloaded one or the one among the client's
 * assets. LoadTable downloads first and then compares hashes, so the tables are read again only
 * when the content differs from what is loaded. TextsOf supplies each table's text by file name.
 */
#include "data/TableManager.h"
#include "data/AssetBundleManager.h"
#include "data/LoadOrder.h"

namespace Brenvik::Dalmora {

static void Replace(std::string& text, std::string_view placeholder, const std::string& value)
{
    // The search goes on behind the inserted value, so a value that contains the placeholder
    // cannot make this loop endless.
    for (auto at = text.find(placeholder); at != text.npos; at = text.find(placeholder, at + value.size()))
        text.replace(at, placeholder.size(), value);
}

// The texts of the bundle by the names of their files, without folder and ending. "{content}" in an address stands for
// the patch server.
static Table::TableText TextsOf(std::shared_ptr<const Bundle> bundle)
{
    std::map<std::string, std::string> pathOf;
    for (auto& path : bundle->Paths())
        pathOf.emplace(std::filesystem::path{path}.stem(), path);
    // The lambda copies the shared_ptr and the map, so it stays usable after TextsOf returns.
    return [=](const std::string& name) -> std::optional<std::string> {
        auto const path = pathOf.find(name);
        if (path == pathOf.end())
            return std::nullopt;
        auto text = *bundle->Find(path->second);
        Replace(text, "{content}/", AssetBundleManager::Instance().patchAddress);
        return text;
    };
}

static std::shared_ptr<const Bundle> Stored()
{
    auto const saved = AssetBundleManager::Instance().Open("tables");
    return saved ? saved : Bundle::Open(Application::Current().Settings().assets / "tables.bundle");
}

void TableManager::Load(const std::shared_ptr<const Bundle>& bundle)
{
    if (!bundle)
        return Debug::Log("Failed to load AssetBundle!");
    Table::LoadTables(TextsOf(bundle));
    _loaded = bundle->Hash();
}

void TableManager::LoadStored() { Load(Stored()); }

Routine TableManager::LoadTable()
{
    auto& bundles = AssetBundleManager::Instance();
    auto const download = bundles.DownloadTables();
    co_await download;
    // A silent server still counts as success if an earlier download can be opened; the assets'
    // own bundle does not count.
    _succeeded = bundles.Succeeded() || (bundles.IsServerSilent() && bundles.Open("tables"));
    auto const bundle = Stored();
    if (!bundle || bundle->Hash() != _loaded)
        Load(bundle);
}

}
