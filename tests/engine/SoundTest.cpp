#include "engine/sound/AudioSource.h"
#include "support/EngineTest.h"

// A source on a shown object, and clips as loud all through as they are told.
class Sound : public EngineTest {
protected:
    Sound() { Run(0.1); }

    static std::shared_ptr<const AudioClip> Clip(double seconds, float loudness)
    {
        AudioClip clip;
        clip.samples.assign(
            static_cast<std::size_t>(seconds * AudioClip::rate), static_cast<std::int16_t>(loudness * 32767));
        return std::make_shared<AudioClip>(std::move(clip));
    }
    static constexpr double rounding = 0.0005; // a clip has 16 bits for each sample
    static float Hear() // the next sample
    {
        float sample = 0;
        Mixer::Instance().Mix({&sample, 1});
        return sample;
    }

    SceneObject& object = application->Scene().AddChild("speaking");
    AudioSource& source = object.Add<AudioSource>();
};

TEST_F(Sound, EndsWithTheTimeOfTheApplication)
{
    source.PlayOneShot(Clip(0.5, 1));
    Run(0.4);
    EXPECT_TRUE(source.IsPlaying());
    Run(0.2);
    EXPECT_FALSE(source.IsPlaying());
}

TEST_F(Sound, AddsUpAndStaysWithinItsBounds)
{
    source.PlayOneShot(Clip(1, 0.25f));
    source.PlayOneShot(Clip(1, 0.5f));
    EXPECT_NEAR(Hear(), 0.75, rounding);
    source.PlayOneShot(Clip(0.5, 0.01f), 10);
    EXPECT_NEAR(Hear(), 0.85, rounding);
    Run(0.6);
    source.SetVolume(0.5f);
    EXPECT_NEAR(Hear(), 0.375, rounding);
    source.PlayOneShot(Clip(1, 1), 8);
    EXPECT_FLOAT_EQ(Hear(), 1);
    AudioListener::Instance().volume = 0;
    EXPECT_FLOAT_EQ(Hear(), 0);
    EXPECT_TRUE(source.IsPlaying());
}

TEST_F(Sound, StopsOnlyWhatIsItsOwn)
{
    auto& other = application->Scene().AddChild("other").Add<AudioSource>();
    other.PlayOneShot(Clip(1, 0.25f));
    source.PlayLoop(Clip(0.1, 0.5f));
    Run(0.5);
    EXPECT_NEAR(Hear(), 0.75, rounding);
    source.Stop();
    EXPECT_NEAR(Hear(), 0.25, rounding);
    other.Object().SetActive(false);
    EXPECT_FLOAT_EQ(Hear(), 0);
}

TEST_F(Sound, LastsLongerAtALowerPitch)
{
    source.PlayOneShot(Clip(0.5, 1));
    source.SetPitch(0.5f);
    Run(0.9);
    EXPECT_TRUE(source.IsPlaying());
    Run(0.2);
    EXPECT_FALSE(source.IsPlaying());
}

// A WAV file of silence, with as many bytes of samples as told.
static std::string Wav(std::uint32_t rate, std::uint32_t size)
{
    std::string wav = "RIFF....WAVEfmt ";
    auto const add = [&](std::uint32_t value, int bytes) {
        for (int i = 0; i < bytes; ++i)
            wav += char(value >> 8 * i);
    };
    add(16, 4), add(1, 2), add(1, 2), add(rate, 4), add(rate, 4), add(1, 2), add(8, 2);
    wav += "data";
    add(size, 4);
    return wav + std::string(size, char(128));
}

TEST(Recordings, AreOfTheRatesThatSoundHas)
{
    struct {
        std::uint32_t rate, size;
        bool isSound;
    } const cases[] = {{8000, 8000, true}, {44100, 4410, true}, {96000, 9600, true}, {1, 10'000, false},
        {7999, 8000, false}, {200'000, 8000, false}, {8000, 8000 * 301, false}};
    for (auto const& [rate, size, isSound] : cases)
        EXPECT_EQ(bool(AudioClip::Read(Wav(rate, size))), isSound) << rate << " " << size;
}
