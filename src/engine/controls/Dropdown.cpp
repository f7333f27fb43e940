#include "engine/controls/Dropdown.h"
#include "engine/Application.h"
#include "engine/controls/Canvas.h"
#include "engine/controls/FlatLayout.h"
#include "engine/Layout.h"

static Registered<Dropdown> registerDropdown{"Dropdown"};

static constexpr float listGap = 8;

void Dropdown::Awake()
{
    _item->Object().SetActive(false);
    _list->SetActive(false);
    ShowCaption();
}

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
        write(*_caption, _options[static_cast<std::size_t>(*_value)]);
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
    auto& around = Object().AddChild("around");
    around.size = {10000, 10000};
    around.Add<Canvas>().order = _list->Get<Canvas>() ? _list->Get<Canvas>()->order : 0;
    around.SetSiblingIndex(_list->SiblingIndex());
    around.Add<Button>().OnClick(this, [this] { Close(); });
    _made.emplace_back(&around);
}

// The list opens to where there is more room, and is never longer than that.
void Dropdown::Arrange()
{
    if (!IsOpen())
        return;
    auto const screen = Application::Current().Root().size;
    auto const world = Object().World();
    float const half = Object().Area().y / 2, scale = world.Scale().y;
    float const middle = world.Point({0, half * (1 - 2 * Object().pivot.y)}).y;
    _list->size.y = _list->fitted.y; // so that it says what it needs
    float const wanted = WantedSize(*_list, Object().Area().x).y;
    auto const roomBeyond = [&](float edge) { return (screen.y / 2 - edge) / scale - half - 2 * listGap; };
    float const below = roomBeyond(-middle), above = roomBeyond(middle);
    bool const opensUp = below < wanted && above > below;
    float const side = opensUp ? 1 : 0;
    _list->anchorMin = {0, side};
    _list->anchorMax = {1, side};
    _list->pivot = {0.5f, 1 - side};
    _list->position = {0, opensUp ? listGap : -listGap};
    _list->size.y = std::min(wanted, std::max(above, below));
}

void Dropdown::AddItem(int index)
{
    auto& item = Clone(*_item, *_item->Object().Parent());
    _made.emplace_back(&item.Object());
    item.Object().SetActive(true);
    for (auto& text : item.Object().GetBelow<Text>())
        write(*text, _options[static_cast<std::size_t>(index)]);
    item.OnClick(this, [this, index] {
        Close();
        SetValue(index);
    });
}
