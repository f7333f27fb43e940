#include "engine/controls/Dropdown.h"
#include "engine/Layout.h"

static Registered<Dropdown> registerDropdown{"Dropdown"};

void Dropdown::Start() { ShowCaption(); }
void Dropdown::OnDisable() { Close(); }

void Dropdown::SetSilently(int value)
{
    _value = std::clamp(value, 0, std::max(0, static_cast<int>(_options.size()) - 1));
    ShowCaption();
}

void Dropdown::SetValue(int value)
{
    int const before = _value;
    SetSilently(value);
    if (_value != before)
        _change(_value);
}

void Dropdown::SetOptions(std::vector<std::string> options)
{
    _options = std::move(options);
    Close();
    SetSilently(_value);
}

void Dropdown::ShowCaption()
{
    if (_value < static_cast<int>(_options.size()))
        _caption->SetText(_options[static_cast<std::size_t>(*_value)]);
}

bool Dropdown::IsOpen() const { return _list->SelfActive(); }

void Dropdown::PointerClick(const PointerEvent&)
{
    if (Interactable())
        IsOpen() ? Close() : Open();
}

void Dropdown::Open()
{
    if (IsOpen() || _options.empty())
        return;
    AddSurroundings();
    for (int i = 0; i < static_cast<int>(_options.size()); ++i)
        AddItem(i);
    _list->SetActive(true);
}

void Dropdown::Close()
{
    for (auto& object : _made)
        if (object)
            object->Destroy();
    _made.clear();
    _list->SetActive(false);
}

// A press beside the open list closes it and does nothing else.
void Dropdown::AddSurroundings()
{
    auto& around = _list->AddChild("around");
    around.SetSiblingIndex(0);
    around.size = {10000, 10000};
    around.Add<Button>().OnClick(this, [this] { Close(); });
    _made.emplace_back(&around);
}

void Dropdown::AddItem(int index)
{
    auto& item = Clone(*_item, *_item->Object().Parent());
    _made.emplace_back(&item.Object());
    item.Object().SetActive(true);
    for (auto& text : item.Object().GetBelow<Text>())
        text->SetText(_options[static_cast<std::size_t>(index)]);
    item.OnClick(this, [this, index] {
        Close();
        SetValue(index);
    });
}
