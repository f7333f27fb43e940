#include "devtools/UITest.h"
#include "engine/controls/Button.h"
#include "engine/controls/Text.h"
#include "engine/Layout.h"

void UITestManager::OpenUI(Ref<UITest> uIWindow)
{
    uIWindows.push(uIWindow);
    uIWindow->Show();
}

namespace {
class UITest1 final : public UITest {
    void Start() override
    {
        _button->OnClick(this, [] { Test1(); });
    }
    void Show() override { }
    static void Test1() { Debug::Log("Test1"); }

    Field<Button> _button{this, "_button"};
};

class UITest2 final : public UITest {
    void Start() override
    {
        _button->OnClick(this, [] { Test2(); });
    }
    void Show() override { }
    static void Test2() { Debug::Log("Test2"); }

    Field<Button> _button{this, "_button"};
};

// Puts each window on the stack by its button.
class WindowStack final : public Component {
    void Start() override
    {
        for (std::size_t i = 0; i < _windows.size(); ++i)
            _openButtons[i].OnClick(this, [this, i] { UITestManager::Instance().OpenUI(&_windows[i]); });
    }

    void Update() override
    {
        _count->SetText("On the stack: " + std::to_string(UITestManager::Instance().uIWindows.size()));
    }

    FieldList<UITest> _windows{this, "_windows"};
    FieldList<Button> _openButtons{this, "_openButtons"};
    Field<Text> _count{this, "_count"};
};
}

static Registered<UITestManager> const registerUITestManager{"UITestManager"};
static Registered<UITest1> const registerUITest1{"UITest1"};
static Registered<UITest2> const registerUITest2{"UITest2"};
static Registered<WindowStack> const registerWindowStack{"WindowStack"};
