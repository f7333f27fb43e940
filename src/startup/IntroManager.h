#pragma once
#include "engine/Component.h"
#include "engine/Routine.h"

namespace Brenvik::Dalmora {

// The first scene asks for the location once and leads on to the title, whatever the player answers.
class IntroManager final : public Component {
public:
    void Start() override { StartRoutine(PermissionCheckCoroutine()); }

private:
    Routine PermissionCheckCoroutine();
};

}
