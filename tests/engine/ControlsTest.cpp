#include "engine/controls/Dropdown.h"
#include "engine/controls/InputField.h"
#include "engine/controls/RowList.h"
#include "engine/controls/ScrollView.h"
#include "engine/controls/Slider.h"
#include "engine/controls/Text.h"
#include "engine/controls/Toggle.h"
#include "engine/controls/ToggleGroup.h"
#include "support/ScreenTest.h"

namespace {
class Controls : public ScreenTest {
protected:
    std::string Trace() { return std::exchange(trace, {}); }
    template <class T>
    T& Get(const char* name)
    {
        return *application->Root().Find(name)->Get<T>();
    }
    void Note(const char* name)
    {
        auto& toggle = Get<Toggle>(name);
        toggle.OnChange(&toggle, [this, name](bool on) { trace += std::string{name} + (on ? "+ " : "- "); });
    }

    std::string trace;
};

// Hears what happens on its object, as the components for sounds and logs do.
struct Listens : Component, PressListener {
    static inline std::string heard;
    void PointerClick(const PointerEvent&) override
    {
        auto const toggle = Object().Get<Toggle>();
        heard += toggle ? toggle->IsOn() ? "click+ " : "click- " : "click ";
    }
    void Selected() override { heard += "selected "; }
    void Deselected() override { heard += "deselected "; }
};
Registered<Listens> registerListens{"Listens"};
}

TEST_F(Controls, AGroupTurnsTheOthersOffFirst)
{
    Show(R"(<row component="ToggleGroup" name="group" gap="20">
        <toggle name="a" size="80" isOn="true"/><toggle name="b" size="80"/><toggle name="c" size="80"/></row>)");
    for (auto name : {"a", "b", "c"})
        Note(name);
    Press("b");
    EXPECT_EQ(Trace(), "a- b+ ");
    Press("b");
    EXPECT_EQ(Trace(), "b+ ") << "the last one stays on";
    Get<Toggle>("c").SetSilently(true);
    EXPECT_EQ(Trace(), "b- ") << "only its own event is left out";

    Get<ToggleGroup>("group").SetAllOff();
    EXPECT_EQ(Trace(), "c- ");
    Get<Toggle>("a").SetGroup({});
    Press("a");
    Press("c");
    EXPECT_EQ(Trace(), "a+ c+ ") << "a has left the group";

    Get<ToggleGroup>("group").SetAllowsAllOff(true);
    Press("c");
    EXPECT_EQ(Trace(), "c- ");
}

TEST_F(Controls, AValueFromCodeTellsOnlyOfARealChange)
{
    Show(R"(<panel><slider name="slider" size="400 60" largest="10" whole="true" value="4"/><toggle name="toggle"/>
        <dropdown name="dropdown"><text field="caption"/><panel field="list" active="false"><button field="item"/></panel>
        </dropdown></panel>)");
    auto& slider = Get<Slider>("slider");
    slider.OnChange(&slider, [&](float value) { trace += std::to_string(int(value)) + " "; });
    slider.SetValue(4.2f);
    slider.SetValue(99);
    slider.SetSilently(9);
    slider.SetRange(0, 10);
    slider.SetRange(0, 5);
    EXPECT_EQ(Trace(), "10 5 ");

    Note("toggle");
    auto& toggle = Get<Toggle>("toggle");
    toggle.SetIsOn(false);
    toggle.SetIsOn(true);
    toggle.SetSilently(false);
    EXPECT_EQ(Trace(), "toggle+ ");

    auto& dropdown = Get<Dropdown>("dropdown");
    dropdown.SetOptions({"x", "y"});
    dropdown.OnChange(&dropdown, [&](int value) { trace += std::to_string(value) + " "; });
    dropdown.SetValue(0);
    dropdown.SetValue(1);
    dropdown.SetSilently(0);
    EXPECT_EQ(Trace(), "1 ");
}

