#include "Recipes.h"

// The lobby's and the tables' effects: dry and short, for many of them sound at once.

static Sound Click(double pitch)
{
    return Sound{}.Add(0, Tone(wood, pitch, 0.06, 0.012)).Add(0, Noise(pitch * 3, 0.8, 0.02, 0.004), 0.5);
}

static Sound Flick(double pitch, double seconds) // of a card over felt
{
    return Sound{}
        .Add(0, Noise(pitch, 0.9, seconds, seconds / 3).Attack(seconds / 5))
        .Add(seconds * 0.6, Noise(pitch / 3, 1.2, 0.03, 0.008), 0.8);
}

static Sound Clink(const Timbre& timbre, double pitch)
{
    return Sound{}
        .Add(0, Tone(timbre, pitch * Random(0.94, 1.06), 0.12, 0.018))
        .Add(0, Noise(pitch * 2, 0.7, 0.012, 0.003), 0.6);
}

// Pieces that fall one after the other, the later ones closer together.
static Sound Pieces(const Timbre& timbre, double pitch, int count, double seconds)
{
    Sound sound;
    for (int piece = 0; piece < count; ++piece) {
        double const part = static_cast<double>(piece) / count;
        sound.Add(seconds * part * (1.3 - 0.3 * part), Clink(timbre, pitch), Random(0.6, 1));
    }
    return sound;
}

static Sound Slide(const Timbre& timbre, double pitch, int count)
{
    return Pieces(timbre, pitch, count, 0.26).Add(0, Noise(pitch / 2, 1.5, 0.3, 0.2).Attack(0.08), 0.25);
}

static Sound Melody(const Timbre& timbre, std::initializer_list<int> notes, double step, double decay)
{
    Sound melody;
    for (double at = 0; int const note : notes) {
        melody.Add(at, Tone(timbre, Note(note), decay * 3, decay));
        at += step;
    }
    return melody;
}

static Sound Thump(double pitch) { return Glide(pitch * 1.8, pitch, 0.25, 0.07); }

static Sound Ticking() // for the last five seconds of a turn
{
    Sound ticking;
    double at = 0;
    for (int tick = 0; at < 5.2; ++tick) {
        ticking.Add(at, Tone(wood, tick % 2 ? 1050 : 1320, 0.08, 0.015), 0.5 + at / 10);
        at += at < 2 ? 0.5 : at < 4 ? 0.25 : 0.125;
    }
    return ticking;
}

static Sound Wheel() // twelve pegs in a second, without a seam
{
    Sound wheel{1};
    for (int peg = 0; peg < 12; ++peg)
        wheel.AddToLoop(peg / 12.0, Click(900 + 30 * (peg % 3)));
    return wheel;
}

static Sound Whoosh()
{
    Sound whoosh;
    for (int part = 0; part < 8; ++part)
        whoosh.Add(part * 0.07, Noise(300 * (1 + part * 0.9), 0.6, 0.2, 0.3).Attack(0.07), 0.5 + part * 0.07);
    return whoosh.Add(0.6, Noise(5200, 0.9, 0.5, 0.1)).Add(0.6, Thump(90), 1.2);
}

static constexpr Recipe recipes[] = {
    {"ButtonClick", 0.35, [] { return Click(1150); }},
    {"SwitchOff", 0.3, [] { return Click(720); }},
    {"HandStart", 0.5,
        [] {
            return Melody(bell, {3, 7, 10}, 0.09, 0.22);
        }},
    {"CardDeal", 0.4, [] { return Flick(4200, 0.07); }},
    {"ChipsToPot", 0.45, [] { return Slide(clay, 2100, 4); }},
    {"ChipStackToPot", 0.55, [] { return Slide(clay, 1700, 10); }},
    {"YourTurn", 0.5,
        [] {
            return Melody(glass, {3, 10}, 0.14, 0.25);
        }},
    {"CardsLift", 0.4, [] { return Flick(2600, 0.12); }},
    {"CardsFlip", 0.4, [] { return Flick(3400, 0.09).Add(0.07, Flick(4600, 0.05)); }},
    {"CardSlide", 0.4, [] { return Noise(3000, 1.4, 0.2, 0.15).Attack(0.06).Add(0.2, Click(420), 0.9); }},
    {"HandOver", 0.35,
        [] {
            return Melody(wood, {-2, -5}, 0.18, 0.2);
        }},
    {"HandWon", 0.6,
        [] {
            return Melody(brass, {3, 7, 10, 15}, 0.12, 0.3).Add(0.4, Pieces(glass, 3100, 14, 0.8), 0.5);
        }},
    {"ItemPop", 0.4, [] { return Glide(500, 1500, 0.06, 0.03).Add(0.03, Tone(glass, 2900, 0.15, 0.04), 0.5); }},
    {"ChipsDown", 0.45, [] { return Pieces(clay, 2300, 3, 0.12); }},
    {"ChipStackDown", 0.55, [] { return Pieces(clay, 1900, 12, 0.35); }},
    {"PointsToPot", 0.35, [] { return Slide(glass, 3300, 3); }},
    {"PointsDown", 0.4, [] { return Pieces(glass, 2900, 3, 0.12); }},
    {"PointStackDown", 0.5, [] { return Pieces(glass, 2600, 9, 0.3); }},
    {"AllInFlame", 0.7, Whoosh},
    {"DialTick", 0.25, [] { return Click(1900); }},
    {"ShowDownDrum", 0.7,
        [] {
            Sound roll;
            for (int beat = 0; beat < 16; ++beat)
                roll.Add(beat * 0.055, Thump(95), 0.2 + beat * 0.035);
            return roll.Add(0.95, Thump(62), 1.6);
        }},
    {"CardsDrop", 0.6, [] { return Flick(2400, 0.05).Add(0.03, Thump(80)).Add(0.14, Flick(2700, 0.05), 0.8); }},
    {"CardReveal", 0.6,
        [] {
            return Melody(bell, {10, 14, 17, 22}, 0.03, 0.35).Add(0.05, Noise(7000, 0.8, 0.7, 0.18), 0.4);
        }},
    {"WheelTurn", 0.4, Wheel},
    {"WheelWin", 0.6,
        [] {
            return Melody(bell, {10, 15, 19, 22}, 0.08, 0.4).Add(0.3, Pieces(glass, 4200, 10, 0.6), 0.3);
        }},
    {"TurnAlarm", 0.4, Ticking},
    {"TipBell", 0.45, [] { return Tone(bell, 2350, 1.1, 0.01).Add(0.01, Click(3200), 0.4); }},
};

std::span<const Recipe> TableSounds() { return recipes; }
