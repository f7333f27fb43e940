#pragma once
#include "engine/draw/DrawList.h"
#include "engine/draw/GlyphCache.h"
#include "engine/draw/Rect.h"
#include <array>
#include <span>

// Turns shapes into the triangles of a draw list: places them on the surface, clips and fades them, and joins what can
// go to the card in one call.
class FlatMesh {
public:
    // A line around a rectangle, `inset` inside its edge or outside if that is negative, and its colours at the top and
    // at the bottom.
    struct Outline {
        float inset;
        Colour top, bottom;
    };
    // The texel at the origin, and how it changes with each unit.
    struct TexelMap {
        Vec2 origin, perUnit;
        Vec2 operator()(Vec2 point) const { return origin + point * perUnit; }
    };

    void Start(int width, int height, float pixelsPerUnit, Colour background);
    // Changes places with the list of the frame before.
    void SwapList(DrawList& list) { std::swap(_list, list); }

    const DrawList& List() const { return _list; }

    void SetTransform(const Matrix& place);
    void PushClip(const Rect& rect);
    void PopClip() { _clips.pop_back(); }
    void PushOpacity(float opacity) { _opacities.push_back(_opacities.back() * opacity); }
    void PopOpacity() { _opacities.pop_back(); }

    float PixelsPerUnit() const { return _pixelsPerUnit; } // where the transform has put us
    // Neither turned nor stretched.
    bool IsUpright() const { return _right.y == 0 && _up.x == 0 && _right.x > 0 && _right.x == _up.y; }
    Vec2 ToPixels(Vec2 point) const { return _right * point.x + _up * point.y + _origin; }
    // False if nothing of it can be seen.
    bool Shows(const Rect& rect) const;

    // What the next shapes are taken from.
    void UseColour() { Use({DrawList::Batch::Kind::Solid, {}, {}}); }
    void Use(const std::shared_ptr<const Texture>& texture) { Use({DrawList::Batch::Kind::Picture, texture, {}}); }
    void Use(const std::shared_ptr<const GlyphPage>& glyphs) { Use({DrawList::Batch::Kind::Glyphs, {}, glyphs}); }

    void AddScene(ModelScene scene);
    void AddRect(const Rect& rect, const Rect& texels, Colour colour);
    void AddPixelRect(const Rect& pixels, const Rect& texels, Colour colour);
    // A polygon without dents, around its first corner.
    void AddFan(std::span<const Vec2> corners, const TexelMap& map, Colour colour);
    // A rounded rectangle: filled within its first outline, and blended from each outline to the next.
    void AddRounded(const Rect& rect, float radius, std::span<const Outline> outlines, const TexelMap& map = {});

private:
    void Use(DrawList::Batch batch);
    void NoteTexels(Vec2 perUnit);
    std::uint32_t AddVertex(Vec2 pixels, Vec2 texel, Colour colour);
    void AddTriangle(std::uint32_t a, std::uint32_t b, std::uint32_t c);
    void AddRoundedCore(std::uint32_t first, std::uint32_t steps);
    void AddBand(std::uint32_t inner, std::uint32_t points);
    void AddCorners(const std::array<Vec2, 4>& pixels, const Rect& texels, Colour colour);

    DrawList _list;
    float _scale = 1, _pixelsPerUnit = 1;
    Vec2 _right, _up, _origin;
    std::vector<DrawList::Scissor> _clips;
    std::vector<float> _opacities;
};
