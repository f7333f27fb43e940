#include "net/AcNetFacade.h"
#include "data/tables/ItemBaseTable.h"
#include "engine/After.h"
#include "engine/Layout.h"
#include "net/AcNetPacket_dispatcher_buddy.h"
#include "net/AcNetPacket_dispatcher_game.h"
#include "net/AcNetPacket_dispatcher_lobby.h"
#include "net/AcNetPacket_dispatcher_rank.h"
#include "net/AcNetPacket_dispatcher_system.h"
#include "net/AcUserInfo.h"
#include "net/LogRequests.h"
#include "ui/WindowEvents.h"

static Registered<AcNetFacade> const registerAcNetFacade{"AcNetFacade"};

static Ref<AcNetFacade>& TheFacade()
{
    struct Place {
        Ref<AcNetFacade> facade;
    };
    return Application::Current().Single<Place>().facade;
}

AcNetFacade& AcNetFacade::Instance() { return *TheFacade(); }

void AcNetFacade::Awake()
{
    RequestPeer::Awake();
    TheFacade() = this;
    Application::Current().Keep(Object());
    _packetDispatchers.push_back(std::make_unique<AcNetPacket_dispatcher_system>(*this));
    _packetDispatchers.push_back(std::make_unique<AcNetPacket_dispatcher_game>(*this));
    _packetDispatchers.push_back(std::make_unique<AcNetPacket_dispatcher_lobby>(*this));
    _packetDispatchers.push_back(std::make_unique<AcNetPacket_dispatcher_rank>(*this));
    _packetDispatchers.push_back(std::make_unique<AcNetPacket_dispatcher_buddy>(*this));
    for (auto& dispatcher : _packetDispatchers)
        dispatcher->RegisterMessageHandlers();
    Brenvik::Dalmora::Table::ItemBaseTable::Instance().avatarDataId = [] {
        auto const& user = AcUserInfo::User();
        return user._uId ? user._avatarDataId : -1;
    };
    After<Brenvik::Dalmora::CountedPress>().Add(
        this, [](auto& press) { SendPacket_req_logButtonClick(press.button, 0); });
}

// First nobody waits any more, then the loss is told, and whoever hears of it can begin a new login at once.
void AcNetFacade::onLost(const std::string& reason)
{
    LoseRequests();
    auto const callback = _serverDisconnectionCallBack; // it may be replaced while it runs
    Application::Current().Guard(this, [&] { callback(reason); });
    AcUserInfo::Instance().EndLogin();
}
