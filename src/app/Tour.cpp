/*
 * Drives the client offscreen along a fixed route and saves a numbered picture at each station.
 * Walk calls the parts in order, and each has to leave the lobby as the next one needs it.
 * Controls are pressed by name through _player, and Step advances the application by a frame.
 * Waiting is done by stepping, so the client goes on meanwhile; a condition that doesn't come true
 * in time throws and ends the walk.
 */
#include "app/Game.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "engine/Command.h"
#include "engine/controls/Canvas.h"
#include "engine/input/Player.h"
#include "engine/Layout.h"
#include "engine/Scenes.h"
#include "engine/Screen.h"
#include "lobby/games/BuyInUI.h"
#include "net/AcUserInfo.h"
#include "table/BaseGameSlot.h"
#include "table/InGameManager.h"
#include "ui/MessageBoxManager.h"
#include "ui/open/OpenEmoticon.h"
#include "ui/open/OpenGameRoomChannel.h"
#include "ui/open/OpenTicketEntry.h"
#include "ui/TellPlayer.h"
#include "ui/ToastManager.h"
#include "ui/UIManager.h"
#include <iostream>
#include <set>
#include <thread>

using namespace Brenvik::Dalmora;

namespace {
// Walks through the client as a player would, without a display, and takes a picture at each station. Time is real,
// for the servers are.
class Tour {
public:
    Tour(const ApplicationSettings& settings, std::filesystem::path folder)
        : _application(settings)
        , _screen(Surface::OpenOffscreen(1920, 1200))
        , _folder(std::move(folder))
    {
        // Creates missing parent folders too, and accepts a folder that is already there.
        std::filesystem::create_directories(_folder);
    }

    void Walk()
    {
        BeginGame();
        WaitForScene("00.Intro");
        Station("intro");
        WaitForScene("01.Title");
        // An active scene may not have its controls in view yet, so the gauge is awaited as well.
        WaitFor("the gauge", [this] { return _player.Sees("_gage"); });
        Wait(0.8);
        Station("title");
        WaitForScene("02.Login");
        Wait(0.5);
        Station("login");
        _player.Press("_loginButton");
        Wait(0.5);
        Station("terms");
        _player.Press("_selectAllToggle");
        _player.Press("_okButton");
        WaitForScene("03.Game");
        Wait(1);
        Station("lobby");
        LobbyWindows();
        Hand();
        Duel();
        TwoTables();
        Languages();
        BoxAndToast();
        // With no window open, back brings up the question whether to quit. A window left over
        // from an earlier part would take this press instead, and _yesButton would not be found.
        _player.PressBack();
        Wait(0.5);
        Station("quit");
        _player.Press("_yesButton");
        WaitFor("the end", [this] { return _application.Quitting(); });
    }

private:
    void LobbyWindows()
    {
        using enum eGameUI;
        for (auto const window : {Option_UI, Rules_UI, Private_UI, ChoicePicture_UI}) {
            UIManager::Instance().OpenUI(window);
            ShowAndClose(NameOf(window));
        }
        _player.Press("variations");
        WaitFor("the modes", [] { return UIManager::Instance().IsActiveSelf(SelectGame_UI); });
        ShowAndClose("modes");
        // This window fills after it has opened, so the picture has to wait until the loading is
        // over.
        UIManager::Instance().OpenUI(OpenGameRoomChannel{10501});
        WaitFor("the channels", [] { return !UIManager::Instance().isLoading(); });
        ShowAndClose("channels");
        Filled();
    }

