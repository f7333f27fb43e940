#pragma once
#include "engine/controls/Text.h"
#include "foundation/SceneSingleton.h"
#include "ui/text/UnicodeConverter.h"

namespace Brenvik::Dalmora {

// Decides how a text is drawn: Hindi in the codes of the 8-bit font, every other language as it is written.
class FontManager final : public Orvo::SceneSingleton<FontManager> {
public:
    bool IsGlobal() const override { return true; }
    void Awake() override;

    // `font` is the text's own, for every language but Hindi.
    void ConvertText(Text& text, const std::string& written, Font font) const;
    void ChangeFont(Text& text, const std::string& written, Font font) const; // Hindi stays as it stands there
    // For what players have written, which may be Hindi in any language.
    void ForceConvert(Text& text, const std::string& written) const;

private:
    IndicFontConverter::UnicodeConverter uniConv;
};

}
