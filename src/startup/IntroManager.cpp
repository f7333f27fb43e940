/*
 * Waits for the end of one frame and then for the permission question, before it loads the title
 * scene.
 */
#include "startup/IntroManager.h"
#include "engine/Layout.h"
#include "engine/Scenes.h"
#include "net/PermissionCheckManager.h"

namespace Brenvik::Dalmora {

static Registered<IntroManager> const registerIntroManager{"IntroManager"};

Routine IntroManager::PermissionCheckCoroutine()
{
    co_await EndOfFrame{};
    co_await PermissionCheckManager::Instance().AskPermission();
    Scenes::Load("01.Title");
}

}