TEST_F(Controls, AButtonMayCloseOrDestroyItsOwnBox)
{
    Show(R"(<panel name="box" size="600"><button name="close" component="Listens" size="200"/></panel>)");
    Listens::heard.clear();
    auto& button = Get<Button>("close");
    button.OnClick(&button, [&] { application->Root().Find("box")->SetActive(false); });
    Press("close");
    EXPECT_FALSE(Sees("box"));
    EXPECT_EQ(Listens::heard, "selected ") << "what is hidden hears nothing more";

    application->Root().Find("box")->SetActive(true);
    button.RemoveAll();
    button.OnClick(&button, [&] { application->Root().Find("box")->Destroy(); });
    button.OnClick(&button, [&] { trace += "second"; });
    Press("close");
    EXPECT_FALSE(Sees("box"));
    EXPECT_EQ(Trace(), "second");
}

TEST_F(Controls, OthersOnTheSameObjectHearThePressAfterIt)
{
    Show(R"(<row><toggle name="a" component="Listens" size="80"/><button name="b" size="80"/>
        <button name="off" component="Listens" size="80" interactable="false"/></row>)");
    Listens::heard.clear();
    Press("a");
    Press("a");
    EXPECT_EQ(std::exchange(Listens::heard, {}), "selected click+ click- ");
    Press("b");
    Press("off");
    EXPECT_EQ(std::exchange(Listens::heard, {}), "deselected click ") << "what is off is never selected";
}

TEST_F(Controls, APlayerTouchesOnlyWhatIsInReach)
{
    struct {
        const char* what;
        const char* xml;
        bool isReached;
    } const cases[] = {
        {"plain", "<panel><button name='x' size='90'/></panel>", true},
        {"hidden", "<panel><panel active='false'><button name='x' size='90'/></panel></panel>", false},
        {"faded out", "<panel alpha='0'><button name='x' size='90'/></panel>", false},
        {"under a panel", "<panel><button name='x' size='90'/><box/></panel>", false},
        {"under a text", "<panel><button name='x' size='90'/><text text='words' size='300'/></panel>", true},
        {"under a blocker", "<panel><button name='x' size='90'/><blocker/></panel>", false},
        {"above by its canvas", "<panel><canvas order='2'><button name='x' size='90'/></canvas><box/></panel>", true},
        {"in a group that takes none", "<canvas-group takesPress='false'><button name='x' size='90'/></canvas-group>",
            false},
        {"clipped", "<clip size='200'><button name='x' size='90' at='300 0'/></clip>", false},
        {"off the screen", "<panel><button name='x' size='90' at='2000 0'/></panel>", false},
        {"turned and scaled",
            "<panel rotation='0 0 90' scale='0.5' at='400 0'><button name='x' size='300 90' at='400 0'/></panel>",
            true},
        {"a text on a button", "<button size='90'><text name='x' text='words'/></button>", true},
    };
    for (auto const& [what, xml, isReached] : cases) {
        auto& scene = Show(xml);
        auto const button = scene.GetBelow<Button>().front();
        button->OnClick(button, [&] { trace += "pressed"; });
        if (isReached)
            Press("x");
        else
            EXPECT_THROW(Press("x"), std::runtime_error) << what;
        EXPECT_EQ(Trace(), isReached ? "pressed" : "") << what;
        scene.Destroy();
    }
}

TEST_F(Controls, ADraggedListMovesAndPressesNothing)
{
    Show(R"(<scroll-view name="view" size="400 300"><column field="content">
        <button name="top" size="400 200"/><button size="400 200"/><button name="last" size="400 200"/></column>
        </scroll-view>)");
    auto& view = Get<ScrollView>("view");
    auto& top = Get<Button>("top");
    top.OnClick(&top, [&] { trace += "pressed"; });
    EXPECT_THROW(Press("last"), std::runtime_error) << "not in sight yet";
    EXPECT_EQ(view.NormalisedPosition().y, 1);
    Drag("top", {0, 500});
    Run(2);
    EXPECT_EQ(view.NormalisedPosition().y, 0);
    EXPECT_EQ(view.Velocity(), Vec2{});
    Press("last");
    EXPECT_EQ(Trace(), "");
    view.SetNormalisedPosition({0, 1});
    Press("top");
    EXPECT_EQ(Trace(), "pressed");
}

