#include "ui/WindowStage.h"
#include "engine/Layout.h"
#include <fstream>

namespace Brenvik::Dalmora {

static Registered<TestWindow> const registerTestWindow{"TestWindow"};

// The real content, but for the windows.
static void WriteAssets(const std::filesystem::path& assets)
{
    std::filesystem::copy(SOURCE_FOLDER "/content", assets, std::filesystem::copy_options::recursive);
    for (int number = 0; number <= static_cast<int>(eGameUI::PopUpCodaShop_UI); ++number)
        if (auto const gameUI = eGameUI{number}; gameUI != eGameUI::MessageBox_UI)
            std::ofstream{assets / "ui" / (NameOf(gameUI) + ".xml")}
                << R"(<panel component="TestWindow" popup="true" active="false"><panel field="_panel"/></panel>)";
}

WindowStage::WindowStage()
{
    auto const assets = dataFolder / "assets";
    WriteAssets(assets);
    application.reset();
    application = std::make_unique<Application>(ApplicationSettings{assets, dataFolder});
    Input::Current();
    application->Scene().Add(BuildLayout("ui/MessageBoxManager"));
    ShowScene();
}

void WindowStage::ShowScene()
{
    application->Scene().Add(BuildLayout("ui/UIManager"));
    Run(0.1);
}

void WindowStage::PressBack()
{
    Input::Current().Send(KeyPress{Key::Back});
    Run(0.05);
}

}
