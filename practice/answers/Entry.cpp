/*
 * Brings players to tables: by quick entry with or without a ticket, by room index, or by opening
 * a private table. Each way ends in a Tables::Entry, which holds a result and, on success, the
 * place. Fill turns that into the answer, so refusals and successes are sent along the same path.
 * The file also tells how many players each level of a mode has.
 */
#include "data/tables/GameModeTable.h"
#include "practice/Answers.h"
#include "practice/PracticeServer.h"
#include "practice/Tickets.h"
#include "protocol/lobby/RoomEntry.h"
#include "protocol/support/Channel.h"

using namespace protocol::frontend;
using namespace Brenvik::Dalmora::Table;
using enum eGameResult;

namespace practice {

// Without a place only the result is set, and the key and room of the answer keep their defaults.
// With one, the client gets the session key of its visit.
static void Fill(auto& answer, Tables& tables, const Tables::Entry& entry)
{
    answer._result = entry.result;
    if (!entry.place)
        return;
    answer._game_server_session_key = entry.place.visit->sessionKey;
    *answer._roomInfo = tables.RoomFor(entry.place);
}

// The content area that can be locked while others stay open.
static eContentMainLockType LockOf(int gameModeId, int order)
{
    auto const mode = GameModeTable::Instance().GetData(gameModeId);
    // An order other than 0 decides before the mode is looked at: order 2 in a points mode is
    // locked as TYPE_MULTI, not as TYPE_QPLAND. A mode that is not in the table falls through to
    // TYPE_VARIATION.
    if (order != 0)
        return eContentMainLockType::TYPE_MULTI;
    if (mode && mode->GamePlayGoodsType == eItemType::TYPE_QUOVAPOINT)
        return eContentMainLockType::TYPE_QPLAND;
    return mode && mode->GameType == eGameType::TYPE_CLASSIC ? eContentMainLockType::TYPE_CLASSIC
                                                             : eContentMainLockType::TYPE_VARIATION;
}

static Tables::Entry QuickEnter(Client& client, const lobby::AcNetData_CSReq_RoomQuickEnter& request)
{
    // Comes before the ticket is looked at, so locked content never costs one.
    if (client.server.locked.contains(LockOf(request._gameModeDataInfoId, request._multiGameOrder)))
        return {RESULT_CONTENTLOCK};
    Tables::Wish wish{request._gameModeDataInfoId, request._gameDataId, request._multiGameOrder, request._buyInBalance};
    if (request._ticketItemUId.empty())
        return client.server.tables.QuickEnter(*client.account, wish);
    auto const ticket = FindTicket(*client.account, request._ticketItemUId, request._gameDataId, client.server.Date());
    if (ticket.result != RESULT_OK)
        return {ticket.result};
    wish.ticket = ticket.points;
    auto const entry = client.server.tables.QuickEnter(*client.account, wish);
    // The ticket is used up only after entry has succeeded and the purse of the visit really holds
    // a ticket. If entry is refused, or the purse has none, the item stays in the inventory.
    if (entry.place && entry.place.visit->purse->ticket)
        UseTicket(client, request._ticketItemUId);
    return entry;
}

static void AnswerQuickEnter(Client& client, lobby::AcNetData_CSReq_RoomQuickEnter& request)
{
    auto const entry = QuickEnter(client, request);
    lobby::AcNetData_SCRes_RoomQuickEnter answer;
    answer._multiGameOrder = request._multiGameOrder;
    answer._recommendGameRoomDataId = entry.recommended;
    Fill(answer, client.server.tables, entry);
    client.Send(answer);
}

static void Enter(Client& client, lobby::AcNetData_CSReq_RoomEnter& request)
{
    auto& tables = client.server.tables;
    lobby::AcNetData_SCRes_RoomEnter answer;
    answer._multiGameOrder = request._multiGameOrder;
    Fill(
        answer, tables, tables.Enter(*client.account, request._roomIndex, request._multiGameOrder, request._buyInChip));
    client.Send(answer);
}

static Tables::Entry OpenPrivate(Client& client, const lobby::AcNetData_CSReq_RoomPrivateCreate& request)
{
    auto const mode = GameModeTable::Instance().GetData(request._gameModeDataInfoId);
    // With an automatic boot the level follows from the chips of the account, and the level in the
    // request is ignored.
    auto const level = request._isAutoBootChip ? BestLevel(request._gameModeDataInfoId, client.account->user.Chip())
                                               : request._gameRoomDataInfoId;
    auto rules = FindRules(request._gameModeDataInfoId, level);
    if (client.server.locked.contains(eContentMainLockType::TYPE_PRIVATEROOM))
        return {RESULT_CONTENTLOCK};
    // Both limits include their ends: turns of 3 and 60 seconds pass while 2 and 61 fail, and
    // blind rounds may run from -1 to 100. The check on rules has to come before they are written
    // to below.
    if (!mode || !mode->PrivateOnOffType || !rules || request._turnLimitSecond < 3 || request._turnLimitSecond > 60
        || request._blindLimitCount < -1 || request._blindLimitCount > 100)
        return {RESULT_FAIL};
    // The level gives the rules, and only these three settings are replaced by what the player
    // chose.
    rules->turnSeconds = request._turnLimitSecond;
    rules->blindRounds = request._blindLimitCount;
    rules->hasPotLimit = request._isPotLimit;
    return client.server.tables.OpenPrivate(*client.account, *rules, request._isAutoBootChip);
}

static void CreatePrivate(Client& client, lobby::AcNetData_CSReq_RoomPrivateCreate& request)
{
    lobby::AcNetData_SCRes_RoomPrivateCreate answer;
    Fill(answer, client.server.tables, OpenPrivate(client, request));
    client.Send(answer);
}

static void ListChannels(Client& client, support::AcNetData_CSReq_EnableEnterChannelInfo& request)
{
    support::AcNetData_SCRes_EnableEnterChannelInfo answer;
    answer._gameModeDataId = request._gameModeDataId;
    // One entry for each level of the mode, also for those that nobody plays at.
    for (int const level : LevelsOf(request._gameModeDataId))
        answer._enableEnterChannelInfoList.push_back({{}, level, client.server.tables.CountPlayers(level)});
    client.Send(answer);
}

static Answers const entryAnswers{AnswerQuickEnter, Enter, CreatePrivate, ListChannels};

}
