#pragma once
#include <cstdint>
#include <random>

// How badly datagrams reach the side that is told so. Shares go from 0 to 1, times are seconds.
struct BadLink {
    double delay = 0;
    double jitter = 0; // up to so much more delay; the order stays
    double loss = 0;
    double doubled = 0;
    double reordered = 0; // the share that is held back and overtaken
    std::uint64_t seed = 0;
};

// Decides what becomes of each datagram, the same way every time for the same seed.
class BadLinkDice {
public:
    void Set(const BadLink& link);
    void CutUntil(double time) { _cutUntil = time; }

    double Delay() const { return _link.delay; }
    int Copies(double now); // 0 if the datagram is lost
    double Arrival(double now); // of one copy

private:
    double Roll() { return static_cast<double>(_random() >> 11) * 0x1p-53; }

    BadLink _link;
    std::mt19937_64 _random;
    double _cutUntil = 0;
    double _lastArrival = 0;
};
