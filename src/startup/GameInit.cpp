/*
 * Builds the "Game" object under the application's root and puts the managers on it, GameInit
 * itself first.
 */
#include "startup/GameInit.h"
#include "data/AssetBundleManager.h"
#include "data/PlayerPrefsManager.h"
#include "data/ResourcesManager.h"
#include "data/TableManager.h"
#include "net/AcNetFacade.h"
#include "net/AdvertisementManager.h"
#include "net/AppEventManager.h"
#include "net/FacebookManager.h"
#include "net/FireBaseManager.h"
#include "net/PermissionCheckManager.h"
#include "net/PlayerDataManager.h"
#include "net/ReconnectManager.h"

namespace Brenvik::Dalmora {

// The comma fold works from left to right, so the order of the template arguments is the order in
// which the components are added to the object.
template <class... Managers>
static void AddAll(SceneObject& object)
{
    (object.Add<Managers>(), ...);
}

void GameInit::OnApplicationInitialize()
{
    AddAll<GameInit, PlayerPrefsManager, AssetBundleManager, TableManager, ResourcesManager, PlayerDataManager,
        AcNetFacade, ReconnectManager, PermissionCheckManager, FacebookManager, FireBaseManager, AppEventManager,
        AdvertisementManager>(Application::Current().Root().AddChild("Game"));
}

}
