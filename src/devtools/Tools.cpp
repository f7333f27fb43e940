#include "devtools/Tools.h"
#include "data/AssetBundleManager.h"
#include "data/PlayerPrefsManager.h"
#include "data/ResourcesManager.h"
#include "data/TableManager.h"
#include "engine/input/Input.h"
#include "net/AcNetFacade.h"
#include "ui/UIManager.h"
#include <algorithm>
#include <filesystem>

using namespace Brenvik::Dalmora;

static Registered<Tools> const registerTools{"Tools"};

std::vector<std::string> Tools::Screens()
{
    std::vector<std::string> screens;
    for (auto const& file : std::filesystem::directory_iterator{Application::Current().Settings().assets / "tools"})
        if (file.path().extension() == ".xml")
            screens.push_back(file.path().stem());
    std::ranges::sort(screens);
    return screens;
}

// "roulette-tally" is shown as "Roulette tally".
static std::string TitleOf(std::string screen)
{
    std::ranges::replace(screen, '-', ' ');
    screen.front() = static_cast<char>(std::toupper(screen.front()));
    return screen;
}

// The gallery shows the screens without it.
static bool HasGame() { return TableManager::HasInstance(); }

void Tools::Start()
{
    _back->OnClick(this, [this] { Close(); });
    _screens.Show(*_screen, Screens(), [this](Button& button, const std::string& screen) {
        button.Object().name = screen;
        button.Object().GetBelow<Text>().front()->SetText(TitleOf(screen));
        button.OnClick(this, [this, screen] { Open(screen); });
    });
    if (HasGame())
        StartRoutine(FetchContent());
}

// What the title would fetch. Without it, what is stored has to do.
Routine Tools::FetchContent()
{
    auto& tables = TableManager::Instance();
    auto& bundles = AssetBundleManager::Instance();
    _list->SetActive(false);
    _state->SetText("Fetching the game's content…");
    tables.LoadStored();
    PlayerPrefsManager::Instance().Init();
    co_await tables.LoadTable();
    co_await bundles.CheckAsset();
    if (bundles.Succeeded())
        co_await bundles.LoadObject();
    co_await ResourcesManager::Instance().Initialzation();
    _state->SetText(bundles.Succeeded() ? "" : "The game's content cannot be fetched. What is stored is used.");
    _list->SetActive(true);
}

void Tools::Open(const std::string& screen)
{
    Show(TitleOf(screen), *_open);
    Instantiate("tools/" + screen, *_place);
}

void Tools::Close()
{
    UIManager::Instance().AllCloseUI();
    if (HasGame())
        AcNetFacade::Instance().DisconnectServer("bye"); // no screen finds another's login
    _place->DestroyChildren();
    Show("Tools for developers", *_list);
}

void Tools::Show(const std::string& title, SceneObject& part)
{
    _title->SetText(title);
    _list->SetActive(&part == &*_list);
    _open->SetActive(&part == &*_open);
    _back->Object().SetActive(&part == &*_open);
}

// The back key leads from window to window, and then to the list.
void Tools::Update()
{
    if (!Input::Current().Pressed(Key::Back))
        return;
    auto& windows = UIManager::Instance();
    if (windows.UICount() > 0)
        windows.CloseUI(true);
    else if (_back->Active())
        Close();
}
