#include "table_view/people/TeenPattiCharacter.h"
#include "data/tables/GameSoundTable.h"
#include "engine/Chance.h"
#include "table/Room.h"
#include "ui/sound/UISoundManager.h"

namespace Brenvik::Dalmora {

using enum eVoiceCharacterType;

static constexpr int ownTurn = 10008;

TeenPattiCharacter::TeenPattiCharacter()
{
    using enum ePlayerState;
    FollowPlayer(*this, {STATE_TURN, STATE_BET, STATE_ALLIN, STATE_PACK});
    FollowRounds(*this, {eRoundState::STATE_SHOWDOWN, eRoundState::STATE_GAMERESULT, eRoundState::STATE_END});
    roomSlotStateHandler[eRoomSlotState::STATE_WAIT] = {this, [this] { RoomSlotWait(); }};
}

bool TeenPattiCharacter::IsInHand() const { return Seat()._state == eRoomSlotState::STATE_GAMEPLAY && !Seat()._fold; }

void TeenPattiCharacter::CardSee() { Rig().Motions().SetTrigger("Seen"); }

void TeenPattiCharacter::Turn(const AcNetData_base*)
{
    if (IsOwn())
        UISoundManager::Instance().Play(Table::GameSoundTable::Instance().GetSoundPath(ownTurn));
}

void TeenPattiCharacter::Bet(const AcNetData_base* notice)
{
    if (auto const* const bet = dynamic_cast<const game::AcNetData_SCNotify_Betting*>(notice))
        StartBet(*bet);
}

void TeenPattiCharacter::Pack(const AcNetData_base*)
{
    Rig().PlayVoice(TYPE_PACKAGE);
    Rig().Motions().SetTrigger("Pack");
}

void TeenPattiCharacter::ShowDown(bool)
{
    if (IsInHand())
        Rig().Motions().SetTrigger("Show");
}

void TeenPattiCharacter::GameResult(bool)
{
    if (!IsInHand())
        return;
    auto const& winners = room->roomInfo->_winnerSlotNumberList;
    if (std::ranges::find(winners, Seat()._number) != winners.end())
        return Win();
    if (IsOwn())
        Rig().PlayVoice(TYPE_LOSE);
    Rig().Motions().SetTrigger("Lose");
}

// Whoever wins all that somebody had is beside himself.
void TeenPattiCharacter::Win()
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

}
