#include "net/RequestManager.h"
#include "engine/After.h"
#include "engine/Layout.h"
#include "net/AcUserInfo.h"
#include "net/FriendRequests.h"
#include "net/SessionEvents.h"

static Registered<RequestManager> const registerRequestManager{"RequestManager"};

// A friend of the network whom the servers know from the game only is changed, one they do not know is added. Whoever
// has left goes, but only if the network has named everybody: otherwise friends would be lost.
static void SyncFriends()
{
    auto const& state = AcUserInfo::Instance();
    std::vector<std::string> added;
    std::vector<std::int64_t> changed, removed;
    for (auto& id : state.friendsIdList) {
        auto const is = [&](eFriendType type) {
            return [&id, type](auto& friend_) { return friend_->_friendUserId == id && friend_->_friendType == type; };
        };
        if (std::ranges::any_of(state._friendList, is(eFriendType::TYPE_FACEBOOK)))
            continue;
        auto const known = std::ranges::find_if(state._friendList, is(eFriendType::TYPE_NORMAL));
        if (known == state._friendList.end())
            added.push_back(id);
        else
            changed.push_back((*known)->_friendUserUId);
    }
    for (auto& friend_ : state._friendList)
        if (state.hasAllFriendIds && friend_->_friendType == eFriendType::TYPE_FACEBOOK
            && !std::ranges::count(state.friendsIdList, friend_->_friendUserId))
            removed.push_back(friend_->_friendUserUId);
    SendPacket_req_friendSync(std::move(added), std::move(changed), std::move(removed));
}

void RequestManager::Start()
{
    if (AcUserInfo::User()._accountLinkType == eAccountLinkType::TYPE_GUEST)
        return;
    After<LinkLost>().Add(this, [this](auto&) { // whose answers will not come any more
        for (auto& [type, packet] : ReqPacketList)
            if (packet.currentState == RequestPacket::State::ING)
                packet.currentState = RequestPacket::State::FAIL;
    });
    AddRequestPacket(TYPE::FriendRequestList, SendPacket_req_friendRequestList, nullptr);
    AddRequestPacket(TYPE::FriendList, SendPacket_req_friendList, SyncFriends);
}

void RequestManager::AddRequestPacket(TYPE type, Request req, void (*result)())
{
    ReqPacketList[type].currentState = RequestPacket::State::ING;
    req({this, [this, type, result](eGameResult answer) {
             bool const isGood = answer == eGameResult::RESULT_OK;
             ReqPacketList[type].currentState = isGood ? RequestPacket::State::SUCCESS : RequestPacket::State::FAIL;
             if (isGood && result)
                 result();
         }});
}

RequestPacket::State RequestManager::GetCurrentState(TYPE type) const
{
    auto const packet = ReqPacketList.find(type);
    return packet == ReqPacketList.end() ? RequestPacket::State::NONE : packet->second.currentState;
}
