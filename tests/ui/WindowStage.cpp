/*
 * Builds the stage for window tests: an asset folder of its own in which all windows except the
 * message box share one plain layout, then the managers, then a scene with the UIManager. The
 * order counts, as the layouts have to be in place before anything is loaded from them. Open() and
 * Boxes() are short cuts for the tests on top.
 */
#include "ui/WindowStage.h"
#include <fstream>

namespace Brenvik::Dalmora {

// Ties the name in the layout's `component` to the class, before any test runs.
static Registered<TestWindow> const registerTestWindow{"TestWindow"};

static constexpr const char* windowLayout = R"(
<window component="TestWindow" popup="true" active="false">
  <button style="windowBack"/>
  <panel field="_panel" size="800 600"><button field="_closeButton" size="100 100"/></panel>
</window>)";

// The client's own, but for the windows.
void WindowStage::WriteAssets()
{
    // Kept before the folder is redirected, since the links below point into it.
    std::filesystem::path const real = assetsFolder;
    assetsFolder = dataFolder / "assets";
    std::filesystem::create_directories(assetsFolder / "ui");
    for (auto name : {"art", "fonts", "style.xml", "ui/Managers.xml", "ui/UIManager.xml", "ui/MessageBoxManager.xml",
             "ui/MessageBox_UI.xml", "ui/ToastManager.xml"})
        std::filesystem::create_symlink(real / name, assetsFolder / name);
    // Runs through the numbers from 0, so PopUpCodaShop_UI has to stay the last window and the
    // numbers without gaps. The message box is left out because its file is a link: writing there
    // would overwrite the real layout.
    for (int number = 0; number <= static_cast<int>(eGameUI::PopUpCodaShop_UI); ++number)
        if (auto const gameUI = eGameUI{number}; gameUI != eGameUI::MessageBox_UI)
            std::ofstream{assetsFolder / "ui" / (NameOf(gameUI) + ".xml")} << windowLayout;
}

WindowStage::WindowStage()
{
    WriteAssets();
    Restart();
    application->Scene().AddChild("Settings").Add<PlayerPrefsManager>();
    Instantiate("ui/Managers", application->Scene());
    LoadScene();
}

void WindowStage::LoadScene()
{
    auto scene = std::make_unique<SceneObject>("Scene");
    scene->ReadAttribute("anchor", "fill");
    scene->Add(BuildLayout("ui/UIManager"));
    application->ReplaceScene(std::move(scene));
    Run(0.1);
}

void WindowStage::Open(eGameUI gameUI)
{
    Windows().OpenUI(gameUI);
    Run(0.25); // while it opens, it takes no press
}

std::vector<std::string> WindowStage::Boxes()
{
    std::vector<std::string> messages;
    for (auto& box : MessageBoxManager::Instance().Object().GetBelow<MessageBoxUI>(SceneObject::Which::Active))
        messages.push_back(box->Object().Find("_message")->Get<Text>()->GetText());
    return messages;
}

}
