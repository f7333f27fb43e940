/*
 * Lays out a text and draws it within its area. Questions about its size or lines go through Laid,
 * which keeps four layouts so that a repeated question needs no new one. SetText only stores the
 * text; as the text is part of what Laid compares, the next question lays it out anew.
 */
#include "engine/controls/Text.h"
#include "engine/Application.h"
#include "engine/draw/Painter.h"
#include "engine/Layout.h"
#include <algorithm>

static Registered<Text> registerText{"Text"};

void ReadValue(std::string_view text, Font& value)
{
    ReadWord(text,
        {{"regular", Font::Regular}, {"bold", Font::Bold}, {"codes", Font::Codes}, {"boldCodes", Font::BoldCodes}},
        value);
}

void ReadValue(std::string_view text, TextStyle::Align& value)
{
    using Align = TextStyle::Align;
    ReadWord(text, {{"left", Align::Left}, {"centre", Align::Centre}, {"right", Align::Right}}, value);
}

void ReadValue(std::string_view text, VerticalAlign& value)
{
    ReadWord(text, {{"top", VerticalAlign::Top}, {"middle", VerticalAlign::Middle}, {"bottom", VerticalAlign::Bottom}},
        value);
}

// Names, chat and notices come from elsewhere. No screen shows as much, and setting more would hold up the game.
void Text::SetText(std::string text)
{
    constexpr std::size_t longest = 20'000;
    if (text.size() > longest) {
        std::size_t end = longest;
        // Bytes of the form 10xxxxxx continue a UTF-8 letter. If a letter of three bytes begins at
        // 19,999, end steps back to there and the whole letter goes, rather than a part of it
        // staying.
        while (end > 0 && (text[end] & 0xC0) == 0x80) // within a letter
            --end;
        text.replace(end, std::string::npos, "…");
    }
    _text = std::move(text);
}

TextStyle Text::Style() const
{
    return {font, fontSize, align, markup ? TextStyle::Markup::Sizes : TextStyle::Markup::None};
}

const TextLayout& Text::Laid(Vec2 room, bool shrinks) const
{
    auto const style = Style();
    for (auto& kept : _kept)
        if (kept.isSet && kept.room == room && kept.shrinks == shrinks && kept.style == style && kept.text == *_text)
            return kept.layout;
    OpenFonts(Application::Current().Settings().assets / "fonts");
    // The slot filled longest ago comes to the front and is overwritten, and the others move along
    // by one, so a reference from an earlier call may then show another layout.
    std::ranges::rotate(_kept, _kept.end() - 1);
    _kept[0] = {*_text, style, room, shrinks, true,
        shrinks ? TextLayout::Fitted(*_text, style, room) : TextLayout{*_text, style, room.x}};
    return _kept[0].layout;
}

float Text::PreferredWidth() const { return Laid({TextLayout::Unlimited, 0}, false).Size().x; }

float Text::PreferredHeight() const
{
    float const width = Object().Area().x;
    return NaturalSize(width > 0 ? width : TextLayout::Unlimited).y;
}

Vec2 Text::NaturalSize(float width) const { return Laid({width, 0}, false).Size(); }

const TextLayout& Text::Lines() const
{
    auto const area = Object().Area();
    // Height 0 asks for the same layout as NaturalSize with this width, so both share one slot.
    return Laid(fits ? area : Vec2{area.x, 0}, fits);
}

Vec2 Text::TopLeft(const Rect& area) const
{
    float const room = area.height - Lines().Size().y;
    float const part = *verticalAlign == VerticalAlign::Top ? 0 : *verticalAlign == VerticalAlign::Middle ? 0.5f : 1;
    return {area.x, area.Top() - room * part};
}

void Text::Draw(Painter& painter, const Rect& area, Colour tint) const
{
    // TopLeft asks for Lines again but finds the layout already kept, so the first reference stays
    // good.
    painter.DrawText(Lines(), TopLeft(area), Shown(tint));
}
