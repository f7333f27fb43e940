/*
 * Pictures the languages page, a message box, and a toast together with the loading sign. Texts
 * runs at the End stage and calls the two parts in turn, each of which removes what it has put up.
 */
#include "app/tour/TourSteps.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "engine/controls/Canvas.h"
#include "engine/Layout.h"
#include "ui/MessageBoxManager.h"
#include "ui/TellPlayer.h"
#include "ui/ToastManager.h"
#include "ui/UIManager.h"

using namespace Brenvik::Dalmora;

static void Languages(Tour& tour)
{
    auto& page = Instantiate("ui/parts/Languages", Application::Current().Scene());
    tour.Wait(0.1);
    tour.Station("languages");
    page.Destroy();
}

static void BoxAndToast(Tour& tour)
{
    AskPlayer(110032, &Application::Current().Scene(), {});
    tour.Wait(0.5);
    tour.Station("box");
    tour.PressBack();
    tour.Wait(0.5);
    UIManager::Instance().StartLoadingImmediately("Loading...");
    ToastManager::Instance().ShowToast(Table::Sentence(350001), 2);
    tour.Wait(0.5);
    tour.Station("waiting");
    UIManager::Instance().FinishLoading();
    // The toast was asked for 2 seconds: 0.5 passed before the picture, and 1.5 are waited out
    // here.
    tour.Wait(1.5); // the toast goes
}

static void Texts(Tour& tour)
{
    Languages(tour);
    BoxAndToast(tour);
}

static TourSteps const tourTexts{TourStage::End, "texts", Texts};
