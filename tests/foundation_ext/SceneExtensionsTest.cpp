/*
 * Checks the helper functions that change or read one part of a scene object, a colour or a
 * control while the rest stays as it was. The fixture's tests build a small tree under
 * application->Scene(), call a helper and compare fields with numbers worked out by hand. World
 * space helpers are tried below a moved and turned parent, where a mix-up with local space would
 * show. Quaternions and swizzles need no application and run as plain tests.
 */
#include "engine/controls/Image.h"
#include "engine/device/Device.h"
#include "engine/models/Model.h"
#include "foundation/Errors.h"
#include "foundation_ext/engine/ColourExtensionMethods.h"
#include "foundation_ext/engine/ControlExtensionMethods.h"
#include "foundation_ext/engine/RectTransformExtensionMethods.h"
#include "foundation_ext/engine/SceneObjectExtensionMethods.h"
#include "foundation_ext/engine/Swizzle.h"
#include "foundation_ext/engine/TransformExtensionMethods.h"
#include "support/ScreenTest.h"

using namespace Orvo::ExtensionMethods::Engine;

// Takes the length of the difference, so 1e-3 bounds the distance and not each component. Euler
// angles are compared as plain numbers too: 359 and -1 degrees would count as different.
static void ExpectNear(Vec3 is, Vec3 should)
{
    EXPECT_LT((is - should).Length(), 1e-3f) << is.x << ' ' << is.y << ' ' << is.z;
}

class SceneExtensions : public ScreenTest { };

TEST_F(SceneExtensions, ChangeSomePartsOfAPlaceAndKeepTheOthers)
{
    auto& parent = application->Scene().AddChild("parent");
    auto& object = parent.AddChild("object");
    auto& other = application->Scene().AddChild("other");
    // Moved and turned by 90 degrees, so that the local and the world place of the child differ.
    parent.position = {10, 0, 0};
    parent.rotation = {0, 90, 0};
    SetLocalPosition(object, 5, 6, 7);
    SetLocalPositionYZ(object, 8, 9);
    EXPECT_EQ(object.position, (Vec3{5, 8, 9}));
    // The second number of the pair goes to z, not to y: {5, 8, 9} becomes {1, 8, 2}.
    SetLocalPositionXZ(object, Vec2{1, 2});
    EXPECT_EQ(object.position, (Vec3{1, 8, 2}));
    SetPosition(object, 5, 6, 7);
    // World y must stay 6, although the parent's turn mixes x and z.
    SetPositionXZ(object, 1, 2);
    ExpectNear(object.WorldPosition(), {1, 6, 2});
    SetPosition(other, object);
    ExpectNear(other.position, {1, 6, 2});
    // Copies the local numbers as they stand, so the two objects end up at different world places.
    SetLocalPosition(other, object);
    ExpectNear(other.position, object.position);

    SetLocalScale(object, Vec3{1, 2, 4});
    SetLocalScaleYZ(object, 3);
    EXPECT_EQ(object.scale, (Vec3{1, 3, 3}));
    SetLocalScale(object, 2);
    EXPECT_EQ(object.scale, (Vec3{2, 2, 2}));

    SetEulerAngles(object, 0, 0, 0);
    // The parent already adds 90, so the object needs -90 of its own to have no turn in the world.
    ExpectNear(object.rotation, {0, -90, 0});
    SetEulerAnglesY(object, 30);
    ExpectNear(RotationOf(object).ToEuler(), {0, 30, 0});
    SetRotation(other, object);
    ExpectNear(other.rotation, {0, 30, 0});
}

TEST(Quaternions, TurnLikeTheObjectsOfTheTree)
{
    for (Vec3 const angles : {Vec3{10, 20, 30}, Vec3{-80, 5, 170}, Vec3{0, 90, 0}}) {
        auto const turn = Quaternion::FromEuler(angles);
        // No shift and a scale of 1 leave the rotation alone in the matrix, so both ways of
        // turning must agree.
        auto const pose = Matrix::Pose({}, angles, {1, 1, 1});
        ExpectNear(turn.Turn({1, 2, 3}), pose.Direction({1, 2, 3}));
        ExpectNear(turn.Inverse().Turn(turn.Turn({1, 2, 3})), {1, 2, 3});
        ExpectNear(turn.ToEuler(), angles);
    }
    // Each direction is 3 long, as 1 + 4 + 4 = 9 for the first, so the turned {0, 0, 3} must match
    // it whole. Straight up and down are special cases: parallel to an up vector along y, they
    // leave no side axis to derive from it.
    for (Vec3 const direction : {Vec3{1, 2, 2}, Vec3{0, 0, -3}, Vec3{0, 3, 0}, Vec3{0, -3, 0}, Vec3{-3, 0, 0}})
        ExpectNear(Quaternion::LookRotation(direction).Turn({0, 0, 3}), direction);
}

