#pragma once
#include "engine/draw/Rect.h"
#include "engine/draw/Sprite.h"
#include <memory>

struct ModelScene;
class Surface;
class TextLayout;

// A rounded rectangle: a vertical gradient, a border inside its edge, a soft shadow below it.
struct BoxStyle {
    struct Shadow {
        Colour colour{0, 0, 0, 0};
        float blur = 0; // how far it reaches beyond the box
        Vec2 offset{};
        friend bool operator==(const Shadow&, const Shadow&) = default;
    };

    Colour top{}, bottom{};
    float radius = 0;
    float border = 0;
    Colour borderColour{};
    Shadow shadow{};
    friend bool operator==(const BoxStyle&, const BoxStyle&) = default;
};

// How much of a sprite is shown: from the left, or clockwise from the top.
struct Fill {
    enum class Kind { Horizontal, Radial };
    Kind kind = Kind::Horizontal;
    float amount = 1;
};

// Draws one frame after the other on a surface. Where no picture is wanted, as in tests of logic, there is no painter:
// whoever draws holds a pointer and asks it first.
class Painter {
public:
    explicit Painter(Surface& surface);
    ~Painter();

    // The scale that shows the whole reference screen, and more of the scene on the longer side.
    static float ReferenceScale(const Surface& surface);

    // A frame is what is called between Begin and End, back to front.
    void Begin(float pixelsPerUnit, Colour background = {0, 0, 0, 1});
    // Draws and presents the frame. False if it is the picture that stands there already: then nothing is drawn. In a
    // window the one before stays until all pictures of the new one have been loaded, so that no frame takes long.
    bool End();
    // The frame that stands there, drawn as a picture with soft edges, for a file or to be shared.
    Picture Capture();
    void SetAlpha(float alpha); // of the whole captured picture, for this frame; otherwise 1

    // Where the next things stand in the scene, whose origin is the middle of the screen; it holds until the next call.
    // Depth is not drawn: a card turned about its upright axis gets narrower.
    void SetTransform(const Matrix& place);
    // What is drawn until Pop shows only inside the rectangle, and fades with the group. Clips and groups nest. A clip
    // lies straight on the screen: of a turned one the upright rectangle around it counts.
    void PushClip(const Rect& rect);
    void PopClip();
    void PushOpacity(float opacity);
    void PopOpacity();

    void DrawBox(const Rect& rect, const BoxStyle& style);
    void DrawSprite(const Sprite& sprite, const Rect& rect, Colour tint = {}, Fill fill = {});
    // A picture with round corners, such as a player's in its ring.
    void DrawRounded(const Sprite& sprite, const Rect& rect, float radius, Colour tint = {});
    void DrawText(const TextLayout& text, Vec2 topLeft, Colour colour);
    // A 3D scene in an area of the flat one.
    void DrawScene(ModelScene scene);

private:
    struct Frame;
    std::unique_ptr<Frame> _frame;
};
