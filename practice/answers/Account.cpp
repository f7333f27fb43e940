/*
 * Answers requests about an account's identity: linking it to a social network, registering a
 * nickname and avatar, changing the picture and showing a profile. AccountLink builds and sends
 * its answer itself, while the other handlers fill in an answer and return the result. Checks come
 * before changes, so a refused request leaves the account as it was.
 */
#include "protocol/lobby/Account.h"
#include "data/tables/GameCharacterTable.h"
#include "data/tables/GameConfigTable.h"
#include "data/tables/GamePictureTable.h"
#include "engine/text/Letters.h"
#include "practice/Answers.h"
#include "practice/Belongings.h"
#include "practice/Friendship.h"
#include "practice/People.h"
#include "practice/PracticeServer.h"
#include "practice/Profile.h"
#include "protocol/lobby/User.h"

using namespace protocol::frontend::lobby;
using namespace Brenvik::Dalmora::Table;

namespace practice {

// Has to run while the account is still a guest, as AccountLink decides by that whether the reward
// is due.
static void RewardFirstLink(Client& client)
{
    auto const chips = GameConfigTable::Instance().GetConfigValue(eConfigType::TYPE_FACEBOOKLOGINREWARD);
    AccountPurse{client.server, *client.account, Rules{}, 0}.Add(static_cast<std::int64_t>(chips));
}

// From now on the account goes by the id of the social network.
static void AccountLink(Client& client, AcNetData_CSReq_AccountLink& request)
{
    auto& accounts = client.server.accounts;
    AcNetData_SCRes_AccountLink answer;
    answer._linkUserId = request._linkUserId;
    answer._nickName = Shortened(request._nickName, longestName); // from the network, where it cannot be changed for us
    answer._accountLinkType = request._accountLinkType;
    // A taken id is refused first, because two accounts under one id could not be told apart. A
    // nickname that is too long is merely shortened, but an id that is too long is refused, since
    // a shortened one would be a different id.
    if (accounts.Find(request._linkUserId))
        answer._result = eGameResult::RESULT_ACCOUNTLINK_IDEXIST;
    else if (request._linkUserId.empty() || request._linkUserId.size() > longestName
        || request._accountLinkType == eAccountLinkType::TYPE_GUEST)
        answer._result = eGameResult::RESULT_FAIL; // it would be a guest again, with another reward to come
    else {
        auto& user = client.account->user;
        // Looked at before the type is overwritten below. A guest who links gets the reward; an
        // account that is already linked and links again gets none.
        if (user._accountLinkType == eAccountLinkType::TYPE_GUEST)
            RewardFirstLink(client);
        user._userId = request._linkUserId;
        user._nickName = answer._nickName;
        user._accountLinkType = request._accountLinkType;
        MeetPeople(client.server, *client.account);
        accounts.Save();
    }
    client.Send(answer);
}

// Works once for each account: an avatar id of -1 means that none has been chosen, and a
// successful call replaces it with the id of a character that exists and is on display.
static eGameResult RegisterProfile(
    Client& client, AcNetData_CSReq_UserProfileRegister& request, AcNetData_SCRes_UserProfileRegister& answer)
{
    auto const character = GameCharacterTable::Instance().GetData(request._avatarDataId);
    auto& user = client.account->user;
    if (request._nickName.empty() || request._nickName.size() > longestName || !character || !character->DisplayOnOff
        || user._avatarDataId != -1)
        return eGameResult::RESULT_FAIL;
    bool const isChosen = user._accountLinkType == eAccountLinkType::TYPE_GUEST; // others have theirs from elsewhere
    // Only a guest's name has to differ from those of the other accounts. The account itself is
    // passed over, so it may register the name it already has.
    for (auto& other : client.server.accounts.All())
        if (isChosen && &other != client.account && other.user._nickName == request._nickName)
            return eGameResult::RESULT_ACCOUNT_NICKNAMEEXISTS;
    user._nickName = answer._nickName = request._nickName;
    user._avatarDataId = answer._avatarDataId = request._avatarDataId;
    user._pictureDataId = answer._pictureDataId = character->PictureDataId;
    auto const reward = GameConfigTable::Instance().GetConfigValue(eConfigType::TYPE_PROFILEREGISTER);
    Belongings{client}.Give(ChipItem, static_cast<std::int64_t>(reward));
    return eGameResult::RESULT_OK;
}

static eGameResult ChangePicture(
    Client& client, AcNetData_CSReq_UserPictureChange& request, AcNetData_SCRes_UserPictureChange& answer)
{
    // Picture 0 means the one from the network, which a guest does not have. For a guest, 0 has to
    // be in the picture table like any other id.
    bool const isFromNetwork =
        request._pictureDataId == 0 && client.account->user._accountLinkType != eAccountLinkType::TYPE_GUEST;
    if (!isFromNetwork && !GamePictureTable::Instance().GetData(request._pictureDataId))
        return eGameResult::RESULT_NOTEXIST;
    client.account->user._pictureDataId = answer._pictureDataId = request._pictureDataId;
    client.server.accounts.Save();
    return eGameResult::RESULT_OK;
}

static eGameResult ShowProfile(
    Client& client, AcNetData_CSReq_UserProfileInfo& request, AcNetData_SCRes_UserProfileInfo& answer)
{
    // An account is looked for first, and only without one is the id tried as a person. An id that
    // is neither gives RESULT_NOTEXIST.
    auto const account = client.server.accounts.Find(request._targetUserUId);
    if (!account && !IsPerson(request._targetUserUId))
        return eGameResult::RESULT_NOTEXIST;
    answer._userProfileInfo = account ? ProfileOf(*account) : ProfileOf(Person(request._targetUserUId));
    return eGameResult::RESULT_OK;
}

// The handlers are static, so they can be reached from elsewhere only through this object. One
// that is not listed here is not called.
static Answers const accountAnswers{AccountLink, RegisterProfile, ChangePicture, ShowProfile};

}
