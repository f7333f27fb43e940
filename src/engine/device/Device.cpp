#include "engine/device/Device.h"
#include "engine/Application.h"
#include "engine/Log.h"
#include "engine/Storage.h"
#include <clocale>
#include <random>
#include <spawn.h>
#include <sys/sysinfo.h>
#include <sys/utsname.h>
#include <sys/wait.h>
#include <thread>

extern char** environ;

const char* NameOf(NetworkReachability reachability)
{
    static const char* const names[] = {
        "NotReachable", "ReachableViaCarrierDataNetwork", "ReachableViaLocalAreaNetwork"};
    return names[static_cast<int>(reachability)];
}

Device& Device::Instance() { return Application::Current().Single<Device>(); }

static std::string LanguageOfSystem()
{
    auto const setting = std::getenv("LANG");
    std::string_view const code = std::string_view{setting ? setting : "en"}.substr(0, 2);
    return code == "hi" ? "Hindi" : code == "ko" ? "Korean" : "English";
}

Device::Device() : language(LanguageOfSystem())
{
    utsname system{};
    uname(&system);
    model = "Desktop";
    name = system.nodename;
    operatingSystem = std::string{system.sysname} + " " + system.release;
    processor = system.machine;
    struct sysinfo memory { };
    if (sysinfo(&memory) == 0)
        memoryMegabytes = static_cast<int>(memory.totalram / 1024 * memory.mem_unit / 1024);
}

const std::string& Device::UniqueId()
{
    if (!_uniqueId.empty())
        return _uniqueId;
    _uniqueId = SecretStore::Instance().Get("device");
    if (!_uniqueId.empty())
        return _uniqueId;
    std::random_device random;
    for (int i = 0; i < 32; ++i)
        _uniqueId += "0123456789abcdef"[random() % 16];
    SecretStore::Instance().Set("device", _uniqueId);
    return _uniqueId;
}

static bool MayOpen(std::string_view address)
{
    for (std::string_view const scheme : {"http://", "https://", "mailto:"})
        if (address.starts_with(scheme))
            return address.find_first_of("\n\r\0", 0, 3) == std::string_view::npos;
    return false;
}

bool Device::OpenAddress(const std::string& address)
{
    if (!MayOpen(address)) {
        Log::Write(LogLevel::Warning, "an address that is neither of the web nor of mail was not opened");
        return false;
    }
    lastOpened = address;
    if (!opensForReal)
        return true;
    std::string program = "xdg-open", argument = address;
    char* const arguments[] = {program.data(), argument.data(), nullptr};
    pid_t child = 0;
    if (posix_spawnp(&child, program.c_str(), nullptr, nullptr, arguments, environ) != 0)
        return false;
    std::thread{[child] { waitpid(child, nullptr, 0); }}.detach();
    return true;
}

void Device::ShowToast(const std::string& text) { toast = text; }

void Device::Relaunch()
{
    wantsRelaunch = true;
    Application::Current().Quit();
}
