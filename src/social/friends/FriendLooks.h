#pragma once
#include "account_view/PictureLoader.h"
#include "engine/Watch.h"
#include "protocol/records/SocialRecords.h"
#include "ui/widgets/SetColorGraphic.h"

// What all lists of friends show in the same way.
namespace Brenvik::Dalmora {

using FriendInfo = std::shared_ptr<AcNetData_FriendInfo>;

eUserState StateOf(std::int64_t friendUserUid); // as it is now
bool IsHere(const AcNetData_FriendInfo& friendInfo); // logged in
std::vector<FriendInfo> FriendsWhoAreHereFirst();

void ShowFace(PictureLoader& picture, const AcNetData_FriendInfo& friendInfo);

// Colours for whether a friend is here, for as long as the group watches.
void WatchPresence(WatchGroup& watches, std::int64_t friendUserUid, const FieldList<SetColorGraphic>& graphics);

}
