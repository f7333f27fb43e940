#pragma once
#include "data/ITable.h"
#include "engine/Routine.h"
#include "foundation/SceneSingleton.h"

class Bundle;

namespace Brenvik::Dalmora {

// How the data bundle comes to this device.
class DataBundle {
public:
    virtual ~DataBundle() = default;
    virtual bool IsDownTable() const = 0; // it waits among the bundles to fetch; until then the cached one serves
    virtual Routine Fetch() = 0; // a fetch that fails leaves the cached one
    virtual std::shared_ptr<const Bundle> Open() const = 0; // none if there is no whole one
    virtual std::string ContentAddress() const = 0; // stands for "{content}" in the addresses of pictures
};

// Loads the data tables at every start of the title screen.
class TableManager final : public Orvo::SceneSingleton<TableManager> {
public:
    bool IsGlobal() const override { return true; }

    std::shared_ptr<DataBundle> dataBundle; // the bundle manager gives it before the title asks for tables

    Routine LoadTable(); // without a bundle every table keeps its rows
};

// The texts of a data bundle by the names of their files, without folder and extension.
Table::TableText TextsOf(std::shared_ptr<const Bundle> bundle, std::string contentAddress);

}
