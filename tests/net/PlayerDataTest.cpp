#include "data/tables/ItemBaseTable.h"
#include "net/InventoryRequests.h"
#include "net/PlayerDataManager.h"
#include "support/SessionTest.h"

namespace {
struct PlayerData : SessionTest {
    PlayerData() { NextRun(); }

    // The client is closed and opened again, and somebody logs in.
    void NextRun()
    {
        Open();
        data->Init();
    }
    void Open()
    {
        RestartClient();
        data = &PlayerDataManager::Instance();
        LogIn(7);
    }
    void LogIn(std::int64_t user)
    {
        AcUserInfo::Instance()._friendList.clear();
        AcUserInfo::User()._uId = user;
        data->OpenAccount();
    }
    static void HaveFriends(std::initializer_list<std::int64_t> users)
    {
        auto& friends = AcUserInfo::Instance()._friendList;
        friends.clear();
        for (auto const user : users) {
            friends.push_back(std::make_shared<AcNetData_FriendInfo>());
            friends.back()->_friendUserUId = user;
        }
    }
    static ChatInfo Line(int number) { return {._talkStr = "line " + std::to_string(number)}; }

    PlayerDataManager* data = nullptr;
};
}

TEST_F(PlayerData, KeepsChatsUntilTheFriendListSaysOtherwise)
{
    EXPECT_TRUE(data->GetFriendChatList(0) && data->GetFriendChatList(2));
    EXPECT_TRUE(data->GetFriendChatList().empty());
    for (int line = 1; line <= 51; ++line)
        data->AddChatInfo(500, Line(line), false);
    data->AddChatInfo(600, Line(1), false);
    data->AddChatInfo(1, Line(1), true);

    NextRun();
    EXPECT_EQ(data->newChatCount, 52) << "nobody sits at that table any more";
    auto const chat = data->GetFriendChatList(500);
    ASSERT_TRUE(chat);
    ASSERT_EQ(chat->_chatInfoList.size(), 50u);
    EXPECT_EQ(chat->_chatInfoList.front()._talkStr, "line 2");

    HaveFriends({600});
    data->CheckChats();
    EXPECT_EQ(data->newChatCount, 1);
    NextRun();
    EXPECT_FALSE(data->GetFriendChatList(500));
    EXPECT_TRUE(data->GetFriendChatList(600) && data->GetFriendChatList(1));
    EXPECT_FALSE(Preferences::Instance().HasKey("7.500"));
}

TEST_F(PlayerData, EachAccountHasItsOwnChats)
{
    data->AddChatInfo(500, Line(1), false);
    data->AddFriendRequestList(600);
    LogIn(8); // a guest, whose list of friends is empty
    EXPECT_EQ(data->newChatCount, 0);
    EXPECT_FALSE(data->GetFriendChatList(500) || data->IsFriendRequestList(600));
    data->CheckChats();
    data->AddChatInfo(0, Line(2), true);
    LogIn(7);
    ASSERT_TRUE(data->GetFriendChatList(500));
    EXPECT_EQ(data->GetFriendChatList(500)->_chatInfoList.front()._talkStr, "line 1");
    EXPECT_TRUE(data->GetFriendChatList(0)->_chatInfoList.empty());
}

// As they were stored while all accounts of a device shared them: what was written on it has no name.
TEST_F(PlayerData, SharedChatsGoToWhoeverHasWrittenInThem)
{
    auto& stored = Preferences::Instance();
    auto const line = [](int user, const char* name, const char* text) {
        return Orvo::Format(R"({{"_userUId":{0},"_nickName":"{1}","_talkStr":"{2}"}})", user, name, text);
    };
    auto const store = [&](int chat, const std::string& lines) {
        stored.SetString(std::to_string(chat),
            Orvo::Format(R"({{"_isRoom":{0},"_index":{1},"_count":1,"_chatInfoList":[{2}]}})",
                chat < 3 ? "true" : "false", chat, lines));
    };
    stored.SetString("ChatIndexList", R"({"_chatIndexList":[0,500,600,700]})");
    store(0, line(17, "", "mine") + "," + line(18, "", "yours") + "," + line(9, "Ravi", "hi"));
    store(500, line(500, "Asha", "hello") + "," + line(17, "", "hello Asha"));
    store(600, line(18, "", "hello Mira"));
    store(700, line(700, "Zoya", "are you there?"));
    auto const texts = [this](std::int64_t chat) {
        std::string all;
        if (auto const held = data->GetFriendChatList(chat))
            for (auto& each : held->_chatInfoList)
                all += each._talkStr + ";";
        return all;
    };

    LogIn(17);
    EXPECT_EQ(texts(0) + texts(500) + texts(600) + texts(700), "mine;hi;hello;hello Asha;");
    LogIn(18);
    EXPECT_EQ(texts(0) + texts(500) + texts(600) + texts(700), "yours;hi;hello Mira;");
    HaveFriends({600, 700});
    data->CheckChats();
    EXPECT_EQ(texts(700), "are you there?;");
    for (auto const key : {"0", "500", "600", "700", "ChatIndexList"})
        EXPECT_FALSE(stored.HasKey(key)) << key;
    LogIn(17);
    EXPECT_EQ(texts(0) + texts(500), "mine;hi;hello;hello Asha;");
}

TEST_F(PlayerData, WritesChatsOnceInAWhile)
{
    Run(6);
    auto const stored = [this] {
        std::string text;
        ReadWhole(dataFolder / "preferences.json", text);
        return text;
    };
    auto const before = stored();
    for (int line = 0; line < 100; ++line)
        data->AddChatInfo(500, Line(line), false);
    Run(4);
    EXPECT_EQ(stored(), before);
    Run(2);
    ASSERT_TRUE(Preferences::Instance().Save()); // which waits for what the background still writes
    EXPECT_NE(stored().find("line 99"), std::string::npos);
}

