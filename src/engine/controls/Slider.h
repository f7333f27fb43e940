#pragma once
#include "engine/controls/Selectable.h"

// The field "fill" grows with the value, "handle" moves with it; both lie in the slider's own area.
class Slider final : public Selectable, public DragListener {
public:
    float Value() const { return _value; }
    float Part() const; // of the way from the smallest to the largest value
    void SetValue(float value); // clamped; tells the listeners only if it really changes
    void SetSilently(float value);
    float Smallest() const { return _smallest; }
    float Largest() const { return _largest; }
    void SetRange(float smallest, float largest); // a value that no longer fits counts as a change

    void OnChange(Ref<const Living> owner, std::function<void(float)> run) { _change.Add(owner, std::move(run)); }
    void RemoveAll() { _change.Clear(); }

    void PointerDown(const PointerEvent& event) override;
    bool Drags(Vec2 direction) const override;
    void Drag(const PointerEvent& event) override;
    void Arrange() override;

private:
    float Allowed(float value) const;
    void Follow(Vec2 pointer);
    struct Way {
        float start, length;
    };
    Way HandleWay() const;

    Setting<float> _value{this, "value"}, _smallest{this, "smallest"}, _largest{this, "largest", 1};
    Setting<bool> _whole{this, "whole"}; // whole numbers only
    Setting<bool> _upright{this, "upright"}; // grows from bottom to top
    OptionalField<SceneObject> _fill{this, "fill"}, _handle{this, "handle"};
    Handlers<float> _change;
};
