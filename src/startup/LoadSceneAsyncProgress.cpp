#include "engine/controls/Slider.h"
#include "engine/Layout.h"
#include "engine/Routine.h"
#include "engine/Scenes.h"
#include "engine/Tween.h"

namespace Brenvik::Dalmora {

// Leads from a scene of its own straight to the game, with a bar that shows how far it is. Not for the way from the
// login, which waits for more than the scene.
class LoadSceneAsyncProgress final : public Component {
    Field<SceneObject> CG_Loading{this, "CG_Loading"};
    Field<Slider> slider{this, "slider"};

    void Start() override
    {
        Tween::Fade(CG_Loading, 0.5f, 0.5f).Ease(Easing::Linear).Loop(Endless, Loops::BackAndForth);
        StartRoutine(Load());
    }

    Routine Load()
    {
        auto const loading = Scenes::Load("03.Game");
        while (!loading->IsDone() && !loading->HasFailed()) {
            slider->SetValue(loading->Progress());
            loading->activationAllowed = loading->Progress() > 0.8f;
            co_await NextFrame{};
        }
        if (loading->HasFailed())
            Scenes::Load("01.Title");
    }
};
static Registered<LoadSceneAsyncProgress> const registerLoadSceneAsyncProgress{"LoadSceneAsyncProgress"};

}
