#pragma once
#include <memory>
#include <string>

// The loading overlay over one wait. The screen is free again when no wait is left; this one ends when it is lifted, or
// when nobody keeps it any more, as with a request whose link was lost. A single request has it from UnderOverlay.
class Overlay {
public:
    explicit Overlay(const std::string& text = "Loading...");
    void Lift() const;

private:
    struct Wait;
    std::shared_ptr<Wait> _wait;
};

// Those of all waits, where everything that was under way has ended.
void LiftOverlays();
