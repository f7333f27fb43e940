/*
 * Checks which words a text component shows, in which font, and when it follows a change of
 * language. The fixture loads two sentences in four languages and adds the preferences and the
 * font manager that the components rely on. Speak() changes the language, and Reopen() switches a
 * text off and on, which is when those that do not follow at once catch up. Hindi is expected as
 * converted codes in a matching font, so ExpectDrawn checks words and font together.
 */
#include "ui/text/LocalizationText.h"
#include "data/PlayerPrefsManager.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "support/ScreenTest.h"
#include "ui/text/FontManager.h"

namespace Brenvik::Dalmora {

using enum eLanguageType;

namespace {
class LocalisedTexts : public ScreenTest {
protected:
    LocalisedTexts()
    {
        Table::LocalizationSentenceTable::Instance().Load(
            [](auto&) { return "id,en,kr,india,enindia\n1,Chaal,차알,चाल,Chaal ji\n2,Pair,페어,पेयर,Pair ji\n"; });
        application->Scene().AddChild("Settings").Add<PlayerPrefsManager>();
        application->Scene().AddChild("Fonts").Add<FontManager>();
    }

    static void Speak(eLanguageType language) { PlayerPrefsManager::Instance().SetLanguage(language); }
    LocalizationText& ShowText(const std::string& component, const std::string& more = "")
    {
        return *Show("<text font=\"bold\" component=\"" + component + "\" " + more + "/>").Get<LocalizationText>();
    }
    static std::string Codes(const std::string& text) { return IndicFontConverter::UnicodeConverter{}.Convert(text); }
    static void ExpectDrawn(const LocalizationText& text, const std::string& written, Font font)
    {
        EXPECT_EQ(text.TargetText().GetText(), written);
        EXPECT_EQ(*text.TargetText().font, font) << written;
    }
    static void Reopen(const LocalizationText& text)
    {
        text.Object().SetActive(false);
        text.Object().SetActive(true);
    }
};
}

TEST_F(LocalisedTexts, SpeakEveryLanguage)
{
    auto const& text = ShowText("", "sentence=\"1\"");
    // Hindi comes first, so the next case also proves that the font goes back from codes to plain
    // bold.
    struct {
        eLanguageType language;
        std::string written;
        Font font;
    } const cases[] = {
        {TYPE_INDIA, Codes("चाल"), Font::BoldCodes},
        {TYPE_KOR, "차알", Font::Bold},
        {TYPE_INDIAINENGLISH, "Chaal ji", Font::Bold},
        {TYPE_ENG, "Chaal", Font::Bold},
    };
    for (auto const& [language, written, font] : cases) {
        Speak(language);
        ExpectDrawn(text, written, font);
    }
}

TEST_F(LocalisedTexts, FollowALanguageEachInTheirOwnTime)
{
    struct {
        const char* component;
        bool atOnce;
    } const cases[] = {{"LocalizationText", false}, {"LocalizationTextOnce", false}, {"LocalizationTextAlways", true}};
    for (auto [component, atOnce] : cases) {
        // Each case leaves Korean behind, so the language is set back before the next text is
        // made.
        Speak(TYPE_ENG);
        auto& text = ShowText(component);
        text.SetIndex(2);
        Speak(TYPE_KOR);
        // Only the "Always" kind changes while it is shown; the other two keep the old words until
        // they are opened again.
        EXPECT_EQ(text.TargetText().GetText(), atOnce ? "페어" : "Pair") << component;
        Reopen(text);
        ExpectDrawn(text, "페어", Font::Bold);
    }
}

TEST_F(LocalisedTexts, OnlyMixedOnesWriteFreeTextInHindi)
{
    auto &plain = ShowText("LocalizationText"), &once = ShowText("LocalizationTextOnceMix"),
         &always = ShowText("LocalizationTextAlwaysMix");
    for (auto text : {&plain, &once, &always})
        text->SetString("चाल 5");
    Speak(TYPE_INDIA);
    ExpectDrawn(always, Codes("चाल 5"), Font::BoldCodes);
    // Still as written, since this kind converts only when it opens.
    ExpectDrawn(once, "चाल 5", Font::Bold);
    Reopen(once);
    ExpectDrawn(once, Codes("चाल 5"), Font::BoldCodes);
    // Set again after the change to Hindi, to show that a plain one leaves free text alone even
    // then.
    plain.SetString("चाल 6");
    ExpectDrawn(plain, "चाल 6", Font::Bold);
}

TEST_F(LocalisedTexts, SomeChangeOnlyTheirFont)
{
    auto& text = ShowText("LocalizationTextOnceOnlyFont");
    text.SetString("12 Cr");
    Speak(TYPE_INDIA);
    Reopen(text);
    // The words are never converted, only the font changes, so this kind suits text such as
    // numbers and units.
    ExpectDrawn(text, "12 Cr", Font::BoldCodes);
    Speak(TYPE_ENG);
    Reopen(text);
    ExpectDrawn(text, "12 Cr", Font::Bold);
}

TEST_F(LocalisedTexts, WhatAWindowWritesBeforeItOpensStays)
{
    Speak(TYPE_INDIA);
    // Inactive from the start, so its own sentence has not been written when the free text comes.
    // Opening it must not put the sentence over that text.
    auto& text = ShowText("LocalizationTextAlways", "sentence=\"1\" active=\"false\"");
    text.SetString("free");
    text.Object().SetActive(true);
    EXPECT_EQ(text.TargetText().GetText(), "free");
    text.SetIndex(1);
    // Index 0 empties the text, while the font still follows the language.
    text.SetIndex(0);
    ExpectDrawn(text, "", Font::BoldCodes);
    text.SetIndex(99);
    EXPECT_EQ(text.TargetText().GetText(), "") << "a sentence that is not there";
}

TEST_F(LocalisedTexts, NamesAreWrittenInHindiInAnyLanguage)
{
    auto& label = Show("<text font=\"bold\" component=\"DromItemLabel\"/>");
    auto& text = *label.Get<Text>();
    // "Ş" is U+015E, within the range that the font codes use as well. A name with it must still
    // count as plain text, so the characters' numbers alone do not decide the font.
    struct {
        std::string name, written;
        Font font;
    } const cases[] = {
        {"Şahin", "Şahin", Font::Bold}, {"प्रिया", Codes("प्रिया"), Font::BoldCodes}, {"Ravi", "Ravi", Font::Bold}};
    for (auto const& [name, written, font] : cases) {
        text.SetText(name);
        // The label notices a new text by itself, but not before some time has passed.
        Run(0.2);
        EXPECT_EQ(text.GetText(), written);
        EXPECT_EQ(*text.font, font);
    }
    // The same text held a Hindi name just before, so the font has to be set back for a plain one
    // and not only changed for Hindi.
    for (auto const& [name, written, font] : cases) { // in a row that is used again
        FontManager::Instance().ForceConvert(text, "प्रिया");
        FontManager::Instance().ForceConvert(text, name);
        EXPECT_EQ(*text.font, font);
    }
}

}