TEST_F(SceneExtensions, ChangeOneSideOfAFlatObject)
{
    auto& panel = application->Scene().AddChild("panel");
    SetAnchoredPosition(panel, 20, 30);
    AddAnchoredPositionY(panel, -10);
    EXPECT_EQ(panel.position, (Vec3{20, 20, 0}));
    SetSizeDelta(panel, 5);
    EXPECT_EQ(panel.size, (Vec2{5, 5}));
    SetSizeDelta(panel, 100, 60);
    panel.pivot = {0, 1};
    // Its corners hang at (20, -40) and (120, 20) from the anchor.
    SetOffsetMinX(panel, 0);
    // The lower edge goes from -40 to -30, the right one from 120 to 100, the upper one from 20 to
    // 10. Between (0, -30) and (100, 10) lie 100 by 40, and the pivot at the upper left puts the
    // position at (0, 10).
    AddOffsetMinY(panel, 10);
    AddOffsetMaxX(panel, -20);
    SetOffsetMaxY(panel, 10);
    EXPECT_EQ(panel.size, (Vec2{100, 40}));
    EXPECT_EQ(panel.position, (Vec3{0, 10, 0}));
}

TEST_F(SceneExtensions, FindChildren)
{
    auto& parent = Show("<panel name='parent'><panel name='a'><panel name='x'/></panel><panel name='b'>"
                        "<panel name='a'><image name='x'/></panel></panel><panel name='a'/></panel>");
    auto const named = [](const char* name) { return [name](SceneObject& child) { return child.name == name; }; };
    EXPECT_EQ(FindChild(parent, named("a")), parent.Children()[0].get());
    // A predicate is tried on the direct children alone: x lies one level deeper, and the a below
    // b is missing from the count of two.
    EXPECT_EQ(FindChild(parent, named("x")), nullptr);
    EXPECT_EQ(FindChilds(parent, named("a")).size(), 2u);
    EXPECT_TRUE(FindChildComponent<Image>(parent, "b/a/x"));
    // Here "a/x" ends at a panel instead of an image, "b/x" leaves out a level and "b/a" stops too
    // early. The rest lead to no object.
    for (auto const* path : {"a/x", "b/x", "b/a", "a/x/", "", "c"})
        EXPECT_FALSE(FindChildComponent<Image>(parent, path)) << path;
    EXPECT_FALSE(FindChildComponent<Image>(parent, named("b")));
}

TEST_F(SceneExtensions, CopyAnObjectWithItsPlace)
{
    auto& parent = Show("<panel name='parent'><panel name='card' at='7 7'/></panel>");
    auto& card = *parent.Find("card");
    // Differs from the 'at' of the layout text, so a copy built anew from that text would be
    // noticed.
    card.position = {1, 2, 3};
    auto& twin = Duplicate(card);
    EXPECT_EQ(twin.Parent(), &parent);
    EXPECT_EQ(twin.position, (Vec3{1, 2, 3}));
    // Duplicate leaves the copy beside its original, while Instantiate hangs it right below the
    // scene.
    EXPECT_EQ(Instantiate(card).Parent(), &application->Scene());
    auto const turn = Quaternion::FromEuler({0, 0, 90});
    auto& placed = Instantiate(card, {4, 5, 6}, turn);
    ExpectNear(placed.WorldPosition(), {4, 5, 6});
    ExpectNear(RotationOf(placed).ToEuler(), {0, 0, 90});
}

TEST_F(SceneExtensions, AddAComponentOnceAndSetLayersBelow)
{
    auto& parent = Show("<panel><panel><panel name='deep'/></panel></panel>");
    auto& image = GetOrAddComponent<Image>(parent);
    EXPECT_EQ(&GetOrAddComponent<Image>(parent), &image);
    // A destroyed image must not be handed out again, so the next call has to add a new one.
    parent.Destroy(image);
    EXPECT_NE(&GetOrAddComponent<Image>(parent), &image);

    NameLayer("over", 3);
    // The name is looked up as layer 3 and must reach the grandchild too. A name that was not
    // given to a layer throws.
    SetLayerRecursively(parent, "over");
    EXPECT_EQ(parent.Find("deep")->layer, 3);
    EXPECT_THROW(SetLayerRecursively(parent, "under"), Orvo::KeyNotFoundError);
}

