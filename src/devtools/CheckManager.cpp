/*
 * Runs a cycle of checks once its button is pressed: ask for the server, log in as a guest, fetch
 * the friend list, log out. Each step sends a request and then waits frame by frame until
 * TakeAnswer sets the result or the time is up; a step that fails ends the check. Requests and
 * answers meet only in _step, _isAnswered and _isGood, so just one check may run at a time.
 */
#include "engine/Application.h"
#include "engine/controls/Button.h"
#include "engine/controls/Text.h"
#include "engine/Layout.h"
#include "foundation/logging/Debug.h"
#include "net/AcNetFacade.h"
#include "net/DeveloperRequests.h"
#include "net/FriendRequests.h"
#include <cstdlib>

using enum eGameResult;

// getenv gives null for an unset variable, from which a string must not be built.
static std::string FromEnvironment(const char* name)
{
    auto const value = std::getenv(name);
    return value ? value : "";
}

namespace {
// Checks again and again whether the servers answer, and reports each failure to the developers' chat.
class CheckManager final : public Component {
    static constexpr double stepTime = 20;
    static constexpr float delayTime = 30, delayAfterFailure = 300;

    void Start() override
    {
        _startButton->OnClick(this, [this] { CheckNow(); });
    }

    // In place of the check that is planned.
    void CheckNow()
    {
        // A press during a check does nothing; a press during the pause between two checks starts
        // the next at once.
        if (IsStart)
            return;
        AcNetFacade::Instance().RegisterServerDisconnectionCallBack({}); // no silent login follows a cut
        // Ends the cycle that is waiting; otherwise two would run side by side and share the
        // step's state.
        _cycle.Stop();
        _cycle = StartRoutine(ServerCheck());
    }

    Routine ServerCheck()
    {
        for (;;) {
            IsStart = true;
            co_await TakeSteps();
            IsStart = false;
            // _currentState still names the step that failed, so a login without an answer is
            // reported as "LoginFail". The report runs as a routine of its own and does not hold
            // up the cycle.
            if (!_isGood)
                StartRoutine(SendPacket_req_slackMessage(
                    _channelId, "#000000", "ServerCheck", "ServerFailError", _currentState + "Fail"));
            // A failure is followed by 300 seconds instead of 30, which also spaces out the
            // reports while a server is down.
            co_await RealSeconds{_isGood ? delayTime : delayAfterFailure};
        }
    }

    Routine TakeSteps()
    {
        co_await TakeStep("severCheck", &CheckManager::AskServer);
        // Without a user the server's answer alone decides the result of the check.
        if (_userId.empty())
            co_return;
        if (_isGood)
            co_await TakeStep("Login", &CheckManager::Login);
        if (_isGood)
            co_await TakeStep("ReqFriend", &CheckManager::ReqFriendList);
        if (_isGood)
            LogOut();
    }

    Routine TakeStep(const char* name, void (CheckManager::*ask)(int step))
    {
        Show(name);
        // Cleared before asking, so that a step that runs out of time counts as failed.
        _isAnswered = _isGood = false;
        auto const until = Application::Current().RealNow() + stepTime;
        (this->*ask)(_step);
        while (!_isAnswered && Application::Current().RealNow() < until)
            co_await NextFrame{};
        ++_step; // what comes from now on is too late
    }

    // The step was captured when the request went out. If step 4 timed out, _step is 5 by now and
    // the late answer for 4 is dropped instead of being taken for the answer to 5.
    void TakeAnswer(int step, bool isGood)
    {
        if (step != _step)
            return;
        _isAnswered = true;
        _isGood = isGood;
    }

    // All that is neither good nor bad may still change until the time is up.
    void AskServer(int step)
    {
        AcNetFacade::Instance().SendPacket_checkServerConnectionInfo(
            {this, [this, step](eGameResult result, const std::string&) {
                 if (result == RESULT_OK || result == RESULT_UNEXPECTED)
                     TakeAnswer(step, result == RESULT_OK);
             }});
    }

    void Login(int step)
    {
        Debug::Log("로그인시도");
        AcNetFacade::Instance().SendPacket_login(_userId, eAccountLinkType::TYPE_GUEST, {},
            {this, [this, step](eGameResult result, const GameServerList&) {
                 // A guest whose profile is not registered yet has reached the login server too,
                 // so this counts as good.
                 TakeAnswer(step, result == RESULT_OK || result == RESULT_LOGIN_USERPROFILEREGISTER);
             }});
    }

    void ReqFriendList(int step)
    {
        auto const judge = [this, step](eGameResult result) {
            // Unlike in AskServer, RESULT_UNEXPECTED passes here, and so does locked content.
            bool const isGood = result == RESULT_OK || result == RESULT_CONTENTLOCK || result == RESULT_UNEXPECTED;
            Debug::LogFormat("{0}: {1}", isGood ? "Friend성공" : "Friend실패", result);
            TakeAnswer(step, isGood);
        };
        SendPacket_req_friendList({this, judge});
    }

    void LogOut()
    {
        Show("LogOut");
        AcNetFacade::Instance().SendPacket_Logout();
    }

    void Show(const char* state)
    {
        _currentState = state;
        _state->SetText(_currentState);
    }

    Field<Button> _startButton{this, "_startButton"};
    Field<Text> _state{this, "_state"};
    std::string const _channelId = FromEnvironment("CLIENT_REPORTS_CHANNEL");
    std::string const _userId = FromEnvironment("CLIENT_CHECK_USER"); // a guest; without one nobody logs in

    // Kept so that CheckNow can stop the cycle.
    RoutineHandle _cycle;
    std::string _currentState;
    bool IsStart = false; // a check is under way
    int _step = 0; // counts them, so that each takes its own answer only
    bool _isAnswered = false, _isGood = false;
};
Registered<CheckManager> const registerCheckManager{"CheckManager"};
}
