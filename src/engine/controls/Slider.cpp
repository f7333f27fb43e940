/*
 * Keeps a number within a range and converts it to and from a place along the slider. A press or
 * drag goes through Follow to SetValue, which tells the listeners of a change. Arrange goes the
 * other way, from the value through Part to the handle and fill. Both use HandleWay, so the
 * handle's middle and the pointer agree.
 */
#include "engine/controls/Slider.h"
#include "engine/Layout.h"

static Registered<Slider> registerSlider{"Slider"};

float Slider::Allowed(float value) const
{
    // With a reversed range this order yields _smallest, where std::clamp would be undefined.
    float const allowed = std::max<float>(_smallest, std::min<float>(value, _largest));
    return _whole ? std::round(allowed) : allowed;
}

float Slider::Part() const
{
    float const range = _largest - _smallest;
    return range > 0 ? (_value - _smallest) / range : 0;
}

void Slider::SetSilently(float value) { _value = Allowed(value); }

void Slider::SetValue(float value)
{
    float const before = _value;
    SetSilently(value);
    if (_value != before)
        _change(_value);
}

void Slider::SetRange(float smallest, float largest)
{
    _smallest = smallest;
    _largest = largest;
    SetValue(_value);
}

// The handle stays within the slider, so its middle has less way to go than the slider is long.
Slider::Way Slider::HandleWay() const
{
    auto const area = Object().Area();
    auto const handle = _handle ? _handle->Area() : Vec2{};
    return _upright ? Way{handle.y / 2, area.y - handle.y} : Way{handle.x / 2, area.x - handle.x};
}

void Slider::Follow(Vec2 pointer)
{
    if (!Interactable())
        return;
    auto const& object = Object();
    // The pivot's share is added to count from the area's corner instead of from the pivot.
    auto const point = object.World().Inverse().Point(pointer).Flat() + object.Area() * object.pivot;
    auto const [start, length] = HandleWay();
    // With an area 200 long and a handle of 40, start is 20 and length 160, so a pointer at 100
    // gives 0.5.
    float const part = length > 0 ? ((_upright ? point.y : point.x) - start) / length : 0;
    SetValue(_smallest + (_largest - _smallest) * std::clamp(part, 0.f, 1.f));
}

void Slider::PointerDown(const PointerEvent& event)
{
    Selectable::PointerDown(event);
    Follow(event.at);
}

void Slider::Drag(const PointerEvent& event) { Follow(event.at); }

bool Slider::Drags(Vec2 direction) const
{
    // Takes only drags along its own axis; an equal slant counts as sideways.
    return Interactable() && _upright == (std::abs(direction.y) > std::abs(direction.x));
}

void Slider::Arrange()
{
    auto const [start, length] = HandleWay();
    float const middle = start + length * Part();
    Vec2 const end = _upright ? Vec2{0.5f, 0} : Vec2{0, 0.5f};
    Vec2 const at = _upright ? Vec2{0, middle} : Vec2{middle, 0};
    if (_handle) {
        _handle->anchorMin = _handle->anchorMax = end;
        _handle->position = at;
    }
    if (_fill) {
        _fill->anchorMin = {0, 0};
        _fill->anchorMax = _upright ? Vec2{1, 0} : Vec2{0, 1};
        _fill->pivot = end;
        _fill->size = at;
    }
}
