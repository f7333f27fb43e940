/*
 * Looks up a clip by name and plays it once; without a resources manager it returns silently, and
 * an unknown name only logs a warning.
 */
#include "ui/sound/SoundPlayer.h"
#include "data/ResourcesManager.h"
#include "engine/Layout.h"

static Registered<SoundPlayer> const registerSoundPlayer{"SoundPlayer"};

void PlayClip(AudioSource& source, const std::string& name)
{
    if (!ResourcesManager::HasInstance())
        return;
    if (auto const clip = ResourcesManager::Instance().GetAudioClip(name))
        source.PlayOneShot(clip);
    else
        Debug::LogWarning(name + "에 대한 사운드가 없습니다.", &source.Object());
}
