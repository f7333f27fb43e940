/*
 * Translates a simple move into the call on a table that carries it out. ReadMove turns a word
 * into a Move, and Make adds the price the table names at that moment, so whoever chooses a move
 * need not know amounts. The table's own result is handed back, and a refused move shows there.
 */
#include "practice/tables/Move.h"
#include <stdexcept>

using enum eBettingType;

namespace practice {

Move ReadMove(const std::string& word)
{
    static const std::map<std::string, Move> moves{{"see", Move::See}, {"call", Move::Call}, {"raise", Move::Raise},
        {"side_show", Move::SideShow}, {"show", Move::Show}, {"pack", Move::Pack}, {"all_in", Move::AllIn},
        {"pot_limit_all_in", Move::PotLimitAllIn}, {"accept", Move::Accept}, {"refuse", Move::Refuse},
        {"wait", Move::Wait}};
    // The word must match exactly, including lower case and underscores.
    auto const found = moves.find(word);
    if (found == moves.end())
        throw std::invalid_argument("no move: " + word);
    return found->second;
}

static eGameResult Answer(Table& table, int seat, bool accept)
{
    // Any round other than a side show is taken as an all-in question.
    return table.Round() == eRoundState::STATE_SIDESHOW ? table.AnswerSideShow(seat, accept)
                                                        : table.AnswerAllIn(seat, accept);
}

eGameResult Make(Table& table, int seat, Move move)
{
    auto const price = table.Price(seat, Prices::Call);
    switch (move) {
    case Move::See:
        return table.See(seat);
    case Move::Call:
        return table.Act(seat, {TYPE_CALL, price});
    case Move::Raise:
        return table.Act(seat, {TYPE_RAISE, table.Price(seat, Prices::Raise)});
    case Move::SideShow:
        return table.Act(seat, {TYPE_SIDESHOW, price});
    case Move::Show:
        return table.Act(seat, {TYPE_SHOW, price});
    case Move::Pack:
        return table.Act(seat, {TYPE_FOLD});
    case Move::AllIn:
        return table.Act(seat, {TYPE_ALLIN, price});
    case Move::PotLimitAllIn:
        return table.Act(seat, {TYPE_ALLINPOTLIMIT, price});
    case Move::Accept:
        return Answer(table, seat, true);
    case Move::Refuse:
        return Answer(table, seat, false);
    case Move::Wait:
        // Waiting counts as done although the table is not touched, so the turn stays open.
        return eGameResult::RESULT_OK;
    }
    // Every Move returns above; only a value outside the enum gets here.
    return eGameResult::RESULT_FAIL;
}

}
