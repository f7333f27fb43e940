/*
 * Takes the window manager through opening, covering, closing and re-opening windows, and checks
 * both the state it reports and the events it sends. The fixture joins the events into one string
 * that Told() empties as it reads, so each check covers only what came since the last one; the
 * windows note the calls they get in `calls`. Tests move time on with Run(): right after OpenUI or
 * CloseUI(false) an animation is still under way, and 0.25 is enough to end it.
 */
#include "engine/After.h"
#include "engine/controls/Canvas.h"
#include "ui/WindowStage.h"

namespace Brenvik::Dalmora {

using enum eGameUI;

namespace {
// Notes what the floors above are told.
class WindowFlow : public WindowStage {
protected:
    WindowFlow()
    {
        auto const owner = &application->Root();
        After<WindowChanged>().Add(owner, [this](auto& change) {
            bool const hasOpened = change.when == eShopPopUpLocationConditionType::TYPE_AFTEROPEN;
            told += NameOf(change.window) + (hasOpened ? " opened, " : " closed, ");
        });
        After<NoWindowLeft>().Add(owner, [this](auto&) {
            told += "queue, ";
            // `queued` is emptied before OpenUI runs, so a second NoWindowLeft cannot open the
            // same window again.
            if (queued)
                Windows().OpenUI(*std::exchange(queued, {}));
        });
    }
    std::string Told() { return std::exchange(told, {}); }

