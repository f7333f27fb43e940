/*
 * Hangs a card on the figure's head and shows or hides it as the hand goes on. Init creates the
 * card object, CardSee gives it a face and switches it on, and the rounds that end a hand switch
 * it off again.
 */
#include "indian_poker/IndianPokerCharacter.h"
#include "engine/Layout.h"
#include "engine/models/Model.h"
#include "indian_poker/IndianPokerRoom.h"
#include "table_view/cards/Card.h"

namespace Brenvik::Dalmora {

IndianPokerCharacter::IndianPokerCharacter()
{
    using enum eRoundState;
    FollowPlayer(*this);
    FollowRounds(*this, {STATE_SHOWDOWN, STATE_SHOWDOWNSKIP, STATE_GAMERESULT, STATE_GAMEEND, STATE_END});
    roomSlotStateHandler[eRoomSlotState::STATE_WAIT] = {this, [this] { RoomSlotWait(); }};
}

// A hat would hide the forehead.
void IndianPokerCharacter::Init(Player& itsPlayer, RoomInfo& view, ObjectTransform& places)
{
    Character::Init(itsPlayer, view, places);
    Object().Get<CharParts>()->RemoveEquipment(eItemEquipSubType::TYPE_HEAD);
    _foreheadCard = &Instantiate("ui/parts/ForeheadCard", *Object().Find("head"));
}

void IndianPokerCharacter::CardSee()
{
    // The own seat gets the back without asking the room, so the own face never reaches the model.
    // For others a negative face means there is nothing to show, and the card stays as it was.
    int const face = IsOwn() ? cardBack : IndianPokerRoom::Of(*room).CardAt(Seat());
    if (face < 0)
        return;
    _foreheadCard->Get<Model>()->SetMaterial(0, FindMaterial("card_" + std::to_string(face)));
    _foreheadCard->SetActive(true);
}

void IndianPokerCharacter::HideCard() { _foreheadCard->SetActive(false); }

void IndianPokerCharacter::Pack(const AcNetData_base*) { Rig().PlayVoice(eVoiceCharacterType::TYPE_PACKAGE); }

void IndianPokerCharacter::GameResult(bool)
{
    HideCard();
    TakeResult();
}

void IndianPokerCharacter::Reset()
{
    // Reset may come before Init has made the card.
    if (_foreheadCard)
        _foreheadCard->Destroy();
    Character::Reset();
}

}
