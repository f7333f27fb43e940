/*
 * Draws a sprite over an area, or fitted into it with its shape kept, and fills it by a part that
 * can be tweened. Draw picks between the rounded and the filled way; with a radius the fill has no
 * effect.
 */
#include "engine/controls/Image.h"
#include "engine/Layout.h"
#include "engine/Tween.h"

static Registered<Image> registerImage{"Image"};

void ReadValue(std::string_view text, Fill::Kind& value)
{
    ReadWord(text, {{"horizontal", Fill::Kind::Horizontal}, {"radial", Fill::Kind::Radial}}, value);
}

Tween Image::FillTo(float amount, float seconds)
{
    return Tween::To<float>(
        this, [this] { return *fillAmount; }, [this](float now) { fillAmount = now; }, amount, seconds);
}

static Rect Fitted(const Rect& area, Vec2 size)
{
    // The tighter side decides: a sprite of 50 by 50 in an area of 200 by 100 is doubled, not made
    // four times as large.
    float const scale = std::min(area.width / size.x, area.height / size.y);
    Vec2 const fitted = size * scale;
    return {area.Centre().x - fitted.x / 2, area.Centre().y - fitted.y / 2, fitted.x, fitted.y};
}

void Image::Draw(Painter& painter, const Rect& area, Colour tint) const
{
    if (!*sprite)
        return;
    auto const place = keepsShape ? Fitted(area, sprite->Size()) : area;
    if (radius > 0)
        painter.DrawRounded(sprite, place, radius, Shown(tint));
    else
        painter.DrawSprite(sprite, place, Shown(tint), {fill, std::clamp<float>(fillAmount, 0, 1)});
}
