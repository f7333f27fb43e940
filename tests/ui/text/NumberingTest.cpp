#include "ui/text/Numbering.h"
#include "engine/Tween.h"
#include "support/ScreenTest.h"
#include "ui/text/DisitalTime.h"
#include "ui/text/TextTimer.h"

namespace {
class AnimatedNumber : public ScreenTest {
protected:
    std::string Shown() const { return amount->GetText(); }

    int Amount() const
    {
        auto digits = Shown();
        std::erase(digits, ',');
        return std::stoi(digits);
    }

    SceneObject& object = Show("<panel component=\"Numbering TextTimer\"><text field=\"_text _timeValue\"/></panel>");
    Numbering& number = *object.Get<Numbering>();
    TextTimer& timer = *object.Get<TextTimer>();
    Text* amount = object.GetBelow<Text>()[0].Get();
};
}

TEST_F(AnimatedNumber, CountsToItsValue)
{
    number.FixValue(0);
    number.SetValue(1'00'000);
    for (int before = 0, frame = 0; frame < 9; ++frame) {
        Run(0.05);
        EXPECT_GT(Amount(), before);
        before = Amount();
    }
    Run(0.2);
    EXPECT_EQ(Shown(), "1,00,000");
}

TEST_F(AnimatedNumber, ANewValueEndsTheCountBefore)
{
    number.SetValue(500);
    Run(0.3);
    number.FixValue(7);
    Run(1);
    EXPECT_EQ(Shown(), "7");

    number.SetValue(900, 1);
    number.SetValue(500);
    Run(0.9);
    EXPECT_EQ(Shown(), "500");
    Run(1);
    EXPECT_EQ(Shown(), "500") << "the older value stays out";

    number.SetValue(100);
    number.SetValue(900, 0.3f);
    Run(0.3);
    EXPECT_LT(Amount(), 500) << "it counts on until the delay is over";
    Run(0.9);
    EXPECT_EQ(Shown(), "900");
    number.SetValue(1000);
    Run(0.1);
    Tween::KillAll();
    EXPECT_EQ(Shown(), "1,000") << "a count that is stopped leaves the right amount";
}

TEST_F(AnimatedNumber, ColoursChanges)
{
    struct {
        std::int64_t change;
        const char* text;
        bool isGreen;
    } const cases[] = {{500, "+500", true}, {0, "0", false}, {-500, "-500", false}};
    for (auto [change, text, isGreen] : cases) {
        number.FixSignValue(change);
        EXPECT_EQ(Shown(), text);
        EXPECT_EQ(amount->colour->g > amount->colour->r, isGreen) << text;
    }
    number.SetSignValue(500);
    Run(1);
    EXPECT_EQ(Shown(), "+500");
}

TEST_F(AnimatedNumber, MayWriteNothingForZero)
{
    auto& empty = Show("<panel component=\"Numbering\" zero=\"true\"><text field=\"_text\"/></panel>");
    auto const& text = *empty.GetBelow<Text>()[0];
    empty.Get<Numbering>()->FixValue(5);
    empty.Get<Numbering>()->SetValue(0, 1);
    EXPECT_EQ(text.GetText(), "");
}

TEST_F(AnimatedNumber, ATimerRunsDownInItsLargestUnit)
{
    int ends = 0;
    timer.SetTimer(65, {&object, [&] { ++ends; }});
    struct {
        double until;
        const char* text;
    } const cases[] = {{0.5, "1M"}, {5.5, "59S"}, {63.5, "1S"}, {64.5, "-"}};
    for (double passed = 0; auto [until, text] : cases) {
        Run(until - passed);
        passed = until;
        EXPECT_EQ(Shown(), text);
        EXPECT_EQ(ends, 0);
    }
    Run(2);
    EXPECT_EQ(ends, 1);

    timer.SetTimer(5, {&object, [&] { ++ends; }});
    Run(1);
    object.SetActive(false);
    EXPECT_EQ(Shown(), "-");
    object.SetActive(true);
    Run(10);
    EXPECT_EQ(ends, 1);
}

TEST_F(AnimatedNumber, AClockHasATextForEachDigit)
{
    auto& clock =
        Show("<panel component=\"DisitalTime\"><text field=\"_hour\"/><text field=\"_hour\"/>"
             "<text field=\"_min\"/><text field=\"_min\"/><text field=\"_sec\"/><text field=\"_sec\"/></panel>");
    clock.Get<DisitalTime>()->SetTime(9, 30, 59);
    std::string shown;
    for (auto& digit : clock.GetBelow<Text>())
        shown += digit->GetText();
    EXPECT_EQ(shown, "093059");
}
