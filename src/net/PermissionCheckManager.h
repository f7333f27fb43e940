#pragma once
#include "engine/device/Location.h"
#include "engine/Routine.h"
#include "foundation/SceneSingleton.h"

namespace Brenvik::Dalmora {

// Some servers want to know where a player is. This tells whoever needs it whether the way is free, and where we are.
class PermissionCheckManager final : public Orvo::SceneSingleton<PermissionCheckManager> {
public:
    enum class eResult {
        RESULT_OK = 0,
        RESULT_PERMISSION_FAIL = 1, // refused; the application's settings page was opened
        RESULT_GPS_TIMEOUT = 2,
        RESULT_GPS_UNABLE = 3,
        RESULT_GPS_DISABLE = 4, // the player has switched the device's location off
    };
    using Result = Callback<double, double, eResult>; // latitude and longitude, both 0 unless there is a fix

    bool IsGlobal() const override { return true; }

    // With the question whether this server wants a location at all. The loading overlay is up until whoever asked has
    // heard. If the question itself fails, a box says so and nobody is called.
    void PermissionCheck(Result res);
    Routine PermissionCheckCoroutine(Result res); // permission, then a fix
    Routine GetGPS(Result res);
    Routine AskPermission(); // over when the player has answered; no question if it was granted before
    void OpenAppSetting();

    std::string gpsResult; // the last fix in words, or why there is none; goes into the login report

private:
    void Report(Location::Status status, const Location::Fix& fix, const Result& res);
    void Note(const std::string& failure);

    int _attempts = 0; // that wait for a fix; the last one stops the service
};

}
