#include "ui/text/FontManager.h"
#include "data/PlayerPrefsManager.h"
#include "engine/Layout.h"
#include "ui/text/HindiFont.h"

namespace Brenvik::Dalmora {

static Registered<FontManager> const registerFontManager{"FontManager"};

static constexpr auto hindi = Font::Codes;

static bool IsHindi() { return PlayerPrefsManager::Instance().languageType == eLanguageType::TYPE_INDIA; }

void FontManager::Awake()
{
    SceneSingleton::Awake();
    OpenFonts(Application::Current().Settings().assets / "fonts");
    HindiFont::Open();
}

void FontManager::ConvertText(Text& text, const std::string& written, Font font) const
{
    text.font = IsHindi() ? hindi : font;
    text.SetText(IsHindi() ? uniConv.Convert(written) : written);
}

void FontManager::ChangeFont(Text& text, const std::string& written, Font font) const
{
    text.font = IsHindi() ? hindi : font;
    if (!IsHindi())
        text.SetText(written);
}

void FontManager::ForceConvert(Text& text, const std::string& written) const
{
    auto const converted = uniConv.Convert(written);
    if (converted != written)
        text.font = hindi; // other fonts draw the codes as the Latin letters that they also are
    text.SetText(converted);
}

}
