#include "ui/text/HindiFont.h"
#include <iterator>
#include <string>
#include <vector>

namespace {
constexpr char32_t firstSpace = 0x1F0; // from here on the codes only widen a letter, and our letters are wide enough

// The shaper takes characters from here on as glyphs that are already chosen.
constexpr hb_codepoint_t firstGlyph = 0xF0000;

hb_bool_t ChosenGlyph(hb_font_t*, void*, hb_codepoint_t character, hb_codepoint_t* glyph, void*)
{
    *glyph = character - firstGlyph;
    return character >= firstGlyph;
}

struct Codes {
    std::u32string codes;
    std::vector<unsigned> clusters;
};

Codes TakeCodes(hb_buffer_t* text)
{
    Codes taken;
    unsigned count = 0;
    auto const* infos = hb_buffer_get_glyph_infos(text, &count);
    for (unsigned i = 0; i < count; ++i)
        if (infos[i].codepoint < firstSpace) {
            taken.codes += infos[i].codepoint;
            taken.clusters.push_back(infos[i].cluster);
        }
    hb_buffer_clear_contents(text);
    return taken;
}
}

HindiFont::HindiFont(hb_font_t* devanagari) : _drawings(devanagari), _font(hb_font_create_sub_font(devanagari))
{
    hb_font_funcs_t* const functions = hb_font_funcs_create();
    hb_font_funcs_set_nominal_glyph_func(functions, ChosenGlyph, nullptr, nullptr);
    hb_font_set_funcs(_font.get(), functions, nullptr, nullptr);
    hb_font_funcs_destroy(functions);
}

void HindiFont::Open() { DrawCodesWith(std::make_unique<HindiFont>(DevanagariShaper())); }

void HindiFont::Shape(hb_buffer_t* text) const
{
    auto const [codes, clusters] = TakeCodes(text);
    HindiDrawings::Glyphs syllable, last;
    std::size_t first = 0;
    auto const finish = [&](std::size_t end) {
        syllable.insert(syllable.end(), last.begin(), last.end());
        ShapeSyllable(syllable, clusters[first], text);
        syllable.clear();
        last.clear();
        first = end;
    };
    bool open = true;
    for (std::size_t at = 0; at < codes.size();) {
        auto const [drawing, length] = _drawings.Longest(std::u32string_view{codes}.substr(at));
        if (drawing->starts && !open)
            finish(at);
        syllable.insert(syllable.end(), drawing->glyphs.begin(), drawing->glyphs.end());
        last.insert(last.end(), drawing->last.begin(), drawing->last.end());
        open = drawing->open;
        at += length;
    }
    if (!codes.empty())
        finish(codes.size());
}

// Syllable by syllable, because the font's rules would let a sign reach into the next one.
void HindiFont::ShapeSyllable(const HindiDrawings::Glyphs& glyphs, unsigned cluster, hb_buffer_t* text) const
{
    std::unique_ptr<hb_buffer_t, decltype(&hb_buffer_destroy)> const buffer{hb_buffer_create(), hb_buffer_destroy};
    for (hb_codepoint_t const glyph : glyphs)
        hb_buffer_add(buffer.get(), firstGlyph + glyph, cluster);
    hb_buffer_set_content_type(buffer.get(), HB_BUFFER_CONTENT_TYPE_UNICODE);
    hb_buffer_set_direction(buffer.get(), HB_DIRECTION_LTR);
    // In this script the shaper leaves the order of the glyphs and their widths alone. The language makes it use the
    // font's rules for Devanagari all the same.
    hb_buffer_set_script(buffer.get(), hb_script_t(HB_TAG('Q', 'a', 'a', 'g')));
    hb_buffer_set_language(buffer.get(), hb_language_from_string("x-hbscdev2", -1));
    static constexpr hb_feature_t joinings[] = {
        {HB_TAG('p', 'r', 'e', 's'), 1, 0, HB_FEATURE_GLOBAL_END},
        {HB_TAG('a', 'b', 'v', 's'), 1, 0, HB_FEATURE_GLOBAL_END},
        {HB_TAG('b', 'l', 'w', 's'), 1, 0, HB_FEATURE_GLOBAL_END},
        {HB_TAG('p', 's', 't', 's'), 1, 0, HB_FEATURE_GLOBAL_END},
    };
    hb_shape(_font.get(), buffer.get(), joinings, std::size(joinings));
    hb_buffer_append(text, buffer.get(), 0, unsigned(-1));
}