TEST_F(PlayerData, TakesWhatComesBeforeTheLoginIsComplete)
{
    data->AddChatInfo(500, Line(1), false);
    data->AddBlockChatList(7);
    data->AddNewItem("a");
    Open();
    EXPECT_TRUE(data->IsBlockChatList(7));
    data->AddChatInfo(500, Line(2), false);
    data->AddChatInfo(600, Line(1), false);
    data->AddNewItem("b");
    EXPECT_TRUE(data->IsNewInvenList("a"));
    NextRun();
    EXPECT_EQ(data->newChatCount, 3);
}

TEST_F(PlayerData, StoresItsRecordsAsOtherVersionsReadThem)
{
    data->AddBlockChatList(7);
    data->AddChatInfo(9, ChatInfo{1, "id", 2, "Asha", "hi"}, false);
    auto const stored = [](const char* key) { return Preferences::Instance().GetString(key); };
    EXPECT_EQ(stored("BlockChatList"), R"({"blockList":[7]})");
    EXPECT_EQ(stored("7.ChatIndexList"), R"({"_chatIndexList":[0,1,2,9]})");
    EXPECT_EQ(stored("7.9"),
        R"({"_isRoom":false,"_index":9,"_count":1,"_chatInfoList":[{"_userUId":1,"_uId":"id","_picturerId":2,)"
        R"("_nickName":"Asha","_talkStr":"hi"}]})");
    NextRun();
    EXPECT_TRUE(data->IsBlockChatList(7));
    Preferences::Instance().SetString("7.9", "{");
    Preferences::Instance().SetString("BlockChatList", "no record");
    Preferences::Instance().Save();
    NextRun();
    EXPECT_FALSE(data->IsBlockChatList(7) || data->GetFriendChatList(9));
}

TEST_F(PlayerData, HidesANoticeForTheRestOfTheDay)
{
    auto const notices = [this] {
        auto& list = AcUserInfo::Instance()._noticeBoardList;
        list.resize(2);
        list[0]._uId = 1, list[1]._uId = 2;
        data->Init();
        return list.size();
    };
    EXPECT_EQ(notices(), 2u);
    data->AddNoticeBoard(2);
    data->AddNoticeBoard(3); // gone from the server's list the next time
    EXPECT_EQ(notices(), 1u);
    EXPECT_EQ(Preferences::Instance().GetString("BoardList").find("\"_uid\":3"), std::string::npos);
    application->SetLocalTime(application->LocalTime().AddDays(1));
    EXPECT_EQ(notices(), 2u);
}

TEST_F(PlayerData, MarksNewItemsThatTheUserOwns)
{
    auto const& rows = Brenvik::Dalmora::Table::ItemBaseTable::Instance();
    auto const find = [&](eItemType type, eItemEquipType place) {
        for (int id = 0; id < 100'000; ++id)
            if (auto row = rows.GetData(id);
                row && row->ItemType == type && row->ItemSubType == static_cast<int>(place))
                return id;
        return -1;
    };
    auto& inventory = AcUserInfo::Instance()._netData_inventory.emplace();
    for (auto [uId, dataId] : {std::pair{"hat", find(eItemType::TYPE_COSTUME, eItemEquipType::TYPE_HEAD)},
             {"chips", find(eItemType::TYPE_CHIP, eItemEquipType::TYPE_NONE)}}) {
        ASSERT_GE(dataId, 0) << uId;
        inventory._itemList.push_back(std::make_shared<AcNetData_ItemInfo>());
        inventory._itemList.back()->_uId = uId;
        inventory._itemList.back()->_itemDataId = dataId;
    }
    for (auto uId : {"hat", "chips", "nobody's"})
        data->AddNewItem(uId);
    EXPECT_TRUE(data->IsNewInvenList("chips") && data->IsNewCustomList("hat"));
    EXPECT_FALSE(data->IsNewCustomList("chips") || data->IsNewCustomList("nobody's"));
    EXPECT_TRUE(data->IsCustomList(eItemEquipSubType::TYPE_HEAD));
    EXPECT_FALSE(data->IsCustomList(eItemEquipSubType::TYPE_RIGHT_RING));

    inventory._itemList.erase(inventory._itemList.begin());
    data->Init();
    EXPECT_FALSE(data->isNewCustomItem || data->IsNewInvenList("nobody's"));
    EXPECT_TRUE(data->isNewIvenItem);
    data->RemoveAllNewInvenList();
    EXPECT_FALSE(data->isNewIvenItem);
}

TEST_F(PlayerData, TakesItemsFromTheServersChanges)
{
    auto const change = [](const char* itemUId, std::int64_t count) {
        AcNetData_ItemChangeInfo info;
        info._itemUId = itemUId;
        info._count = count;
        return info;
    };
    RefreshInventory({change("early", 1)}); // before the inventory has come
    auto& inventory = AcUserInfo::Instance()._netData_inventory.emplace();
    RefreshInventory({change("a", 5), change("b", 1), change("c", 0), change("a", 7), change("b", 0)});
    ASSERT_EQ(inventory._itemList.size(), 1u);
    EXPECT_EQ(inventory._itemList[0]->_count, 7);
    EXPECT_TRUE(data->IsNewInvenList("a"));
    EXPECT_FALSE(data->IsNewInvenList("b"));
}
