#pragma once
#include "data/ITable.h"
#include "engine/Routine.h"
#include "foundation/SceneSingleton.h"

namespace Brenvik::Dalmora {

// Loads the data tables at every start of the title.
class TableManager final : public Orvo::SceneSingleton<TableManager> {
public:
    bool IsGlobal() const override { return true; }

    // If the patch server does not give them, the tables of the last time serve, or those that came with the client:
    // the boxes that tell of it need their texts. Succeeded is false then, and the title must not go on.
    Routine LoadTable();
    bool Succeeded() const { return _succeeded; }

private:
    bool _succeeded = false;
};

}
