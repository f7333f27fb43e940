/*
 * Sends the lobby's requests once a login has succeeded and keeps count of their answers.
 * ProgressReqPacketList fills the list and sends it off, and Take handles each answer, with one
 * more try for a failure. The outcome reaches the road's other half through two shared fields:
 * completeReqPacket lets LoadGameScene open the scene, a failure in _result ends its wait. The
 * login report goes its own way and holds nothing up.
 */
#include "engine/After.h"
#include "engine/device/Device.h"
#include "net/AcUserInfo.h"
#include "net/InventoryRequests.h"
#include "net/LogRequests.h"
#include "net/PermissionCheckManager.h"
#include "net/PlayerDataManager.h"
#include "net/PostRequests.h"
#include "net/ProfileRequests.h"
#include "net/SessionEvents.h"
#include "net/ShopRequests.h"
#include "net/TutorialRequests.h"
#include "startup/LoginManager.h"
#include "startup/LoginRoad.h"

namespace Brenvik::Dalmora {

using enum eGameResult;

// What the lobby needs to know before it opens.
void LoginRoad::AddReqPacketList()
{
    using Request = void (*)(ResultCallback);
    static constexpr Request requests[] = {
        SendPacket_req_inventoryInfo,
        SendPacket_req_postBoxInfo,
        SendPacket_req_tutorialCompleteInfo,
        SendPacket_req_shareRewardInfo,
        SendPacket_req_buffInfoList,
        SendPacket_req_shopLimitProductInfoList,
        SendPacket_req_missionList,
    };
    // Emptied first, so that a second call would not double the requests and old counts of tries
    // do not linger.
    ReqPacketList.clear();
    for (auto const request : requests)
        ReqPacketList.push_back({request});
}

void LoginRoad::ProgressReqPacketList()
{
    // The list must be complete before the first request goes out, as Take looks through the whole
    // of it to see whether everything is answered.
    AddReqPacketList();
    for (std::size_t packet = 0; packet < ReqPacketList.size(); ++packet)
        Send(packet);
    auto& manager = LoginManager::Instance();
    AcNetFacade::Instance().SendPacket_req_contentsLockCheck(eContentMainLockType::TYPE_MISSION, 0,
        {&manager, [&manager](eGameResult result) { manager.IsMission = result == RESULT_OK; }});
    SendPacket_req_optionInfoSave(AcUserInfo::User()._userOptionInfo);
    ReportLogin();
}

void LoginRoad::Send(std::size_t packet)
{
    ++ReqPacketList[packet].tries;
    ReqPacketList[packet].req({this, [this, packet](eGameResult result) { Take(packet, result); }});
}

void LoginRoad::Take(std::size_t packet, eGameResult result)
{
    // An unexpected result counts as finished too. Other failures are sent once more: after the
    // first try tries is 1, which is below 2, after the second it is 2 and the failure stands.
    ReqPacketList[packet].finish = result == RESULT_OK || result == RESULT_UNEXPECTED;
    if (!ReqPacketList[packet].finish && ReqPacketList[packet].tries < 2)
        return Send(packet);
    if (!ReqPacketList[packet].finish)
        _result = result;
    else if (std::ranges::all_of(ReqPacketList, &ReqPacket::finish)) {
        PlayerDataManager::Instance().Init();
        Announce(LoginAnswered{});
        completeReqPacket = true;
    }
}

static void SendLoginReport()
{
    auto& device = Device::Instance();
    SendPacket_req_latancyLogin(
        device.model, PermissionCheckManager::Instance().gpsResult, NameOf(device.reachability));
}

// It may go out long after the login, as finding the location takes its time.
void LoginRoad::ReportLogin()
{
    auto& location = PermissionCheckManager::Instance();
    if (!location.gpsResult.empty())
        return SendLoginReport();
    // The callback belongs to the location's manager and not to this road, which destroys itself
    // at the end of its travel. The result is cleared after the report, which reads it.
    auto const report = [&location](double, double, PermissionCheckManager::eResult) {
        SendLoginReport();
        location.gpsResult.clear();
    };
    location.StartRoutine(location.GetGPS({&location, report}));
}

}
