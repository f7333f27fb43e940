/*
 * Fills a member's row and the player's own slot for the small league view. A row gets all its
 * data through SetSlot and derives its look from rank and id. The own slot gets just rank and
 * points that way, and takes picture and name from the client state through the watches set up in
 * Start.
 */
#include "progression/league/SmallLeagueSlots.h"
#include "engine/Layout.h"
#include "net/AcUserInfo.h"
#include "ui/open/OpenProfile.h"
#include "ui/text/ConvertNumber.h"
#include "ui/text/FontManager.h"
#include "ui/UIManager.h"
#include "ui/widgets/ShowOnly.h"

namespace Brenvik::Dalmora {

static Registered<SmallLeagueSlot> const registerSmallLeagueSlot{"SmallLeagueSlot"};
static Registered<SmallLeagueMySlot> const registerSmallLeagueMySlot{"SmallLeagueMySlot"};

void SmallLeagueSlot::Start()
{
    _button->OnClick(this, [this] { UIManager::Instance().OpenUI(OpenProfile{userUId}); });
}

void SmallLeagueSlot::SetSlot(int rankNumber, const std::string& nickName, std::int64_t points, std::int64_t userUId)
{
    // The parameter hides the member of the same name. The button reads the member when pressed,
    // so it must follow each new filling.
    this->userUId = userUId;
    // Being the player's own row outweighs a top rank: at rank 2 it shows _me, and _top3 and
    // _bottom stay off. For others, rank 2 shows _top3, while 0 or 4 shows _bottom.
    bool const isOwn = userUId == AcUserInfo::User()._uId, isTop = rankNumber >= 1 && rankNumber <= 3;
    auto const number = ConvertNumber::GetChipNumber(points);
    _rank1->SetActive(rankNumber == 1);
    _rank2->SetActive(rankNumber == 2);
    _rank3->SetActive(rankNumber == 3);
    _top1Deco->SetActive(rankNumber == 1);
    _top2Deco->SetActive(rankNumber == 2);
    _me1Deco->SetActive(rankNumber == 1);
    _me2Deco->SetActive(rankNumber == 2);
    _rank->Object().SetActive(!isTop);
    _rank->SetText(std::to_string(rankNumber));
    _effect->SetActive(isOwn);
    _me->SetActive(isOwn);
    // The texts of the hidden looks are set too, so none keeps the data of a former player.
    _mePoint->SetText(number);
    _top3->SetActive(!isOwn && isTop);
    FontManager::Instance().ForceConvert(*_top3Name, nickName);
    _top3Point->SetText(number);
    _bottom->SetActive(!isOwn && !isTop);
    FontManager::Instance().ForceConvert(*_bottomName, nickName);
    _bottomPoint->SetText(number);
}

void SmallLeagueMySlot::Start()
{
    _button->OnClick(this, [] { UIManager::Instance().OpenUI(OpenProfile{AcUserInfo::User()._uId}); });
    // Watched as a pair, so a change of either one sets the picture again.
    _watches.Watch(
        [] {
            return std::pair{AcUserInfo::User()._pictureDataId, AcUserInfo::User()._userId};
        },
        [this](auto& whose) { _picture->SetPicture(whose.first, whose.second); });
    _watches.Watch([] { return AcUserInfo::User()._nickName; },
        [this](auto& name) { FontManager::Instance().ForceConvert(*_name, name); });
}

void SmallLeagueMySlot::SetSlot(int rankNumber, std::int64_t point)
{
    _rank->SetText(rankNumber ? std::to_string(rankNumber) : "-");
    _point->SetText(ConvertNumber::GetChipNumber(point));
    // The grade is not watched, so a new one shows with the next call.
    ShowOnly(_leagueIcons->Children(), AcUserInfo::User()._leagueGradeType);
}

}
