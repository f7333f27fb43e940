#include "devtools/scratch/Texts.h"
#include "engine/controls/Dropdown.h"
#include "engine/controls/Image.h"
#include "engine/controls/Toggle.h"
#include "engine/device/Device.h"
#include "tests/devtools/DeveloperScreenTest.h"

using ScratchScreens = DeveloperScreenTest;
using testing::ElementsAre, testing::HasSubstr;

TEST_F(ScratchScreens, VowelSignsStandBeforeTheirLetter)
{
    struct {
        const char *written, *shown;
    } const cases[] = {
        {"हिन्दी", "िहन्दी"},
        {"कि", "िक"}, // the last of its word
        {"िक मि", "िक िम"}, // the first stays, in each word
        {"नमस्ते  abc", "नमस्ते  abc"},
    };
    for (auto [written, shown] : cases)
        EXPECT_EQ(Scratch::changeHindiGlyph(written), shown);
}

TEST_F(ScratchScreens, WriteNumbersWithFivePlaces)
{
    Open("scratch-texts");
    EXPECT_THAT(TakeLines(),
        ElementsAre(".99999", ".00000", ".09800", "0.989999999999001", ".98999", ".00000", ".22222",
            "Hello <Type your name here>. Today is 05/15/2024.",
            "Hello <Type your name here>. Today is 05/15/2024. How are you today?"));
}

TEST_F(ScratchScreens, AGaugeFillsInTenSeconds)
{
    auto const gauge = Open("scratch-gauge").Find("_gageImage")->Get<Image>();
    EXPECT_THAT(TakeLines(), ElementsAre("1", "2", "3", "4", "5", "6", "7"));
    PressKey('a');
    Run(0.1);
    EXPECT_NEAR(gauge->fillAmount, 0.3, 0.05);
    Run(10);
    EXPECT_EQ(gauge->fillAmount, 1);
}

TEST_F(ScratchScreens, ASequenceWaitsForItsKeyAndGoesBackAtItsEnd)
{
    auto const& chip = *Open("scratch-sequence").Find("RT");
    float const atRest = chip.scale.x;
    Run(3);
    EXPECT_EQ(chip.scale.x, atRest);
    PressKey('a');
    Run(3.5);
    EXPECT_EQ(chip.scale.x, 1);
    Run(1.5);
    EXPECT_EQ(chip.scale.x, atRest);
    Run(5);
    EXPECT_EQ(chip.scale.x, atRest) << "it plays on";
    PressKey('b');
    Run(3.5);
    EXPECT_EQ(chip.scale.x, 1);
}

TEST_F(ScratchScreens, ARoutineIsStoppedAndBegunAnew)
{
    Open("scratch-routine");
    PressKey('a');
    Run(4);
    PressKey('b');
    Run(4);
    EXPECT_THAT(TakeLines(), ElementsAre());
    Press("_button"); // the line of the key a
    Run(5.2);
    EXPECT_THAT(TakeLines(), ElementsAre("1"));
    PressKey('a');
    Run(5.2);
    EXPECT_THAT(TakeLines(), ElementsAre("1"));
}

TEST_F(ScratchScreens, ControlsTellWhatIsDoneWithThem)
{
    auto& screen = Open("scratch-controls");
    EXPECT_THAT(TakeLines(), ElementsAre("0"));
    auto& dropdown = *screen.Find("dropdown")->Get<Dropdown>();
    dropdown.SetValue(1);
    EXPECT_THAT(TakeLines(), ElementsAre("Option B"));
    EXPECT_EQ(TextOf("dropdown"), "Option Baaaa");
    screen.Find("_toggle")->Get<Toggle>()->SetIsOn(true);
    EXPECT_THAT(TakeLines(), ElementsAre("True", "ononoasnodfnasodnfoasndf"));
    PressKey('b');
    EXPECT_THAT(TakeLines(), ElementsAre("adaf"));
    PressKey('v');
    EXPECT_TRUE(screen.Find("_ownToggle")->Get<Toggle>()->IsOn());
    Press("_wait");
    Run(2.1);
    EXPECT_THAT(TakeLines(), ElementsAre("2초 경과"));
    Press("_mail");
    EXPECT_THAT(Device::Instance().lastOpened, HasSubstr("&body=%EC%9D%B4%20"));
}
