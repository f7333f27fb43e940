#include "indian_poker/IndianPokerCharacter.h"
#include "data/tables/GameSoundTable.h"
#include "engine/Chance.h"
#include "engine/Layout.h"
#include "engine/models/Model.h"
#include "indian_poker/IndianPokerRoom.h"
#include "table_view/cards/Card.h"
#include "ui/sound/UISoundManager.h"

namespace Brenvik::Dalmora {

using enum eVoiceCharacterType;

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
    int const face = IsOwn() ? cardBack : IndianPokerRoom::Of(*room).CardAt(Seat());
    if (face < 0)
        return;
    _foreheadCard->Get<Model>()->SetMaterial(0, FindMaterial("card_" + std::to_string(face)));
    _foreheadCard->SetActive(true);
}

void IndianPokerCharacter::HideCard() { _foreheadCard->SetActive(false); }

void IndianPokerCharacter::Turn(const AcNetData_base*)
{
    constexpr int ownTurn = 10008;
    if (IsOwn())
        UISoundManager::Instance().Play(Table::GameSoundTable::Instance().GetSoundPath(ownTurn));
}

void IndianPokerCharacter::Bet(const AcNetData_base* notice)
{
    if (auto const* const bet = dynamic_cast<const game::AcNetData_SCNotify_Betting*>(notice))
        StartBet(*bet);
}

void IndianPokerCharacter::Pack(const AcNetData_base*) { Rig().PlayVoice(TYPE_PACKAGE); }

void IndianPokerCharacter::GameResult(bool)
{
    HideCard();
    if (!IsPlaying(Seat()))
        return;
    auto const& winners = room->roomInfo->_winnerSlotNumberList;
    if (std::ranges::find(winners, Seat()._number) != winners.end())
        return Win();
    if (IsOwn())
        Rig().PlayVoice(TYPE_LOSE);
    Rig().Motions().SetTrigger("Lose");
}

void IndianPokerCharacter::Win()
{
    using enum eShowDownType;
    RefreshPrivateChips();
    if (IsOwn())
        Rig().PlayVoice(TYPE_WIN);
    auto const how = room->roomInfo->_netData_room->_showDownType;
    if (how != TYPE_POTLIMIT && how != TYPE_ALLINPOTLIMIT && how != eShowDownType::TYPE_ALLIN)
        return Rig().Motions().SetTrigger("Win");
    bool const isGreat = Chance::Whole(0, 1) == 1;
    Rig().PlayVoice(isGreat ? TYPE_WIN3 : TYPE_WIN2);
    Rig().Motions().SetTrigger(isGreat ? "GreateWin" : "BigWin");
}

void IndianPokerCharacter::Reset()
{
    if (_foreheadCard)
        _foreheadCard->Destroy();
    Character::Reset();
}

}
