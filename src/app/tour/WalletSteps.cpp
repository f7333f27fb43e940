/*
 * Walks through the wallet: registering, exchanging points, using coupons and tickets, then the
 * update and forget windows. ShowWallet first sets the stage through CommandServer with points and
 * items, and the later parts rely on those amounts and on the password that Register chose.
 * PressAndWait carries most of the steps, pressing a button and letting the servers answer before
 * the next one. The order matters, since the exchange needs the registration.
 */
#include "app/tour/ServerCommand.h"
#include "app/tour/TourSteps.h"
#include "net/AcUserInfo.h"
#include "ui/UIManager.h"

using namespace Brenvik::Dalmora;

static void Fill(Tour& tour, const std::string& field, const std::string& text)
{
    tour.Press(field);
    tour.Type(text);
}

static void WaitForServers(Tour& tour)
{
    // Gives the loading sign time to come up; asked at once, isLoading might still say no and the
    // wait would end too early.
    tour.Wait(0.3);
    tour.WaitFor("the servers", [] { return !UIManager::Instance().isLoading(); });
    tour.Wait(0.6);
}

static void PressAndWait(Tour& tour, const std::string& button)
{
    tour.Press(button);
    WaitForServers(tour);
}

static void Register(Tour& tour)
{
    PressAndWait(tour, "_registryButton");
    Fill(tour, "_pw", "secret");
    // Typing adds to what a field holds. "secre" and "asha@mail" are pictured unfinished, and "t"
    // and ".example" complete them after the picture.
    Fill(tour, "_confirmPw", "secre");
    Fill(tour, "_eMail", "asha@mail");
    Fill(tour, "_phoneNumber", "98765-43210");
    // Told to the server before the code is sent for, so that the same one can be typed in below.
    CommandServer(tour, "code 246810");
    PressAndWait(tour, "_otpSendButton");
    tour.Station("wallet-form");
    Fill(tour, "_confirmPw", "t");
    Fill(tour, "_eMail", ".example");
    Fill(tour, "_verification", "246810");
    PressAndWait(tour, "PayTMRegistry_UI/_registryButton");
}

static void Exchange(Tour& tour)
{
    PressAndWait(tour, "_exchangeButton");
    tour.Station("wallet-terms");
    PressAndWait(tour, "_yesButton");
    Fill(tour, "_pw", "secret");
    tour.Station("wallet-question");
    PressAndWait(tour, "_withDrawButton");
    tour.Station("wallet-result");
    tour.CloseTop();
    // Short, to catch the lock while it moves; the next picture comes a second later.
    tour.Wait(0.2);
    tour.Station("wallet-lock-opens");
    tour.Wait(1);
    tour.Station("wallet-steps");
}

// All that there are of the first kind in the list.
static void ExchangeItems(Tour& tour, const std::string& kind, int count)
{
    PressAndWait(tour, "_couponButton");
    tour.Station("wallet-" + kind + "-list");
    PressAndWait(tour, "_slot/_button");
    tour.Station("wallet-" + kind);
    PressAndWait(tour, "_payTMUseButton");
    // The count starts at one, so 4 takes three presses and 1 takes none.
    while (--count > 0)
        tour.Press("_plusButton");
    tour.Station("wallet-" + kind + "-count");
    PressAndWait(tour, "_useButton");
    Fill(tour, "_pw", "secret");
    tour.Station("wallet-" + kind + "-question");
    PressAndWait(tour, "_withDrawButton");
    tour.Station("wallet-" + kind + "-result");
    // How many windows lie on top may differ, so they are closed until the wallet is active and
    // the only one left.
    while (!UIManager::Instance().IsActiveSelf(eGameUI::PayTM_UI) || UIManager::Instance().UICount() > 1)
        tour.CloseTop();
    tour.Wait(0.5);
}

static void ShowWallet(Tour& tour)
{
    // The wallet is shown as to a player linked with Facebook; the real link type is kept and put
    // back at the end.
    auto const before = std::exchange(AcUserInfo::User()._accountLinkType, eAccountLinkType::TYPE_FACEBOOK);
    CommandServer(tour, "points 35000000"); // enough for the first step, not for the second one after it
    CommandServer(tour, "items 41 3");
    CommandServer(tour, "items 42 2");
    PressAndWait(tour, "_payTMButton");
    tour.Station("wallet");
    Register(tour);
    Exchange(tour);
    // Three come from the command above and one was there before, which makes 4. The tickets are
    // just the 2 of the command.
    ExchangeItems(tour, "coupon", 4); // with the one that everybody begins with
    ExchangeItems(tour, "ticket", 2);
    for (auto const button : {"_updateButton", "_forgetButton"}) {
        PressAndWait(tour, button);
        tour.ShowAndClose(std::string{"wallet"} + button);
    }
    tour.CloseTop();
    AcUserInfo::User()._accountLinkType = before;
}

static TourSteps const tourWallet{TourStage::Lobby, "wallet", ShowWallet};
