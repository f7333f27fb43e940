/*
 * Turns one drum and swaps its symbols out of sight. StartMove turns it endlessly with random
 * symbols. SetIndex has to come before StopMove or FastMove, whose turning brings in the result
 * and ends with a swing to the place of rest, where the handlers are called.
 */
#include "progression/minigames/SlotLine.h"
#include "engine/Application.h"
#include "engine/Chance.h"
#include "engine/Layout.h"

namespace Brenvik::Dalmora {

static Registered<SlotLine> const registerSlotLine{"SlotLine"};

static constexpr float degreesASecond = 967, secondsBetweenDrums = 0.2f;
static constexpr float secondsOfChance = 1.5f; // of stopping, before the results come

void SlotLine::Awake()
{
    for (auto& symbol : _slotSymbols)
        symbol->RandomSymbol();
}

void SlotLine::StartMove()
{
    totalTime = 0;
    _isSet = {};
    StopAtOnce();
    _movement = Tween::Rotation(_slotLine, {360, 0, 0}, 360 / degreesASecond)
                    .Ease(Easing::Linear)
                    .Loop(Endless)
                    .After(secondsBetweenDrums * static_cast<float>(*_order))
                    .OnUpdate(this, [this] { ChangePassing(); });
}

void SlotLine::SetIndex(int above, int middle, int below) { index = {below, middle, above}; }

// It ends a little off its place of rest, and swings back there.
void SlotLine::Turn(float degrees, float seconds)
{
    StopAtOnce();
    _movement = Tween::Rotation(_slotLine, {degrees, 0, 0}, seconds).OnUpdate(this, [this] {
        totalTime += static_cast<float>(Application::Current().FrameSeconds());
        ChangePassing();
    });
}

void SlotLine::StopMove(bool isWild)
{
    // 1450 is four turns and 10 degrees, 2900 is eight turns and 20, so the shortest way back
    // undoes just those few degrees.
    Turn(isWild ? 2900.f : 1450.f, isWild ? 6.f : 3.f);
    _movement.After(secondsBetweenDrums * static_cast<float>(*_order)).Then(this, [this] {
        _movement = Tween::RotationShortest(_slotLine, {}, 0.3f).Ease(Easing::InCirc).Then(this, [this] {
            ComeToRest();
        });
    });
}

void SlotLine::FastMove()
{
    // Seven turns less 15 or 30 degrees, so the way to rest goes on forwards. The time since
    // stopping is not set back, so faces need not wait again for their results.
    Turn(Chance::Below(2) ? 2505.f : 2490.f, 3);
    _movement.Then(this, [this] {
        _movement = Tween::RotationShortest(_slotLine, {}, 1).After(0.03f).Ease(Easing::InCirc).Then(this, [this] {
            ComeToRest();
        });
    });
}

void SlotLine::StopAtOnce()
{
    _movement.Kill();
    _slotLine->rotation = {};
    _angle = 0;
}

// However long a frame was, each face that has come by behind the drum since the last one changes.
void SlotLine::ChangePassing()
{
    auto const now = _slotLine->rotation.x;
    if (now < _angle)
        _angle -= 360; // it has begun another turn
    for (std::size_t face = 0; face < _slotSymbols.size(); ++face) {
        auto const behind = _slotSymbols[face].RestAngle() + 180;
        // Either side counts how often the face has been behind. A face that rests at 30 is behind
        // at 210: from 200 to 220 the count goes from -1 to 0, so it changes.
        if (std::floor((now - behind) / 360) > std::floor((_angle - behind) / 360))
            Pass(face);
    }
    _angle = now;
}

void SlotLine::Pass(std::size_t face)
{
    auto& symbol = _slotSymbols[face];
    // Faces out of view stay random. One in view takes its result at its first pass after 1.5
    // seconds, and later passes leave it alone.
    if (face >= index.size() || (totalTime <= secondsOfChance && !_isSet[face]))
        return symbol.RandomSymbol();
    if (!std::exchange(_isSet[face], true))
        symbol.SetSymbol(index[face]);
}

void SlotLine::ComeToRest()
{
    _slotLine->rotation = {};
    // A face that has not passed behind since the wait ended gets its result here.
    for (std::size_t face = 0; face < index.size(); ++face)
        _slotSymbols[face].SetSymbol(index[face]);
    _finished();
}

void SlotLine::ResetSymbol()
{
    for (std::size_t face = 0; face < index.size(); ++face)
        _slotSymbols[face].OffSymbol();
}

void SlotLine::OnDisable()
{
    StopAtOnce();
    SetDisable(false);
}

}
