#include "engine/draw/Painter.h"
#include "engine/draw/FlatMesh.h"
#include "engine/draw/FlatRenderer.h"
#include "engine/draw/Shapes.h"
#include "engine/draw/Surface.h"
#include <epoxy/gl.h>

struct Painter::Frame {
    explicit Frame(Surface& surface) : surface(surface) { }

    void Draw()
    {
        glViewport(0, 0, drawn.width, drawn.height);
        glClearColor(drawn.background.r, drawn.background.g, drawn.background.b, drawn.background.a);
        glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT);
        renderer.Draw(drawn, textures);
    }

    Surface& surface;
    TextureStore textures;
    FlatRenderer renderer;
    GlyphCache glyphs;
    FlatMesh mesh;
    DrawList drawn; // what stands on the surface
    Rect visible;
};

Painter::Painter(Surface& surface) : _frame(std::make_unique<Frame>(surface)) { }

Painter::~Painter() = default;

float Painter::ReferenceScale(const Surface& surface)
{
    return std::min(float(surface.Width()) / 1920, float(surface.Height()) / 1200);
}

void Painter::Begin(float pixelsPerUnit, Colour background)
{
    int const width = _frame->surface.Width(), height = _frame->surface.Height();
    float const x = float(width) / pixelsPerUnit, y = float(height) / pixelsPerUnit;
    _frame->visible = {-x / 2, -y / 2, x, y};
    _frame->glyphs.StartFrame();
    _frame->mesh.Start(width, height, pixelsPerUnit, background);
    _frame->textures.Sweep();
}

bool Painter::End()
{
    DrawList& drawn = _frame->drawn;
    _frame->mesh.SwapList(drawn);
    if (drawn == _frame->mesh.List() && !_frame->surface.TakeLost())
        return false;
    _frame->Draw();
    _frame->surface.Present();
    return true;
}

Picture Painter::Capture()
{
    _frame->Draw();
    return _frame->surface.Read();
}

Rect Painter::Visible() const { return _frame->visible; }
void Painter::SetTransform(const Matrix& place) { _frame->mesh.SetTransform(place); }
void Painter::PushClip(const Rect& rect) { _frame->mesh.PushClip(rect); }
void Painter::PopClip() { _frame->mesh.PopClip(); }
void Painter::PushOpacity(float opacity) { _frame->mesh.PushOpacity(opacity); }
void Painter::PopOpacity() { _frame->mesh.PopOpacity(); }

void Painter::DrawBox(const Rect& rect, const BoxStyle& style)
{
    _frame->mesh.Use(_frame->glyphs.SolidPage());
    AddBox(_frame->mesh, rect, style);
}

void Painter::DrawSprite(const Sprite& sprite, const Rect& rect, Colour tint, Fill fill)
{
    if (!sprite || !_frame->mesh.Shows(rect))
        return;
    _frame->mesh.Use(sprite.texture);
    AddSprite(_frame->mesh, sprite, rect, tint, fill);
}

void Painter::DrawRounded(const Sprite& sprite, const Rect& rect, float radius, Colour tint)
{
    if (!sprite || !_frame->mesh.Shows(rect))
        return;
    _frame->mesh.Use(sprite.texture);
    AddRoundedSprite(_frame->mesh, sprite, rect, radius, tint);
}

void Painter::DrawText(const TextLayout& text, Vec2 topLeft, Colour colour)
{
    AddText(_frame->mesh, _frame->glyphs, text, topLeft, colour);
}
