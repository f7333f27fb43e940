/*
 * Rings the bell from the start on each call, cutting off a sound that is still playing.
 */
#include "table_view/stage/TipBell.h"
#include "engine/Layout.h"
#include "ui/sound/SoundPlayer.h"

namespace Brenvik::Dalmora {

static Registered<TipBell> const registerTipBell{"TipBell"};

void TipBell::PlayTipBell()
{
    _audioSource->Stop();
    PlayClip(*_audioSource, "TipBell");
    _animation->Play("ring");
}

}