TEST_F(Controls, AFlungListGlidesOn)
{
    Show(R"(<scroll-view name="view" size="400 300"><panel field="content" size="0 9000"/></scroll-view>)");
    auto& view = Get<ScrollView>("view");
    using Kind = Input::Pointer::Kind;
    Input::Current().Send(Input::Pointer{Kind::Down, {0, 0}});
    for (float y = 50; y <= 200; y += 50) {
        Input::Current().Send(Input::Pointer{Kind::Move, {0, y}});
        Run(0.03);
    }
    float const before = view.NormalisedPosition().y;
    Input::Current().Send(Input::Pointer{Kind::Up, {0, 200}});
    Run(0.1);
    EXPECT_GT(view.Velocity().y, 500);
    Run(5);
    EXPECT_EQ(view.Velocity(), Vec2{});
    EXPECT_LT(view.NormalisedPosition().y, before - 0.03f);
}

TEST_F(Controls, ASliderFollowsThePointer)
{
    Show("<slider name='slider' style='slider'/>");
    auto& slider = Get<Slider>("slider");
    Drag("slider", {100, 0});
    EXPECT_NEAR(slider.Value(), 0.5f + 100.f / (480 - 64), 0.01f);
    Drag("slider", {900, 0});
    EXPECT_EQ(slider.Value(), 1);
    slider.SetInteractable(false);
    Drag("slider", {-100, 0});
    EXPECT_EQ(slider.Value(), 1);
}

TEST_F(Controls, ALongListKeepsFewRows)
{
    Show(R"(<scroll-view name="view" size="400 500"><row-list name="list" field="content">
        <button field="row" size="0 100" active="false"><text/></button></row-list></scroll-view>)");
    int filled = 0;
    Get<RowList>("list").Show(100000, [&](SceneObject& row, int index) {
        row.name = "row" + std::to_string(index);
        row.GetBelow<Text>().front()->SetText(row.name);
        ++filled;
    });
    Press("row4");
    EXPECT_EQ(TextOf("row4"), "row4");
    EXPECT_FALSE(Sees("row7"));
    Get<ScrollView>("view").SetNormalisedPosition({0, 0});
    Press("row99999");
    EXPECT_LE(Get<RowList>("list").Object().Children().size(), 8u);
    EXPECT_LE(filled, 13);
    Get<RowList>("list").Show(1, [&](SceneObject& row, int) { row.name = "only"; });
    Press("only");
    EXPECT_FALSE(Sees("row99999"));
}

TEST_F(Controls, AMenuClosesByAChoiceOrAPressBesideIt)
{
    Show("<panel><dropdown name='menu' style='dropdown'/><button name='other' size='100' at='-800 0'/></panel>");
    auto& menu = Get<Dropdown>("menu");
    menu.SetOptions({"one", "two", "three"});
    menu.OnChange(&menu, [&](int value) { trace += std::to_string(value); });
    Press("menu");
    EXPECT_THROW(Press("other"), std::runtime_error);
    Player{*application}.PressAt({-800, 0});
    EXPECT_FALSE(menu.IsOpen());
    Press("menu");
    auto const items = menu.Object().GetBelow<Button>(SceneObject::Which::Active);
    items.back()->Object().name = "third";
    Press("third");
    EXPECT_FALSE(menu.IsOpen());
    EXPECT_EQ(Trace(), "2");
    EXPECT_EQ(TextOf("caption"), "three");
}

TEST_F(Controls, AMenuStaysOnTheScreen)
{
    struct {
        const char* at;
        std::size_t options;
    } const cases[] = {{"0 550", 4}, {"0 -550", 4}, {"0 -100", 60}};
    for (auto [at, options] : cases) {
        auto& menu = Show("<dropdown name='menu' style='dropdown' at='" + std::string{at} + "'/>");
        menu.Get<Dropdown>()->SetOptions(std::vector<std::string>(options, "x"));
        Press("menu");
        auto const& list = *menu.Find("list");
        float const top = list.WorldPosition().y + list.Area().y * (1 - list.pivot.y);
        EXPECT_LE(top, 600) << at;
        EXPECT_GE(top - list.Area().y, -600) << at;
        EXPECT_GE(list.Area().y, 300) << at;
        menu.Destroy();
    }
}

TEST_F(Controls, TheBackKeyIsSeenForOneFrame)
{
    struct Watches : Component {
        int backs = 0;
        void Update() override { backs += Input::Current().Pressed(Key::Back); }
    };
    auto& watches = application->Scene().Add<Watches>();
    PressBack();
    Run(0.2);
    EXPECT_EQ(watches.backs, 1);
}
