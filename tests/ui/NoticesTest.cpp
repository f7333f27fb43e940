#include "ui/ToastManager.h"
#include "ui/WindowStage.h"

namespace Brenvik::Dalmora {

using enum eGameUI;
using Texts = std::vector<std::string>;

namespace {
class Notices : public WindowStage {
protected:
    // A question whose actions close the box first, as callers do.
    void Ask(const std::string& message)
    {
        MessageBoxManager::Instance().OnMessageBoxUI(&Windows(),
            {.message = message, .yes{"Yes", [this] { Answer("yes "); }}, .no{"No", [this] { Answer("no "); }}});
        Run(0.25);
    }
    void Answer(const char* answer)
    {
        Windows().CloseUI(true);
        answers += answer;
    }
    void Notice(const std::string& message)
    {
        MessageBoxManager::Instance().OnMessageBoxUI(&Windows(), {.message = message, .yes{"OK"}});
        Run(0.25);
    }
    bool OverlayIsSeen() { return Sees("_spinner"); }

    std::string answers;
};
}

TEST_F(Notices, AQuestionIsAnsweredOnce)
{
    Ask("Buy it?");
    Press("_yesButton");
    EXPECT_THROW(Press("_yesButton"), std::exception) << "the box is on its way out";
    EXPECT_EQ(answers, "yes ");
    Run(0.25);
    EXPECT_EQ(Boxes(), Texts{});
}

TEST_F(Notices, TheBackKeyNeverSaysYes)
{
    Windows().AddBackButton();
    Ask("Buy it?");
    PressBack();
    EXPECT_EQ(answers, "no ");
    Run(0.25);
    Notice("Bought.");
    EXPECT_FALSE(Sees("_noButton"));
    PressBack();
    Run(0.25);
    EXPECT_EQ(Boxes(), Texts{});
}

TEST_F(Notices, AnAnswerMayLeadToTheNextQuestionAtOnce)
{
    Windows().AddBackButton();
    auto const next = [this](std::string answer) {
        return [this, answer] {
            Windows().AllCloseUI(); // the box is free again, and asks the next question
            Ask("And now?");
            answers += answer;
        };
    };
    auto const question = [&] {
        MessageBoxManager::Instance().OnMessageBoxUI(
            &Windows(), {.message = "Really?", .yes{"Yes", next("yes, and then ")}, .no{"No", next("no, and then ")}});
        Run(0.25);
    };
    question();
    PressBack();
    EXPECT_EQ(Boxes(), Texts{"And now?"});
    Press("_noButton");
    Run(0.25);
    question();
    Press("_yesButton");
    EXPECT_EQ(Boxes(), Texts{"And now?"});
    EXPECT_EQ(answers, "no, and then no yes, and then ");
}

TEST_F(Notices, ABoxOverABoxClosesFirst)
{
    Notice("first");
    Notice("second");
    EXPECT_EQ(Boxes(), (Texts{"first", "second"}));
    Press("_yesButton");
    Run(0.25);
    EXPECT_EQ(Boxes(), Texts{"first"});
    Notice("third");
    EXPECT_EQ(MessageBoxManager::Instance().Object().GetBelow<MessageBoxUI>().size(), 3u) << "two and the template";
}

TEST_F(Notices, ABoxClosesEvenIfItsOwnerIsGone)
{
    auto& owner = application->Scene().AddChild("owner");
    MessageBoxManager::Instance().OnMessageBoxUI(
        &owner, {.message = "Still there?", .yes{"Yes", [this] { answers += "yes "; }}, .no{"No"}});
    owner.Destroy();
    Run(0.25);
    Press("_yesButton");
    Run(0.25);
    EXPECT_EQ(answers, "");
    EXPECT_EQ(Boxes(), Texts{});
}

TEST_F(Notices, BoxesDoNotOutliveTheirScene)
{
    Notice("from the scene before");
    LoadScene();
    EXPECT_EQ(Boxes(), Texts{});
    Notice("from this one");
    EXPECT_EQ(Boxes(), Texts{"from this one"});
    Press("_yesButton");
    EXPECT_EQ(Windows().UICount(), 0);
}

TEST_F(Notices, ABoxIsWiderForALongText)
{
    struct {
        std::string message;
        float width;
    } const cases[] = {
        {std::string(60, 'x'), 800},
        {std::string(61, 'x'), 1000},
        {"한국어 ", 800},
        {"😀", 800},
    };
    for (auto& [message, width] : cases) {
        Notice(message);
        auto const& panel = *MessageBoxManager::Instance().Object().Find("MessageBox_UI")->Find("_panel");
        EXPECT_EQ(panel.size.x, width) << message;
        EXPECT_GT(panel.size.y, 320) << message;
        Press("_yesButton");
        Run(0.25);
    }
}

TEST_F(Notices, TheOverlayKeepsEverythingOpenUntilTheAnswer)
{
    Open(Option_UI);
    Windows().StartLoading("Loading...");
    Run(0.4);
    EXPECT_FALSE(OverlayIsSeen()) << "a quick answer does not flash it";
    EXPECT_THROW(Press("_closeButton"), std::exception);
    Windows().CloseUI(true);
    EXPECT_EQ(Windows().UICount(), 1);
    Run(0.2);
    EXPECT_TRUE(OverlayIsSeen());

    int const login = Windows().StartLoading("Login...");
    EXPECT_EQ(TextOf("_loadingText"), "Login...");
    Windows().FinishLoading(login);
    Windows().FinishLoading(login);
    EXPECT_TRUE(OverlayIsSeen()) << "the first one still waits";
    EXPECT_EQ(TextOf("_loadingText"), "Loading...");
    Windows().FinishLoading();
    EXPECT_FALSE(OverlayIsSeen());
    Windows().StartLoadingImmediately("Loading...");
    EXPECT_TRUE(OverlayIsSeen());
    Windows().FinishLoading();
    Press("_closeButton");
    EXPECT_EQ(Windows().UICount(), 0);
}

TEST_F(Notices, AToastTakesThePlaceOfTheOneBefore)
{
    ToastManager::Instance().ShowToast("first", 3);
    Run(2);
    ToastManager::Instance().ShowToast("second", 3);
    Run(2);
    EXPECT_EQ(TextOf("_toast"), "second");
    Run(1.1);
    EXPECT_FALSE(Sees("_toast"));
}

}
