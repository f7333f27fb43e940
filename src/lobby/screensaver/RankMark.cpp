/*
 * Shows a rank and marks its rise or fall since an earlier one.
 */
#include "lobby/screensaver/RankMark.h"
#include "engine/Layout.h"

namespace Brenvik::Dalmora {

static Registered<RankMark> const registerRankMark{"RankMark"};

void RankMark::Show(int rank, int previous)
{
    _rank->SetText(rank ? std::to_string(rank) : "-");
    // A smaller number is a better rank, so 8 to 5 is a rise of 3. If either is 0 there is nothing
    // to compare, and both marks stay hidden.
    int const risen = rank && previous ? previous - rank : 0;
    _up->SetActive(risen > 0);
    _down->SetActive(risen < 0);
    _preUpRank->SetText(std::to_string(risen));
    _preDownRank->SetText(std::to_string(-risen));
}

}
