#pragma once
#include "engine/controls/Text.h"
#include "engine/Handlers.h"
#include "ui/NearField.h"
#include <optional>

// Counts a remaining time down in its largest unit. It ends when it is hidden, and then tells nobody.
class TextTimer final : public Component {
public:
    void SetTimer(float seconds, Callback<> onComplete = {});

    // For what may run out: it is seen while it counts, and not at all without a limit. `changed` is told at once, and
    // again at the end, whether the time is over.
    void SetLimit(std::optional<float> seconds, Callback<bool> changed);

    void Update() override;
    void OnDisable() override;

private:
    NearField<Text> _timeValue{this, "_timeValue"};
    std::optional<double> _end; // while it runs
    Callback<> _onComplete;
};
