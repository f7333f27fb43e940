/*
 * Checks widgets that take their place, size or look from something outside them: the screen, a
 * camera, data tables, other toggles or a text. Each test builds a small layout with Show(),
 * changes the outside thing and reads back positions, sprites or states. Where Run(0.1) comes
 * before the reading, the widget gets time to notice the change; elsewhere the result must be
 * there at once.
 */
#include "data/SomeRows.h"
#include "data/tables/GameModeTable.h"
#include "data/tables/GameRoomTable.h"
#include "engine/After.h"
#include "engine/controls/Canvas.h"
#include "engine/controls/InputField.h"
#include "engine/controls/Toggle.h"
#include "support/ScreenTest.h"
#include "ui/widgets/BalanceImage.h"
#include "ui/WindowEvents.h"

namespace Brenvik::Dalmora {

using Widgets = ScreenTest;

TEST_F(Widgets, AWideScreenMovesWhatHangsAtItsSides)
{
    // The second screen is a tenth wider than the first: the canvas already shrinks, but the
    // anchored panels have not moved. On the widest one both go inwards, so the right one moves by
    // a negative amount.
    struct {
        Vec2 screen;
        float left, right;
        ScreenMatch match;
    } const cases[] = {
        {{1920, 1200}, 0, 0, ScreenMatch::Expand},
        {{1920 * 1.1f, 1200}, 0, 0, ScreenMatch::Shrink},
        {{2844.4f, 1200}, 26.96f, -26.96f, ScreenMatch::Shrink},
    };
    for (auto const& [screen, left, right, match] : cases) {
        // Set before Show, as the panels are built anew for each screen and read without letting
        // time pass.
        application->Root().size = screen;
        EXPECT_NEAR(Show("<panel component='ResolutionAnchors' anchor='left'/>").position.x, left, 0.1);
        EXPECT_NEAR(Show("<panel component='ResolutionAnchors' anchor='right'/>").position.x, right, 0.1);
        auto const& canvas = Show("<panel component='Canvas ReferenceCanvasScaler' matchMode='shrinkHorizontal'/>");
        EXPECT_EQ(*canvas.Get<Canvas>()->match, match) << screen.x;
    }
}

TEST_F(Widgets, WhatIsLargerOnPhonesStillFillsTheScreen)
{
    // The scales fit the screen's width divided by its height and by 1.6, kept between 1 and 1.3.
    // 2133 / 1200 / 1.6 is 1.111; 1920 / 1440 / 1.6 is 0.83 and gives 1; 2597 / 1200 / 1.6 is 1.35
    // and gives 1.3.
    struct {
        Vec2 screen;
        float scale;
    } const cases[] = {{{1920, 1200}, 1}, {{1920, 1440}, 1}, {{2133, 1200}, 1.111f}, {{2597, 1200}, 1.3f}};
    // One page serves all screens, so the scale has to follow a change and not just the first
    // size.
    auto& page = Show("<panel anchor='fill'><panel name='larger' component='LargerOnPhones'>"
                      "<panel name='corner' size='0 0' anchor='top right'/></panel></panel>");
    for (auto const& [screen, scale] : cases) {
        application->Root().size = screen;
        Run(0.1);
        EXPECT_NEAR(page.Find("larger")->scale.x, scale, 0.01) << screen.x;
        // Positions count from the middle of the screen, so its corner is at half its size. The
        // enlarged panel has to be made smaller first to end there: 2133 / 1.111 is 1920 wide
        // before scaling.
        EXPECT_NEAR(page.Find("corner")->WorldPosition().x, screen.x / 2, 0.5) << screen.x;
        EXPECT_NEAR(page.Find("corner")->WorldPosition().y, screen.y / 2, 0.5) << screen.x;
    }
}

TEST_F(Widgets, APanelStandsWhereTheCameraSeesItsThing)
{
    // The camera sees 16 x 10 units of the plane at the origin.
    auto& table = Show("<panel anchor='fill'><scene-view anchor='fill'/><camera at='0 0 10' fieldOfView='53.13'/>"
                       "<model name='chair' at='3 2 0'/><panel component='Canvas' anchor='fill'>"
                       "<panel component='SafeArea'><panel name='seat' size='10 10' anchor='top left'"
                       " component='RectTransformFromWorld' worldTransform='chair'/>"
                       "<panel name='plate' size='10 10' component='RectTransformFromWorld' worldTransform='chair'"
                       " offset='900 -20' margin='100'/></panel></panel></panel>");
    // The chair is 3 units right of and 2 above the middle, at 120 pixels a unit, hence 360 and
    // 240. That is 1200 / 10 on the wide screen and 1920 / 16 on the tall one: the 16 x 10 units
    // stay in view and the extra room shows more around them.
    struct {
        Vec2 screen, place;
    } const cases[] = {{{1920, 1200}, {360, 240}}, {{2600, 1200}, {360, 240}}, {{1920, 1600}, {360, 240}}};
    for (auto const& [screen, place] : cases) {
        application->Root().size = screen;
        Run(0.1);
        auto const seen = table.Find("seat")->WorldPosition();
        EXPECT_NEAR(seen.x, place.x, 0.1) << screen.x;
        EXPECT_NEAR(seen.y, place.y, 0.1) << screen.x;
        auto const beside = table.Find("plate")->WorldPosition();
        // The offset would put the plate at 360 + 900 = 1260, past the margin in all three cases.
        // It is held at 860 on the screens 1920 wide and at 1200 on the one 2600 wide.
        EXPECT_NEAR(beside.x, std::min(place.x + 900, screen.x / 2 - 100), 0.1) << "on the screen";
        EXPECT_NEAR(beside.y, place.y - 20, 0.1);
    }
}

TEST_F(Widgets, ARoomShowsWhatIsPlayedFor)
{
    // A room leads to its mode and the mode to the kind of goods. Rooms 20 and 21 share mode 2,
    // and only their own playQPType tells qp from sqp. Mode 3 has a kind without a sprite, and
    // room 99 does not exist; both leave the image as it was.
    SomeRows<Table::GameModeTable>("id,gamePlayGoodsType\n1,6\n2,8\n3,7\n");
    SomeRows<Table::GameRoomTable>("id,gameModeId,playQPType\n10,1,0\n20,2,0\n21,2,1\n30,3,0\n");
    auto& object = Show("<image size='9' sprite='crest' component='BalanceImage' chip='chip_gold' qp='qp' sqp='sqp'/>");
    auto const shown = [&](int room) {
        // Put back each time, so that "crest" in the result means untouched and not left over from
        // the room before.
        object.Get<Image>()->sprite = FindSprite("crest");
        object.Get<BalanceImage>()->SetImage(eGameCategory::CATEGORY_TEENPATTI, room);
        return *object.Get<Image>()->sprite;
    };
    struct {
        int room;
        const char* sprite;
    } const cases[] = {{10, "chip_gold"}, {20, "qp"}, {21, "sqp"}, {30, "crest"}, {99, "crest"}};
    for (auto [room, sprite] : cases)
        EXPECT_EQ(shown(room), FindSprite(sprite)) << room;
}

TEST_F(Widgets, PressesAreCounted)
{
    std::string log;
    After<CountedPress>().Add(
        &application->Root(), [&](auto& press) { log += std::to_string(static_cast<int>(press.button)) + " "; });
    Show("<row gap='9'><button name='shop' size='90' component='ButtonLog' logType='28'/>"
         "<toggle name='tab' size='90' component='ToggleLog' logType='25'/></row>");
    for (auto name : {"shop", "shop", "tab", "tab"})
        Press(name);
    // The button counts each press. The toggle counts only when it goes on, so the second press on
    // "tab", which turns it off, adds nothing.
    EXPECT_EQ(log, "28 28 25 ");
}

TEST_F(Widgets, TabsBeginWithTheFirst)
{
    auto& tabs = Show("<row gap='9' component='ToggleGroup ToggleGroupAssist'>"
                      "<toggle name='first' field='_baseToggle' size='90'/><toggle name='second' size='90'/></row>");
    auto const isOn = [&](const char* name) { return tabs.Find(name)->Get<Toggle>()->IsOn(); };
    EXPECT_TRUE(isOn("first"));
    Press("second");
    EXPECT_FALSE(isOn("first"));
    // Switching the row off and on forgets the choice: the toggle named as `_baseToggle` is on
    // again, not the one pressed last.
    tabs.SetActive(false);
    tabs.SetActive(true);
    EXPECT_TRUE(isOn("first"));
    EXPECT_FALSE(isOn("second"));
}

TEST_F(Widgets, APanelIsAsWideAsItsText)
{
    auto& panel = Show("<panel size='1 50' component='WidthText'><text field='_text'/></panel>");
    auto& text = *panel.GetBelow<Text>()[0];
    Run(0.1);
    // Without a text only the fixed 15 are left; the width of 1 in the layout is replaced.
    EXPECT_EQ(panel.size.x, 15);
    text.SetText("wider");
    Run(0.1);
    EXPECT_EQ(panel.size.x, text.PreferredWidth() + 15);
}

}
