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
}

HindiFont::HindiFont(hb_font_t* devanagari) : _drawings(devanagari), _font(hb_font_create_sub_font(devanagari))
{
    hb_font_funcs_t* const functions = hb_font_funcs_create();
    hb_font_funcs_set_nominal_glyph_func(functions, ChosenGlyph, nullptr, nullptr);
    hb_font_set_funcs(_font.get(), functions, nullptr, nullptr);
    hb_font_funcs_destroy(functions);
}

void HindiFont::Shape(hb_buffer_t* buffer) const
{
    std::u32string codes;
    std::vector<unsigned> clusters;
    unsigned count = 0;
    auto const* infos = hb_buffer_get_glyph_infos(buffer, &count);
    for (unsigned i = 0; i < count; ++i)
        if (infos[i].codepoint < firstSpace) {
            codes += infos[i].codepoint;
            clusters.push_back(infos[i].cluster);
        }
    hb_buffer_clear_contents(buffer);

    std::unique_ptr<hb_buffer_t, decltype(&hb_buffer_destroy)> const syllable{hb_buffer_create(), hb_buffer_destroy};
    auto const add = [&](const HindiDrawings::Glyphs& glyphs, unsigned cluster) {
        for (hb_codepoint_t const glyph : glyphs)
            hb_buffer_add(syllable.get(), firstGlyph + glyph, cluster);
    };
    HindiDrawings::Drawing const* before = nullptr;
    HindiDrawings::Glyphs last;
    for (std::size_t at = 0; at < codes.size();) {
        auto const [drawing, length] = _drawings.Longest(std::u32string_view{codes}.substr(at));
        if (drawing->starts && before && !before->open) {
            add(std::exchange(last, {}), clusters[at - 1]);
            ShapeSyllable(syllable.get(), buffer);
        }
        add(drawing->glyphs, clusters[at]);
        last.insert(last.end(), drawing->last.begin(), drawing->last.end());
        before = drawing;
        at += length;
    }
    add(last, clusters.empty() ? 0 : clusters.back());
    ShapeSyllable(syllable.get(), buffer);
}

// Syllable by syllable, because the font's rules would let a sign reach into the next one.
void HindiFont::ShapeSyllable(hb_buffer_t* syllable, hb_buffer_t* text) const
{
    hb_buffer_set_content_type(syllable, HB_BUFFER_CONTENT_TYPE_UNICODE);
    hb_buffer_set_direction(syllable, HB_DIRECTION_LTR);
    // In this script the shaper leaves the order of the glyphs and their widths alone. The language makes it use the
    // font's rules for Devanagari all the same.
    hb_buffer_set_script(syllable, hb_script_t(HB_TAG('Q', 'a', 'a', 'g')));
    hb_buffer_set_language(syllable, hb_language_from_string("x-hbscdev2", -1));
    static constexpr hb_feature_t joinings[] = {
        {HB_TAG('p', 'r', 'e', 's'), 1, 0, HB_FEATURE_GLOBAL_END},
        {HB_TAG('a', 'b', 'v', 's'), 1, 0, HB_FEATURE_GLOBAL_END},
        {HB_TAG('b', 'l', 'w', 's'), 1, 0, HB_FEATURE_GLOBAL_END},
        {HB_TAG('p', 's', 't', 's'), 1, 0, HB_FEATURE_GLOBAL_END},
    };
    hb_shape(_font.get(), syllable, joinings, std::size(joinings));
    hb_buffer_append(text, syllable, 0, unsigned(-1));
    hb_buffer_clear_contents(syllable);
}
