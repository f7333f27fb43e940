/*
 * Answers and shows what the lists of friends have in common. Presence is looked up by user id at
 * each call, so a watch follows the client state and not an old record.
 */
#include "social/friends/FriendLooks.h"
#include "net/AcUserInfo.h"
#include "net/FriendRequests.h"

namespace Brenvik::Dalmora {

eUserState StateOf(std::int64_t friendUserUid)
{
    auto const friendInfo = FindFriend(friendUserUid);
    // Whoever is no longer found among the friends counts as offline.
    return friendInfo ? friendInfo->_userState : eUserState::STATE_OFFLINE;
}

bool IsHere(const AcNetData_FriendInfo& friendInfo) { return friendInfo._userState != eUserState::STATE_OFFLINE; }

std::vector<FriendInfo> FriendsWhoAreHereFirst()
{
    auto friends = AcUserInfo::Instance()._friendList;
    // Only the copy is reordered. With A and C away, B and D here, the list A, B, C, D becomes B,
    // D, A, C.
    std::ranges::stable_partition(friends, [](auto& friendInfo) { return IsHere(*friendInfo); });
    return friends;
}

void ShowFace(PictureLoader& picture, const AcNetData_FriendInfo& friendInfo)
{
    picture.SetPicture(friendInfo._friendPictureDataId, friendInfo._friendUserId);
}

void WatchPresence(WatchGroup& watches, std::int64_t friendUserUid, const FieldList<SetColorGraphic>& graphics)
{
    auto const isHere = [friendUserUid] { return StateOf(friendUserUid) != eUserState::STATE_OFFLINE; };
    // The graphics are captured by reference, so they must live as long as the watch.
    watches.Watch(isHere, [&graphics](bool on) {
        for (auto& graphic : graphics)
            graphic->SetColor(on);
    });
}

}
