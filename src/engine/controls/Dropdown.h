#pragma once
#include "engine/controls/Button.h"
#include "engine/controls/Text.h"

// A press opens "list", which shows a copy of "item" for each option until one is chosen or something else is pressed.
class Dropdown final : public Selectable {
public:
    int Value() const { return _value; } // the place of the chosen option
    void SetValue(int value); // tells the listeners only if it really changes
    void SetSilently(int value);
    const std::vector<std::string>& Options() const { return _options; }
    void SetOptions(std::vector<std::string> options);

    // How options are written, where plain texts will not do.
    std::function<void(Text&, const std::string& option)> write
        = [](Text& text, const std::string& option) { text.SetText(option); };

    void OnChange(Ref<const Living> owner, std::function<void(int)> run) { _change.Add(owner, std::move(run)); }
    void RemoveAll() { _change.Clear(); }

    bool IsOpen() const;
    void Open();
    void Close();

    void Awake() override;
    void OnDisable() override;
    void Arrange() override;
    void PointerClick(const PointerEvent& event) override;

private:
    void ShowCaption();
    void AddSurroundings();
    void AddItem(int index);

    Field<Text> _caption{this, "caption"};
    Field<SceneObject> _list{this, "list"};
    Field<Button> _item{this, "item"}; // the text in it shows the option
    Setting<int> _value{this, "value"};
    std::vector<std::string> _options;
    std::vector<Ref<SceneObject>> _made; // while the list is open
    Handlers<int> _change;
};
