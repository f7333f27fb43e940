#include "engine/draw/Shapes.h"
#include "engine/draw/GlyphCache.h"
#include "engine/draw/Texture.h"
#include "engine/text/TextLayout.h"
#include <numbers>

static void AddShadow(FlatMesh& mesh, const Rect& box, float radius, const BoxStyle::Shadow& shadow)
{
    constexpr int steps = 8;
    std::array<FlatMesh::Outline, steps + 1> outlines;
    for (int step = 0; step <= steps; ++step) {
        float const out = float(step) / steps, fade = 1 - out * out * (3 - 2 * out);
        Colour const colour = shadow.colour.WithAlpha(shadow.colour.a * fade);
        outlines[step] = {shadow.blur * (1 - 2 * out), colour, colour};
    }
    Rect const rect{box.x + shadow.offset.x, box.y + shadow.offset.y, box.width, box.height};
    mesh.AddRounded(rect, std::max(radius, shadow.blur), outlines);
}

void AddBox(FlatMesh& mesh, const Rect& rect, const BoxStyle& style)
{
    float const reach = style.shadow.blur + std::abs(style.shadow.offset.x) + std::abs(style.shadow.offset.y);
    if (!mesh.Shows(rect.Inset(-reach)))
        return;
    if (style.shadow.colour.a > 0)
        AddShadow(mesh, rect, style.radius, style.shadow);
    float const edge = 0.5f / mesh.PixelsPerUnit(); // outlines are blended over one pixel
    Colour const line = style.borderColour, none = line.WithAlpha(0);
    if (style.border > 0)
        mesh.AddRounded(rect, style.radius,
            std::array<FlatMesh::Outline, 4>{{{style.border + edge, style.top, style.bottom},
                {style.border - edge, line, line}, {edge, line, line}, {-edge, none, none}}});
    else
        mesh.AddRounded(rect, style.radius,
            std::array<FlatMesh::Outline, 2>{
                {{edge, style.top, style.bottom}, {-edge, style.top.WithAlpha(0), style.bottom.WithAlpha(0)}}});
}

namespace {
// A side of a sprite cut at its borders: where the parts lie on the screen and in the texture.
struct Cuts {
    std::array<float, 4> places, texels;
};

Cuts Cut(
    float from, float length, float texelFrom, float texels, float lowBorder, float highBorder, float pixelsPerUnit)
{
    float low = lowBorder / pixelsPerUnit, high = highBorder / pixelsPerUnit;
    if (low + high > length) { // too small for its borders: they share what there is
        float const part = length / (low + high);
        low *= part;
        high *= part;
    }
    return {{from, from + low, from + length - high, from + length},
        {texelFrom, texelFrom + lowBorder, texelFrom + texels - highBorder, texelFrom + texels}};
}

// Nothing is drawn to the right of `end`.
void AddPart(FlatMesh& mesh, Rect rect, Rect texels, float end, Colour tint)
{
    if (rect.width <= 0 || rect.height <= 0 || rect.x >= end)
        return;
    if (rect.Right() > end) {
        texels.width *= (end - rect.x) / rect.width;
        rect.width = end - rect.x;
    }
    mesh.AddRect(rect, texels, tint);
}

FlatMesh::TexelMap MapOnto(const Rect& rect, const Rect& texels)
{
    // Texels count from the top.
    Vec2 const perUnit{texels.width / rect.width, -texels.height / rect.height};
    return {Vec2{texels.x, texels.Top()} - Vec2{rect.x, rect.y} * perUnit, perUnit};
}

// Clockwise from the top, by a part of the full turn.
void AddRadial(FlatMesh& mesh, const Sprite& sprite, const Rect& rect, Colour tint, float amount)
{
    auto const onEdge = [&](float turn) {
        float const angle = turn * 2 * std::numbers::pi_v<float>, x = std::sin(angle), y = std::cos(angle);
        float const reach = 0.5f / std::max(std::abs(x), std::abs(y));
        return rect.Centre() + Vec2{x * reach * rect.width, y * reach * rect.height};
    };
    auto const map = MapOnto(rect, sprite.region);
    for (float from = 0; from < amount; from += 0.25f) {
        float const to = std::min(from + 0.25f, amount), corner = from + 0.125f;
        std::array<Vec2, 4> const points{rect.Centre(), onEdge(from), onEdge(std::min(corner, to)), onEdge(to)};
        mesh.AddFan(points, map, tint);
    }
}
}

// With half a pixel of the gap around it, a turned sprite has soft edges.
static Sprite WithEdge(Sprite sprite)
{
    sprite.region = sprite.region.Inset(-0.5f);
    for (float* border : {&sprite.borders.left, &sprite.borders.top, &sprite.borders.right, &sprite.borders.bottom})
        *border += *border > 0 ? 0.5f : 0;
    return sprite;
}

