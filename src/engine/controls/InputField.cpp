/*
 * Edits a text held as bytes, in which one letter may take several; the cursor and the anchor are
 * byte positions in the value, not in what is shown. Typing, pasting and deleting go through
 * Replace, which filters by Allowed and ends in SetText, and that tells the listeners. Arrange
 * then puts Shown into the text, turns the positions into shown ones for the marks, and moves the
 * text to keep the cursor in sight. Awake has to come before Arrange, as it makes the marks.
 */
#include "engine/controls/InputField.h"
#include "engine/controls/Canvas.h"
#include "engine/controls/TextMarks.h"
#include "engine/input/Clipboard.h"
#include "engine/input/Input.h"
#include "engine/Layout.h"
#include "engine/text/Letters.h"

static Registered<InputField> registerInputField{"InputField"};

static constexpr std::string_view maskSign = "\u2022";
static constexpr float cursorRoom = 8;

// Expects a position before the end of the text, since it steps on at least once.
static std::size_t NextLetter(std::string_view text, std::size_t byte)
{
    do
        ++byte;
    while (byte < text.size() && ContinuesLetter(text[byte]));
    return byte;
}

// At 0 it stays at 0, so Backspace at the start removes nothing.
static std::size_t LetterBefore(std::string_view text, std::size_t byte)
{
    while (byte > 0 && ContinuesLetter(text[--byte])) { }
    return byte;
}

static std::size_t CountLetters(std::string_view text)
{
    // Each letter has one byte that does not continue another, so those are counted.
    return text.size() - static_cast<std::size_t>(std::ranges::count_if(text, ContinuesLetter));
}

bool InputField::Takes(char letter) const
{
    if (_digits)
        return letter >= '0' && letter <= '9';
    // Without the cast, the bytes of longer letters would be negative where char is signed, and be
    // refused like control signs.
    return static_cast<unsigned char>(letter) >= ' ' || (letter == '\n' && _lines);
}

std::size_t InputField::Length() const { return CountLetters(*_value); }

bool InputField::IsFull() const { return _limit > 0 && Length() >= static_cast<std::size_t>(_limit); }

// As much of a text as may stand beside the others.
std::string InputField::Allowed(const std::string& text, std::string_view others) const
{
    // Letters that are not taken are left out and the walk goes on, but the first one beyond a
    // limit ends it. With digits only, "1a2" gives "12"; with a limit of 5 beside "abc", "xyz"
    // gives "xy".
    std::string allowed;
    auto letters = CountLetters(others);
    for (std::size_t at = 0, next; at < text.size(); at = next) {
        next = NextLetter(text, at);
        if (!Takes(text[at]))
            continue;
        // Counts the whole next letter, so that the byte limit never cuts one in two.
        auto const bytes = others.size() + allowed.size() + next - at;
        if ((_limit > 0 && letters >= static_cast<std::size_t>(_limit))
            || (_mostBytes > 0 && bytes > static_cast<std::size_t>(_mostBytes)))
            break;
        allowed.append(text, at, next - at);
        ++letters;
    }
    return allowed;
}

void InputField::SetSilently(const std::string& text)
{
    _value = Allowed(text, {});
    auto cursor = std::min(_cursor, _value->size());
    // The new text may have a longer letter where the cursor stood, so it goes back to where that
    // letter begins.
    while (cursor > 0 && cursor < _value->size() && ContinuesLetter((*_value)[cursor]))
        --cursor;
    MoveTo(cursor, false);
}

void InputField::SetText(const std::string& text)
{
    // Compared after the filtering, so a text that comes down to the old value tells nobody.
    auto const before = *_value;
    SetSilently(text);
    auto const now = *_value; // a listener may change it meanwhile
    if (now != before)
        _change(now);
}

void InputField::RemoveAll()
{
    _change.Clear();
    _endEdit.Clear();
    _submit.Clear();
}

void InputField::Awake() { _marks = &_text->Object().Add<TextMarks>(); }

void InputField::BeginEdit()
{
    if (_editing || !Active() || !Interactable())
        return;
    // Set before selecting: should that call Selected, the BeginEdit in it returns at once.
    _editing = true;
    MoveTo(_value->size(), false);
    Input::Current().Select(&Object());
}

