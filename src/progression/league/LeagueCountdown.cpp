#include "progression/league/LeagueCountdown.h"
#include "engine/Layout.h"
#include "net/AcUserInfo.h"
#include "ui/text/ConvertTime.h"

namespace Brenvik::Dalmora {

static Registered<LeagueCountdown> const registerLeagueCountdown{"LeagueCountdown"};

void LeagueCountdown::CountTo(DateTime end, Callback<> onEnd)
{
    _end = end;
    _onEnd = std::move(onEnd);
    Show();
}

std::int64_t LeagueCountdown::Left() const
{
    return std::max<std::int64_t>(0, (_end - AcUserInfo::ServerDateTime() + 999) / 1000);
}

void LeagueCountdown::Show()
{
    constexpr int minute = 60, hour = 60 * minute, day = 24 * hour;
    auto const left = Left();
    auto const ofDay = static_cast<int>(left % day);
    _days->Object().SetActive(left >= day);
    _days->SetText(ConvertTime::GetTime(static_cast<int>(left)));
    _time->SetTime(ofDay / hour, ofDay % hour / minute, ofDay % minute);
}

void LeagueCountdown::Update()
{
    Show();
    if (Left() == 0)
        std::exchange(_onEnd, {})();
}

}
