/*
 * Gives a dealer's body its voice and its idling. Awake ties both to events of the animator, and
 * _characterId decides whether the body speaks at all.
 */
#include "table_view/people/DealerSetting.h"
#include "data/tables/GameCharacterTable.h"
#include "engine/Chance.h"
#include "engine/Layout.h"

namespace Brenvik::Dalmora {

static Registered<DealerSetting> const registerDealerSetting{"DealerSetting"};

void DealerSetting::Awake()
{
    if (auto const* const row = Table::GameCharacterTable::Instance().GetData(_characterId))
        Object().Get<VoiceSound>()->Init(row->CharacterVoiceGroup);
    Motions().On("PlaySoundIdle", this, [this] { PlayVoice(eVoiceDealerType::TYPE_IDLE); });
    Motions().At("Idle").enter.Add(this, [this] { Idle(); });
}

// A hand can begin in the frame in which the table opens: what the dealer is to do by then still holds.
void DealerSetting::Idle()
{
    // The first idling after OnEnable returns before the triggers are reset, so a "Shuffle" set in
    // that frame survives. The flag is cleared by the same step, and later visits go on.
    if (std::exchange(_hasJustCome, false))
        return;
    Motions().ResetTriggers();
    if (Chance::Whole(0, 9) == 1)
        Motions().SetTrigger("Idle2");
}

void DealerSetting::PlayVoice(eVoiceDealerType occasion)
{
    if (_characterId != 0)
        Object().Get<VoiceSound>()->PlayVoice(int(occasion));
}

void DealerSetting::PlayVoiceDelay(eVoiceDealerType occasion, float delay)
{
    auto& voice = *Object().Get<VoiceSound>();
    // The line is dropped, not queued, if the voice is busy when this is called.
    if (_characterId != 0 && !voice.IsPlaying())
        StartRoutine(voice.PlayeVoiceDelay(int(occasion), delay));
}

}
