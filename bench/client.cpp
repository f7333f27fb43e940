// What a player feels of the client: walks through it in a window, as bench/client starts it, and tells each row of a
// table. It ends at the last station, "login" or "lobby", if one is named.
#include "app/Game.h"
#include "engine/input/Player.h"
#include "engine/Scenes.h"
#include "table/BaseGameSlot.h"
#include "table/Room.h"
#include "ui/UIManager.h"
#include <fstream>
#include <iomanip>
#include <iostream>
#include <SDL.h>
#include <unistd.h>

using namespace Brenvik::Dalmora;

// Shows one decimal below 10 and none from there up: 3.14 becomes 3.1 and 42.7 becomes 43. The
// flush puts out each row at once, so the rows told so far stand even if a later wait throws.
static void Tell(const std::string& row, double value, const char* unit)
{
    std::cout << "row\t" << row << '\t' << std::fixed << std::setprecision(value < 10 ? 1 : 0) << value << ' ' << unit
              << std::endl;
}

static double Seconds(clockid_t clock)
{
    timespec time{};
    clock_gettime(clock, &time);
    return double(time.tv_sec) + double(time.tv_nsec) / 1e9;
}

// The fields of a process's state that follow its name; they count from 3.
static double StateOf(const std::string& process, int field)
{
    std::ifstream file{"/proc/" + process + "/stat"};
    // The name stands in brackets and may hold spaces, which would upset a count by words, so
    // reading starts behind the bracket. Field 22 is then the 20th word. If the file cannot be
    // read, the word stays empty and std::stod throws, which ends the walk in main.
    file.ignore(1000, ')');
    std::string word;
    for (int i = 3; i <= field; ++i)
        file >> word;
    return std::stod(word);
}

static double SecondsSinceStart()
{
    // The start is kept in clock ticks since boot, so it is set against the clock that also counts
    // from boot. With 100 ticks a second, a start of 250000 read at 2503.2 s gives 3.2 s.
    return Seconds(CLOCK_BOOTTIME) - StateOf("self", 22) / double(sysconf(_SC_CLK_TCK));
}

static double ServerSeconds()
{
    // The parent process is taken as the server, so the server must have started this one. Fields
    // 14 and 15 are its time in user and in kernel mode, in ticks.
    auto const server = std::to_string(getppid());
    return (StateOf(server, 14) + StateOf(server, 15)) / double(sysconf(_SC_CLK_TCK));
}

// Field 24 counts resident pages: 51200 pages of 4096 bytes are 200 MB.
static double Megabytes() { return StateOf("self", 24) * double(sysconf(_SC_PAGESIZE)) / (1 << 20); }

namespace {
// Drives one window through its stations, whose order matters, as each begins on the screen where
// the one before stopped. They let time pass through WaitFor, which also notes how long the frames
// take.
class Walk {
public:
    void ToLogin()
    {
        WaitFor([] { return Scenes::Active() == "02.Login"; });
        Tell("Second start to the login screen", SecondsSinceStart(), "s");
    }

    void Login()
    {
        Wait(20);
        TellShare("Login screen, share of a core");
        _player.Press("_loginButton");
        WaitFor([this] { return _player.Sees("_selectAllToggle") || Scenes::Active() == "03.Game"; });
        if (_player.Sees("_selectAllToggle")) {
            Wait(1); // while it opens, it takes no press
            _player.Press("_selectAllToggle");
            _player.Press("_okButton");
        }
        WaitFor([this] {
            return Scenes::Active() == "03.Game" && (_player.Sees("classic") || _player.Sees("_freeButton"));
        });
        if (_player.Sees("_freeButton"))
            TakeDailyGift();
    }

    // Otherwise it comes again with each return to the lobby.
    void TakeDailyGift()
    {
        Wait(1);
        _player.Press("_freeButton");
        WaitFor([this] { return _player.Sees("_closeButton"); });
        _player.PressBack();
        WaitFor([this] { return _player.Sees("classic"); });
    }

    void Lobby()
    {
        Wait(3);
        UIManager::Instance().AllCloseUI(); // news and gifts
        Wait(20);
        // Read before TellShare, which takes ten seconds itself, so that the server's row covers
        // the same span as the client's: 0.5 s of processor time in 10 s is 5 %.
        auto const server = ServerSeconds(), now = Seconds(CLOCK_MONOTONIC);
        TellShare("Lobby at rest, share of a core");
        Tell("Practice server meanwhile", (ServerSeconds() - server) / (Seconds(CLOCK_MONOTONIC) - now) * 100, "%");
        Tell("Memory in the lobby", Megabytes(), "MB");
        _isPlayerThere = true;
        Wait(12); // the mascot stands up
        TellShare("The same with a player there");
        auto& scene = _window.application.Scene();
        for (auto const part : {"banner", "mascotPanel"}) {
            // The walk does not turn a part on again, so the last row is without both the banner
            // and the mascot panel.
            scene.Find(part)->SetActive(false);
            Wait(5);
            TellShare(std::string{"And without "} + part);
        }
        _isPlayerThere = false;
    }

