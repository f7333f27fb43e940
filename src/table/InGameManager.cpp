#include "table/InGameManager.h"
#include "data/PlayerPrefsManager.h"
#include "engine/Layout.h"
#include "net/AcUserInfo.h"
#include "net/ReconnectManager.h"

static Registered<InGameManager> const registerInGameManager{"InGameManager"};

void InGameManager::Awake()
{
    SceneSingleton::Awake();
    ReconnectManager::Instance().hasTables = [] { return HasInstance(); };
}

void InGameManager::Start()
{
    if (AcUserInfo::Instance()._enterRoomDic.empty()) {
        PlayerPrefsManager::Instance().SetPlayMulti(false);
        lobbyIsIdle();
    }
    ReconnectManager::Instance().ReconnectAction();
    ReconnectManager::Instance().reconnect = false;
}