    // Windows that open by what they are about.
    void Filled()
    {
        auto& windows = UIManager::Instance();
        // A ticket made up on the spot, so the windows have something to show even if the player
        // owns none. Only its item id is set.
        std::vector<std::shared_ptr<AcNetData_ItemInfo>> tickets{std::make_shared<AcNetData_ItemInfo>()};
        tickets.front()->_itemDataId = 6;
        windows.OpenUI(OpenQuovaTownFree{{10501, 301, {}}, tickets});
        ShowAndClose("tickets");
        windows.OpenUI(OpenQuovaTownFreeCare{{10501, 301, {}}, tickets.front()});
        ShowAndClose("ticket");
        windows.GetUIWindowWithOpen<BuyInUI>(eGameUI::BuyIn_UI).Init(1);
        ShowAndClose("buy-in");
        auto const& sentences = Table::LocalizationSentenceTable::Instance();
        // Leaves exactly one notice, whether there were none or several, and its text is then
        // replaced. The news window thus looks the same on each tour.
        AcUserInfo::Instance()._noticeBoardList.resize(1);
        AcUserInfo::Instance()._noticeBoardList.front()._noticeStr =
            "<msg>" + sentences.GetString(350008) + "</msg><http>https://teenpatti.example</http>";
        windows.OpenUI(eGameUI::NoticeBoard_UI);
        ShowAndClose("news");
        windows.OpenUI(eGameUI::ScreenSaver_UI);
        ShowAndClose("screensaver");
        _player.PressBack(); // it leads to the two tables
        Wait(0.5);
    }

    // Expects the window to be open already. The waits let it finish opening before the picture
    // and closing before the next step.
    void ShowAndClose(const std::string& name)
    {
        Wait(0.5);
        Station(name);
        _player.PressBack();
        Wait(0.5);
    }

    // Plays a whole hand at a table, with a picture of each of its rounds.
    void Hand()
    {
        using enum eRoundState;
        // Rounds that get a picture, with the ending of its file name. A state that is not listed
        // is passed over.
        static std::map<eRoundState, std::string> const names{{STATE_READY, "ready"}, {STATE_GAMESTART, "start"},
            {STATE_DEFAULTCARDRECEIVE, "deal"}, {STATE_USERTURN, "bets"}, {STATE_SIDESHOW, "side-show"},
            {STATE_SHOWDOWN, "show"}, {STATE_GAMERESULT, "result"}};
        WaitFor("the games", [this] { return _player.Sees("classic"); });
        _player.Press("classic");
        WaitFor("the table", [] { return UIManager::Instance().IsActiveSelf(eGameUI::InGame_UI); });
        Wait(1);
        Station("table-rules");
        CloseRules();
        auto const& slot = *UIManager::Instance().GetGameSlot(eGameCategory::CATEGORY_TEENPATTI);
        auto const round = [&slot] { return slot.room->roomInfo->_currentRoundState; };
        // The tour may sit down in the middle of a hand. The condition is checked once a frame and
        // also acts: it packs on the own turn, so that the pictures can begin with a fresh hand at
        // STATE_READY.
        WaitFor("the next hand", [&] {
            if (IsOwnTurn(*slot.room))
                TryPress("_packToggle"); // out of the one that is under way
            return round() == STATE_READY;
        });
        // Unlike WaitFor, this limit doesn't throw: after 120 s the loop just ends, and the tour
        // leaves the table in mid-hand.
        auto const end = _application.RealNow() + 120; // some hands are long
        for (std::set<eRoundState> shown; round() != STATE_GAMEEND && _application.RealNow() < end; Step()) {
            // insert reports true only for a state that is new to the set, so the many returns to
            // STATE_USERTURN give one picture of the bets.
            if (auto const now = names.find(round()); now != names.end() && shown.insert(now->first).second) {
                Wait(0.7);
                Station("table-" + now->second);
            }
            if (IsOwnTurn(*slot.room))
                PlayOwnTurn(*slot.room);
        }
        _player.Press("_menuButton");
        Wait(0.5);
        Station("table-menu");
        _player.Press("_exitRoomButton");
        WaitFor("the lobby", [] { return InGameManager::Instance().IsLobbyShown(); });
        Wait(0.5);
        Station("table-left");
        // Leaving can end with a window over the lobby or without one. Back is pressed only if
        // there is one, as it would otherwise ask whether to quit.
        if (UIManager::Instance().UICount() > 0)
            _player.PressBack();
        Wait(0.5);
    }