void InputField::EndEdit()
{
    // The flag is cleared first, so that a further call through Deselected or OnDisable does
    // nothing and the listeners hear of the end once.
    if (!std::exchange(_editing, false))
        return;
    _composed.clear();
    if (Input::Current().Selected() == &Object())
        Input::Current().Select({});
    auto const text = *_value;
    _endEdit(text);
}

void InputField::Replace(std::size_t from, std::size_t to, const std::string& text)
{
    auto const before = _value->substr(0, from), after = _value->substr(to);
    auto const added = Allowed(text, before + after);
    // Must be set before SetText, which takes the cursor from here and drops the selection.
    // Replacing bytes 1 to 3 of "hello" by "a" gives "halo" with the cursor at 2.
    _cursor = from + added.size();
    SetText(before + added + after);
}

void InputField::Write(const std::string& text)
{
    _composed.clear();
    ReplaceSelection(text);
}

void InputField::Compose(const std::string& text)
{
    // Only the first piece of a composition removes the selection. The composed text stays outside
    // the value until Write brings the settled one.
    if (!text.empty() && _composed.empty())
        ReplaceSelection({});
    _composed = text;
}

void InputField::MoveTo(std::size_t cursor, bool selects)
{
    _cursor = cursor;
    if (!selects)
        _anchor = cursor;
    // There are no marks yet if the text is set before Awake.
    if (_marks)
        _marks->Rest();
}

// Signs that share one place on the screen are passed together.
std::size_t InputField::Beside(std::size_t byte, int step) const
{
    auto const& lines = _text->Lines();
    auto const start = lines.Caret(ShownByte(byte));
    // At the end in the direction of the step the byte comes back unchanged, so Delete at the end
    // removes nothing.
    std::size_t const end = step > 0 ? _value->size() : 0;
    while (byte != end) {
        // A step of -1 becomes the largest unsigned number, and adding that wraps round to one
        // less.
        byte += static_cast<std::size_t>(step);
        if (byte == _value->size() || (!ContinuesLetter((*_value)[byte]) && !(lines.Caret(ShownByte(byte)) == start)))
            break;
    }
    return byte;
}

void InputField::Press(const KeyPress& key)
{
    bool const hasSelection = _cursor != _anchor;
    switch (key.key) {
    case Key::Left:
        return MoveTo(Beside(_cursor, -1), key.shift);
    case Key::Right:
        return MoveTo(Beside(_cursor, 1), key.shift);
    case Key::Home:
    case Key::Up:
        return MoveTo(0, key.shift);
    case Key::End:
    case Key::Down:
        return MoveTo(_value->size(), key.shift);
    case Key::Backspace:
        // Takes away a single letter, while Delete removes everything up to the next place of the
        // cursor on the screen.
        return hasSelection ? ReplaceSelection({}) : Replace(LetterBefore(*_value, _cursor), _cursor, {});
    case Key::Delete:
        return hasSelection ? ReplaceSelection({}) : Replace(_cursor, Beside(_cursor, 1), {});
    case Key::SelectAll:
        _anchor = 0;
        return MoveTo(_value->size(), true);
    case Key::Copy:
    case Key::Cut:
        if (_masked)
            return; // a secret stays here
        WriteClipboard(Selection());
        return key.key == Key::Cut ? ReplaceSelection({}) : void();
    case Key::Paste:
        return Write(ReadClipboard());
    case Key::Enter:
        if (_lines)
            return Write("\n");
        // Ends the editing first, so that the end-edit listeners run before those of the submit.
        EndEdit();
        return _submit(std::string{*_value});
    case Key::Tab:
        return GoToNext(key.shift ? -1 : 1);
    case Key::Back:
        return;
    }
}

