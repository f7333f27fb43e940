#include "net/AcUserInfo.h"
#include "net/PlayerDataManager.h"

static constexpr std::size_t mostLines = 50;
static constexpr int tables = 3;

// The friend list comes much later, so every chat is loaded, and strangers go when it has come.
void PlayerDataManager::LoadChats()
{
    _chatIndexList = Load<ChatIndexList>("ChatIndexList");
    auto const listed = _chatIndexList._chatIndexList;
    for (auto const chatId : listed)
        LoadChat(chatId);
    for (int table = 0; table < tables; ++table)
        if (!GetFriendChatList(table))
            AddChatInfo(table, std::nullopt, true);
    SetNewChatCount();
}

void PlayerDataManager::LoadChat(std::int64_t chatId)
{
    auto chat = std::make_shared<ChatInfoList>();
    if (GetFriendChatList(chatId))
        return;
    if (!FromJson(Preferences::Instance().GetString(std::to_string(chatId)), *chat))
        return RemoveChatList(chatId);
    chat->_index = chatId;
    for (auto& line : chat->_chatInfoList)
        line.number = ++_lastLineNumber;
    chatInfoList.push_back(std::move(chat));
}

std::int64_t PlayerDataManager::AddChatInfo(std::int64_t chatId, std::optional<ChatInfo> line, bool isRoom)
{
    auto chat = GetFriendChatList(chatId);
    if (!chat) {
        chat = chatInfoList.emplace_back(std::make_shared<ChatInfoList>());
        chat->_isRoom = isRoom;
        chat->_index = chatId;
        _chatIndexList._chatIndexList.push_back(chatId);
        StoreSoon("ChatIndexList", _chatIndexList);
    }
    if (line) {
        auto& lines = chat->_chatInfoList;
        line->number = ++_lastLineNumber;
        lines.push_back(std::move(*line));
        if (lines.size() > mostLines)
            lines.erase(lines.begin());
        ++chat->_count;
    }
    StoreChat(*chat);
    return line ? _lastLineNumber : 0;
}

void PlayerDataManager::RemoveChatInfo(std::int64_t chatId, std::int64_t lineNumber)
{
    auto const chat = GetFriendChatList(chatId);
    if (chat && std::erase_if(chat->_chatInfoList, [&](auto& line) { return line.number == lineNumber; }))
        StoreChat(*chat);
}

int PlayerDataManager::UnreadCount(std::int64_t chatId) const
{
    auto const chat = GetFriendChatList(chatId);
    return chat ? chat->_count : 0;
}

void PlayerDataManager::ReadChat(std::int64_t chatId)
{
    if (auto const chat = GetFriendChatList(chatId); chat && chat->_count != 0) {
        chat->_count = 0;
        StoreChat(*chat);
    }
}

void PlayerDataManager::StoreChat(ChatInfoList& chat)
{
    StoreSoon(std::to_string(chat._index), chat);
    SetNewChatCount();
}

void PlayerDataManager::SetNewChatCount()
{
    newChatCount = 0;
    for (auto& chat : chatInfoList)
        newChatCount += chat->_count;
}

void PlayerDataManager::RemoveChatList(std::int64_t chatId)
{
    std::erase(chatInfoList, GetFriendChatList(chatId));
    Preferences::Instance().DeleteKey(std::to_string(chatId));
    std::erase(_chatIndexList._chatIndexList, chatId);
    StoreSoon("ChatIndexList", _chatIndexList);
    SetNewChatCount();
}

void PlayerDataManager::RemoveChatsOfStrangers()
{
    auto const& friends = AcUserInfo::Instance()._friendList;
    for (auto& chat : GetFriendChatList())
        if (std::ranges::none_of(friends, [&](auto& friend_) { return friend_->_friendUserUId == chat->_index; }))
            RemoveChatList(chat->_index);
}

std::vector<std::shared_ptr<ChatInfoList>> PlayerDataManager::GetFriendChatList() const
{
    auto chats = chatInfoList;
    std::erase_if(chats, [](auto& chat) { return chat->_isRoom; });
    return chats;
}

std::shared_ptr<ChatInfoList> PlayerDataManager::GetFriendChatList(std::int64_t chatId) const
{
    auto const found = std::ranges::find_if(chatInfoList, [chatId](auto& chat) { return chat->_index == chatId; });
    return found == chatInfoList.end() ? nullptr : *found;
}

void PlayerDataManager::AddBlockChatList(std::int64_t userUId)
{
    if (IsBlockChatList(userUId))
        return;
    blockChatList.blockList.push_back(userUId);
    Store("BlockChatList", blockChatList);
}

void PlayerDataManager::RemoveBlockChatList(std::int64_t userUId)
{
    if (std::erase(blockChatList.blockList, userUId))
        Store("BlockChatList", blockChatList);
}

bool PlayerDataManager::IsBlockChatList(std::int64_t userUId) const
{
    return std::ranges::find(blockChatList.blockList, userUId) != blockChatList.blockList.end();
}
