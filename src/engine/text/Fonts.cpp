#include "engine/text/Fonts.h"
#include "engine/text/Face.h"
#include <array>
#include <hb.h>
#include <stdexcept>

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
    std::unique_ptr<CodeShaper> codes;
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

void DrawCodesWith(std::unique_ptr<CodeShaper> shaper) { Fonts().codes = std::move(shaper); }

hb_font_t* DevanagariShaper() { return DevanagariFace().Shaper(); }
const Face& DevanagariFace() { return Fonts().devanagari; }

std::span<const Face* const> FacesOf(Font font) { return font == Font::Bold ? Fonts().boldLine : Fonts().regularLine; }

const CodeShaper* CodeShaperFor(Font font, char32_t code)
{
    auto const& codes = Fonts().codes;
    return font == Font::Codes && codes && codes->Draws(code) ? codes.get() : nullptr;
}
