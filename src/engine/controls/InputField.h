#pragma once
#include "engine/controls/Selectable.h"
#include "engine/controls/Text.h"

class TextMarks;
struct KeyPress;

// A line, or several, that the player writes. Editing begins with a press, and ends with Enter or a press elsewhere.
// Tab goes on to the next field of the window, and with Shift back. The text moves within its parent, so that the
// cursor stays in sight.
class InputField final : public Selectable, public DragListener {
public:
    using Listener = std::function<void(const std::string& text)>;

    const std::string& GetText() const { return _value; }
    void SetText(const std::string& text); // tells the listeners only if it really changes; they may set it again
    void SetSilently(const std::string& text);
    std::size_t Length() const; // in characters
    bool IsFull() const; // holds as many characters as its limit allows

    void OnChange(Ref<const Living> owner, Listener run) { _change.Add(owner, std::move(run)); }
    void OnEndEdit(Ref<const Living> owner, Listener run) { _endEdit.Add(owner, std::move(run)); }
    // Enter, right after the editing has ended.
    void OnSubmit(Ref<const Living> owner, Listener run) { _submit.Add(owner, std::move(run)); }
    void RemoveAll();

    bool Editing() const { return _editing; }
    void BeginEdit();
    void EndEdit();

    // What the keyboard brings while it is edited.
    void Write(const std::string& text);
    void Compose(const std::string& text); // not settled yet by the input method
    void Press(const KeyPress& key);

    void Awake() override;
    void OnDisable() override { EndEdit(); }
    void PointerDown(const PointerEvent& event) override;
    bool Drags(Vec2) const override { return _editing; }
    void Drag(const PointerEvent& event) override;
    void Selected() override { BeginEdit(); }
    void Deselected() override { EndEdit(); }
    void Arrange() override;

private:
    bool Takes(char letter) const;
    std::string Allowed(const std::string& text, std::string_view others) const;
    void Replace(std::size_t from, std::size_t to, const std::string& text);
    void ReplaceSelection(const std::string& text) { Replace(SelectionStart(), SelectionEnd(), text); }
    std::size_t SelectionStart() const { return std::min(_cursor, _anchor); }
    std::size_t SelectionEnd() const { return std::max(_cursor, _anchor); }
    std::string Selection() const { return _value->substr(SelectionStart(), SelectionEnd() - SelectionStart()); }
    void MoveTo(std::size_t cursor, bool selects);
    void GoToNext(int step);
    std::size_t Beside(std::size_t byte, int step) const;

    std::string Shown() const;
    std::size_t ShownByte(std::size_t byte) const;
    std::size_t ByteAt(Vec2 pointer) const;
    void KeepCursorInSight();

    Field<Text> _text{this, "text"};
    OptionalField<SceneObject> _hint{this, "hint"}; // shown while it is empty
    Setting<std::string> _value{this, "value"};
    Setting<int> _limit{this, "limit"}, _mostBytes{this, "mostBytes"}; // characters, and their bytes; 0: no limit
    Setting<bool> _masked{this, "masked"}, _digits{this, "digits"}, _lines{this, "lines"};
    Ref<TextMarks> _marks;
    std::string _composed;
    std::size_t _cursor = 0, _anchor = 0; // bytes; what lies between them is selected
    bool _editing = false;
    Handlers<const std::string&> _change, _endEdit, _submit;
};
