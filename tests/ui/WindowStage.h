#pragma once
#include "engine/input/Input.h"
#include "support/EngineTest.h"
#include "ui/MessageBoxManager.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

// Notes what the manager asks of it.
class TestWindow : public UIWindow {
public:
    void Initialize() override { calls += "initialize "; }
    void Refresh() override { calls += "refresh "; }
    void Awake() override { calls += "awake "; }
    void Start() override
    {
        UIWindow::Start();
        calls += "start ";
    }
    void Hide() override
    {
        calls += "hide ";
        if (onHide)
            onHide();
    }

    std::string calls;
    std::function<void()> onHide;
};

// A scene with all that windows need. The layout of every window is a plain pop-up with a TestWindow.
class WindowStage : public EngineTest {
protected:
    WindowStage();

    void ShowScene();
    UIManager& Windows() { return UIManager::Instance(); }
    TestWindow& Window(eGameUI gameUI) { return Windows().GetUIWindow<TestWindow>(gameUI); }
    void PressBack();
};

}