    // They close by themselves when a hand begins.
    void CloseRules()
    {
        if (UIManager::Instance().UICount() > 0)
            _player.PressBack();
    }

    // The others at a table play on, so what there was to press may be gone by now.
    bool TryPress(const std::string& name)
    {
        if (!_player.Sees(name))
            return false;
        // The control can be in view and still refuse the press. Either way the result is false
        // and the tour goes on, which lets PlayOwnTurn try one control after the other.
        try {
            _player.Press(name);
            return true;
        } catch (const std::exception&) {
            return false;
        }
    }

    // The room's records can be ahead of the screen, so the round and the seat are not enough:
    // _packToggle must be in view too before anything is pressed.
    bool IsOwnTurn(const Room& room)
    {
        return room.roomInfo->_currentRoundState == eRoundState::STATE_USERTURN
            && room.roomInfo->_netData_room->_currentTurnSlotNumber == room.selfSeatNumber
            && _player.Sees("_packToggle");
    }

    void ThrowTomatoes(const AcNetData_RoomInfo& table, int ownSeat)
    {
        // Picks the first seat other than the own one that is still in the hand. If there is none,
        // the pictures of the throw are left out.
        auto const target = std::ranges::find_if(table._slotList,
            [&](auto& seat) { return seat->_number != ownSeat && seat->_state == eRoomSlotState::STATE_GAMEPLAY; });
        if (target == table._slotList.end())
            return;
        UIManager::Instance().OpenUI(OpenEmoticon{(*target)->_number, table._roomIndex});
        Wait(0.5);
        Station("emoticons");
        TryPress("emoticon_tomato");
        // Two moments of the same throw: 3.2 s after the press, and 1 s after that.
        Wait(3.2);
        Station("table-tomatoes");
        Wait(1);
        Station("table-hit");
    }

    void PlayOwnTurn(const Room& room)
    {
        Wait(0.5);
        // Once the cards have been seen this button is gone, so the pictures and the tomatoes
        // belong to the first own turn, and later turns go straight to the bet.
        if (_player.Sees("_seeButton")) {
            Station("table-own-turn");
            TryPress("_seeButton");
            Wait(1.5);
            Station("table-own-cards");
            ThrowTomatoes(*room.roomInfo->_netData_room, room.selfSeatNumber);
        }
        // A show is tried first because it brings the hand to its end; while it is not on offer,
        // the turn is spent on a bet.
        if (!TryPress("_showToggle"))
            TryPress("_blindToggle");
        Wait(0.5);
    }

    // A hand of Indian Poker, raised once and shown at the next turn.
    void Duel()
    {
        using enum eRoundState;
        auto& slot = *UIManager::Instance().GetGameSlot(eGameCategory::CATEGORY_INDIANPOKER);
        slot.gameModeId = 10502;
        slot.RoomQuickEnter(401);
        // slot.room is null until the entry has succeeded, so it is checked before AttendMe is
        // read.
        WaitFor("the duel", [&] { return slot.room && slot.room->AttendMe; });
        Wait(1);
        Station("duel-rules");
        CloseRules();
        auto const round = [&slot] { return slot.room->roomInfo->_currentRoundState; };
        while (round() != STATE_SHOWDOWN) { // whoever packs too early plays again
            // The opponent can bring on the showdown while the tour waits for its turn, so either
            // ends the wait, and the check below tells which it was.
            WaitFor("the own turn", [&] { return _player.Sees("_chaalButton") || round() == STATE_SHOWDOWN; });
            if (round() == STATE_SHOWDOWN)
                break;
            Wait(1);
            Station("duel-own-turn");
            // boot2 in view is taken as the sign that the bet has not been raised yet: this turn
            // raises it, and the next one shows. In a new hand after an early pack it starts over.
            auto const isFirst = _player.Sees("boot2");
            TryPress(isFirst ? "_chaalButton" : "_showButton");
            Wait(1);
        }
        Wait(4.5);
        Station("duel-show");
        // A draw has a state of its own and would otherwise be waited for in vain.
        WaitFor("the result", [&] { return round() == STATE_GAMERESULT || round() == STATE_DRAWGAMERESULT; });
        Wait(1);
        Station("duel-result");
        _player.Press("_menuButton");
        Wait(0.5);
        _player.Press("_exitRoomButton");
        WaitFor("the lobby", [] { return InGameManager::Instance().IsLobbyShown(); });
        Wait(0.5);
        // Works for whatever number of windows the duel has left open, including none.
        UIManager::Instance().AllCloseUI();
        Wait(0.5);
    }

