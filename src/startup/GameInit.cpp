#include "startup/GameInit.h"
#include "data/AssetBundleManager.h"
#include "data/PlayerPrefsManager.h"
#include "data/ResourcesManager.h"
#include "data/TableManager.h"
#include "engine/Scenes.h"
#include "net/AcNetFacade.h"
#include "net/PlayerDataManager.h"
#include "net/ReconnectManager.h"
#include "net/PermissionCheckManager.h"

namespace Brenvik::Dalmora {

template <class... Managers>
static void AddAll(SceneObject& object)
{
    (object.Add<Managers>(), ...);
}

void GameInit::OnApplicationInitialize()
{
    AddAll<GameInit, PlayerPrefsManager, AssetBundleManager, TableManager, ResourcesManager, PlayerDataManager,
        AcNetFacade, ReconnectManager, PermissionCheckManager>(Application::Current().Root().AddChild("Game"));
    Scenes::Load("00.Intro");
}

}
