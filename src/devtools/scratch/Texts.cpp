#include "devtools/scratch/Texts.h"
#include "engine/controls/Text.h"
#include "engine/Layout.h"
#include "engine/Tween.h"
#include "foundation/logging/Debug.h"
#include "foundation/Unicode.h"

namespace Scratch {

// A word ends at each space, so a sign behind one stays where it is.
std::string changeHindiGlyph(const std::string& originalText)
{
    constexpr char32_t vowelSignI = 0x093F;
    std::u32string letters;
    for (std::size_t at = 0; at < originalText.size();)
        letters += Orvo::Decode(originalText, at);
    for (std::size_t i = 1; i < letters.size(); ++i)
        if (letters[i] == vowelSignI && letters[i - 1] != ' ')
            std::swap(letters[i - 1], letters[i]);
    std::string changed;
    for (auto const letter : letters)
        Orvo::Encode(letter, changed);
    return changed;
}

std::string FiveDecimals(const std::string& number)
{
    auto const point = number.find('.');
    auto digits = point == number.npos ? "" : number.substr(point + 1);
    digits.resize(5, '0');
    return "." + digits;
}

namespace {
// Free for whatever is to be tried next.
class TestCompression final : public Component { };
class testste final : public Component { };

class TestHindi final : public Component {
    void Awake() override { _text->SetText(changeHindiGlyph("हिन्दी")); }

    Field<Text> _text{this, "_text"};
};

// Numbers and greetings in the log.
class ttttest final : public Component {
    void Awake() override
    {
        Tween::PositionX(_backOn, 100, 1).Loop(Endless);
        for (double const number : {0.99999, 1e-20, 0.098})
            Debug::Log(FiveDecimals(Orvo::ToText(number, "0.#####")));
        auto const long_ = Orvo::ToText(0.9899999999990009);
        Debug::Log(long_);
        Debug::Log(FiveDecimals(long_));
        Debug::Log(FiveDecimals(Orvo::ToText(0)));
        Debug::Log(FiveDecimals(Orvo::ToText(10000.222222222223)));
        auto const greeting = Orvo::Format(
            "Hello {0}. Today is {1:MM/dd/yyyy}.", "<Type your name here>", Application::Current().LocalTime());
        Debug::Log(greeting);
        Debug::Log(greeting + " How are you today?");
    }

    Field<SceneObject> _backOn{this, "_backOn"};
};
}

static Registered<TestCompression> const registerTestCompression{"TestCompression"};
static Registered<testste> const registerTestste{"testste"};
static Registered<TestHindi> const registerTestHindi{"TestHindi"};
static Registered<ttttest> const registerTtttest{"ttttest"};

}
