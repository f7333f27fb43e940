/*
 * Loads the data tables out of a bundle, finding each by its file name without folder or
 * extension, and calls CheckMachines once they are in.
 */
#include "practice/DataTables.h"
#include "data/LoadOrder.h"
#include "engine/Bundle.h"
#include "practice/SlotMachines.h"

namespace practice {

DataTables::DataTables(const std::filesystem::path& bundle)
{
    auto const content = Bundle::Open(bundle);
    if (!content)
        throw std::runtime_error("no data tables in " + bundle.string());
    std::map<std::string, std::string> pathOf;
    // Of two paths with the same stem, emplace keeps the first.
    for (auto& path : content->Paths())
        pathOf.emplace(std::filesystem::path{path}.stem(), path);
    Brenvik::Dalmora::Table::LoadTables([&](const std::string& name) -> std::optional<std::string> {
        auto const path = pathOf.find(name);
        return path == pathOf.end() ? std::nullopt : std::optional{*content->Find(path->second)};
    });
    CheckMachines();
}

}
