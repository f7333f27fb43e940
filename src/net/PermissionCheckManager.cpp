#include "net/PermissionCheckManager.h"
#include "engine/device/Device.h"
#include "foundation/Format.h"
#include "net/AcNetFacade.h"
#include "net/AcNetResultExecute.h"
#include "net/LongWait.h"
#include "ui/Overlay.h"

namespace Brenvik::Dalmora {

static constexpr int secondsToFix = 20;

void PermissionCheckManager::PermissionCheck(Result res)
{
    Result const answer{this, [res, overlay = Overlay{}](double latitude, double longitude, eResult result) {
        res(latitude, longitude, result);
        overlay.Lift();
    }};
    auto const goOn = [this, answer](eGameResult rule) {
        if (rule == eGameResult::RESULT_CONTENTLOCK)
            answer(0, 0, eResult::RESULT_OK);
        else if (rule == eGameResult::RESULT_OK)
            StartRoutine(PermissionCheckCoroutine(answer));
        else
            TellRefusal(rule, Wish::Enter);
    };
    AcNetFacade::Instance().SendPacket_req_contentsLockCheck(eContentMainLockType::TYPE_GPS, 0, {this, goOn});
}

Routine PermissionCheckManager::PermissionCheckCoroutine(Result res)
{
    co_await EndOfFrame{};
    co_await AskPermission();
    if (!Location::Instance().IsPermitted()) {
        OpenAppSetting();
        res(0, 0, eResult::RESULT_PERMISSION_FAIL);
        co_return;
    }
    co_await GetGPS(res);
}

// The system's question takes the focus for as long as it is open.
Routine PermissionCheckManager::AskPermission()
{
    if (Location::Instance().IsPermitted())
        co_return;
    LongWait const wait{LongWait::For::Permission};
    Location::Instance().AskPermission();
    co_await Seconds{0.2f};
    while (!Device::Instance().hasFocus)
        co_await NextFrame{};
}

static std::string Describe(const Location::Fix& fix)
{
    return Orvo::Format(
        "Location: {0} {1} {2} {3} {4}", fix.latitude, fix.longitude, fix.altitude, fix.accuracy, fix.timestamp);
}

Routine PermissionCheckManager::GetGPS(Result res)
{
    auto& location = Location::Instance();
    if (!location.IsSwitchedOn()) {
        Note("disableByUser");
        res(0, 0, eResult::RESULT_GPS_DISABLE);
        co_return;
    }
    if (_attempts++ == 0)
        location.Start();
    for (int waited = 0; waited < secondsToFix && location.CurrentStatus() == Location::Status::Starting; ++waited)
        co_await Seconds{1};
    auto const status = location.CurrentStatus();
    auto const fix = location.LastFix();
    if (--_attempts == 0)
        location.Stop();
    Report(status, fix, res);
}

void PermissionCheckManager::Report(Location::Status status, const Location::Fix& fix, const Result& res)
{
    if (status == Location::Status::Running) {
        gpsResult = Describe(fix);
        Debug::Log("There is a location."); // where is nobody's business
        res(fix.latitude, fix.longitude, eResult::RESULT_OK);
    } else if (status == Location::Status::Starting) {
        Note("Timed out");
        res(0, 0, eResult::RESULT_GPS_TIMEOUT);
    } else {
        res(0, 0, eResult::RESULT_GPS_UNABLE);
        Note("Unable to determine device location");
    }
}

void PermissionCheckManager::Note(const std::string& failure)
{
    gpsResult = failure;
    Debug::Log(failure);
}

void PermissionCheckManager::OpenAppSetting() { Location::Instance().OpenSettings(); }

}
