#pragma once
#include "engine/controls/Graphic.h"
#include "engine/text/TextLayout.h"
#include <array>

enum class VerticalAlign { Top, Middle, Bottom };
void ReadValue(std::string_view text, Font& value); // regular, bold, codes
void ReadValue(std::string_view text, TextStyle::Align& value); // left, centre, right
void ReadValue(std::string_view text, VerticalAlign& value); // top, middle, bottom

// A text in one style. Without a size in the layout it takes the room that it needs. Presses go through it.
class Text final : public Graphic {
public:
    Setting<Font> font{this, "font", Font::Regular};
    Setting<float> fontSize{this, "fontSize", 32};
    Setting<TextStyle::Align> align{this, "align", TextStyle::Align::Centre};
    Setting<VerticalAlign> verticalAlign{this, "verticalAlign", VerticalAlign::Middle};
    Setting<bool> fits{this, "fits"}; // gets smaller rather than leave its area, and then ends with "…": for every name
    Setting<bool> markup{this, "markup"}; // reads <size=40>: never for what a player or server wrote

    Text() { pressable = false; }
    const std::string& GetText() const { return _text; }
    void SetText(std::string text);

    // Of the text as it is now, whether or not a frame has passed. The height is that within its present width.
    float PreferredWidth() const;
    float PreferredHeight() const;

    bool HasOwnSize() const override { return true; }
    Vec2 NaturalSize(float width) const override;
    void Draw(Painter& painter, const Rect& area, Colour tint) const override;

    // As it is drawn. The lines are in force until they are asked for again.
    const TextLayout& Lines() const;
    Vec2 TopLeft(const Rect& area) const;

private:
    TextStyle Style() const;
    const TextLayout& Laid(Vec2 room, bool shrinks) const;

    Setting<std::string> _text{this, "text"};
    // The last ones asked for: its own size, the lines as drawn, and what the rows around it try.
    struct Kept {
        std::string text;
        TextStyle style;
        Vec2 room;
        bool shrinks = false, isSet = false;
        TextLayout layout;
    };
    mutable std::array<Kept, 4> _kept;
};
