/*
 * Keeps three limits in step while the player moves one of them. Steps up and down go by the order
 * number of a hand, not by its row id, and stop at both ends of the order. The moved limit keeps
 * its value and the others are pushed along.
 */
#include "multi_table/HandLimits.h"
#include "data/tables/GameStrengthTable.h"

namespace Brenvik::Dalmora {

using Table::GameStrengthTable;

static int OrderOf(int hand)
{
    auto const row = GameStrengthTable::Instance().GetData(hand);
    // A hand without a row has order 0, below those that count from 1.
    return row ? row->OrderNum : 0;
}
static int HandAt(int order) { return GameStrengthTable::Instance().GetIndexInOrder(order); }
static bool IsStrongest(int hand) { return OrderOf(hand) == GameStrengthTable::Instance().MaxOrder(); }
static int Above(int hand) { return IsStrongest(hand) ? hand : HandAt(OrderOf(hand) + 1); }
static int Below(int hand) { return OrderOf(hand) <= 1 ? hand : HandAt(OrderOf(hand) - 1); }

bool HandLimits::AlwaysEnds() const { return IsStrongest(show); }

void HandLimits::MakeRoomAboveShow()
{
    // If show has order 20 and most is not beyond it, most goes to 21. With the strongest hand in
    // show nothing lies above, so most becomes that same hand.
    if (IsStrongest(show) || show >= most)
        most = Above(show);
}

void HandLimits::SetFold(int hand)
{
    fold = hand;
    // With show already one step above fold there is nothing to push.
    if (show == Above(fold) && !IsStrongest(fold))
        return;
    show = Above(fold);
    MakeRoomAboveShow();
}

void HandLimits::SetShow(int hand)
{
    show = hand;
    fold = Below(show);
    MakeRoomAboveShow();
}

void HandLimits::SetMost(int hand)
{
    most = hand;
    if (show < most)
        return;
    // Both give way downwards: with most at order 10, show goes to 9 and fold to 8.
    show = Below(most);
    fold = Below(show);
}

}
