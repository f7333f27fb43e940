#pragma once
#include "engine/controls/Text.h"
#include "engine/Handlers.h"
#include "protocol/records/Enumerations.h"

namespace Brenvik::Dalmora {

// Shows a sentence in the player's language in the text beside it: sentence="30011" in a layout, or SetIndex. After a
// change of the language it follows when it is shown again. Its relatives follow at other times, or hold free text.
class LocalizationText : public Component {
public:
    void SetIndex(int sentence); // 0 for an empty text
    // Free text, as it stands. Only the Mix classes write it in the Hindi font.
    void SetString(const std::string& text);
    Text& TargetText() const;

    void Awake() override;
    void OnEnable() override { ChangeLanguage(); }

protected:
    virtual void ChangeLanguage();
    bool FollowsLanguage(); // false if it has not changed since the text was written
    void Write();

    Setting<int> m_Index{this, "sentence"};
    std::string str; // before it is converted
    Font m_Font{}; // for every language but Hindi

private:
    void ReadSentence();
    bool PrepareOnce();

    bool _isPrepared = false;
    eLanguageType languageType{}; // in which str was written
};

using LocalizationTextOnce = LocalizationText;

// Changes at once when the player chooses another language.
class LocalizationTextAlways : public LocalizationText {
public:
    void OnEnable() override;
    void OnDisable() override;

private:
    Handlers<> _follow{this, [this] { ChangeLanguage(); }};
};

// Free text, put together from sentences, numbers and names.
class LocalizationTextOnceMix final : public LocalizationText {
    void ChangeLanguage() override;
};
class LocalizationTextAlwaysMix final : public LocalizationTextAlways {
    void ChangeLanguage() override;
};

// Changes its font only: the text is set anew by whoever set it.
class LocalizationTextOnceOnlyFont final : public LocalizationText {
    void ChangeLanguage() override;
};

}
