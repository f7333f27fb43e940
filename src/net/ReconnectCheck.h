#pragma once
#include "engine/Component.h"
#include "engine/Routine.h"

// Sits on the loading overlay and gives up when it has been shown for too long.
class ReconnectCheck final : public Component {
public:
    void OnEnable() override { StartRoutine(GiveUpAfterAWhile()); }

private:
    Routine GiveUpAfterAWhile();
    void GiveUp();
};
