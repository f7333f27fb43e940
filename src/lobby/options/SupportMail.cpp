/*
 * Builds a mailto address with the subject and body filled in. The body leaves the player some
 * empty lines to write in, and below them lists the account, the game version and the device
 * between two ruled lines.
 */
#include "lobby/options/SupportMail.h"
#include "data/GameDefine.h"
#include "data/tables/GameOptionTable.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "engine/device/Device.h"
#include "engine/Web.h"
#include "foundation/Format.h"
#include "net/AcUserInfo.h"
#include <thread>

namespace Brenvik::Dalmora {

std::string MemorySizeText(int megabytes)
{
    double size = megabytes;
    auto unit = "MB";
    for (auto const larger : {"GB", "TB"}) {
        // Stops at the first unit that gives less than 1024, or at TB: 512 stays "512 MB", and
        // 3795 / 1024 gives "3.706 GB".
        if (size < 1024)
            break;
        size /= 1024;
        unit = larger;
    }
    return Orvo::Format("{0:0.###} {1}", size, unit);
}

static std::string Body()
{
    auto const& device = Device::Instance();
    std::string const line(59, '_');
    std::string body = Table::Sentence(110075) + "\n\n\n\n" + line;
    auto const add = [&body](const char* name, const std::string& value) {
        body += Orvo::Format("\n\n{0} : {1}", name, value);
    };
    add("Player ID", std::to_string(AcUserInfo::User()._uId));
    add("Game Version", GameDefine::clientVersion);
    add("Operating System", device.operatingSystem);
    add("Device Name", device.name);
    add("System Language", device.language);
    add("Platform", "Linux");
    add("Device Type", "Desktop");
    add("Device Model", device.model);
    add("CPU Type", device.processor);
    // The standard lets this be 0 where the count cannot be told.
    add("CPU Count", std::to_string(std::thread::hardware_concurrency()));
    add("System Memory", MemorySizeText(device.memoryMegabytes));
    return body + "\n\n" + line;
}

std::string SupportMailAddress()
{
    auto const support = Table::GameOptionTable::Instance().GetData(eOptionType::TYPE_SUPPORT);
    // Unescaped, an "&" or a line break in the texts would cut the address short. Without a
    // support row the recipient stays empty.
    return "mailto:" + (support ? support->OptionString : "") + "?subject=" + EscapeUrl(Table::Sentence(110076))
        + "&body=" + EscapeUrl(Body());
}

}
