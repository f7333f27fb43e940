/*
 * Plays a user who presses an input field, types and uses the keys, and checks the text, the
 * listeners and which field is being edited. A field has to be pressed before it takes any
 * writing, so nearly every test starts with that. What the field holds and what it shows are asked
 * for separately, as they differ while a text is masked or not yet settled.
 */
#include "engine/controls/InputField.h"
#include "engine/input/Clipboard.h"
#include "support/ScreenTest.h"

namespace {
class Writing : public ScreenTest {
protected:
    // The field sits in a panel of its own beside a second button that can take the focus away.
    // The reference is good only while that panel lives, and a test that needs another field
    // destroys the panel first, as presses go by name.
    InputField& Field(const std::string& attributes = {})
    {
        auto& scene = Show("<panel><input-field name='field' style='field' " + attributes
            + "/><button name='other' size='100' at='0 400'/></panel>");
        return *scene.Find("field")->Get<InputField>();
    }
    std::string trace;
};
}

TEST_F(Writing, TakesWhatItIsMeantFor)
{
    // A limit counts characters and not bytes: three Korean syllables fit into 3 although each
    // takes three bytes. What is refused uses up none of it, so "1a2b3é45" still yields four
    // digits.
    struct {
        const char* attributes;
        const char* typed;
        const char* text;
    } const cases[] = {
        {"", "Héllo\n\tworld", "Hélloworld"},
        {"limit='3'", "한국어로", "한국어"},
        {"digits='true' limit='4'", "1a2b3é45", "1234"},
        {"lines='true'", "a\nb", "a\nb"},
        {"value='ab'", "c", "abc"},
    };
    for (auto const& [attributes, typed, text] : cases) {
        auto& field = Field(attributes);
        Press("field");
        // The press may put the caret anywhere in the text, so it is sent to the end before
        // typing.
        PressKey(Key::End);
        Type(typed);
        EXPECT_EQ(field.GetText(), text);
        field.Object().Parent()->Destroy();
    }
}

TEST_F(Writing, KeysMoveSelectAndDelete)
{
    auto& field = Field("value='नमस्ते abc'");
    Press("field");
    // The caret goes behind the c and one step back, so Backspace takes the b.
    PressKey(Key::End);
    PressKey(Key::Left);
    PressKey(Key::Backspace);
    EXPECT_EQ(field.GetText(), "नमस्ते ac");
    Player{*application}.PressKey(Key::Home);
    // The true makes the step extend the selection, so Cut takes the first letter and Paste can
    // put it at the end.
    Input::Current().Send(KeyPress{Key::Right, true});
    PressKey(Key::Cut);
    EXPECT_EQ(field.GetText(), "मस्ते ac");
    PressKey(Key::End);
    PressKey(Key::Paste);
    EXPECT_EQ(field.GetText(), "मस्ते acन");
    PressKey(Key::SelectAll);
    Type("x");
    EXPECT_EQ(field.GetText(), "x");
    PressKey(Key::Home);
    // At the start Backspace has nothing to take. The first Delete then removes the x, and the
    // second must put up with an empty field.
    PressKey(Key::Backspace);
    PressKey(Key::Delete);
    PressKey(Key::Delete);
    EXPECT_EQ(field.GetText(), "");
}

TEST_F(Writing, LettersAreKeysOnlyWhileNothingIsWritten)
{
    Field("");
    PressKey('a');
    EXPECT_TRUE(Input::Current().Pressed('a'));
    EXPECT_FALSE(Input::Current().Pressed('b'));
    Run(0.1);
    EXPECT_FALSE(Input::Current().Pressed('a')) << "only in its frame";
    Press("field");
    // While a field is edited the letter belongs to the text, so nobody who asks for pressed keys
    // gets to see it.
    PressKey('a');
    EXPECT_FALSE(Input::Current().Pressed('a'));
}

