#pragma once
#include "foundation/SceneSingleton.h"

namespace Brenvik::Dalmora {

// The object that is there before any scene and stays to the end. It carries the managers that show nothing; those with
// a layout come with the first scene.
class GameInit final : public Orvo::SceneSingleton<GameInit> {
public:
    bool IsGlobal() const override { return true; }

    static void OnApplicationInitialize(); // once, when the client starts, before the first scene
};

}
