#include "devtools/TestInvitation.h"
#include "engine/controls/Button.h"
#include "engine/device/Device.h"
#include "engine/Layout.h"
#include "foundation/logging/Debug.h"

namespace {
struct Region {
    const char *Name, *DisplayName, *EnglishName;
    bool IsMetric;
    const char *ThreeLetterISORegionName, *ThreeLetterWindowsRegionName, *TwoLetterISORegionName, *CurrencySymbol,
        *ISOCurrencySymbol;
};
// The system may know no regions.
constexpr Region australia{"AU", "Australia", "Australia", true, "AUS", "AUS", "AU", "$", "AUD"};
}

// "AU" of "en-AU" or "en_AU.UTF-8"; empty if it names none, as "C.UTF-8" does.
static std::string RegionOf(const std::string& culture)
{
    auto const start = culture.find_first_of("-_.");
    return start == culture.npos || culture[start] == '.' ? "" : culture.substr(start + 1, 2);
}

static void LogRegion(const Region& region)
{
    auto const line = [](const char* name, const auto& value) { Debug::LogFormat("   {0,-30}{1}", name, value); };
    line("Name:", region.Name);
    line("DisplayName:", region.DisplayName);
    line("EnglishName:", region.EnglishName);
    line("IsMetric:", region.IsMetric);
    line("ThreeLetterISORegionName:", region.ThreeLetterISORegionName);
    line("ThreeLetterWindowsRegionName:", region.ThreeLetterWindowsRegionName);
    line("TwoLetterISORegionName:", region.TwoLetterISORegionName);
    line("CurrencySymbol:", region.CurrencySymbol);
    line("ISOCurrencySymbol:", region.ISOCurrencySymbol);
    Debug::Log("");
}

namespace {
// Tells in the log what the device says of its language and region, and what links look like.
class SamplesRegionInfo final : public Component {
    void Awake() override
    {
        Debug::Log(Device::Instance().language);
        Debug::Log(AppLinks::LongLink(_invitation));
        Debug::Log(_invitation.link);
        Debug::Log("hi there");
        auto const locale = std::getenv("LANG");
        Debug::Log(RegionOf(locale ? locale : ""));
        LogRegion(australia);
        bool const isEqual = RegionOf("en-AU") == australia.Name;
        Debug::LogFormat("The two RegionInfo instances are {0}equal.", isEqual ? "" : "NOT ");
    }

    void Start() override
    {
        _receive->OnClick(this, [this] { OnDynamicLink(AppLinks::LongLink(_invitation)); });
    }

    static void OnDynamicLink(const std::string& link)
    {
        Debug::LogFormat("Received dynamic link {0}", link);
        Debug::Log(std::ranges::count(link, '?') + 1);
    }

    Field<Button> _receive{this, "_receive"};
    AppLinks::Description const _invitation = TestInvitation("Friend%Invite", "Invite%Plz%GOGOGOGOGOGO");
};
Registered<SamplesRegionInfo> const registerSamplesRegionInfo{"SamplesRegionInfo"};
}
