/*
 * Builds small interface layouts from XML in a test screen, lets frames run, and compares where
 * each object came to lie with places worked out by hand. Layout is settled by the frames that
 * pass, so a test that changes a size, a text or a canvas runs the application again before it
 * looks at the result. The later tests go on to texts that measure themselves, the edges of the
 * device, canvases on a screen of other proportions, and styles that add parts to a node.
 */
#include "engine/controls/Button.h"
#include "engine/controls/Canvas.h"
#include "engine/controls/Text.h"
#include "engine/device/Device.h"
#include "support/ScreenTest.h"

namespace {
struct FlatLayout : ScreenTest {
    // Gives the lower left corner in world units, found by going back from the pivot by its share
    // of the size, with y growing upwards. Width and height are the object's own and leave out any
    // scale: a panel of 80 in a row scaled by 0.5 starts at -40 * 0.5 = -20 but is still reported
    // as 80 high.
    static Rect PlaceOf(const SceneObject& object)
    {
        auto const size = object.Area();
        auto const corner = object.World().Point(size * (Vec2{} - object.pivot));
        return {corner.x, corner.y, size.x, size.y};
    }
};
}

// Everything lies in a box of 400 by 300 around the middle of the screen.
TEST_F(FlatLayout, PutsEachChildInItsPlace)
{
    // The places follow from the box, which reaches from -200 to 200 and from -150 to 150. In the
    // first padded row x starts at -200 + 10 + 50 + 5 = -135. Padding of four numbers goes left,
    // top, right, bottom: in the column x ends at 200 - 30 = 170 and its top is at 150 - 20 - 50 -
    // 5 = 75. The first grid fits four cells, 4 * 90 + 3 * 10 = 390, so the fifth opens a second
    // line at 150 - 50 - 10 - 50 = 40.
    struct {
        const char* xml;
        Rect place; // of the object x
    } const cases[] = {
        {"<panel name='x'/>", {-200, -150, 400, 300}},
        {"<panel name='x' at='5 6'/>", {5, 6, 0, 0}},
        {"<panel name='x' anchor='top right' at='-10 -20' size='50 40'/>", {140, 90, 50, 40}},
        {"<panel name='x' anchor='wide bottom' size='-20 40'/>", {-190, -150, 380, 40}},
        {"<row padding='10' gap='5'><panel size='50'/><panel name='x' size='60 20'/></row>", {-135, -10, 60, 20}},
        {"<row along='end'><panel name='x' size='50'/><panel size='50'/></row>", {100, -25, 50, 50}},
        {"<row across='start'><panel size='50'/><panel name='x' size='0 50' grow='1'/></row>", {-150, 100, 350, 50}},
        {"<row across='stretch'><panel name='x' size='50 0'/></row>", {-200, -150, 50, 300}},
        {"<row><panel active='false' size='50'/><panel name='x' size='50'/></row>", {-200, -25, 50, 50}},
        {"<column padding='10 20 30 40' gap='5' across='end'><panel size='50'/><panel name='x' size='60 20'/></column>",
            {110, 55, 60, 20}},
        {"<column along='centre'><panel name='x' size='50'/></column>", {-25, -25, 50, 50}},
        {"<column name='x' anchor='centre' padding='10' gap='5'><panel size='50'/><panel size='80 30'/></column>",
            {-50, -52.5f, 100, 105}},
        {"<panel><row name='x' anchor='left'><panel size='50'/><panel size='80 30'/></row></panel>",
            {-200, -25, 130, 50}},
        {"<grid cell='90 50' gap='10'><panel/><panel/><panel/><panel/><panel name='x'/></grid>", {-200, 40, 90, 50}},
        {"<grid cell='90 50' columns='2' padding='10'><panel/><panel/><panel name='x'/></grid>", {-190, 40, 90, 50}},
        {"<grid cell='900 50'><panel/><panel name='x'/></grid>", {-200, 50, 900, 50}}, // narrower than one cell
        {"<row scale='0.5'><panel name='x' size='80'/></row>", {-100, -20, 80, 80}},
    };
    for (auto const& [xml, place] : cases) {
        auto& box = Show("<panel size='400 300'>" + std::string{xml} + "</panel>");
        Run(0.1);
        EXPECT_EQ(PlaceOf(*box.Find("x")), place) << xml;
        box.Destroy();
    }
}

