#include "BadLink.h"
#include <algorithm>

void BadLinkDice::Set(const BadLink& link)
{
    _link = link;
    _random.seed(link.seed);
}

int BadLinkDice::Copies(double now)
{
    bool const lost = Roll() < _link.loss;
    bool const doubled = Roll() < _link.doubled;
    if (lost || now < _cutUntil)
        return 0;
    return doubled ? 2 : 1;
}

double BadLinkDice::Arrival(double now)
{
    double const arrival = now + _link.delay + _link.jitter * Roll();
    if (Roll() < _link.reordered)
        return arrival + std::max(_link.delay, 0.05) * Roll();
    return _lastArrival = std::max(_lastArrival, arrival);
}
