#include "engine/text/Fonts.h"
#include "engine/text/Face.h"
#include <array>
#include <hb.h>
#include <stdexcept>
#include <unordered_map>

namespace {
struct FontSet {
    explicit FontSet(const std::filesystem::path& folder)
        : regular(folder / "Roboto-Regular.ttf")
        , bold(folder / "Roboto-Bold.ttf")
        , devanagari(folder / "Lohit-Devanagari.ttf")
        , devanagariBold(folder / "Lohit-Devanagari.ttf", 0.04f)
        , korean(folder / "NanumSquareR.ttf")
        , koreanBold(folder / "NanumSquareB.ttf")
    {
    }
    FontSet(const FontSet&) = delete;

    Face regular, bold, devanagari, devanagariBold, korean, koreanBold;
    std::array<const Face*, 3> regularLine{&regular, &devanagari, &korean};
    std::array<const Face*, 3> boldLine{&bold, &devanagariBold, &koreanBold};
    std::unordered_map<char32_t, std::uint32_t> codes;
};

// The fonts are the same for the whole program, as its files are.
std::unique_ptr<FontSet> fonts;

FontSet& Fonts()
{
    if (!fonts)
        throw std::logic_error{"A text was set before OpenFonts"};
    return *fonts;
}
}

void OpenFonts(const std::filesystem::path& folder)
{
    if (!fonts)
        fonts = std::make_unique<FontSet>(folder);
}

void MapCode(char32_t code, std::string_view piece, int pick)
{
    std::unique_ptr<hb_buffer_t, decltype(&hb_buffer_destroy)> const buffer{hb_buffer_create(), hb_buffer_destroy};
    hb_buffer_add_utf8(buffer.get(), piece.data(), int(piece.size()), 0, -1);
    hb_buffer_guess_segment_properties(buffer.get());
    hb_buffer_set_flags(buffer.get(), HB_BUFFER_FLAG_DO_NOT_INSERT_DOTTED_CIRCLE);
    hb_shape(Fonts().devanagari.Shaper(), buffer.get(), nullptr, 0);
    unsigned count = 0;
    auto const* glyphs = hb_buffer_get_glyph_infos(buffer.get(), &count);
    if (pick < 0 || unsigned(pick) >= count)
        throw std::out_of_range{"MapCode: the piece has no such glyph"};
    Fonts().codes[code] = glyphs[pick].codepoint;
}

std::span<const Face* const> FacesOf(Font font) { return font == Font::Bold ? Fonts().boldLine : Fonts().regularLine; }

std::optional<MappedGlyph> MappedCode(Font font, char32_t code)
{
    if (font != Font::Codes)
        return std::nullopt;
    auto const found = Fonts().codes.find(code);
    return found == Fonts().codes.end() ? std::nullopt : std::optional{MappedGlyph{&Fonts().devanagari, found->second}};
}
