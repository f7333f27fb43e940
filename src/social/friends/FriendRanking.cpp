/*
 * Builds the ranking from a copy of the friend list and a friend record made up for the player, so
 * that the rows can show both in the same way. The list of the client state stays as it is.
 */
#include "social/friends/FriendRanking.h"
#include "net/AcUserInfo.h"

namespace Brenvik::Dalmora {

static std::int64_t OwnLeaguePoints()
{
    if (auto const& group = AcUserInfo::Instance()._simpleLeagueGroupInfo)
        for (auto& user : group->_leagueUserList)
            if (user._userUId == AcUserInfo::User()._uId)
                return user._point;
    // The player has no points without a league group, or when not listed in it.
    return 0;
}

static FriendInfo Oneself()
{
    auto const& user = AcUserInfo::User();
    auto const own = std::make_shared<AcNetData_FriendInfo>();
    own->_uId = own->_friendUserUId = user._uId;
    own->_friendUserId = user._userId;
    own->_friendNickName = user._nickName;
    own->_friendPictureDataId = user._pictureDataId;
    own->_friendType = eFriendType::TYPE_FACEBOOK;
    own->_leagueGradeType = user._leagueGradeType;
    own->_leaguePoint = OwnLeaguePoints();
    own->_totalChip = user.Chip();
    own->_userState = eUserState::STATE_LOBBY;
    return own;
}

std::vector<FriendInfo> FriendRanking()
{
    auto ranking = AcUserInfo::Instance()._friendList;
    ranking.insert(ranking.begin(), Oneself()); // before friends with as many chips
    // A stable sort keeps the player in front among equals: the player with 500, A with 900 and B
    // with 500 come out as A, the player, B.
    std::ranges::stable_sort(ranking, std::ranges::greater{}, [](auto& one) { return one->_totalChip; });
    return ranking;
}

}