static void AddCutSprite(FlatMesh& mesh, const Sprite& sprite, const Rect& rect, Colour tint, float end)
{
    auto const& region = sprite.region;
    auto const& borders = sprite.borders;
    auto const across =
        Cut(rect.x, rect.width, region.x, region.width, borders.left, borders.right, sprite.pixelsPerUnit);
    auto const down =
        Cut(-rect.Top(), rect.height, region.y, region.height, borders.top, borders.bottom, sprite.pixelsPerUnit);
    for (int row = 0; row < 3; ++row)
        for (int column = 0; column < 3; ++column)
            AddPart(mesh,
                {across.places[column], -down.places[row + 1], across.places[column + 1] - across.places[column],
                    down.places[row + 1] - down.places[row]},
                {across.texels[column], down.texels[row], across.texels[column + 1] - across.texels[column],
                    down.texels[row + 1] - down.texels[row]},
                end, tint);
}

void AddSprite(FlatMesh& mesh, const Sprite& sprite, const Rect& rect, Colour tint, Fill fill)
{
    float const amount = std::clamp(fill.amount, 0.f, 1.f), end = rect.x + rect.width * amount;
    if (fill.kind == Fill::Kind::Radial && amount < 1)
        AddRadial(mesh, sprite, rect, tint, amount);
    else if (amount == 1 && !mesh.IsUpright() && sprite.texture->UsedAs() == Texture::Kind::Atlas)
        AddCutSprite(mesh, WithEdge(sprite), rect.Inset(-0.5f / sprite.pixelsPerUnit), tint, rect.Right() + 1);
    else
        AddCutSprite(mesh, sprite, rect, tint, end);
}

void AddRoundedSprite(FlatMesh& mesh, const Sprite& sprite, const Rect& rect, float radius, Colour tint)
{
    float const edge = 0.5f / mesh.PixelsPerUnit();
    Colour const none = tint.WithAlpha(0);
    mesh.AddRounded(rect, radius, std::array<FlatMesh::Outline, 2>{{{edge, tint, tint}, {-edge, none, none}}},
        MapOnto(rect, sprite.region));
}

namespace {
// A glyph at its own size stands on whole pixels upright, and on a quarter of one sideways.
void AddSharpGlyph(
    FlatMesh& mesh, GlyphCache& cache, const TextLayout::Glyph& glyph, float size, Vec2 place, Colour colour)
{
    Vec2 const pixels = mesh.ToPixels(place);
    int const quarters = int(std::lround(pixels.x * GlyphCache::Shifts));
    int const shift = quarters & (GlyphCache::Shifts - 1);
    auto const& drawn = cache.Find(glyph.face, glyph.index, size, shift);
    if (drawn.width == 0)
        return;
    mesh.Use(drawn.page);
    float const x = float((quarters - shift) / GlyphCache::Shifts + drawn.left);
    float const y = std::round(pixels.y) + float(drawn.top - drawn.height);
    mesh.AddPixelRect({x, y, float(drawn.width), float(drawn.height)},
        {float(drawn.x), float(drawn.y), float(drawn.width), float(drawn.height)}, colour);
}

void AddStretchedGlyph(
    FlatMesh& mesh, GlyphCache& cache, const TextLayout::Glyph& glyph, float size, Vec2 place, Colour colour)
{
    auto const& drawn = cache.Find(glyph.face, glyph.index, size, 0);
    if (drawn.width == 0)
        return;
    mesh.Use(drawn.page);
    float const unit = glyph.size / size;
    Rect const rect{place.x + float(drawn.left) * unit, place.y + float(drawn.top - drawn.height) * unit,
        float(drawn.width) * unit, float(drawn.height) * unit};
    Rect const texels{float(drawn.x), float(drawn.y), float(drawn.width), float(drawn.height)};
    mesh.AddRect(rect.Inset(-unit / 2), texels.Inset(-0.5f), colour);
}
}

void AddText(FlatMesh& mesh, GlyphCache& cache, const TextLayout& text, Vec2 topLeft, Colour colour)
{
    for (auto const& line : text.Lines()) {
        if (!mesh.Shows({topLeft.x + line.left, topLeft.y - line.top - line.height, line.width, line.height}))
            continue;
        for (std::size_t i = line.firstGlyph; i < line.endGlyph; ++i) {
            auto const& glyph = text.Glyphs()[i];
            float const wanted = glyph.size * mesh.PixelsPerUnit(), size = cache.SizeFor(wanted);
            bool const sharp = mesh.IsUpright() && std::abs(size - wanted) < 0.1f;
            (sharp ? AddSharpGlyph : AddStretchedGlyph)(mesh, cache, glyph, size, topLeft + glyph.position, colour);
        }
    }
}
