/*
 * Turns the events of a Teen Patti hand into motions and voice lines. The constructor names the
 * states to follow, so the handler tables are filled before Init merges them into those of the
 * player and the room.
 */
#include "table_view/people/TeenPattiCharacter.h"

namespace Brenvik::Dalmora {

using enum eVoiceCharacterType;

TeenPattiCharacter::TeenPattiCharacter()
{
    using enum ePlayerState;
    FollowPlayer(*this, {STATE_TURN, STATE_BET, STATE_ALLIN, STATE_PACK});
    FollowRounds(*this, {eRoundState::STATE_SHOWDOWN, eRoundState::STATE_GAMERESULT, eRoundState::STATE_END});
    roomSlotStateHandler[eRoomSlotState::STATE_WAIT] = {this, [this] { RoomSlotWait(); }};
}

// While one only watches, somebody else sits in front.
void TeenPattiCharacter::Start()
{
    // The reference is empty before Init and again after Reset, hence the check.
    disposalbles.Watch([this] { return player && player->slotNumber == ObjectTransform::frontPlace; },
        [this](bool isInFront) { Rig().SetLayers(isInFront); });
}

void TeenPattiCharacter::CardSee() { Rig().Motions().SetTrigger("Seen"); }

void TeenPattiCharacter::Pack(const AcNetData_base*)
{
    Rig().PlayVoice(TYPE_PACKAGE);
    Rig().Motions().SetTrigger("Pack");
}

void TeenPattiCharacter::ShowDown(bool)
{
    // Seats that have packed have nothing to show.
    if (IsInHand())
        Rig().Motions().SetTrigger("Show");
}

}
