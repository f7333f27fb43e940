#pragma once
#include "engine/controls/Selectable.h"

class Button final : public Selectable {
public:
    void OnClick(Ref<const Living> owner, std::function<void()> run) { _click.Add(owner, std::move(run)); }
    void RemoveAll() { _click.Clear(); }
    void Click(); // as a press would, if it is shown and can be used

    void PointerClick(const PointerEvent&) override { Click(); }

private:
    Handlers<> _click;
};
