/*
 * Keeps a text in the player's language. The first use, by Awake or by a setter, stores the text's
 * own font and the current language. From then on a sentence goes from its number through the
 * table into str, and Write hands str and that font to FontManager. Each OnEnable calls
 * ChangeLanguage, which the classes answer in their own ways: read the sentence again, convert str
 * again, or change only the font.
 */
#include "ui/text/LocalizationText.h"
#include "data/PlayerPrefsManager.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "engine/Layout.h"
#include "ui/text/FontManager.h"
#include <utility>

namespace Brenvik::Dalmora {

static Registered<LocalizationText> const registerLocalizationText{"LocalizationText"};
static Registered<LocalizationTextOnce> const registerLocalizationTextOnce{"LocalizationTextOnce"};
static Registered<LocalizationTextAlways> const registerLocalizationTextAlways{"LocalizationTextAlways", "sentence"};
static Registered<LocalizationTextOnceMix> const registerLocalizationTextOnceMix{"LocalizationTextOnceMix"};
static Registered<LocalizationTextAlwaysMix> const registerLocalizationTextAlwaysMix{"LocalizationTextAlwaysMix"};
static Registered<LocalizationTextOnceOnlyFont> const registerLocalizationTextOnceOnlyFont{
    "LocalizationTextOnceOnlyFont"};

Text& LocalizationText::TargetText() const
{
    if (auto const text = Object().Get<Text>())
        return *text;
    throw std::logic_error("no text beside the localised one");
}

// True at the first use, which may be before it awakes: a window is filled before it is first shown.
bool LocalizationText::PrepareOnce()
{
    if (std::exchange(_isPrepared, true))
        return false;
    m_Font = TargetText().font;
    languageType = PlayerPrefsManager::Instance().languageType;
    return true;
}

void LocalizationText::Awake()
{
    // If a setter came first, PrepareOnce is false here and the setter's text stays. With sentence
    // 0 the text of the layout stays too.
    if (PrepareOnce() && m_Index != 0)
        ReadSentence();
}

void LocalizationText::SetIndex(int sentence)
{
    PrepareOnce();
    m_Index = sentence;
    if (sentence != 0)
        return ReadSentence();
    str.clear();
    TargetText().SetText({});
}

void LocalizationText::SetString(const std::string& text)
{
    PrepareOnce();
    str = text;
    // Noting the language makes FollowsLanguage false in the call below, so the base class does
    // not replace the free text with sentence m_Index. The Mix classes do not ask and convert it.
    languageType = PlayerPrefsManager::Instance().languageType;
    TargetText().SetText(text);
    ChangeLanguage();
}

void LocalizationText::ReadSentence()
{
    str = Table::Sentence(m_Index);
    Write();
}

void LocalizationText::Write() { FontManager::Instance().ConvertText(TargetText(), str, m_Font); }

bool LocalizationText::FollowsLanguage()
{
    auto const now = PlayerPrefsManager::Instance().languageType;
    // Asking also notes the new language, so after one change only the first call returns true.
    return std::exchange(languageType, now) != now;
}

void LocalizationText::ChangeLanguage()
{
    if (FollowsLanguage())
        ReadSentence();
}

void LocalizationTextAlways::OnEnable()
{
    // The base class catches up with a change made while this was disabled and its handler was not
    // attached.
    LocalizationText::OnEnable();
    PlayerPrefsManager::Instance().changeLanguage += _follow;
}

void LocalizationTextAlways::OnDisable()
{
    if (PlayerPrefsManager::HasInstance())
        PlayerPrefsManager::Instance().changeLanguage -= _follow;
}

void LocalizationTextOnceMix::ChangeLanguage() { Write(); }
void LocalizationTextAlwaysMix::ChangeLanguage() { Write(); }

void LocalizationTextOnceOnlyFont::ChangeLanguage()
{
    if (FollowsLanguage())
        FontManager::Instance().ChangeFont(TargetText(), str, m_Font);
}

}
