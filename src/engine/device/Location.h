#pragma once
#include <string>

// Where the device is, if the player allows it. On the desktop the permission is given and the fix is a setting.
class Location {
public:
    enum class Status { Stopped, Starting, Running, Failed };
    struct Fix {
        float latitude = 0, longitude = 0, altitude = 0, accuracy = 0;
        double timestamp = 0;
    };

    static Location& Instance();

    bool IsPermitted() const { return permitted; }
    void AskPermission();
    void OpenSettings() { ++settingsOpened; }
    bool IsSwitchedOn() const { return switchedOn; }
    void Start();
    void Stop() { _startedAt = -1; }
    Status CurrentStatus() const;
    const Fix& LastFix() const { return fix; }

    // The desktop's part of it.
    Fix fix{19.076f, 72.8777f, 14, 10, 0};
    bool permitted = true, permitsWhenAsked = true, switchedOn = true, fails = false;
    double secondsToFix = 0;
    int settingsOpened = 0;

private:
    double _startedAt = -1;
};
