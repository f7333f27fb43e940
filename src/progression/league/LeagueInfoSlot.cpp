#include "progression/league/LeagueInfoSlot.h"
#include "engine/Layout.h"
#include "net/AcUserInfo.h"
#include "ui/text/ConvertNumber.h"

namespace Brenvik::Dalmora {

static Registered<LeagueInfoSlot> const registerLeagueInfoSlot{"LeagueInfoSlot"};

void LeagueInfoSlot::SetSlot(const AcNetData_LeagueUserInfo& info, std::int64_t prize)
{
    Entry entry{
        info._userUId, info._rankNumber, info._point, info._userNickName, info._userId, info._userPictureDataId};
    auto const look = Choose(entry);
    if (look == Own)
        entry.pictureDataId = AcUserInfo::User()._pictureDataId; // which may be newer
    Fill(entry, look);
    _prizePool[look].SetText(ConvertNumber::GetChipNumber(prize));
}

}
