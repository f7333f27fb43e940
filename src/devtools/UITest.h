#pragma once
#include "foundation/SceneSingleton.h"
#include <stack>

// A window stack at its simplest.
class UITest : public Component {
public:
    virtual void Show() = 0;
};

class UITestManager final : public Orvo::SceneSingleton<UITestManager> {
public:
    bool IsGlobal() const override { return true; }
    void OpenUI(Ref<UITest> uIWindow);

    std::stack<Ref<UITest>> uIWindows; // nothing closes them
};
