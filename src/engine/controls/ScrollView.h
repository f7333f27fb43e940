#pragma once
#include "engine/controls/FlatPart.h"
#include "engine/Field.h"
#include "engine/Handlers.h"
#include "engine/input/PressListener.h"

// Shows a part of "content", which moves with the pointer and glides on when let go. Content that is a row, column or
// grid is as large as what it holds.
class ScrollView final : public FlatPart, public DragListener {
public:
    SceneObject& Content() const { return *_content; }
    // From (0, 0) lower left to (1, 1) upper right.
    Vec2 NormalisedPosition() const;
    void SetNormalisedPosition(Vec2 position);
    Vec2 Velocity() const { return _velocity; } // units a second
    void Stop() { _velocity = {}; }
    void OnScroll(Ref<const Living> owner, std::function<void(Vec2 position)> run)
    {
        _scroll.Add(owner, std::move(run));
    }

    Vec2 NaturalSize(float width) const override; // all of its content
    void LateUpdate() override;
    bool Drags(Vec2 direction) const override;
    void BeginDrag(const PointerEvent& event) override;
    void Drag(const PointerEvent& event) override;
    void EndDrag(const PointerEvent& event) override;
    void Wheel(Vec2 steps) override;
    void Arrange() override;
    void Change(FlatPlace& place, const Rect& area) const override;
    bool TakesPress() const override { return true; }

private:
    struct Span {
        Vec2 low, high;
        friend bool operator==(const Span&, const Span&) = default;
    };
    Span Allowed() const; // for the offset
    Vec2 Along(Vec2 movement) const;
    void Glide(float seconds);

    Field<SceneObject> _content{this, "content"};
    Setting<bool> _horizontal{this, "horizontal"}, _vertical{this, "vertical", true};
    Span _span;
    Vec2 _offset, _told; // of the content's upper left corner, from that of the view
    Vec2 _velocity, _pulled; // _pulled: since the last frame
    double _lastTime = 0;
    bool _dragged = false;
    Handlers<Vec2> _scroll;
};
