/*
 * Turns a finished hand into a record and adds it to the totals of its table. ResultOf takes a
 * seat's cards and rank from the room record, or gives nothing if they are incomplete. Add updates
 * the totals and drops the oldest hand beyond the limit, while IsWhole checks the list lengths
 * that other code indexes without asking.
 */
#include "table/HistoryRecords.h"
#include "data/GameDefine.h"

namespace Brenvik::Dalmora {

void RoomHistory::Add(GameResultInfo hand)
{
    ++playCount;
    winCount += hand.win;
    chip += hand.value;
    // at() throws for a rank without a counter. ResultOf lets through only ranks from
    // TYPE_HIGHTCARDS to TYPE_THREEKIND.
    ++typeCount.at(static_cast<std::size_t>(hand.type));
    gameResultInfoList.push_back(std::move(hand));
    // The totals above are not reduced, so they go on counting hands that have left the list.
    if (gameResultInfoList.size() > GameDefine::historySlotMaxCount)
        gameResultInfoList.erase(gameResultInfoList.begin());
}

bool RoomHistory::IsWhole() const
{
    return typeCount.size() == 7
        && std::ranges::all_of(gameResultInfoList, [](auto& hand) { return hand.userCard.size() == 3; });
}

static std::vector<int> Indices(const std::vector<AcNetData_CardInfo>& cards)
{
    std::vector<int> indices;
    for (auto& card : cards)
        indices.push_back(card.CardIndex());
    return indices;
}

// Two cards beside the joker are dealt the other way round.
static std::vector<int> RankedCards(const std::vector<int>& cards, const std::vector<int>& besideJoker)
{
    constexpr int joker = 52;
    if (besideJoker.empty())
        return cards;
    // With 5 and 9 beside the joker this gives 52, 9, 5.
    if (besideJoker.size() == 2)
        return {joker, besideJoker[1], besideJoker[0]};
    auto ranked = besideJoker;
    ranked.resize(cards.size());
    return ranked;
}

std::optional<GameResultInfo> ResultOf(const AcEnterRoomInfo& table, int seat, std::int64_t value, bool isWon)
{
    using enum eGenealogyType;
    // A negative seat becomes a huge index, so the range check below refuses it too.
    auto const index = static_cast<std::size_t>(seat);
    if (index >= table._userDeckList.size() || table._userDeckList[index].empty())
        return {};
    auto const& hand = table._userDeckList[index].front();
    auto const cards = Indices(hand._cardList);
    if (cards.size() != GameDefine::receiveMaxCardCount || hand._genealogyType < TYPE_HIGHTCARDS
        || hand._genealogyType > TYPE_THREEKIND)
        return {};
    // The joker list can be shorter than the list of hands; such a seat has its cards kept as
    // dealt.
    auto const jokers = index < table._userJokerDeckList.size() ? Indices(table._userJokerDeckList[index]._cardList)
                                                                : std::vector<int>{};
    return GameResultInfo{cards, RankedCards(cards, jokers), hand._genealogyType, value, isWon};
}

}
