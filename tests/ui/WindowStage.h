#pragma once
#include "data/PlayerPrefsManager.h"
#include "support/ScreenTest.h"
#include "ui/MessageBoxManager.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

struct OpenTest {
    static constexpr auto window = eGameUI::Profile_UI;
    std::string name;
};

// Notes what the manager asks of it.
class TestWindow final : public UIWindow, public Opens<OpenTest> {
public:
    void Take(const OpenTest& data) override { calls += "take " + data.name + " "; }
    void Open() override { ask ? ask() : UIWindow::Open(); }
    void Initialize() override { calls += "initialize "; }
    void Refresh() override { calls += "refresh "; }
    void Awake() override { calls += "awake "; }
    void Start() override
    {
        UIWindow::Start();
        calls += "start ";
    }

    std::string calls;
    std::function<void()> onHide, ask;

private:
    void Hide() override
    {
        calls += "hide ";
        if (onHide)
            onHide();
    }
};

// A scene with all that windows need. Every window is a plain pop-up with a TestWindow and a button "_closeButton".
class WindowStage : public ScreenTest {
protected:
    WindowStage();

    void LoadScene(); // and the one before is gone
    UIManager& Windows() { return UIManager::Instance(); }
    TestWindow& Window(eGameUI gameUI) { return Windows().GetUIWindow<TestWindow>(gameUI); }
    void Open(eGameUI gameUI);
    std::vector<std::string> Boxes(); // the messages of the boxes that are shown

private:
    void WriteAssets();
};

}
