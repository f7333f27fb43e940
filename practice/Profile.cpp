#include "practice/Profile.h"
#include <algorithm>

namespace practice {

// A guest logs in with its id, so others get its number in place of that.
static std::string ShownId(const AcNetData_UserInfo& user)
{
    return user._accountLinkType == eAccountLinkType::TYPE_GUEST ? std::to_string(user._uId) : user._userId;
}

// What is worn, by the kind of item in place of the account's own pieces.
static AcNetData_ItemEquipSimpleInfo WornBy(const Account& account)
{
    auto const& items = account.inventory._itemList;
    AcNetData_ItemEquipSimpleInfo worn;
    for (auto& [place, ids] : account.inventory._itemEquipInfo._itemEquipDic)
        for (auto& id : ids) {
            auto const item = std::ranges::find_if(items, [&](auto& each) { return each->_uId == id; });
            worn._itemEquipDic[place].push_back(item == items.end() ? 0 : (*item)->_itemDataId);
        }
    return worn;
}

static void FillShown(auto& shown, const Account& account)
{
    auto const& user = account.user;
    shown._uId = user._uId;
    shown._userId = ShownId(user);
    shown._nickName = user._nickName;
    shown._avatarDataId = user._avatarDataId;
    shown._pictureDataId = user._pictureDataId;
    shown._accountLinkType = user._accountLinkType;
    shown._leagueGradeType = user._leagueGradeType;
    shown._itemEquipSimpleInfo = WornBy(account);
}

AcNetData_UserSimpleInfo Shown(const Account& account)
{
    AcNetData_UserSimpleInfo shown;
    FillShown(shown, account);
    return shown;
}

AcNetData_UserProfileInfo ProfileOf(const Account& account)
{
    auto const& user = account.user;
    AcNetData_UserProfileInfo profile;
    FillShown(profile, account);
    profile._chip = user.Chip();
    profile._quovaPoint = user.QuovaPoint();
    profile._winCount = user._winCount;
    profile._loseCount = user._loseCount;
    profile._bestLeagueGradeType = user._bestLeagueGradeType;
    profile._bestLeagueRankNumber = user._bestLeagueRankNumber;
    return profile;
}

// Opponents have played as many hands as their numbers say.
AcNetData_UserProfileInfo ProfileOf(const Player& opponent)
{
    auto const& shown = opponent.shown;
    AcNetData_UserProfileInfo profile;
    profile._uId = shown._uId;
    profile._userId = shown._userId;
    profile._nickName = shown._nickName;
    profile._avatarDataId = shown._avatarDataId;
    profile._pictureDataId = shown._pictureDataId;
    profile._accountLinkType = shown._accountLinkType;
    profile._leagueGradeType = profile._bestLeagueGradeType = shown._leagueGradeType;
    profile._itemEquipSimpleInfo = shown._itemEquipSimpleInfo;
    profile._chip = opponent.purse->Balance();
    profile._winCount = static_cast<std::int32_t>(shown._uId * 7 % 900);
    profile._loseCount = profile._winCount * 3 + static_cast<std::int32_t>(shown._uId * 11 % 90);
    return profile;
}

}
