#include "engine/sound/AudioSource.h"
#include "support/EngineTest.h"

// A source on a shown object, and clips as loud all through as they are told.
class Sound : public EngineTest {
protected:
    Sound() { Run(0.1); }

    static std::shared_ptr<const AudioClip> Clip(double seconds, float loudness)
    {
        AudioClip clip;
        clip.samples.assign(static_cast<std::size_t>(seconds * AudioClip::rate), loudness);
        return std::make_shared<AudioClip>(std::move(clip));
    }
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
    EXPECT_FLOAT_EQ(Hear(), 0.75f);
    source.SetVolume(0.5f);
    EXPECT_FLOAT_EQ(Hear(), 0.375f);
    source.PlayOneShot(Clip(1, 8));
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
    EXPECT_FLOAT_EQ(Hear(), 0.75f);
    source.Stop();
    EXPECT_FLOAT_EQ(Hear(), 0.25f);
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
