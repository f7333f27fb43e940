#include "data/TableManager.h"
#include "data/LoadOrder.h"
#include "engine/Bundle.h"

namespace Brenvik::Dalmora {

static void Replace(std::string& text, std::string_view placeholder, const std::string& value)
{
    for (auto at = text.find(placeholder); at != text.npos; at = text.find(placeholder, at + value.size()))
        text.replace(at, placeholder.size(), value);
}

Table::TableText TextsOf(std::shared_ptr<const Bundle> bundle, std::string contentAddress)
{
    std::map<std::string, std::string> pathOf;
    for (auto& path : bundle->Paths())
        pathOf.emplace(std::filesystem::path{path}.stem(), path);
    return [=](const std::string& name) -> std::optional<std::string> {
        auto const path = pathOf.find(name);
        if (path == pathOf.end())
            return std::nullopt;
        auto text = *bundle->Find(path->second);
        Replace(text, "{content}", contentAddress);
        return text;
    };
}

Routine TableManager::LoadTable()
{
    if (!dataBundle->IsDownTable()) {
        auto const fetch = dataBundle->Fetch();
        co_await fetch;
    }
    auto const bundle = dataBundle->Open();
    if (bundle)
        Table::LoadTables(TextsOf(bundle, dataBundle->ContentAddress()));
    else
        Debug::Log("Failed to load AssetBundle!");
}

}