TEST_F(Writing, WhatIsTooMuchPushesNothingOut)
{
    // "éb" is two characters in three bytes, which leaves room for one more. The 1 goes in at the
    // front, the 2 is dropped, and the b at the end stays.
    auto& field = Field("limit='3' value='éb'");
    Press("field");
    PressKey(Key::Home);
    Type("12");
    EXPECT_EQ(field.GetText(), "1éb");
}

TEST_F(Writing, TellsOfChangesAndOfTheEnd)
{
    auto& field = Field();
    // The listener notes the text before it rewrites it, so the nested call for "12" comes after
    // "123" in the trace. That call changes nothing more, as "12" is not longer than 2, and so the
    // nesting ends.
    field.OnChange(&field, [&](const std::string& text) {
        trace += text + " ";
        if (text.size() > 2)
            field.SetText("12"); // a listener may rewrite it
    });
    field.OnEndEdit(&field, [&](const std::string& text) { trace += "end:" + text + " "; });
    EXPECT_THROW(Type("1"), std::runtime_error) << "not pressed yet";
    Press("field");
    Type("12");
    Type("3");
    // The field holds "12" already, so this tells nobody; the next line does change the text, but
    // without a word to the listeners.
    field.SetText("12");
    field.SetSilently("9");
    PressKey(Key::Enter);
    EXPECT_EQ(std::exchange(trace, {}), "12 123 12 end:9 ");
    Press("field");
    Press("other");
    EXPECT_EQ(trace, "end:9 ");
}

TEST_F(Writing, HidesASecretAndWhatIsNotSettledYet)
{
    auto& field = Field("masked='true'");
    Press("field");
    Type("né");
    EXPECT_EQ(TextOf("field"), "••");
    PressKey(Key::SelectAll);
    PressKey(Key::Copy);
    EXPECT_EQ(ReadClipboard(), "");
    field.Object().Parent()->Destroy();

    auto& plain = Field("value='ab'");
    Press("field");
    PressKey(Key::End);
    // The false marks writing that is not settled: it is shown at the caret but is not part of the
    // text yet. The settled "하" then takes its place rather than following it.
    Input::Current().Send(Input::Written{"ㅎ", false});
    EXPECT_EQ(TextOf("field"), "abㅎ");
    EXPECT_EQ(plain.GetText(), "ab");
    Type("하");
    EXPECT_EQ(plain.GetText(), "ab하");
}

TEST_F(Writing, TabGoesFromFieldToFieldOfTheWindow)
{
    Show("<panel><input-field name='elsewhere' style='field'/>"
         "<panel component='Canvas'><input-field name='first' style='field'/><input-field name='closed' style='field'"
         " interactable='false' at='0 100'/><input-field name='hidden' style='field' active='false'/>"
         "<input-field name='last' style='field' at='0 200'/></panel></panel>");
    Press("first");
    // From the first field Tab passes over the one that is not interactable and the one that is
    // hidden, and from the last it returns to the first. The field outside the inner canvas is
    // never reached.
    for (auto const name : {"last", "first"}) {
        PressKey(Key::Tab);
        EXPECT_EQ(Input::Current().Edited()->Object().name, name);
    }
    // With the true Tab goes backwards, and from the first field that leads round to the last.
    Input::Current().Send(KeyPress{Key::Tab, true});
    Type("x");
    EXPECT_EQ(TextOf("last"), "x");
}

TEST_F(Writing, TheKeyboardLeavesAHiddenFieldAlone)
{
    Show("<panel component='Canvas'><input-field name='only' style='field'/></panel>");
    Press("only");
    auto const field = Input::Current().Edited();
    ASSERT_TRUE(field);
    // Tab now finds no field it could go to, not even the one it starts from, and has to cope with
    // that. Once the object is hidden as well, the editing must be over.
    field->SetInteractable(false);
    PressKey(Key::Tab);
    field->Object().SetActive(false);
    PressKey(Key::Tab);
    EXPECT_FALSE(Input::Current().Edited());
}
