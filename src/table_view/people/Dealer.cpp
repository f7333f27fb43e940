/*
 * Gives a dealer its common behaviour: it hands the DealCard event of the motion to the virtual
 * method, and greets and thanks.
 */
#include "table_view/people/Dealer.h"
#include "net/ReconnectManager.h"
#include "table/RoomInfo.h"

namespace Brenvik::Dalmora {

void Dealer::Awake()
{
    dealerSetting = Object().Get<DealerSetting>();
    cardShoot = &Rig().CardShoot();
    Rig().Motions().On("DealCard", this, [this] { DealCard(); });
}

void Dealer::OnEnable()
{
    // The welcome is left out while a reconnect is going on, since the player was at this table
    // before.
    if (!ReconnectManager::HasInstance() || !ReconnectManager::Instance().reconnect)
        Rig().PlayVoice(eVoiceDealerType::TYPE_WELCOME);
}

void Dealer::DealerTip()
{
    Rig().Motions().SetTrigger("Tip");
    Rig().PlayVoiceDelay(eVoiceDealerType::TYPE_TIP, 1);
}

void Dealer::RemoveEvent()
{
    if (roomInfo.InMemory())
        TakeOutHandlers(roomInfo->roomStateHandlers, roomStateHandlers);
}

}
