#pragma once
#include "engine/DateTime.h"
#include "engine/Handlers.h"
#include "ui/text/DisitalTime.h"

namespace Brenvik::Dalmora {

// Counts towards a moment of the servers' clock, digit by digit, with whole days before the hours.
class LeagueCountdown final : public Component {
public:
    void CountTo(DateTime end, Callback<> onEnd = {}); // `onEnd` runs once, when it is shown and the moment is there
    void Update() override;

private:
    std::int64_t Left() const; // seconds
    void Show();

    Field<Text> _days{this, "_days"};
    Field<DisitalTime> _time{this, "_time"};
    DateTime _end;
    Callback<> _onEnd;
};

}
