#include "net/AcUserInfo.h"
#include "net/PlayerDataManager.h"

static constexpr std::size_t mostLines = 50;
static constexpr int tables = 3;

// The friend list comes much later, so every chat is loaded, and strangers go when it has come.
void PlayerDataManager::LoadChats()
{
    chatInfoList.clear();
    _chatIndexList = Load<ChatIndexList>(ChatKey("ChatIndexList"));
    auto const listed = _chatIndexList._chatIndexList;
    for (auto const chatId : listed)
        LoadChat(chatId);
    TakeSharedChats();
    for (int table = 0; table < tables; ++table)
        if (!GetFriendChatList(table))
            AddChatInfo(table, std::nullopt, true);
    SetNewChatCount();
}

void PlayerDataManager::LoadChat(std::int64_t chatId)
{
    ChatInfoList chat;
    if (GetFriendChatList(chatId))
        return;
    if (!FromJson(Preferences::Instance().GetString(ChatKey(chatId)), chat))
        return RemoveChatList(chatId);
    KeepChat(chatId, std::move(chat));
}

ChatInfoList& PlayerDataManager::KeepChat(std::int64_t chatId, ChatInfoList chat)
{
    chat._index = chatId;
    for (auto& line : chat._chatInfoList)
        line.number = ++_lastLineNumber;
    if (std::ranges::count(_chatIndexList._chatIndexList, chatId) == 0) {
        _chatIndexList._chatIndexList.push_back(chatId);
        StoreChatIndex();
    }
    return *chatInfoList.emplace_back(std::make_shared<ChatInfoList>(std::move(chat)));
}

std::int64_t PlayerDataManager::AddChatInfo(std::int64_t chatId, std::optional<ChatInfo> line, bool isRoom)
{
    auto const held = GetFriendChatList(chatId);
    auto& chat = held ? *held : KeepChat(chatId, {._isRoom = isRoom});
    if (line) {
        auto& lines = chat._chatInfoList;
        line->number = ++_lastLineNumber;
        lines.push_back(std::move(*line));
        if (lines.size() > mostLines)
            lines.erase(lines.begin());
        ++chat._count;
    }
    StoreChat(chat);
    return line ? _lastLineNumber : 0;
}

void PlayerDataManager::TakeBackChatInfo(std::int64_t chatId, std::int64_t lineNumber)
{
    auto const chat = GetFriendChatList(chatId);
    if (!chat)
        return;
    auto& lines = chat->_chatInfoList;
    auto const line = std::ranges::find(lines, lineNumber, &ChatInfo::number);
    if (line == lines.end())
        return;
    chat->unsent += (chat->unsent.empty() ? "" : " ") + line->_talkStr;
    lines.erase(line);
    StoreChat(*chat);
}

std::string PlayerDataManager::Unsent(std::int64_t chatId) const
{
    auto const chat = GetFriendChatList(chatId);
    return chat ? chat->unsent : "";
}

void PlayerDataManager::ForgetUnsent(std::int64_t chatId)
{
    if (auto const chat = GetFriendChatList(chatId))
        chat->unsent.clear();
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

void PlayerDataManager::ReadChatsOfLeftTables()
{
    auto const& entered = AcUserInfo::Instance()._enterRoomDic;
    for (int order = 0; order < tables; ++order)
        if (std::ranges::none_of(entered, [order](auto& table) { return table->_multiGameOrder == order; }))
            ReadChat(order);
}

// Unread lines come first, and a table where nothing waits comes last.
static std::pair<int, std::int64_t> WorthReading(const std::shared_ptr<ChatInfoList>& chat)
{
    auto const last = chat->_chatInfoList.empty() ? 0 : chat->_chatInfoList.back().number;
    if (chat->_count > 0)
        return {2, last};
    return chat->_isRoom ? std::pair{0, -chat->_index} : std::pair{1, last};
}

std::int64_t PlayerDataManager::ChatToRead() const
{
    auto const chat = std::ranges::max_element(chatInfoList, {}, WorthReading);
    return chat == chatInfoList.end() ? 0 : (*chat)->_index;
}

void PlayerDataManager::StoreChat(ChatInfoList& chat)
{
    StoreSoon(ChatKey(chat._index), chat);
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
    Preferences::Instance().DeleteKey(ChatKey(chatId));
    std::erase(_chatIndexList._chatIndexList, chatId);
    StoreChatIndex();
    SetNewChatCount();
}

// Those of strangers go.
void PlayerDataManager::CheckChats()
{
    TakeSharedChats();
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
