#include "engine/input/Input.h"
#include "engine/Layout.h"
#include "foundation/logging/Debug.h"
#include "table_view/LevelLightmapData.h"

namespace Brenvik::Dalmora {

namespace {
// Each press shows the next card room: for a scene with the rooms' light in it.
class LightingScenarioSwitcher final : public Component {
    void Start() override
    {
        Choose(DefaultLightingScenario);
        Debug::Log("Load default lighting scenario");
    }
    void Update() override
    {
        if (!Input::Current().PointerPressed())
            return;
        Choose((LightingScenarioSelector + 1) % std::max(1, LevelLightmapData::Instance().ScenarioCount()));
        Debug::LogFormat("Lighting Scenario {0}", LightingScenarioSelector + 1);
    }
    void Choose(int scenario)
    {
        LightingScenarioSelector = scenario;
        LevelLightmapData::Instance().LoadLightingScenario(scenario);
    }

    Setting<int> DefaultLightingScenario{this, "DefaultLightingScenario"};
    int LightingScenarioSelector = 0;
};
}
static Registered<LightingScenarioSwitcher> const registerLightingScenarioSwitcher{"LightingScenarioSwitcher"};

}
