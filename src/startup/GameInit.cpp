#include "startup/GameInit.h"
#include "engine/Scenes.h"

namespace Brenvik::Dalmora {

void GameInit::OnApplicationInitialize()
{
    Application::Current().Root().AddChild("Game").Add<GameInit>();
    Scenes::Load("00.Intro");
}

}
