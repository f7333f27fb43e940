#pragma once
#include "data/ITable.h"
#include "engine/Bundle.h"
#include "engine/Routine.h"
#include "foundation/SceneSingleton.h"

namespace Brenvik::Dalmora {

// Loads the data tables at every start of the title.
class TableManager final : public Orvo::SceneSingleton<TableManager> {
public:
    bool IsGlobal() const override { return true; }

    // The tables of the last time, or those that came with the client: what is shown before the patch server has
    // answered needs their texts.
    void LoadStored();
    // Those of the patch server. If it gives none, Succeeded is false, and the title must not go on.
    Routine LoadTable();
    bool Succeeded() const { return _succeeded; }

private:
    void Load(const std::shared_ptr<const Bundle>& bundle);

    ContentHash _loaded; // of the tables in use
    bool _succeeded = false;
};

}
