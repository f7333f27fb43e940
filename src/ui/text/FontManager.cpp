#include "ui/text/FontManager.h"
#include "data/PlayerPrefsManager.h"
#include "engine/Layout.h"
#include "ui/text/HindiFont.h"

namespace Brenvik::Dalmora {

static Registered<FontManager> const registerFontManager{"FontManager"};

static Font InHindi(Font font) { return font == Font::Regular ? Font::Codes : Font::BoldCodes; }

static bool IsHindi() { return PlayerPrefsManager::Instance().languageType == eLanguageType::TYPE_INDIA; }

void FontManager::Awake()
{
    SceneSingleton::Awake();
    OpenFonts(Application::Current().Settings().assets / "fonts");
    HindiFont::Open();
}

void FontManager::ConvertText(Text& text, const std::string& written, Font font) const
{
    text.font = IsHindi() ? InHindi(font) : font;
    text.SetText(IsHindi() ? uniConv.Convert(written) : written);
}

void FontManager::ChangeFont(Text& text, const std::string& written, Font font) const
{
    text.font = IsHindi() ? InHindi(font) : font;
    if (!IsHindi())
        text.SetText(written);
}

namespace {
// Beside a text that shows one name after the other: its font for those that are not Hindi.
struct OwnFont final : Component {
    Font font{};
};
}

static Font OwnFontOf(const Text& text)
{
    if (auto const known = text.Object().Get<OwnFont>())
        return known->font;
    return text.Object().Add<OwnFont>().font = text.font;
}

// Other fonts draw the codes as the Latin letters that they also are, from U+0100 on.
static bool MayHoldCodes(const std::string& text) { return text.find_first_of("\xC4\xC5\xC6\xC7") != text.npos; }

void FontManager::ForceConvert(Text& text, const std::string& written) const
{
    auto const own = OwnFontOf(text);
    auto const converted = uniConv.Convert(written);
    if (converted != written)
        text.font = InHindi(own);
    else if (written != text.GetText() || !MayHoldCodes(written)) // else it was converted before
        text.font = own;
    text.SetText(converted);
}

}
