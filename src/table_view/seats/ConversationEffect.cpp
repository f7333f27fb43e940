/*
 * Fades a bubble in, holds it for the given time and fades it out, while Update keeps it level
 * with the pivot.
 */
#include "table_view/seats/ConversationEffect.h"
#include "engine/Layout.h"

namespace Brenvik::Dalmora {

static Registered<ConversationEffect> const registerConversationEffect{"ConversationEffect"};

void ConversationEffect::OnConversation(int localId, float time, IfTalking before)
{
    // Stay yields to a bubble still playing; Replace cuts it off.
    if (before == IfTalking::Stay && sequence.Playing())
        return;
    _message->SetIndex(localId);
    sequence.Kill();
    sequence = Tween::Sequence().Append(Tween::Fade(_bubble, 1, 0.1f)).Wait(time).Append(Tween::Fade(_bubble, 0, 0.1f));
}

void ConversationEffect::Update()
{
    constexpr float unitsOfPivot = 210;
    // A pivot at 0.5 puts the bubble at 105.
    if (_pivot)
        _bubble->position.y = _pivot->position.y * unitsOfPivot;
}

}