// From the last one it goes to the first again.
void InputField::GoToNext(int step)
{
    auto window = &Object();
    while (window->Parent() && !window->Get<Canvas>())
        window = window->Parent();
    auto fields = window->GetBelow<InputField>(SceneObject::Which::Active);
    // This field stays in even when it is not interactable, because its position in the list is
    // looked up next.
    std::erase_if(fields, [this](auto& field) { return field.Get() != this && !field->Interactable(); });
    auto const own = std::ranges::find(fields, Ref<InputField>{this}) - fields.begin();
    auto const count = std::ssize(fields);
    // Adding the count keeps the number from going below zero: back from the first of 3 is (0 - 1
    // + 3) % 3 = 2.
    Input::Current().Select(&fields[static_cast<std::size_t>((own + step + count) % count)]->Object());
}

void InputField::PointerDown(const PointerEvent& event)
{
    // Comes first, so that if editing begins in it, with the cursor at the end, the cursor still
    // moves to the press.
    Selectable::PointerDown(event);
    if (_editing)
        MoveTo(ByteAt(event.at), false);
}

void InputField::Drag(const PointerEvent& event) { MoveTo(ByteAt(event.at), true); }

// What is shown differs from the value while it is masked, and while an input method composes.
std::string InputField::Shown() const
{
    if (!_masked)
        return _value->substr(0, _cursor) + _composed + _value->substr(_cursor);
    // One sign for each letter; a composed text is not shown here.
    std::string shown;
    for (auto count = CountLetters(*_value); count > 0; --count)
        shown += maskSign;
    return shown;
}

std::size_t InputField::ShownByte(std::size_t byte) const
{
    if (_masked)
        return CountLetters(std::string_view{*_value}.substr(0, byte)) * maskSign.size();
    // The cursor itself lands behind the composed text: with the cursor at 2 and 3 composed bytes,
    // byte 1 stays 1 and byte 2 becomes 5.
    return byte < _cursor ? byte : byte + _composed.size();
}

std::size_t InputField::ByteAt(Vec2 pointer) const
{
    auto const& object = _text->Object();
    auto const size = object.Area();
    Rect const area{-size.x * object.pivot.x, -size.y * object.pivot.y, size.x, size.y};
    auto const shown = _text->Lines().ByteAt(object.World().Inverse().Point(pointer).Flat() - _text->TopLeft(area));
    std::size_t byte = 0;
    // Undoes ShownByte by walking letter by letter, so the result is the start of a letter or the
    // end. A press within the composed text gives the cursor.
    while (byte < _value->size() && ShownByte(byte) < shown)
        byte = NextLetter(*_value, byte);
    return byte;
}

void InputField::Arrange()
{
    // Has to come before KeepCursorInSight, which measures the lines of this text.
    _text->SetText(Shown());
    if (_hint)
        _hint->SetActive(_value->empty() && _composed.empty());
    _marks->shown = _editing;
    _marks->cursor = ShownByte(_cursor);
    // While composing nothing is marked as selected.
    _marks->anchor = _composed.empty() ? ShownByte(_anchor) : _marks->cursor;
    KeepCursorInSight();
}

// One line runs on to the right, several run on below.
void InputField::KeepCursorInSight()
{
    auto& text = _text->Object();
    auto const view = text.Parent()->Area();
    // Hung from the upper left corner of its parent, the text moves by a negative x and a positive
    // y.
    text.anchorMin = text.anchorMax = text.pivot = {0, 1};
    text.size = {view.x, std::max(view.y, _text->PreferredHeight())};
    if (!_lines)
        text.size = {std::max(view.x, _text->PreferredWidth() + cursorRoom), view.y};
    auto const caret =
        _text->TopLeft({0, -text.size.y, text.size.x, text.size.y}) + _text->Lines().Caret(_marks->cursor);
    // Not below zero on either side, as the text was made at least as large as the view; the
    // clamps below rely on that.
    auto const hidden = text.size - view;
    float const height = _text->Lines().Lines().front().height;
    // Moves no further than needed. In a view of 100, a caret at 150 gives 150 - 100 + 8 = 58,
    // which shows it at 92; one hidden on the left pulls the text back.
    float const right = std::min(std::max(-text.position.x, caret.x - view.x + cursorRoom), caret.x - cursorRoom);
    float const down = std::min(std::max(text.position.y, height - caret.y - view.y), -caret.y);
    text.position = {-std::clamp(right, 0.f, hidden.x), std::clamp(down, 0.f, hidden.y)};
}
