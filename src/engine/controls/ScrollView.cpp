/*
 * Moves its content by an offset that dragging, the wheel, gliding and SetNormalisedPosition
 * change. Arrange writes this offset to the content. Drag gathers the movement between frames, and
 * LateUpdate makes a velocity of it while the pointer holds on, or lets Glide use it up
 * afterwards. LateUpdate also compares the offset with the one last told, so listeners hear of a
 * change from whichever source, at most once a frame.
 */
#include "engine/controls/ScrollView.h"
#include "engine/Application.h"
#include "engine/controls/FlatLayout.h"
#include "engine/Layout.h"

static Registered<ScrollView> registerScrollView{"ScrollView"};

static constexpr float slowing = 0.135f; // the part of its speed that is left after a second
static constexpr float slowest = 10;
static constexpr float wheelStep = 120;

// The offset counts to the right and up, as the content moves.
ScrollView::Span ScrollView::Allowed() const
{
    // Content of 300 by 1000 in a view of 300 by 400 may move from 0 to 600 upwards and not
    // sideways.
    auto const hidden = _content->Area() - Object().Area();
    return {{-std::max(0.f, hidden.x), 0}, {0, std::max(0.f, hidden.y)}};
}

static Vec2 Clamp(Vec2 value, Vec2 low, Vec2 high)
{
    return {std::clamp(value.x, low.x, high.x), std::clamp(value.y, low.y, high.y)};
}

Vec2 ScrollView::NormalisedPosition() const
{
    auto const [low, high] = Allowed();
    auto const part = [](float offset, float range, float otherwise) { return range > 0 ? offset / range : otherwise; };
    // At the offset 0 the top is seen, which counts as 1 for y. This is also the answer where
    // nothing is hidden. Beyond an end the result leaves the range from 0 to 1.
    return {part(-_offset.x, -low.x, 0), 1 - part(_offset.y, high.y, 0)};
}

void ScrollView::SetNormalisedPosition(Vec2 position)
{
    auto const [low, high] = Allowed();
    _velocity = {};
    _offset = {low.x * position.x, high.y * (1 - position.y)};
}

bool ScrollView::Drags(Vec2 direction) const
{
    // The larger part of the movement decides; equal parts count as vertical.
    return std::abs(direction.x) > std::abs(direction.y) ? _horizontal : _vertical;
}

Vec2 ScrollView::Along(Vec2 movement) const { return {_horizontal ? movement.x : 0, _vertical ? movement.y : 0}; }

void ScrollView::BeginDrag(const PointerEvent&)
{
    _dragged = true;
    _velocity = {};
}

// Beyond its end the content follows by half.
void ScrollView::Drag(const PointerEvent& event)
{
    auto const [low, high] = Allowed();
    auto const moved = Along(event.moved);
    // Tested with the full movement and for each axis apart, so that only the axis beyond its end
    // is slowed.
    auto const outside = _offset + moved - Clamp(_offset + moved, low, high);
    _offset = _offset + Vec2{outside.x != 0 ? moved.x / 2 : moved.x, outside.y != 0 ? moved.y / 2 : moved.y};
    _pulled = _pulled + moved;
}

void ScrollView::EndDrag(const PointerEvent&) { _dragged = false; }

void ScrollView::Wheel(Vec2 steps)
{
    auto const [low, high] = Allowed();
    // The wheel moves sideways only where the view does not scroll vertically.
    auto const way = _vertical ? Vec2{0, -steps.y} : Vec2{steps.y, 0};
    _offset = Clamp(_offset + way * wheelStep, low, high);
}

Vec2 ScrollView::NaturalSize(float width) const { return WantedSize(*_content, width); }

void ScrollView::LateUpdate()
{
    double const now = Application::Current().RealNow();
    auto const seconds = static_cast<float>(now - std::exchange(_lastTime, now));
    // Without time passed there is no speed to work out, and the division below would fail.
    if (seconds <= 0)
        return;
    // Blends the new speed in, so that one jerky frame does not decide the glide: a frame of 0.01
    // seconds counts for a fifth, one of 0.05 or more entirely.
    if (_dragged)
        _velocity = Lerp(_velocity, std::exchange(_pulled, {}) * (1 / seconds), std::min(1.f, seconds * 20));
    else
        Glide(seconds);
    if (std::exchange(_told, _offset) != _offset)
        _scroll(NormalisedPosition());
}

void ScrollView::Glide(float seconds)
{
    auto const [low, high] = Allowed();
    // The power makes the slowing independent of the frame rate: two short frames leave as much
    // speed as one twice as long.
    _velocity = _velocity * std::pow(slowing, seconds);
    if (_velocity.Length() < slowest)
        _velocity = {};
    _offset = _offset + _velocity * seconds;
    auto const inside = Clamp(_offset, low, high);
    if (inside == _offset)
        return;
    // Beyond an end it brakes much harder and is drawn back, again by powers of the time; the last
    // half unit is skipped, as the approach would not quite arrive.
    _velocity = _velocity * std::pow(0.0001f, seconds);
    _offset = Lerp(_offset, inside, 1 - std::pow(0.00001f, seconds));
    if ((_offset - inside).Length() < 0.5f)
        _offset = inside;
}

void ScrollView::Arrange()
{
    auto& content = *_content;
    // Along an axis that scrolls the content keeps its own size, along the other it stretches with
    // the view.
    content.anchorMin = {0, _vertical ? 1.f : 0.f};
    content.anchorMax = {_horizontal ? 0.f : 1.f, 1};
    content.pivot = {0, 1};
    // Must come before Allowed, which reads the size settled here.
    FitToContent(content);
    auto const span = Allowed();
    // Only when the span changes, or content that is still gliding back from beyond its end would
    // jump.
    if (std::exchange(_span, span) != span && !_dragged)
        _offset = Clamp(_offset, span.low, span.high); // the content has become shorter
    content.position = _offset;
}

void ScrollView::Change(FlatPlace& place, const Rect& area) const { place.ClipTo(area); }
