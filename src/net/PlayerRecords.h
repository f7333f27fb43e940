#pragma once
#include "engine/Json.h"

// What the client remembers on this device, as its JSON texts name it.

struct NoticeBoardInfo {
    std::int64_t _uid = 0;
    std::int64_t _ticks = 0; // when the player put it away: tenths of microseconds since year 1

    void Members(auto& member) { member("_uid", _uid), member("_ticks", _ticks); }
};

struct NoticeBoardList {
    std::vector<NoticeBoardInfo> _list;

    void Members(auto& member) { member("_list", _list); }
};

struct ChatIndexList {
    std::vector<std::int64_t> _chatIndexList;

    void Members(auto& member) { member("_chatIndexList", _chatIndexList); }
};

// A line of chat with its writer.
struct ChatInfo {
    std::int64_t _userUId = 0;
    std::string _uId;
    int _picturerId = 0;
    std::string _nickName;
    std::string _talkStr;
    std::int64_t number = 0; // tells it from all other lines for as long as the client runs; not stored

    void Members(auto& member)
    {
        member("_userUId", _userUId), member("_uId", _uId), member("_picturerId", _picturerId);
        member("_nickName", _nickName), member("_talkStr", _talkStr);
    }
};

struct ChatInfoList {
    bool _isRoom = false; // a table's, not a friend's
    std::int64_t _index = 0;
    int _count = 0; // lines that the player has not seen
    std::vector<ChatInfo> _chatInfoList; // the oldest first
    std::string unsent; // what came back and can be sent again; not stored

    void Members(auto& member)
    {
        member("_isRoom", _isRoom), member("_index", _index), member("_count", _count);
        member("_chatInfoList", _chatInfoList);
    }
};

struct BlockChatList {
    std::vector<std::int64_t> blockList;

    void Members(auto& member) { member("blockList", blockList); }
};

struct NewInvenList {
    std::vector<std::string> _itemList;

    void Members(auto& member) { member("_itemList", _itemList); }
};
