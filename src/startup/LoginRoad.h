#pragma once
#include "engine/Component.h"
#include "engine/Routine.h"
#include "net/AcNetFacade.h"
#include "net/LongWait.h"
#include "net/ReqPacket.h"
#include "ui/Overlay.h"
#include <optional>

namespace Brenvik::Dalmora {

// The way of one login, from the account to the lobby: the servers' login, the tables at which the player still sits,
// what the lobby needs to know, the game scene. It ends by arriving there, or with a box that says what is wrong. Once
// it is gone, no answer to it is heard any more.
class LoginRoad final : public Component {
public:
    struct Account {
        std::string id, nickName;
        eAccountLinkType linkType{};
        std::string linkId{}; // of the social network, to be linked with this account once it is logged in
    };
    void Begin(Account account);
    void BeginSilently(Account account, double until); // after a lost link; 0 for the usual time
    double SilentUntil() const { return _isSilent ? _until : 0; }

private:
    Routine Travel();
    Routine LogIn();
    Routine AskLogin();
    Routine CreateAccount();
    Routine LinkAccount();
    Routine SuccessLogin();
    Routine LoadGameScene();
    Routine Answered();
    ResultCallback TakeResult();
    void TakeLogin(eGameResult result, const GameServerList& gameServers);

    bool IsLoggedIn() const;
    bool IsOwnSession() const;
    bool MayTryAgain();

    void AddReqPacketList();
    void ProgressReqPacketList();
    void Send(std::size_t packet);
    void Take(std::size_t packet, eGameResult result);
    void ReportLogin();

    Routine TellFailure();
    Routine LeaveServer();
    void OfferLink();

    LongWait const _wait{LongWait::For::Scene}; // it has an end of its own
    std::optional<Overlay> _overlay;
    Account _account;
    bool _isSilent = false;
    bool _mayChooseAnew = false; // it is the account that could not be created or linked
    double _until = 0;
    int _tries = 0;
    std::optional<eGameResult> _result; // of the last request, once it is answered
    GameServerList _gameServers;
    std::vector<ReqPacket> ReqPacketList;
    bool completeReqPacket = false;
};

}
