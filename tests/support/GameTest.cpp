#include "support/GameTest.h"
#include "data/AssetBundleManager.h"
#include "data/ResourcesManager.h"
#include "data/TableManager.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "engine/Scenes.h"
#include "engine/Storage.h"
#include "net/PermissionCheckManager.h"
#include "net/PlayerDataManager.h"

using namespace Brenvik::Dalmora;

void GameTest::OpenGame()
{
    auto& game = application->Root().AddChild("Game");
    game.Add<AssetBundleManager>();
    game.Add<TableManager>();
    game.Add<ResourcesManager>();
    if (!PlayerDataManager::HasInstance())
        game.Add<PlayerDataManager>();
    game.Add<PermissionCheckManager>();
    Scenes::Load("02.Login");
    ASSERT_TRUE(Until([this] { return Waits("02.Login"); }));
}

void GameTest::ReopenGame()
{
    RestartClient();
    OpenGame();
}

void GameTest::AcceptTerms() { Preferences::Instance().SetInt("TermsAccepted", 1); }

void GameTest::LogIn()
{
    AcceptTerms();
    Press("_loginButton");
    ASSERT_TRUE(Until([this] { return IsInLobby(); }));
    TakeDailyGift();
}

void GameTest::TakeDailyGift()
{
    for (auto const user : {&AcUserInfo::User(), &server->accounts.Find(AcUserInfo::User()._uId)->user}) {
        user->_attendanceSlotMachineEnableCount = 0;
        user->_lastAttendanceDate = AcUserInfo::ServerDateTime();
    }
    auto& windows = UIManager::Instance();
    if (windows.IsActiveSelf(eGameUI::AttendSlot_UI))
        windows.CloseUI(windows.GetUIWindow(eGameUI::AttendSlot_UI));
}

bool GameTest::Waits(const std::string& scene) const
{
    return Scenes::Active() == scene && UIManager::HasInstance() && !UIManager::Instance().isLoading();
}

bool GameTest::IsInLobby() const { return Waits("03.Game") && BoxText().empty(); }

std::string GameTest::BoxText() const
{
    for (auto& box : application->Root().GetBelow<MessageBoxUI>(SceneObject::Which::Active))
        return box->Object().Find("_message")->Get<Text>()->GetText();
    return {};
}

std::string GameTest::Sentence(int id) { return Table::LocalizationSentenceTable::Instance().GetString(id); }
