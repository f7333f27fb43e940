#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/input/Input.h"
#include "engine/Layout.h"
#include "engine/Tween.h"
#include "foundation/logging/Debug.h"

namespace Scratch {

namespace {
struct aa {
    int count;
};

// A gauge that fills.
class testdddddd final : public Component {
    void Awake() override
    {
        std::ranges::sort(a, {}, &aa::count);
        for (auto const& each : a)
            Debug::Log(each.count);
    }

    void Update() override
    {
        if (!Input::Current().Pressed('a'))
            return;
        _gageImage->fillAmount = 0.3f;
        Tween::To<float>(
            &*_gageImage, [this] { return *_gageImage->fillAmount; },
            [this](float amount) { _gageImage->fillAmount = amount; }, 1, 10);
    }

    void OnDisable() override { Tween::KillTarget(&*_gageImage); }

    Field<Image> _gageImage{this, "_gageImage"};
    std::vector<aa> a{{1}, {5}, {6}, {7}, {2}, {4}, {3}};
};

// A sequence that is played, paused, ended and begun anew.
class testsf final : public Component {
    void Start() override
    {
        mySequence = Tween::Sequence()
                         .Wait(2)
                         .Append(Tween::Scale(RT, 1, 1).Ease(Easing::OutBounce))
                         .Wait(1)
                         .Append(Tween::Scale(RT, 0, 0.5f).Ease(Easing::InOutBack))
                         .Then(this, [this] { processCompleted(); })
                         .Paused();
        _pause->OnClick(this, [this] { mySequence.Pause(); });
        _kill->OnClick(this, [this] { mySequence.Kill(); });
    }

    void Update() override
    {
        auto const& input = Input::Current();
        if (input.Pressed('a') || input.Pressed('c'))
            mySequence.Play();
        if (input.Pressed('b'))
            mySequence.Restart();
    }

    void OnEnable() override { mySequence.Restart(); }
    void OnDisable() override { processCompleted(); }

    void processCompleted()
    {
        mySequence.Restart();
        mySequence.Pause();
    }

    Field<SceneObject> RT{this, "RT"};
    Field<Button> _pause{this, "_pause"}, _kill{this, "_kill"};
    Tween mySequence;
};
}

static Registered<testdddddd> const registerTestdddddd{"testdddddd"};
static Registered<testsf> const registerTestsf{"testsf"};

}
