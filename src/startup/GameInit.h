#pragma once
#include "foundation/SceneSingleton.h"

namespace Brenvik::Dalmora {

// The one object that is there before any scene and stays to the end.
class GameInit final : public Orvo::SceneSingleton<GameInit> {
public:
    bool IsGlobal() const override { return true; }

    static void OnApplicationInitialize(); // once, before the first scene; that one follows by itself
};

}
