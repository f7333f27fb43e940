#include "engine/controls/Image.h"
#include "engine/Layout.h"
#include "engine/Tween.h"

// What runs around a square. Layouts name these; nobody calls them.
namespace Brenvik::Dalmora {
namespace {

// A marker that runs from corner to corner, endlessly with loop="true". Once around, it pulses beside that.
class SqureRot final : public Component {
public:
    void OnEnable() override
    {
        _lap = Tween::Sequence();
        for (int corner = 0; corner < 4; ++corner)
            _lap.Append(Tween::Position(_marker, _corner[corner].position, time).Ease(Easing::Linear));
        if (loop)
            _lap.Loop(Endless);
        else
            _pulse = Tween::Scale(_marker, 0.7f, 0.2f).Loop(Endless, Loops::BackAndForth);
    }

    void OnDisable() override
    {
        _pulse.Kill();
        _lap.Kill();
        _marker->scale = {2, 2, 2};
        _marker->position = _corner[3].position;
    }

private:
    Field<SceneObject> _marker{this, "_marker"};
    FieldList<SceneObject> _corner{this, "_corner"};
    Setting<float> time{this, "seconds", 4.5f}; // for one side
    Setting<bool> loop{this, "loop"};
    Tween _lap, _pulse;
};

// Four sides that empty one after the other.
class TimeSquareGage final : public Component {
public:
    void OnEnable() override
    {
        _emptying = Tween::Sequence();
        for (auto& side : _masks) {
            side->fillAmount = 1;
            _emptying.Append(side->FillTo(0, time).Ease(Easing::Linear));
        }
    }
    void OnDisable() override { _emptying.Kill(); }

private:
    FieldList<Image> _masks{this, "_masks"};
    Setting<float> time{this, "seconds", 4.5f}; // for one side
    Tween _emptying;
};

Registered<SqureRot> const registerSqureRot{"SqureRot"};
Registered<TimeSquareGage> const registerTimeSquareGage{"TimeSquareGage"};

}
}
