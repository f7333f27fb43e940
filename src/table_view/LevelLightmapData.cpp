/*
 * Keeps one light scene loaded below this object and swaps it when another name or index is asked
 * for. Loading and unloading share a counter, so that an unload still waiting gives way to a later
 * call.
 */
#include "table_view/LevelLightmapData.h"
#include "engine/Layout.h"
#include <iterator>
#include <sstream>

namespace Brenvik::Dalmora {

static Registered<LevelLightmapData> const registerLevelLightmapData{"LevelLightmapData"};

std::vector<std::string> LevelLightmapData::Names() const
{
    std::istringstream words{*lightingScenesNames};
    return {std::istream_iterator<std::string>{words}, {}};
}

void LevelLightmapData::LoadLightingScenario(const std::string& name)
{
    auto const names = Names();
    auto const last = std::find(names.rbegin(), names.rend(), name);
    if (last == names.rend())
        return;
    // Counted from the end, so the last of equal names wins: in "a b c", b is 2 from rend, which
    // gives index 1.
    currentLightingScenario = int(names.rend() - last) - 1;
    Show(name);
}

void LevelLightmapData::LoadLightingScenario(int index)
{
    auto const names = Names();
    if (index == currentLightingScenario || index < 0 || index >= std::ssize(names))
        return;
    previousLightingScenario = currentLightingScenario == -1 ? index : currentLightingScenario;
    currentLightingScenario = index;
    Show(names[std::size_t(index)]);
}

void LevelLightmapData::Show(const std::string& name)
{
    // Counted even if the scene is already there, since this is what cancels a waiting unload.
    ++_calls;
    if (_scene && _sceneName == name)
        return;
    if (_scene)
        _scene->Destroy();
    _sceneName = name;
    _scene = &Instantiate("scenes/" + name, Object());
}

// Whoever changes tables wants the room again in the next frame, so it stays a moment.
Routine LevelLightmapData::UnLoadSceneCoroutine(std::string name)
{
    // The object may be destroyed during the two frames, so members are read only after self is
    // checked.
    Ref<LevelLightmapData> const self = this;
    int const call = ++_calls;
    co_await NextFrame{};
    co_await NextFrame{};
    if (self && _calls == call && _scene && _sceneName == name)
        _scene->Destroy();
}

}