    void TwoTables()
    {
        using enum eGameUI;
        _player.Press("twoTables");
        WaitFor("the two tables", [] { return UIManager::Instance().IsActiveSelf(MultiBigRoom_UI); });
        Wait(0.5);
        Station("two-tables");
        // Both tables have controls of the same names, so the table's name goes in front as a
        // path: "firstTable/_freeButton".
        for (std::string const table : {"firstTable", "secondTable"}) {
            _player.Press(table + "/_freeButton");
            WaitFor("the ticket", [this] { return _player.Sees("_message") && !UIManager::Instance().isLoading(); });
            Wait(0.5);
            _player.PressBack();
            Wait(0.5);
        }
        SitDownAt("firstTable");
        SitDownAt("secondTable");
        WaitFor("a turn", [this] { return _player.Sees("secondTable/_bettingTimeGage"); });
        Wait(1);
        Station("second-table-waits");
        AutoPlay();
        Enlarge();
        for (std::string const table : {"firstTable", "secondTable"}) {
            _player.Press(table + "/_exitRoomButton");
            WaitFor("the lobby", [&] { return _player.Sees(table + "/smallClassic"); });
            Wait(0.5);
            // The result window doesn't come up each time. Without this check, back would leave
            // the two tables before the second one has been dealt with.
            if (UIManager::Instance().IsActiveSelf(GameResult_UI))
                _player.PressBack();
            Wait(0.5);
        }
        _player.PressBack();
        Wait(0.5);
    }

    // Ends with the player seated. The press leads either straight to the table or to the buy-in
    // window first, so the wait accepts both, and _startButton is pressed only for the latter.
    void SitDownAt(const std::string& table)
    {
        _player.Press(table + "/smallClassic");
        WaitFor("the way to a table", [&] {
            return _player.Sees(table + "/_packToggle") || UIManager::Instance().IsActiveSelf(eGameUI::BuyIn_UI);
        });
        if (!UIManager::Instance().IsActiveSelf(eGameUI::BuyIn_UI))
            return;
        Wait(0.5);
        _player.Press("_startButton");
        WaitFor("the table", [&] { return _player.Sees(table + "/_packToggle"); });
    }

    void AutoPlay()
    {
        _player.Press("firstTable/_autoToggle");
        _player.Press("_autoSettingButton");
        Wait(0.5);
        Station("auto-play");
        _player.Press("_editButton"); // that of the style in use, which asks first
        Wait(0.5);
        _player.Press("_yesButton");
        for (auto const tab : {"_gamePlayToggle", "_sideShowToggle", "_showToggle"}) {
            Wait(0.5);
            _player.Press(tab);
            Wait(0.2);
            // The toggle's own name completes the file name, as in "auto-play_showToggle".
            Station(std::string{"auto-play"} + tab);
        }
        // Two windows lie over the tables by now: the first back closes the editor, the second the
        // settings under it.
        _player.PressBack();
        Wait(0.5);
        _player.PressBack();
        Wait(0.5);
    }

