#include "engine/controls/FlatScene.h"
#include "engine/controls/Image.h"
#include "engine/controls/ScrollView.h"
#include "support/ScreenTest.h"
#include "ui/effects/AlretEffect.h"
#include "ui/effects/BlinkEffect.h"
#include "ui/effects/DirectSkeleton.h"

namespace Brenvik::Dalmora {

using Effects = ScreenTest;

TEST_F(Effects, AnAlertPulsesUntilItIsOver)
{
    auto& object = Show("<panel component='AlretEffect' noneColour='#00ff00'><image field='_image' size='9'/>"
                        "<text field='_text'/></panel>");
    auto& alert = *object.Get<AlretEffect>();
    auto const& mark = *object.Find("_image");
    auto const& text = *object.GetBelow<Text>()[0];
    alert.OnSequence();
    Run(1.5);
    EXPECT_GT(mark.scale.x, 1);
    alert.OnSequence();
    Run(0.9);
    EXPECT_EQ(mark.scale.x, 1) << "one pulse, from its start";
    EXPECT_EQ(*text.colour, (Colour{1, 0, 0}));
    alert.OffSequence();
    EXPECT_EQ(*text.colour, (Colour{0, 1, 0}));
    EXPECT_FALSE(object.Active());
}

TEST_F(Effects, WhatABoxCoversRests)
{
    auto& below = Show("<image size='9' component='BlinkEffect'/>");
    auto& box = Show("<panel component='Blocker' anchor='fill'><image size='9' component='BlinkEffect'/></panel>");
    auto const isStill = [&](SceneObject& object) {
        FlatScene{application->Root()}.TellCovered();
        Run(0.1);
        auto& graphic = *object.GetBelow<Graphic>()[0];
        auto const before = *graphic.colour;
        Run(0.1);
        return *graphic.colour == before;
    };
    EXPECT_TRUE(isStill(below));
    EXPECT_FALSE(isStill(box));
    box.SetActive(false);
    EXPECT_FALSE(isStill(below));
}

TEST_F(Effects, AFlashWaitsAnewEachTimeItIsShown)
{
    auto& object = Show("<image size='9' component='DirectBlinkEffect' delay='0.5' pause='1'/>");
    auto const alpha = [&] { return object.Get<Image>()->colour->a; };
    Run(0.7);
    EXPECT_EQ(alpha(), 1);
    object.SetActive(false);
    object.SetActive(true);
    Run(0.4);
    EXPECT_EQ(alpha(), 0);
    Run(0.3);
    EXPECT_EQ(alpha(), 1);
    Run(0.5);
    EXPECT_EQ(alpha(), 0);
    Run(0.95);
    EXPECT_EQ(alpha(), 1) << "and then again and again";
}

TEST_F(Effects, APictureComesBackToItsShapeWhenHidden)
{
    auto& object = Show("<image size='9' component='OnImageEffect' delay='0.2'/>");
    Run(0.9);
    EXPECT_GT(object.scale.x, 1);
    object.SetActive(false);
    EXPECT_EQ(object.scale, (Vec3{1, 1, 1}));
    EXPECT_EQ(object.Get<Image>()->colour->a, 1);
}

TEST_F(Effects, AMarkerRunsAroundItsSquare)
{
    auto& square = Show("<panel component='SqureRot' seconds='1' loop='true'><panel field='_marker'/>"
                        "<panel field='_corner' at='100 100'/><panel field='_corner' at='100 -100'/>"
                        "<panel field='_corner' at='-100 -100'/><panel field='_corner' at='-100 100'/></panel>");
    auto const& marker = *square.Find("_marker");
    Run(1.5);
    EXPECT_NEAR(marker.position.y, 0, 10);
    EXPECT_EQ(marker.position.x, 100);
    square.SetActive(false);
    EXPECT_EQ(marker.position, (Vec3{-100, 100}));
    EXPECT_EQ(marker.scale.x, 2);
    square.SetActive(true);
    Run(0.5);
    EXPECT_NEAR(marker.position.x, 0, 10) << "the next lap begins at the last corner";
}

TEST_F(Effects, ASquareGaugeEmptiesSideBySide)
{
    auto& gauge = Show("<panel component='TimeSquareGage' seconds='4.5'><image field='_masks' size='9'/>"
                       "<image field='_masks' size='9'/><image field='_masks' size='9'/>"
                       "<image field='_masks' size='9'/></panel>");
    auto const sides = gauge.GetBelow<Image>();
    Run(6.75);
    EXPECT_EQ(*sides[0]->fillAmount, 0);
    EXPECT_NEAR(*sides[1]->fillAmount, 0.5f, 0.02f);
    EXPECT_EQ(*sides[2]->fillAmount, 1);
    Run(11.3);
    EXPECT_EQ(*sides[3]->fillAmount, 0);
}

TEST_F(Effects, AListIsDimWhileItMovesUpOrDown)
{
    auto& object = Show("<scroll-view size='300 300' component='ScrollAlpha'>"
                        "<panel field='content' size='300 3000' anchor='top'/></scroll-view>");
    auto& list = *object.Get<ScrollView>();
    list.BeginDrag({});
    for (int frame = 0; frame < 4; ++frame) {
        list.Drag({{}, {0, 20}});
        Run(0.03);
    }
    EXPECT_LT(object.alpha, 1);
    Run(5);
    EXPECT_EQ(object.alpha, 1);
}

TEST_F(Effects, ABannerVanishesUnlessItLoops)
{
    auto& object = Show("<panel component='DirectSkeleton'>"
                        "<figure animation='result' field='_directSkeleton' active='false'>"
                        "<panel name='show' alpha='0'/><panel name='allIn' alpha='0'/></figure></panel>");
    auto& banner = *object.Get<DirectSkeleton>();
    auto const shows = [&](const char* sign) {
        auto const& joint = *object.Find(sign);
        return joint.Active() && joint.alpha > 0;
    };
    banner.StartRoutine(banner.OnSkeleton("e_show_down", false, 0.5f));
    Run(0.3);
    EXPECT_FALSE(shows("show"));
    Run(1);
    EXPECT_TRUE(shows("show"));
    Run(2);
    EXPECT_FALSE(shows("show"));
    banner.StartRoutine(banner.OnSkeleton("5_all_in", true, 0));
    Run(10);
    EXPECT_TRUE(shows("allIn"));
    EXPECT_FALSE(shows("show"));
    banner.CloseSkeleton();
    EXPECT_FALSE(shows("allIn"));
}

}
