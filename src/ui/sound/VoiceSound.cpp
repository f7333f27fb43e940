/*
 * Builds the clip names of a voice group and plays a random take for an occasion. Init has to fill
 * the names first, since an occasion without takes stays silent. PlayVoice cuts off the current
 * line, while the delayed form gives way to it.
 */
#include "ui/sound/VoiceSound.h"
#include "data/ResourcesManager.h"
#include "data/tables/GameVoiceTable.h"
#include "engine/Layout.h"
#include "engine/Chance.h"
#include "foundation/Format.h"

namespace Brenvik::Dalmora {

static Registered<VoiceSound> const registerVoiceSound{"VoiceSound"};

void VoiceSound::Init(int voiceGroup)
{
    for (auto const row : Table::GameVoiceTable::Instance().GetGroupList(voiceGroup)) {
        auto& takes = voiceDic[row->VoiceSubType];
        // A later Init replaces the takes of an occasion instead of adding to them.
        takes.clear();
        for (int take = 1; take <= row->VoiceRandomCount; ++take)
            takes.push_back(Orvo::Format("{0}_{1:00}", row->SoundResource, take));
    }
}

void VoiceSound::PlayVoice(int subType)
{
    _audioSource->Stop();
    PlayOneOf(subType);
}

Routine VoiceSound::PlayeVoiceDelay(int subType, float delayTime)
{
    Ref<VoiceSound> const self = this; // the caller may outlive it
    co_await Seconds{delayTime};
    if (self && !IsPlaying())
        PlayOneOf(subType);
}

void VoiceSound::PlayOneOf(int subType)
{
    auto const& takes = voiceDic[subType];
    if (takes.empty() || !ResourcesManager::HasInstance())
        return;
    auto const take = Chance::Below(static_cast<int>(takes.size()));
    _audioSource->PlayOneShot(ResourcesManager::Instance().GetAudioClip(takes[static_cast<std::size_t>(take)]));
}

}
