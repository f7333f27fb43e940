/*
 * Runs changes of colour as tweens, which read the present value and write each step back; FadeTo
 * writes through SetAlpha.
 */
#include "engine/controls/Graphic.h"
#include "engine/Tween.h"

Tween Graphic::FadeTo(float alpha, float seconds)
{
    return Tween::To<float>(
        this, [this] { return colour->a; }, [this](float now) { SetAlpha(now); }, alpha, seconds);
}

Tween Graphic::ColourTo(Colour to, float seconds)
{
    return Tween::To<Colour>(
        this, [this] { return *colour; }, [this](Colour now) { colour = now; }, to, seconds);
}
