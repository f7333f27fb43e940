/*
 * Takes the player from the start of the title scene to the point where the login can open.
 * Prepare loads tables and settings and checks the bundles, CheckNetwork asks the server about
 * this client, OnVerdict acts on the answer, and LoadLoginScene loads the content. A failure to
 * load begins everything anew after a box, while a failed server check repeats only that check.
 */
#include "startup/TitleManager.h"
#include "data/AssetBundleManager.h"
#include "data/PlayerPrefsManager.h"
#include "data/ResourcesManager.h"
#include "data/TableManager.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "engine/device/Device.h"
#include "engine/Layout.h"
#include "net/AcNetFacade.h"
#include "startup/LoginManager.h"
#include "ui/TellPlayer.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

static Registered<TitleManager> const registerTitleManager{"TitleManager"};

static constexpr int maxChecks = 3;
static constexpr int noConnection = 110032, noNetwork = 110050;

// Whoever brought the player back may have left a login half way. Content is opened anew after the next login, for it
// may have changed by then.
void TitleManager::Awake()
{
    SceneSingleton::Awake();
    if (LoginManager::HasInstance())
        LoginManager::Instance().EndRoad();
    ResourcesManager::Instance().ClearDic();
    AssetBundleManager::Instance().gauge = this;
}

static bool IsOffline() { return Device::Instance().reachability == NetworkReachability::NotReachable; }

void TitleManager::Begin() { StartRoutine(Prepare()); }

void TitleManager::BeginAgain(int sentenceId)
{
    TellPlayer(sentenceId, this, [this] {
        UIManager::Instance().AllCloseUI();
        Begin();
    });
}

// The settings come right after the tables, for they say in which language a box speaks.
Routine TitleManager::Prepare()
{
    auto& tables = TableManager::Instance();
    auto& bundles = AssetBundleManager::Instance();
    if (!IsOffline())
        StartRoutine(AcNetFacade::Instance().Connect()); // stands by the time the content has been looked through
    tables.LoadStored();
    PlayerPrefsManager::Instance().Init();
    _versionCheck->SetActive(true);
    co_await tables.LoadTable();
    if (tables.Succeeded())
        co_await bundles.CheckAsset();
    // Either failure ends in the same way; only the sentence depends on whether the device is
    // offline by now.
    if (tables.Succeeded() && bundles.Succeeded())
        CheckNetwork();
    else
        BeginAgain(IsOffline() ? noNetwork : noConnection);
}

void TitleManager::CheckNetwork()
{
    // Without a network no request goes out: the verdict is made here and handled like one from
    // the server.
    if (IsOffline())
        return OnVerdict(eGameResult::RESULT_NETWORKERROR, {});
    AcNetFacade::Instance().SendPacket_checkServerConnectionInfo(
        {this, [this](eGameResult verdict, const std::string& checkText) { OnVerdict(verdict, checkText); }});
}

static void OpenStorePage() { Device::Instance().OpenAddress(TitleManager::storePage); }

void TitleManager::OnVerdict(eGameResult verdict, const std::string& checkText)
{
    auto const goOn = [this] {
        UIManager::Instance().AllCloseUI();
        StartRoutine(LoadLoginScene());
    };
    switch (verdict) {
    case eGameResult::RESULT_OK:
        return goOn();
    case eGameResult::RESULT_NETWORKERROR:
        // This repeat does not count towards maxChecks, so a player without a network can try
        // again as often as needed.
        return TellPlayer(noNetwork, this, [this] {
            UIManager::Instance().AllCloseUI();
            CheckNetwork();
        });
    // The box has no action but the store page, whereas a recommended update also lets the player
    // go on.
    case eGameResult::RESULT_NEEDCLINETUPDATE:
        return TellPlayer(110047, this, OpenStorePage);
    case eGameResult::RESULT_RECOMMENDCLINETUPDATE:
        return AskPlayer(110090, this, OpenStorePage, goOn);
    case eGameResult::RESULT_SERVERCHECK:
        return CheckAgain(checkText);
    default:
        return CheckAgain(Table::Sentence(noConnection));
    }
}

// The third failure in one visit ends the client.
void TitleManager::CheckAgain(const std::string& message)
{
    // Counted before the box opens: after failures 1 and 2 its action asks the server again, after
    // failure 3 it quits. BeginAgain does not set the count back.
    ++retry;
    TellPlayer(message, this, [this] {
        if (retry >= maxChecks)
            return Application::Current().Quit();
        UIManager::Instance().AllCloseUI();
        CheckNetwork();
    });
}

Routine TitleManager::LoadLoginScene()
{
    auto& bundles = AssetBundleManager::Instance();
    Tween::KillAll();
    _versionCheck->SetActive(false);
    co_await bundles.LoadObject();
    _hasContent = bundles.Succeeded();
    if (_hasContent)
        co_return;
    // The gauge may still be creeping, and would go on doing so behind the box.
    Tween::KillId("assetGage");
    _gage->Object().SetActive(false);
    BeginAgain(IsOffline() ? noNetwork : noConnection);
}

}
