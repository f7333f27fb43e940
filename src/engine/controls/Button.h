#pragma once
#include "engine/controls/Selectable.h"

class Button final : public Selectable {
public:
    void OnClick(Ref<const Living> owner, std::function<void()> run) { _click.Add(owner, std::move(run)); }
    void RemoveAll() { _click.Clear(); }
    void Click(); // as a press would, if it is shown and can be used
    // Takes no press for a while, for something else has come under the finger. It looks as ever.
    void Rest(float seconds = 0.5f);

    void PointerClick(const PointerEvent&) override { Click(); }

private:
    Handlers<> _click;
    double _restsUntil = 0;
};