    std::string told;
    std::optional<eGameUI> queued;
};
}

TEST_F(WindowFlow, KnowsEveryWindowByItsName)
{
    EXPECT_EQ(NameOf(RecommandRoom_UI), "RecommandRoom_UI");
    EXPECT_EQ(NameOf(PopUpCodaShop_UI), "PopUpCodaShop_UI");
    EXPECT_EQ(WindowNamed("Option_UI"), Option_UI);
    // The whole name has to match; a name without its "_UI" gives no window.
    EXPECT_FALSE(WindowNamed("Option"));
}

TEST_F(WindowFlow, MakesAWindowOnceAndAwakesItAfterItsFirstShow)
{
    EXPECT_FALSE(Windows().IsActiveSelf(Option_UI));
    auto& window = Window(Option_UI);
    EXPECT_EQ(&window, &Window(Option_UI));
    Open(Option_UI);
    // Window() has already made the object twice over, yet each call is noted once. "start" comes
    // from the time that Open() lets pass: the test that opens by data lets none pass and sees no
    // "start".
    EXPECT_EQ(std::exchange(window.calls, {}), "initialize refresh awake start ");
    Windows().CloseUI(true);
    Run(0.3);
    Open(Option_UI);
    // The second opening only fills the window again; "hide" is from the CloseUI before it.
    EXPECT_EQ(window.calls, "hide refresh ");
    // Asking for a window as the wrong class throws and does not return null.
    EXPECT_THROW(Windows().GetUIWindow<MessageBoxUI>(Option_UI), std::bad_cast);
}

TEST_F(WindowFlow, ClosesFromTheTopWithinAnAnimation)
{
    Open(Option_UI);
    Windows().OpenUI(Rules_UI);
    EXPECT_THROW(Press("_closeButton"), std::exception) << "not while it opens";
    Run(0.25);
    Press("_closeButton");
    // The count drops as soon as the closing begins, while the window stays active until its
    // animation ends. Code that needs to know whether something is still on screen has to ask
    // IsActiveSelf and not the count.
    EXPECT_EQ(Windows().UICount(), 1);
    EXPECT_TRUE(Windows().IsActiveSelf(Rules_UI)) << "on its way out";
    Run(0.25);
    EXPECT_FALSE(Windows().IsActiveSelf(Rules_UI));
    EXPECT_TRUE(Windows().IsActiveSelf(Option_UI));
    // Option_UI was only covered, so it is not told as opened again, and with a window left there
    // is no "queue".
    EXPECT_EQ(Told(), "Option_UI opened, Rules_UI opened, Rules_UI closed, ");
}

TEST_F(WindowFlow, LetsTheLobbyShowOnePopUpAfterTheOther)
{
    Open(Option_UI);
    Told();
    queued = NoticeBoard_UI;
    Windows().CloseUI(true);
    // All three happen within the one CloseUI call: the close is told first, then that no window
    // is left, and the handler in the fixture opens the next one from there.
    EXPECT_EQ(Told(), "Option_UI closed, queue, NoticeBoard_UI opened, ");
    // With false neither the close nor the empty stack is told, so nothing that waits in a queue
    // comes up.
    Windows().CloseUI(false);
    EXPECT_EQ(Told(), "") << "the caller goes straight on";

    // While one of these three is active, closing the last window is told but "queue" is not. They
    // are switched on directly and not through OpenUI, so they add nothing to the string
    // themselves.
    for (auto covered : {InGame_UI, IndianPoker_UI, ScreenSaver_UI}) {
        Window(covered).Object().SetActive(true);
        Open(Option_UI);
        Windows().CloseUI(true);
        EXPECT_EQ(Told(), "Option_UI opened, Option_UI closed, ") << NameOf(covered);
        Window(covered).Object().SetActive(false);
    }
    Open(PopUpShop_UI);
    Windows().CloseUI(true);
    // This window is told neither as opened nor as closed; only the empty stack is.
    EXPECT_EQ(Told(), "queue, ") << "an offer leads to no offer";
}

TEST_F(WindowFlow, BackKeyActsOnTheTopWindow)
{
    Open(Option_UI);
    PressBack();
    EXPECT_EQ(Windows().UICount(), 1) << "no screen has asked for the key yet";
    Windows().AddBackButton();
    // A held window ignores the back key until LetGo(). The hold belongs to that window alone, so
    // Rules_UI above it still closes.
    Window(Option_UI).Hold();
    Open(Rules_UI);
    PressBack();
    EXPECT_EQ(Windows().UICount(), 1) << "what lies over a window that is held can be closed";
    PressBack();
    EXPECT_EQ(Windows().UICount(), 1);
    Window(Option_UI).LetGo();
    PressBack();
    EXPECT_EQ(Windows().UICount(), 0);
    PressBack();
    EXPECT_TRUE(Windows().IsActiveSelf(Quit_UI)) << "in the lobby";
    PressBack();
    // With a base window set, the key brings up that one where it brought up Quit_UI before.
    Windows().SetBaseUI(&Window(InGameMenu_UI));
    PressBack();
    EXPECT_TRUE(Windows().IsActiveSelf(InGameMenu_UI)) << "at a table";
}

TEST_F(WindowFlow, ClosesEverythingAtOnce)
{
    Open(Option_UI);
    Open(Rules_UI);
    // Opens a window in the middle of AllCloseUI, from the Hide of one that is being closed.
    // Shop_UI must not survive that.
    Window(Rules_UI).onHide = [this] {
        Window(Rules_UI).onHide = {};
        Windows().OpenUI(Shop_UI);
    };
    MessageBoxManager::Instance().OnMessageBoxUI(&Windows(), {.message = "Sure?", .yes{"OK"}, .no{"Cancel"}});
    // AllCloseUI closes held windows too, unlike the back key.
    Window(Rules_UI).Hold();
    Told();
    Windows().AllCloseUI();
    // Checked before any time passes: the windows are gone at once, without a closing animation.
    for (auto window : {Option_UI, Rules_UI, Shop_UI})
        EXPECT_FALSE(Windows().IsActiveSelf(window)) << NameOf(window);
    EXPECT_EQ(Boxes(), std::vector<std::string>{});
    Run(0.25);
    EXPECT_EQ(Windows().UICount(), 0);
    // Not one of the closes is told, and neither is the empty stack, so no queued pop-up follows.
    EXPECT_EQ(Told(), "");
}

TEST_F(WindowFlow, AStoppedAnimationLeavesNoWindowBehind)
{
    Open(Option_UI);
    Windows().CloseUI(false);
    Run(0.1);
    // Stopping the closing halfway has to finish its work: the window is switched off now, though
    // its time was not up.
    Tween::KillAll();
    EXPECT_FALSE(Windows().IsActiveSelf(Option_UI));

    Windows().OpenUI(Option_UI);
    Run(0.1);
    Tween::KillAll();
    // Press throws on a window that is still opening, so this passes only if the stopped animation
    // has also released the buttons.
    Press("_closeButton");
    EXPECT_EQ(Windows().UICount(), 0) << "it can be used at once";
}

TEST_F(WindowFlow, OpensAgainWhileItCloses)
{
    Open(Option_UI);
    Windows().CloseUI(false);
    Run(0.1);
    Windows().GetUIWindowWithOpen(Option_UI);
    // GetUIWindowWithOpen brings the window back but does not refresh it, so the last call noted
    // is still the "hide" of the close.
    EXPECT_TRUE(Window(Option_UI).calls.ends_with("hide ")) << "before it is filled anew";
    Open(Option_UI);
    // Long enough for the interrupted closing to have ended; if it were still running, it would
    // switch the window off here.
    Run(0.3);
    EXPECT_TRUE(Windows().IsActiveSelf(Option_UI));
    Press("_closeButton");
}

TEST_F(WindowFlow, AWindowOpenedFromItsOwnHideStays)
{
    Open(Option_UI);
    Window(Option_UI).onHide = [this] {
        Window(Option_UI).onHide = {};
        Windows().OpenUI(Option_UI);
    };
    Windows().CloseUI(true);
    // Covers the closing and the new opening, one after the other or together, so a late end of
    // the old animation would show.
    Run(0.6);
    EXPECT_TRUE(Windows().IsActiveSelf(Option_UI));
    Press("_closeButton");
}

TEST_F(WindowFlow, LiesAboveTheOthersOnlyWhileItIsOpen)
{
    Open(Option_UI);
    int const open = Window(Option_UI).Order();
    Windows().CloseUI(false);
    MessageBoxManager::Instance().OnMessageBoxUI(&Windows(), {.message = "Sure?", .yes{"OK"}});
    // The only active box; boxes that are switched off are left out.
    auto const box = MessageBoxManager::Instance().Object().GetBelow<MessageBoxUI>(SceneObject::Which::Active).front();
    EXPECT_GT(box->Order(), Window(Option_UI).Order()) << "which is on its way out";
    Run(0.25);
    // Once closed, the window gives up its place, so its order falls below the one it had when
    // open.
    EXPECT_LT(Window(Option_UI).Order(), open);
}

TEST_F(WindowFlow, OpensByItsDataIfItExists)
{
    Windows().OpenUI(OpenTest{"asha"});
    // The data comes before Initialize and Refresh, so both can use it.
    EXPECT_EQ(Window(Profile_UI).calls, "take asha initialize refresh awake ");
    std::filesystem::remove(assetsFolder / "ui" / "Shop_UI.xml");
    EXPECT_FALSE(UIManager::HasWindow(Shop_UI));
    // Without a layout the call does nothing: the count stays at the one window opened above.
    Windows().OpenUI(Shop_UI);
    EXPECT_EQ(Windows().UICount(), 1);
}

TEST_F(WindowFlow, AnOpenWindowComesToTheTopWithItsNewData)
{
    Windows().OpenUI(OpenTest{"asha"});
    Open(Option_UI);
    Window(Profile_UI).calls.clear();
    Told();
    Windows().OpenUI(OpenTest{"ravi"});
    // A window that is open already is hidden, given the new data and refreshed, but not
    // initialized again. Only "opened" is told for it, and it is counted once, so two windows stay
    // open.
    EXPECT_EQ(Window(Profile_UI).calls, "hide take ravi refresh ");
    EXPECT_EQ(Told(), "Profile_UI opened, ");
    EXPECT_EQ(Windows().UICount(), 2);
    Run(0.25);
    Press("_closeButton");
    Run(0.25);
    EXPECT_FALSE(Windows().IsActiveSelf(Profile_UI));
    EXPECT_TRUE(Windows().IsActiveSelf(Option_UI));
}

TEST_F(WindowFlow, AWindowThatAsksFirstOpensWithItsAnswer)
{
    bool asked = false;
    // `ask` stands in for UIWindow::Open, so the manager's request ends here and the window is not
    // counted as open.
    Window(Profile_UI).ask = [&] { asked = true; };
    Windows().OpenUI(OpenTest{"asha"});
    EXPECT_TRUE(asked);
    EXPECT_EQ(Windows().UICount(), 0);
    // Tells the manager that the request came to nothing, so that whatever waits in the queue gets
    // its turn.
    Windows().StaysClosed(); // refused
    EXPECT_EQ(Told(), "queue, ");
    Windows().OpenUI(OpenTest{"asha"});
    // Named with its class, the call passes by the override and its `ask`, as a window does once
    // it has its answer.
    Window(Profile_UI).UIWindow::Open();
    EXPECT_TRUE(Windows().IsActiveSelf(Profile_UI));
    EXPECT_EQ(Told(), "Profile_UI opened, ");
}

TEST_F(WindowFlow, TheBalancesStayAboveTheWindowThatWantsThem)
{
    std::string bar;
    // The order is read at the moment of the event, so `bar` shows where the top bar stood when it
    // was wanted and when it no longer was.
    After<TopBarWanted>().Add(&Windows(), [&](auto& wanted) {
        bar += (wanted.isWanted ? "up " : "down ") + std::to_string(Windows().TopBarOrder()) + ", ";
    });
    auto& shop = application->Scene().Add(
        BuildLayoutText("<panel name='Shop_UI' component='TestWindow' topBar='true' active='false'/>"));
    Open(Option_UI);
    Windows().OpenUI(*shop.Get<TestWindow>());
    Open(Rules_UI);
    auto const order = [](const UIWindow& window) { return *window.Object().Get<Canvas>()->order; };
    // The bar has to lie between the two: above the shop that wants it and below Rules_UI, which
    // opened later.
    EXPECT_GT(Windows().TopBarOrder(), order(*shop.Get<TestWindow>()));
    EXPECT_LT(Windows().TopBarOrder(), order(Window(Rules_UI)));
    Windows().CloseUI(false);
    Windows().CloseUI(false);
    EXPECT_FALSE(shop.Active()) << "a full-screen window closes at once";
    // The pop-ups ask for nothing, so there is one "up" and one "down": order 10 over the shop,
    // and 2 after it has closed.
    EXPECT_EQ(bar, "up 10, down 2, ");
}

}
