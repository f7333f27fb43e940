#include "Recipes.h"

// The league's, the daily machine's and the gifts' effects, which may take their time.

static Sound Chord(const Timbre& timbre, std::initializer_list<int> notes, double seconds, double attack)
{
    Sound chord;
    for (int const note : notes)
        chord.Add(0, Tone(timbre, Note(note), seconds, seconds / 2.5));
    return chord.Attack(attack);
}

static Sound Sparkle(int count, double seconds)
{
    Sound sparkle;
    for (int star = 0; star < count; ++star)
        sparkle.Add(Random(0, seconds), Tone(glass, Random(2500, 6000), 0.3, 0.08), Random(0.3, 1));
    return sparkle;
}

static Sound Cymbal() { return Noise(6500, 1.2, 1.2, 0.35); }

static Sound Pop() { return Glide(220, 700, 0.08, 0.05).Add(0, Noise(1800, 1.2, 0.1, 0.03), 0.7); }

static Sound Crackle() // of a flag that burns down
{
    Sound fire = Noise(500, 1.5, 3, 1.2).Attack(0.3);
    for (int spark = 0; spark < 90; ++spark) {
        double const at = Random(0, 2.7);
        fire.Add(at, Noise(Random(1500, 5000), 0.6, 0.02, 0.004), Random(0.5, 2) * (1 - at / 3));
    }
    return fire;
}

static Sound Rattle() // without a seam
{
    Sound box{1.2};
    for (int knock = 0; knock < 14; ++knock)
        box.AddToLoop(knock * 1.2 / 14 + Random(0, 0.03), Tone(wood, Random(240, 420), 0.12, 0.03), Random(0.5, 1));
    return box;
}

static Sound CoinDrop()
{
    Sound coins;
    for (int coin = 0; coin < 30; ++coin)
        coins.Add(Random(0, 0.9), Tone(clay, Random(1700, 2700), 0.12, 0.02), Random(0.4, 1));
    return coins;
}

static Sound GiftMelody()
{
    Sound gift;
    for (int beat = 0; beat < 14; ++beat)
        gift.Add(beat * 0.06, Noise(900, 1.1, 0.05, 0.015), 2 + beat * 0.2);
    for (int place = 0; int const note : {3, 5, 7, 3, 10, 9})
        gift.Add(0.9 + 0.16 * place++, Tone(wood, Note(note), 0.4, 0.1));
    return gift;
}

static constexpr Recipe recipes[] = {
    {"LeagueGradeKeep", 0.55,
        [] {
            return Chord(brass, {-9, -5, -2}, 1.6, 0.05)
                .Add(0.4, Chord(brass, {-7, -2, 3}, 2, 0.05))
                .Add(0.4, Cymbal(), 0.3);
        }},
    {"LeagueGradeUp", 0.65,
        [] {
            Sound fanfare;
            for (int place = 0; int const note : {-9, -5, -2, 3})
                fanfare.Add(0.16 * place++, Tone(brass, Note(note), 0.5, 0.2).Attack(0.02));
            return fanfare.Add(0.7, Chord(brass, {3, 7, 10, 15}, 2, 0.03)).Add(0.7, Cymbal(), 0.5);
        }},
    {"LeagueGradeUpSpakle", 0.6, [] { return Sparkle(60, 1.8); }},
    {"LeagueGradeDown", 0.45,
        [] {
            return Sound{}
                .Add(0, Chord(wood, {3, 6}, 0.8, 0.03))
                .Add(0.35, Chord(wood, {1, 4}, 0.8, 0.03))
                .Add(0.7, Chord(wood, {-2, 1}, 1.4, 0.03));
        }},
    {"LeagueFlagBurn", 0.5, Crackle},
    {"AttendanceSpin", 0.3, [] { return Tone(wood, 1500, 0.03, 0.006); }},
    {"AttendanceSpinStop", 0.5, [] { return Tone(clay, 600, 0.12, 0.03).Add(0, Glide(260, 120, 0.12, 0.04)); }},
    {"AttendanceTextType", 0.25, [] { return Noise(2600, 0.8, 0.03, 0.006).Add(0, Tone(wood, 900, 0.04, 0.01), 0.6); }},
    {"AttendanceTextTotal", 0.35, [] { return Tone(bell, 1800, 0.9, 0.2).Add(0.09, Tone(bell, 2400, 0.9, 0.25)); }},
    {"ShakeGacha", 0.45, Rattle},
    {"Open_Box_2", 0.6,
        [] { return Pop().Add(0.1, Sparkle(40, 0.9), 0.6).Add(0.05, Glide(400, 2400, 0.8, 0.5), 0.25); }},
    {"DuruRar_Gift_01", 0.5, GiftMelody},
    {"DuruRar_Gift_Boom_01", 0.6,
        [] {
            return Pop().Add(0.08, Chord(bell, {3, 7, 10, 15}, 1.4, 0.01), 0.6).Add(0.1, Sparkle(14, 0.5), 0.3);
        }},
    {"Dururar_CoinDrop_01", 0.5, CoinDrop},
};

std::span<const Recipe> RewardSounds() { return recipes; }