TEST_F(FlatLayout, ATextTakesWhatItNeedsUntilItIsGivenASize)
{
    auto& panel = Show("<panel size='400 300'><text name='x' text='a'/></panel>");
    auto& object = *panel.Find("x");
    auto& text = *object.Get<Text>();
    text.SetText("some words");
    // The wanted width is already right before a frame has passed; only the object's size waits
    // for the next one.
    EXPECT_GT(text.PreferredWidth(), 100) << "at once";
    Run(0.1);
    EXPECT_FLOAT_EQ(object.size.x, text.PreferredWidth());
    text.fontSize = 64;
    text.SetText("some words more than fit into one line");
    Run(0.1);
    EXPECT_LE(object.size.x, 400);
    EXPECT_EQ(object.size.y, text.PreferredHeight());
    // 128 is twice the font size, so this height is only reached by a text that was broken into
    // lines within the 400 of its panel.
    EXPECT_GT(object.size.y, 128);
    // A size set from outside wins from now on, and the text no longer replaces it with what it
    // needs.
    object.size = {70, 30};
    Run(0.1);
    EXPECT_EQ(object.size, (Vec2{70, 30}));
}

TEST_F(FlatLayout, ALabelShrinksRatherThanLeaveItsButton)
{
    auto& button = Show("<button style='gold' icon='shop' text='A label that is much too long for a button'/>");
    Run(0.1);
    auto const& text = *button.GetBelow<Text>().front();
    auto const area = PlaceOf(text.Object());
    EXPECT_GE(area.x, -160);
    EXPECT_LE(area.Right(), 160);
    // Shrinking shows in the glyphs that were laid out, while fontSize keeps the size that was
    // asked for.
    EXPECT_LT(text.Lines().Glyphs().front().size, text.fontSize);
    EXPECT_LE(text.Lines().Size().x, area.width);
}

TEST_F(FlatLayout, LeavesOutWhatACameraCovers)
{
    // The edges are shares of the screen, which is 1920 by 1200 here: 0.1 * 1920 = 192 goes off at
    // the left and 0.05 * 1200 = 60 at the bottom.
    Device::Instance().unsafeEdges = {0.1f, 0, 0, 0.05f};
    auto& safe = Show("<safe-area/>");
    Run(0.1);
    EXPECT_EQ(PlaceOf(safe), (Rect{-960 + 192, -600 + 60, 1920 - 192, 1200 - 60}));
}

TEST_F(FlatLayout, ACanvasMayFillAScreenOfAnotherShape)
{
    // The screen is 2400 / 1920 = 1.25 times as wide as in the test above but just as high. Shrink
    // takes the larger ratio as its scale, which leaves an area of 2400 / 1.25 = 1920 by 1200 /
    // 1.25 = 960. Expand takes the smaller one, 1, and so gets the whole 2400 by 1200.
    application->Root().size = {2400, 1200};
    auto& canvas = Show("<canvas match='shrink'><panel name='x' size='100'/></canvas>");
    Run(0.1);
    EXPECT_EQ(canvas.Area(), (Vec2{1920, 960}));
    EXPECT_EQ(canvas.World().Scale().x, 1.25f);
    canvas.Get<Canvas>()->match = ScreenMatch::Expand;
    Run(0.1);
    EXPECT_EQ(canvas.Area(), (Vec2{2400, 1200}));
}

// The sheet's own entry "gold" takes a text and an icon.
TEST_F(FlatLayout, AStyleGivesPartsToItsNodes)
{
    // The object that was built dies at the end of the call, so the text has to leave as a string
    // of its own.
    auto const text = [&](const std::string& xml) {
        auto const object = BuildLayoutText(xml);
        auto const texts = object->GetBelow<Text>();
        return texts.empty() ? "none" : texts.front()->GetText();
    };
    EXPECT_EQ(text("<button style='gold' text='Play'/>"), "Play");
    EXPECT_EQ(text("<button style='gold' icon='play'/>"), "none");
    // An icon, a style, a $ value or an attribute that leads nowhere stops the build instead of
    // being passed over.
    EXPECT_THROW(text("<button style='gold' icon='nothing'/>"), std::runtime_error);
    EXPECT_THROW(text("<button style='none'/>"), std::runtime_error);
    EXPECT_THROW(text("<button style='gold' colour='$none'/>"), std::runtime_error);
    EXPECT_THROW(text("<button style='gold' unknown='1'/>"), std::runtime_error);
}
