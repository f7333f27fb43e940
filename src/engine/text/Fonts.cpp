/*
 * Keeps the one set of font faces that the whole program shares and picks from it the face that
 * can write a given character. OpenFonts builds the set, and the other functions reach it through
 * Fonts(), which throws as long as there is none. A search goes through a line of three faces
 * loaded at the start, then through a table of code ranges whose files are opened at the first
 * need and kept. The set also owns the optional shaper that takes over some codes of the two Codes
 * fonts.
 */
#include "engine/text/Fonts.h"
#include "engine/text/Face.h"
#include <array>
#include <hb.h>
#include <map>
#include <stdexcept>

namespace {
// What no line of the game is written in, but what players write. These files are read when a text needs them.
struct Script {
    char32_t first, last;
    const char *file, *bold; // without a bold file its strokes get thicker
};
// The ranges must not overlap, for FaceThatWrites stops at the first one that holds the code.
constexpr Script scripts[] = {
    {0x0600, 0x08FF, "Amiri-Regular.ttf", "Amiri-Bold.ttf"}, // Arabic and Urdu
    {0x0980, 0x09FF, "Lohit-Bengali.ttf", nullptr},
    {0x0A00, 0x0A7F, "Lohit-Gurmukhi.ttf", nullptr},
    {0x0A80, 0x0AFF, "Lohit-Gujarati.ttf", nullptr},
    {0x0B00, 0x0B7F, "Lohit-Odia.ttf", nullptr},
    {0x0B80, 0x0BFF, "Lohit-Tamil.ttf", nullptr},
    {0x0C00, 0x0C7F, "Lohit-Telugu.ttf", nullptr},
    {0x0C80, 0x0CFF, "Lohit-Kannada.ttf", nullptr},
    {0x0D00, 0x0D7F, "Lohit-Malayalam.ttf", nullptr},
    {0x2010, 0x2BFF, "Symbola_hint.ttf", nullptr},
    {0xFB50, 0xFEFC, "Amiri-Regular.ttf", "Amiri-Bold.ttf"},
    {0x1F000, 0x1F3FA, "Symbola_hint.ttf", nullptr}, // emoji, but for the colours of skin behind them
    {0x1F400, 0x1FAFF, "Symbola_hint.ttf", nullptr},
};
constexpr float thicker = 0.04f;

struct FontSet {
    explicit FontSet(const std::filesystem::path& folder)
        : folder(folder)
        , regular(folder / "Roboto-Regular.ttf")
        , bold(folder / "Roboto-Bold.ttf")
        , devanagari(folder / "Lohit-Devanagari.ttf")
        , devanagariBold(folder / "Lohit-Devanagari.ttf", thicker)
        , korean(folder / "NanumSquareR.ttf")
        , koreanBold(folder / "NanumSquareB.ttf")
    {
        // These files are opened late, so a missing one is reported here and not in the middle of
        // a text.
        for (auto const& script : scripts)
            if (!exists(folder / script.file))
                throw std::runtime_error{"Font file missing: " + (folder / script.file).string()};
    }
    // The two lines below hold pointers to faces of this same object, and a copy would point into
    // the old one.
    FontSet(const FontSet&) = delete;

    const Face& Late(const Script& script, bool isBold)
    {
        // Ranges that name the same file share one face per weight. The key only views the name,
        // which works because the names are literals.
        auto& face = late[{script.file, isBold}];
        if (!face)
            face = std::make_unique<Face>(
                folder / (isBold && script.bold ? script.bold : script.file), isBold && !script.bold ? thicker : 0);
        return *face;
    }

    std::filesystem::path folder;
    Face regular, bold, devanagari, devanagariBold, korean, koreanBold;
    // The order is the order of preference in FaceThatWrites.
    std::array<const Face*, 3> regularLine{&regular, &devanagari, &korean};
    std::array<const Face*, 3> boldLine{&bold, &devanagariBold, &koreanBold};
    std::map<std::pair<std::string_view, bool>, std::unique_ptr<Face>> late;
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

bool IsBold(Font font) { return font == Font::Bold || font == Font::BoldCodes; }
}

void OpenFonts(const std::filesystem::path& folder)
{
    if (!fonts)
        fonts = std::make_unique<FontSet>(folder);
}

// Needs OpenFonts first, and a shaper set earlier is destroyed.
void DrawCodesWith(std::unique_ptr<CodeShaper> shaper) { Fonts().codes = std::move(shaper); }

hb_font_t* DevanagariShaper() { return Fonts().devanagari.Shaper(); }
const Face& DevanagariFace(Font font) { return IsBold(font) ? Fonts().devanagariBold : Fonts().devanagari; }
const Face& FirstFace(Font font) { return IsBold(font) ? Fonts().bold : Fonts().regular; }

const Face* FaceThatWrites(char32_t code, Font font)
{
    auto& all = Fonts();
    for (const Face* face : IsBold(font) ? all.boldLine : all.regularLine)
        if (face->Writes(code))
            return face;
    // If none of the three faces writes 0x0995, the range from 0x0980 to 0x09FF opens
    // Lohit-Bengali.ttf.
    for (auto const& script : scripts)
        if (code >= script.first && code <= script.last) {
            auto const& face = all.Late(script, IsBold(font));
            // A range answers for its codes alone: if its face lacks the character, the caller
            // gets null.
            return face.Writes(code) ? &face : nullptr;
        }
    return nullptr;
}

const CodeShaper* CodeShaperFor(Font font, char32_t code)
{
    auto const& codes = Fonts().codes;
    bool const hasCodes = font == Font::Codes || font == Font::BoldCodes;
    return hasCodes && codes && codes->Draws(code) ? codes.get() : nullptr;
}
