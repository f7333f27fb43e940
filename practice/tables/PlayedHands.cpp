/*
 * Turns the result of a hand into counted hands for the accounts at a room. CountPlayedHand lets
 * pass all notices but a game result, then finds the seat of each visitor; HandOf gathers what
 * that seat did, and losers may be offered chips. It reads states and cards from the live table,
 * so it must run before EndHand resets the states.
 */
#include "practice/tables/PlayedHands.h"
#include "data/tables/GameRoomTable.h"
#include "practice/Goods.h"
#include "practice/Missions.h"
#include "practice/PracticeServer.h"
#include "protocol/game/Hand.h"
#include "protocol/lobby/Shop.h"

using protocol::frontend::game::AcNetData_SCNotify_GameResult;

namespace practice {

static PlayedHand HandOf(
    const AcNetData_RoomSlotInfo& seat, const Rules& rules, const AcNetData_SCNotify_GameResult& result)
{
    PlayedHand hand{};
    hand.isWon = std::ranges::count(result._winnerSlotNumberList, seat._number) > 0;
    hand.gameType = rules.game;
    if (!seat._deckList.empty())
        hand.made = seat._deckList.front()._genealogyType;
    // Without an entry for this user, the points stay at zero from the initialiser.
    for (auto& earned : result._leaguePointList)
        if (earned._userUId == seat._userInfo._uId)
            hand.leaguePoints = earned._leaguePoint;
    return hand;
}

// Whoever has lost too much to stay is offered chips, for a while.
static void OfferChips(PracticeServer& server, const Tables::Visit& visit, const Rules& rules)
{
    auto const level = Brenvik::Dalmora::Table::GameRoomTable::Instance().GetData(rules.roomDataId);
    if (!level || rules.category != eGameCategory::CATEGORY_TEENPATTI || visit.purse->Balance() >= rules.minBalance)
        return;
    OfferForAWhile(server, *visit.account, level->BootUpPushShopGoods1);
    OfferForAWhile(server, *visit.account, level->BootUpPushShopGoods2);
    protocol::frontend::lobby::AcNetData_SCNotify_ShopBootUpPackageRecommend notice;
    notice._gameModeDataId = rules.gameModeId;
    notice._gameDataId = rules.roomDataId;
    server.Notify(*visit.account, notice);
}

void CountPlayedHand(PracticeServer& server, const Tables::Room& room, const Notice& notice)
{
    auto const result = dynamic_cast<const AcNetData_SCNotify_GameResult*>(notice.message.get());
    if (!result)
        return;
    for (auto const& visit : room.visits) {
        int const number = room.table->SeatOf(visit.account->user._uId);
        if (number < 0)
            continue;
        // The list is kept as a copy because the seat below refers into it. Asked from the own
        // seat, it holds cards only if that seat has been shown them.
        auto const seats = room.table->RoomFor(number)._slotList;
        auto const& seat = *seats.at(static_cast<std::size_t>(number));
        // Who sat down during the hand is still attending and has not played it.
        if (seat._state != eRoomSlotState::STATE_GAMEPLAY)
            continue;
        auto const hand = HandOf(seat, room.table->GetRules(), *result);
        CountHand(server, *visit.account, hand);
        if (!hand.isWon)
            OfferChips(server, visit, room.table->GetRules());
    }
}

}
