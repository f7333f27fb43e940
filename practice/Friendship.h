#pragma once
#include "practice/Client.h"
#include "protocol/records/AccountRecords.h"
#include "protocol/records/SocialRecords.h"

namespace practice {

// Friends of an account are other accounts or people of the server's own. Both sides always hear of a change.

void MeetPeople(PracticeServer& server, Account& account); // an account finds somebody there once it is linked
// As they are at this moment.
const std::vector<std::shared_ptr<AcNetData_FriendInfo>>& FriendsOf(PracticeServer& server, Account& account);
std::shared_ptr<AcNetData_FriendInfo> FindFriend(const Account& account, std::int64_t userUid);
std::shared_ptr<AcNetData_FriendInfo> Befriend(
    PracticeServer& server, Account& account, std::int64_t userUid, eFriendType type = eFriendType::TYPE_NORMAL);
void Part(PracticeServer& server, Account& account, std::int64_t friendUId); // the number of the friendship
eUserState StateOf(PracticeServer& server, std::int64_t userUid);
void TellFriends(PracticeServer& server, std::int64_t userUid); // who has just come or gone
void LetPeopleComeAndGo(PracticeServer& server); // those of the server's own, for as long as it runs

eGameResult AskToBeFriends(PracticeServer& server, Account& account, std::int64_t userUid);
void ReceiveRequest(PracticeServer& server, Account& account, const AcNetData_UserSimpleInfo& from);
eGameResult Chat(PracticeServer& server, Account& account, std::int64_t userUid, const std::string& text);
void Write(PracticeServer& server, Account& to, std::int64_t from, const std::string& text);

}