TEST_F(SceneExtensions, ChangePartsOfAColour)
{
    Material material{.colour = {0, 1, 0, 0.75f}};
    // The 0.25 of the argument is dropped and the material keeps its alpha of 0.75.
    SetColorRGB(material, Colour{1, 0, 0, 0.25f});
    EXPECT_EQ(material.colour, (Colour{1, 0, 0, 0.75f}));
    // Name and id lead to the same colour, and what ColourOf returns writes through to the
    // material.
    SetColorG(ColourOf(material, "colour"), 0.5f);
    SetColorB(ColourOf(material, IdOfColour("colour")), 0.25f);
    EXPECT_EQ(material.colour, (Colour{1, 0.5f, 0.25f, 0.75f}));
    SetColor(material, Colour{1, 0, 0, 0.25f});
    EXPECT_EQ(material.colour, (Colour{1, 0, 0, 0.25f}));
    EXPECT_THROW(ColourOf(material, "shine"), Orvo::KeyNotFoundError);

    auto& image = application->Scene().Add<Image>();
    SetColor(image, 0.1f, 0.2f, 0.3f, 0.4f);
    SetColorRGB(image, 0.5f);
    SetColorR(image, 1);
    EXPECT_EQ(*image.colour, (Colour{1, 0.5f, 0.5f, 0.4f}));
    auto& model = application->Scene().Add<Model>();
    SetColorA(model, 0);
    EXPECT_EQ(*model.colour, (Colour{1, 1, 1, 0}));
}

TEST_F(SceneExtensions, TellWhatControlsAre)
{
    Sprite sprite;
    sprite.borders = {.left = 10, .top = 8, .right = 6, .bottom = 4};
    // 10 + 6 across and 8 + 4 down.
    EXPECT_EQ(GetBorderSize(sprite), (Vec2{16, 12}));
    EXPECT_EQ(GetTime({}), 0);
    // The length is the time of the last key, and 0 without keys.
    EXPECT_EQ(GetTime({"joint", Motion::Part::Alpha, {{0, {}}, {0.5, {}}, {2, {}}}}), 2);
    auto& group = application->Scene().Add<CanvasGroup>();
    SetAlpha(group, 0.5f);
    EXPECT_EQ(group.Object().alpha, 0.5f);
    // GetEnabled tells the component's own switch, even while its object is inactive.
    application->Scene().SetActive(false);
    EXPECT_TRUE(GetEnabled(group));
    SetEnabled(group, false);
    EXPECT_FALSE(GetEnabled(group));
}

TEST_F(SceneExtensions, KnowTheSafeAreaInUnitsOfACanvas)
{
    auto& canvas = application->Scene().AddChild("canvas").Add<Canvas>();
    application->Root().size = {1920, 1200};
    Device::Instance().unsafeEdges = {.left = 0.1f, .bottom = 0.05f};
    // The edges are fractions of the root's size: 0.1 * 1920 = 192 on the left and 0.05 * 1200 =
    // 60 below, which leaves 1728 by 1140.
    EXPECT_EQ(GetSafeArea(canvas), (Rect{192, 60, 1728, 1140}));
    canvas.Object().scale = {2, 2, 2};
    CustomSafeArea() = Rect{45, 0, 1000, 700};
    // The canvas scale of 2 halves the area to 22.5 on the left and 522.5 on the right. The result
    // fits edges rounded inwards, 23 and 522, hence a width of 499.
    EXPECT_EQ(GetSafeArea(canvas), (Rect{23, 0, 499, 350}));
    // Until it is reset, the custom area hides the edges of the device.
    CustomSafeArea().reset();
    EXPECT_EQ(GetSafeArea(canvas), (Rect{96, 30, 864, 570}));
}

TEST(Swizzles, ReadLikeTheirLetters)
{
    constexpr Vec2 flat{1, 2};
    constexpr Vec3 deep{7, 8, 9};
    // A letter picks a component, and an underscore takes the next of the extra numbers: "_Z_" of
    // {7, 8, 9} with 1 and 2 gives {1, 9, 2}.
    static_assert(Swizzle<"YX">(flat) == Vec2{2, 1});
    static_assert(Swizzle<"XX">(flat) == Vec2{1, 1});
    static_assert(Swizzle<"X_">(flat, 5) == Vec2{1, 5});
    static_assert(Swizzle<"_YX">(flat, 5) == Vec3{5, 2, 1});
    static_assert(Swizzle<"Y__">(flat, 5, 6) == Vec3{2, 5, 6});
    static_assert(Swizzle<"_Z_">(deep, 1, 2) == Vec3{1, 9, 2});
    static_assert(Swizzle<"__Y">(deep, 4, 5) == Vec3{4, 5, 8});
    static_assert(Swizzle<"ZX">(deep) == Vec2{9, 7});
    static_assert(Swizzle<"X_">(deep, 3) == Vec2{7, 3});
    // NaN differs from itself, so == cannot check it. The clean y shows that components are copied
    // and not mixed by arithmetic.
    auto const copied = Swizzle<"XZX">(Vec3{NAN, 1, 2});
    EXPECT_TRUE(std::isnan(copied.x) && copied.y == 2 && std::isnan(copied.z));
}
