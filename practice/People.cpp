/*
 * Derives made-up people from their numbers alone, so that none of them has to be stored. The
 * number seeds the random generator for the looks, and plain arithmetic on it gives the figures of
 * the profile.
 */
#include "practice/People.h"
#include "practice/tables/Looks.h"

namespace practice {

bool IsPerson(std::int64_t userUid)
{
    // Both ends belong to each range; 504 to 600 are nobody.
    return (userUid >= FirstFriendly && userUid <= LastFriendly) || (userUid >= FirstRanked && userUid <= LastRanked);
}

AcNetData_UserSimpleInfo Person(std::int64_t userUid)
{
    Random random{static_cast<Random::result_type>(userUid)};
    auto person = MakeUp(userUid, random);
    person._accountLinkType = eAccountLinkType::TYPE_FACEBOOK;
    return person;
}

AcNetData_UserProfileInfo ProfileOf(const AcNetData_UserSimpleInfo& person)
{
    AcNetData_UserProfileInfo profile;
    profile._uId = person._uId;
    profile._userId = person._userId;
    profile._nickName = person._nickName;
    profile._avatarDataId = person._avatarDataId;
    profile._pictureDataId = person._pictureDataId;
    profile._accountLinkType = person._accountLinkType;
    profile._leagueGradeType = profile._bestLeagueGradeType = person._leagueGradeType;
    profile._itemEquipSimpleInfo = person._itemEquipSimpleInfo;
    profile._chip = person._uId * 13'700 % 9'000'000 + 200'000;
    profile._quovaPoint = person._uId * 7'300'000 % 90'000'000;
    // The remainders keep the figures in range, and losses are about three times the wins: 501 has
    // 3507 % 900 = 807 wins and 2421 + 21 = 2442 losses.
    profile._winCount = static_cast<std::int32_t>(person._uId * 7 % 900);
    profile._loseCount = profile._winCount * 3 + static_cast<std::int32_t>(person._uId * 11 % 90);
    return profile;
}

}
