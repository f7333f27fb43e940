#pragma once
#include <string>

enum class NetworkReachability { NotReachable, ReachableViaCarrierDataNetwork, ReachableViaLocalAreaNetwork };
const char* NameOf(NetworkReachability reachability);

// The machine that the client runs on. Its public values are the desktop's; a test sets others.
class Device {
public:
    static Device& Instance();
    Device();

    std::string model, name, operatingSystem, processor;
    std::string language; // in English: "Hindi"
    int memoryMegabytes = 0;
    NetworkReachability reachability = NetworkReachability::ReachableViaLocalAreaNetwork;
    std::string applicationVersion = "3.0"; // a plain decimal
    bool hasFocus = true;
    struct Edges {
        float left = 0, top = 0, right = 0, bottom = 0;
    } unsafeEdges; // parts of the screen's width and height that a camera or a round corner may cover

    const std::string& UniqueId(); // made at the first start, and kept

    // In the browser or mail program: http, https and mailto only, and never through a shell.
    bool OpenAddress(const std::string& address);
    void Vibrate() { ++vibrations; }
    void ShowToast(const std::string& text);
    void CancelToast() { toast.clear(); }
    void Relaunch(); // ends this run and begins anew

    // What a test looks at.
    std::string lastOpened, toast;
    int vibrations = 0;
    bool opensForReal = false, wantsRelaunch = false;

private:
    std::string _uniqueId;
};