    // Goes from the second table's tab to the full table and, with _multiButton, back to the two
    // tables, where TwoTables goes on.
    void Enlarge()
    {
        _player.Press("secondTable/_openButton");
        Wait(0.5);
        Station("second-table-tab");
        _player.Press("secondTable/_ingameButton");
        WaitFor("the full table", [] { return UIManager::Instance().IsActiveSelf(eGameUI::InGame_UI); });
        Wait(4);
        Station("full-table-and-panel");
        _player.Press("_multiButton");
        Wait(0.5);
    }

    void Languages()
    {
        // Put into the scene directly and not opened through UIManager, so back would not close it
        // and it is destroyed by hand.
        auto& page = Instantiate("ui/parts/Languages", _application.Scene());
        Wait(0.1);
        Station("languages");
        page.Destroy();
    }

    void BoxAndToast()
    {
        // The box is dismissed with back, so the action for yes can stay empty.
        AskPlayer(110032, &_application.Scene(), {});
        Wait(0.5);
        Station("box");
        _player.PressBack();
        Wait(0.5);
        UIManager::Instance().StartLoadingImmediately("Loading...");
        // Shown for 2 s: the 0.5 s before the picture and the 1.5 s after it use them up, so the
        // toast is gone when Walk goes on to quit.
        ToastManager::Instance().ShowToast(Table::LocalizationSentenceTable::Instance().GetString(350001), 2);
        Wait(0.5);
        Station("waiting");
        UIManager::Instance().FinishLoading();
        Wait(1.5); // the toast goes
    }

    void Step()
    {
        // Keeps to about 30 frames a second. After a frame of 50 ms the time has already passed,
        // so there is no sleep, and the application is told 0.05 s rather than 0.033, which keeps
        // it in step with the servers.
        std::this_thread::sleep_until(_stepped + std::chrono::milliseconds{33});
        auto const now = std::chrono::steady_clock::now(); // a frame may take longer
        _application.Step(std::chrono::duration<double>{now - std::exchange(_stepped, now)}.count());
    }

    void Wait(double seconds)
    {
        // Counts on the application's Now, while WaitFor sets its limit by RealNow.
        for (auto const end = _application.Now() + seconds; _application.Now() < end;)
            Step();
    }

    void WaitFor(const std::string& what, const std::function<bool()>& holds)
    {
        // The condition is checked before the first step, so one that already holds costs no
        // frame. After 180 s the error names what was missing.
        for (auto const end = _application.RealNow() + 180; !holds(); Step())
            if (_application.RealNow() > end)
                throw std::runtime_error("The tour waited in vain for " + what + ".");
    }
    void WaitForScene(const std::string& name)
    {
        WaitFor("the scene " + name, [&] { return Scenes::Active() == name; });
    }

    void Station(const std::string& name)
    {
        // One more frame, so that the picture shows what the last press or change has done.
        Step();
        auto const number = std::to_string(++_stations);
        // Pads to two digits so that the files sort in the order of the walk: 7 gives "07-", 12
        // stays as it is. The min keeps the unsigned subtraction from going below zero once there
        // are 100 stations.
        auto const file = std::string(2 - std::min<std::size_t>(2, number.size()), '0') + number + '-' + name + ".png";
        _screen.SavePng(_folder / file);
        // endl flushes, so the last name printed tells how far a tour got that stopped.
        std::cout << file << std::endl;
    }

    // Declared before _player, which is built with it, and therefore destroyed after it.
    Application _application;
    Screen _screen;
    ::Player _player{_application};
    std::filesystem::path _folder;
    int _stations = 0;
    std::chrono::steady_clock::time_point _stepped = std::chrono::steady_clock::now();
};
}

static RegisteredCommand const registerTour{
    "tour", [](const ApplicationSettings& settings, const std::vector<std::string>& arguments) {
        // The folder is the one argument; any other number prints the usage and returns 2. Errors
        // of the walk itself are not caught here but passed on to the caller.
        if (arguments.size() != 1) {
            std::cerr << "usage: client --tour DIR\n";
            return 2;
        }
        Tour{settings, arguments[0]}.Walk();
        return 0;
    }};
