/*
 * Marks a seat's cards as seen, then runs the handlers that others have added, and drops all
 * handlers on destruction.
 */
#include "table/Player.h"

namespace Brenvik::Dalmora {

void Player::CardSee()
{
    if (!doCardOpen)
        return;
    slotInfo->_prevBettingType = ePrevBettingType::TYPE_SEEN;
    slotInfo->_cardSee = true;
    // The handlers run from a copy, so one may change doCardOpen meanwhile.
    auto const handlers = doCardOpen;
    handlers();
}

void Player::OnDestroy()
{
    PlayerEvent::OnDestroy();
    doChipChange.Clear();
    doDealerTip.Clear();
    doCardOpen.Clear();
}

}
