/*
 * Shows the player's own seat at a table in the window of two tables: cards, input, balances and
 * boosts. Init brings a seat up to date in the middle of a round, including a turn under way and
 * cards already seen. After that the round events arrive one by one, mostly passing through
 * OwnSeatInfo before the cards and prompts follow. Dealing and revealing run as routines that are
 * stopped when the hand is packed or the round is over.
 */
#include "multi_table/MultiMainPlayerInfo.h"
#include "engine/Layout.h"
#include "multi_table/OwnCards.h"
#include "net/AcUserInfo.h"
#include "table/BaseGameSlot.h"
#include "table_view/TableRules.h"

namespace Brenvik::Dalmora {

static Registered<MultiMainPlayerInfo> const registerMultiMainPlayerInfo{"MultiMainPlayerInfo"};

void MultiMainPlayerInfo::Init(Player& player, RoomInfo& view)
{
    if (this->player.InMemory())
        Reset(); // the player has taken another seat
    OwnSeatInfo::Init(player, view);
    _state->SetActive(true);
    ShowBoost();
    ShowBalances();
    // The parameter hides the member of the same name. The cast throws std::bad_cast if the seat
    // is of another type.
    _gameInput->Init(dynamic_cast<TeenPattiPlayer&>(player));
    if (_pictureLoader)
        _pictureLoader->SetPicture(AcUserInfo::User()._pictureDataId, AcUserInfo::User()._userId);
    ShowLastAction();
    JoinSeat();
    auto const& record = *room->roomInfo;
    // The turn may have begun before this view was tied to the seat; it is started here by hand,
    // with no notice to pass on.
    if (record._currentRoundState == eRoundState::STATE_USERTURN
        && record._netData_room->_currentTurnSlotNumber == Seat()._number)
        Turn(nullptr);
    if (IsInHand() && Seat()._cardSee)
        Reveal(true);
}

// Boosts are the main table's.
void MultiMainPlayerInfo::ShowBoost()
{
    // Only the slot with order 0 counts as the main table; a view without a slot does not.
    bool const isMain = roomInfo->_gameSlot && roomInfo->_gameSlot->oder == 0;
    if (_boostPurchaseButton) {
        // Other tables pass 0 in place of a shop id.
        _boostPurchaseButton->SetButton(isMain ? StakesOf(*room).QpBoostBuffShopDataId : 0, IsPrivate(*room));
        if (Seat()._state == eRoomSlotState::STATE_ATTEND)
            _boostPurchaseButton->OnConversation();
    }
    if (!_buffPanel)
        return;
    _buffPanel->Object().SetActive(isMain);
    if (isMain)
        _buffPanel->SetBuffPanel(ModeOf(*room).Id, StakesOf(*room).QpBoostBuffShopDataId, IsPrivate(*room));
}

Routine MultiMainPlayerInfo::CardOpen(bool skip)
{
    // The loop also ends when the player goes, which is why the player is tested again before the
    // hand is used.
    while (player && !OwnHandOf(*room)) // the cards come a moment later
        co_await NextFrame{};
    if (player && !std::exchange(cardOpen, true))
        _mainPlayerCardSet->CardOpen(skip, *OwnHandOf(*room));
}

void MultiMainPlayerInfo::Pack(const AcNetData_base* notice)
{
    // Stopped first, so that a reveal still waiting cannot open the cards after they are packed.
    StopReveal();
    OwnSeatInfo::Pack(notice);
    _prompts->Close();
    _mainPlayerCardSet->PackCards();
}

void MultiMainPlayerInfo::DefaultCardReceive(bool skip)
{
    _deal.Stop();
    _deal = StartRoutine(DealOwnCards(room, _mainPlayerCardSet, 1.3f, skip));
}

void MultiMainPlayerInfo::GameResult(bool skip)
{
    OwnSeatInfo::GameResult(skip);
    _prompts->Close();
    if (!IsInHand())
        return;
    // The hand is opened without waiting for the player to look at it, and only then marked as
    // lost if it has not won.
    Reveal(true);
    if (!HasWon(*room, Seat()._number))
        _mainPlayerCardSet->SetLose();
}

void MultiMainPlayerInfo::GameEnd(bool skip)
{
    OwnSeatInfo::GameEnd(skip);
    _deal.Stop();
    _mainPlayerCardSet->GameEnd(skip);
    // A skipped end catches up with the state of the table and brings no conversation.
    if (_boostPurchaseButton && !skip)
        _boostPurchaseButton->OnConversation();
}

void MultiMainPlayerInfo::Reset()
{
    // The dealing stops before the cards it works on are reset.
    _deal.Stop();
    _mainPlayerCardSet->Reset();
    _prompts->Close();
    _gameInput->Reset();
    OwnSeatInfo::Reset();
    _state->SetActive(false);
}

}
