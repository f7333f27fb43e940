/*
 * Keeps one function that makes the auto-play component; AddAutoPlay gives null as long as none is
 * registered.
 */
#include "table/AutoPlay.h"

namespace Brenvik::Dalmora {

static auto& MakeAutoPlay()
{
    static AutoPlay& (*make)(SceneObject&) = nullptr;
    return make;
}

void RegisterAutoPlay(AutoPlay& (*make)(SceneObject&)) { MakeAutoPlay() = make; }

AutoPlay* AddAutoPlay(SceneObject& object) { return MakeAutoPlay() ? &MakeAutoPlay()(object) : nullptr; }

}
