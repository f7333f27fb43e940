#pragma once
#include "engine/Field.h"
#include "engine/Routine.h"
#include "foundation/SceneSingleton.h"

namespace Brenvik::Dalmora {

// The light of each card room: a scene that holds the picture of the empty room, its lamp, and what hides people behind
// the table. One is there at a time, as long as a table of that room is shown.
class LevelLightmapData final : public Orvo::SceneSingleton<LevelLightmapData> {
public:
    bool IsGlobal() const override { return false; }

    // By the name that tables give; an unknown one changes nothing. What is called last holds.
    void LoadLightingScenario(const std::string& name);
    void LoadLightingScenario(int index);
    Routine UnLoadSceneCoroutine(std::string name); // the caller runs it

    int ScenarioCount() const { return static_cast<int>(Names().size()); }
    int CurrentLightingScenario() const { return currentLightingScenario; }
    int PreviousLightingScenario() const { return previousLightingScenario; }

private:
    std::vector<std::string> Names() const;
    void Show(const std::string& name);

    Setting<std::string> lightingScenesNames{this, "lightingScenesNames"};
    int currentLightingScenario = -1, previousLightingScenario = -1;
    Ref<SceneObject> _scene;
    std::string _sceneName;
    int _calls = 0;
};

}