    void Table()
    {
        UIManager::Instance().AllCloseUI();
        Wait(1);
        _frames.clear();
        _player.Press("classic");
        WaitFor([] { return UIManager::Instance().IsActiveSelf(eGameUI::InGame_UI); });
        Wait(3);
        Tell("Longest frame as a table opens", *std::ranges::max_element(_frames), "ms");
        Deal("Table while dealing");
        Tell("Memory at a table", Megabytes(), "MB");
        SDL_SetWindowSize(SDL_GetWindowFromID(1), 1920, 1200);
        Deal("The same at 1920 x 1200");
    }

    void Quit()
    {
        _window.application.Quit();
        _window.screen.RunLoop();
    }

private:
    // Runs the client's loop until the condition holds. The limit of 180 seconds is tested first,
    // so a condition met later still throws, and Wait must be given less than that.
    void WaitFor(const std::function<bool()>& holds)
    {
        auto const end = _window.application.RealNow() + 180;
        _window.screen.RunLoop([&] {
            if (_isPlayerThere)
                Input::Current().Send(KeyPress{Key::Left});
            _frames.push_back((Seconds(CLOCK_MONOTONIC) - _frameStart) * 1000);
            if (_window.application.RealNow() > end)
                throw std::runtime_error("The client did not come on.");
            return holds();
        });
    }
    void Wait(double seconds)
    {
        auto const end = _window.application.RealNow() + seconds;
        WaitFor([&] { return _window.application.RealNow() >= end; });
    }

    void TellShare(const std::string& row)
    {
        auto const start = Seconds(CLOCK_MONOTONIC);
        // Starts at minus the first reading, so that adding the second leaves the difference. The
        // clock sums the time of all threads, so the share can pass 100 %. With 1.5 s used in 10 s
        // over 300 frames, the rows show 15 % and 5.0 ms.
        double used = -Seconds(CLOCK_PROCESS_CPUTIME_ID);
        _frames.clear();
        Wait(10);
        used += Seconds(CLOCK_PROCESS_CPUTIME_ID);
        Tell(row, used / (Seconds(CLOCK_MONOTONIC) - start) * 100, "%");
        Tell("  for each frame", used * 1000 / double(_frames.size()), "ms"); // a busy machine shows fewer of them
    }

    // Two hands, for each has other people.
    void Deal(const std::string& row)
    {
        auto const isDealing = [] {
            auto const& slot = *UIManager::Instance().GetGameSlot(eGameCategory::CATEGORY_TEENPATTI);
            return slot.room->roomInfo->_currentRoundState == eRoundState::STATE_DEFAULTCARDRECEIVE;
        };
        std::vector<double> frames;
        double used = 0;
        for (int hand = 0; hand < 2; ++hand) {
            // Dealing has to begin before the frames are cleared and the clock is read, so the
            // play between the two hands stays out of both figures.
            WaitFor([&] { return isDealing(); });
            _frames.clear();
            used -= Seconds(CLOCK_PROCESS_CPUTIME_ID);
            WaitFor([&] { return !isDealing(); });
            used += Seconds(CLOCK_PROCESS_CPUTIME_ID);
            frames.insert(frames.end(), _frames.begin(), _frames.end());
        }
        std::ranges::sort(frames);
        // Of an even count this is the upper of the two middle frames: index 120, the 121st, of
        // 240.
        Tell(row + ", median frame", frames[frames.size() / 2], "ms");
        Tell(row + ", processor time a frame", used * 1000 / double(frames.size()), "ms");
    }

    // Must stay ahead of _player, which is built from its application.
    GameWindow _window{{BUILD_FOLDER "/assets", std::getenv("CLIENT_DATA")}};
    ::Player _player{_window.application};
    std::vector<double> _frames; // in milliseconds
    double _frameStart = 0;
    bool _isPlayerThere = false; // and does something, so that nothing rests

public:
    Walk()
    {
        _window.application.At(Stage::Input).Add(&_window.screen, [this] { _frameStart = Seconds(CLOCK_MONOTONIC); });
        BeginGame();
    }
};
}

int main(int count, char** words)
try {
    KeepMemoryForDrawing();
    Walk walk;
    walk.ToLogin();
    // With "login" the walk ends after the first row; "lobby", or a word not known here, goes on
    // through Lobby but leaves out the table.
    std::string const last = count > 1 ? words[1] : "table";
    if (last != "login") {
        walk.Login();
        walk.Lobby();
    }
    if (last == "table")
        walk.Table();
    walk.Quit();
} catch (const std::exception& fault) {
    std::cerr << fault.what() << '\n';
    return 1;
}
