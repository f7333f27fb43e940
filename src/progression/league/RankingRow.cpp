/*
 * Lays out one player's row in a ranking. Choose must come first: it switches on the parts of one
 * look and returns it, and Fill then uses that look as the index into the lists of pictures,
 * values and names.
 */
#include "progression/league/RankingRow.h"
#include "net/AcUserInfo.h"
#include "ui/open/OpenProfile.h"
#include "ui/text/ConvertNumber.h"
#include "ui/text/FontManager.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

void RankingRow::Start()
{
    // The id is read at the press, so a row filled again opens the page of its present player.
    _button->OnClick(this, [this] { UIManager::Instance().OpenUI(OpenProfile{_userUid}); });
}

// One of several, the first for rank 1.
static void ShowPlace(auto& marks, int rank)
{
    // Counts from 1, so rank 0 and ranks beyond the last mark leave all marks hidden.
    int place = 0;
    for (auto& mark : marks)
        mark->SetActive(++place == rank);
}

RankingRow::Look RankingRow::Choose(const Entry& entry)
{
    auto const look = entry.userUid == AcUserInfo::User()._uId ? Own
        : entry.rank <= std::ssize(_top3Ranks)                 ? First
                                                               : Others;
    _top3->SetActive(look == First);
    _base->SetActive(look == Others);
    _me->SetActive(look == Own);
    ShowPlace(look == Own ? _meRanks : _top3Ranks, entry.rank);
    ShowPlace(look == Own ? _meDecos : _top3Decos, entry.rank);
    auto const number = entry.rank ? std::to_string(entry.rank) : "-";
    _baseRank->SetText(number);
    _meRank->SetText(number);
    // The number shows where no mark does: rank 2 has its mark, rank 7 shows "7" and no rank shows
    // "-".
    _meRank->Object().SetActive(entry.rank == 0 || entry.rank > std::ssize(_meRanks));
    return look;
}

void RankingRow::Fill(const Entry& entry, Look look)
{
    _userUid = entry.userUid;
    _picture[look].SetPicture(entry.pictureDataId, entry.userId);
    _point[look].SetText(ConvertNumber::GetChipNumber(entry.value));
    if (look != Own) // which says "You"
        FontManager::Instance().ForceConvert(_name[look], entry.name);
}

}
