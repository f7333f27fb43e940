#include "net/AcUserInfo.h"
#include "net/FriendRequests.h"
#include "net/PlayerDataManager.h"

// All accounts of a device used to share one store of chats. Each account takes out what is its own.

// Whoever wrote a line on this device has no name in it.
static bool IsWrittenHere(const ChatInfo& line) { return line._nickName.empty(); }

void PlayerDataManager::TakeSharedChats()
{
    static constexpr auto key = "ChatIndexList";
    if (!Preferences::Instance().HasKey(key))
        return;
    auto shared = Load<ChatIndexList>(key);
    if (std::erase_if(shared._chatIndexList, [this](auto chatId) { return TakeSharedChat(chatId); }) == 0)
        return;
    if (shared._chatIndexList.empty())
        Preferences::Instance().DeleteKey(key);
    else
        StoreSoon(key, shared);
}

// A chat goes to the account that has written in it; one in which nobody has, to whoever comes first or has that
// friend. True once nothing is left of it for others.
bool PlayerDataManager::TakeSharedChat(std::int64_t chatId)
{
    auto const isOwn = [this](auto& line) { return IsWrittenHere(line) && line._userUId == _account; };
    auto const isOthers = [this](auto& line) { return IsWrittenHere(line) && line._userUId != _account; };
    auto const key = std::to_string(chatId);
    auto rest = Load<ChatInfoList>(key);
    auto own = rest;
    bool const hasWritten = std::erase_if(rest._chatInfoList, isOwn) > 0;
    bool const haveOthers = std::erase_if(own._chatInfoList, isOthers) > 0;
    bool const isKnown = own._isRoom || own._chatInfoList.empty() || FindFriend(chatId);
    if (!hasWritten && (haveOthers || !isKnown))
        return false;
    if (!GetFriendChatList(chatId))
        StoreChat(KeepChat(chatId, std::move(own)));
    if (haveOthers)
        StoreSoon(key, rest);
    else
        Preferences::Instance().DeleteKey(key);
    return !haveOthers;
}
