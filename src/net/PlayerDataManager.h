#pragma once
#include "engine/Storage.h"
#include "foundation/Format.h"
#include "foundation/SceneSingleton.h"
#include "net/PlayerRecords.h"
#include "protocol/records/SocialRecords.h"
#include "protocol/records/UserRecords.h"
#include <deque>
#include <optional>

// A tab of the costume window.
enum class eItemEquipSubType {
    TYPE_HEAD = 0,
    TYPE_GLASSES = 1,
    TYPE_MUSTACHE = 2,
    TYPE_TOP = 3,
    TYPE_PANTS = 4,
    TYPE_SHOOSE = 5,
    TYPE_LEFT_TATOO = 6,
    TYPE_RIGHT_TATOO = 7,
    TYPE_LEFT_WRIST = 8,
    TYPE_RIGHT_WRIST = 9,
    TYPE_LEFT_RING = 10,
    TYPE_RIGHT_RING = 11,
    TYPE_EARRING = 12,
};

// What the client remembers on this device, whoever logs in here, and the badges that follow from the client state.
class PlayerDataManager final : public Orvo::SceneSingleton<PlayerDataManager> {
public:
    bool IsGlobal() const override { return true; }
    void Awake() override;
    void Update() override;
    void OnApplicationPause(bool paused) override;
    void OnDestroy() override;

    void OpenAccount(); // of whoever has logged in; a silent login goes on with what is there
    void Init(); // at each login, once its answers are there

    // Badges. Whoever changes what they show has them checked again.
    bool isMissionComplete = false; // a mission's reward waits
    bool isEventComplete = false; // that of a tier of the points event, or of sharing it
    int friendCount = 0;
    int connectionFriendsCount = 0;
    bool hasPeriodItem = false; // a timed item that still runs, or has ended within a day
    void CheckMissionComplete();
    void CheckFriends();
    void CheckHasPeriodItem();

    std::deque<std::shared_ptr<AcNetData_MissionInfo>> missionQueue; // each waits for its alert
    void AddMission(std::shared_ptr<AcNetData_MissionInfo> mission);
    std::shared_ptr<AcNetData_MissionInfo> info; // the last tier of the points event
    std::int64_t currentTotalBet = 0; // the count of it that the player has been shown

    // The auto-play preset of each table slot, none where none is chosen.
    std::map<int, std::shared_ptr<AcNetData_SetAutoInfo>> autoInfoList;
    void CheckAutoInfoList(); // whenever a preset was replaced or another one chosen

    // Users whom this account has sent a friend request since it logged in; a silent login changes nothing.
    void AddFriendRequestList(std::int64_t userUId);
    bool IsFriendRequestList(std::int64_t userUId) const;

    void AddNoticeBoard(std::int64_t noticeUId); // not to be shown again today

    // Chats, stored some seconds after they change: a table's under its order from 0 to 2, a friend's under the
    // friend's number. Each account has its own.
    int newChatCount = 0; // lines that the player has not seen
    // Without a line, a friend's chat just begins. Gives the number of the line.
    std::int64_t AddChatInfo(std::int64_t chatId, std::optional<ChatInfo> line, bool isRoom);
    void TakeBackChatInfo(std::int64_t chatId, std::int64_t lineNumber); // one that may not have arrived
    std::string Unsent(std::int64_t chatId) const; // the text of what was taken back
    void ForgetUnsent(std::int64_t chatId);
    int UnreadCount(std::int64_t chatId) const;
    std::int64_t ChatToRead() const; // the newest unread line stands there, or a friend's last one
    void ReadChat(std::int64_t chatId); // the player has seen all of it
    void RemoveChatList(std::int64_t chatId);
    void CheckChats(); // whenever a friend list has come
    std::vector<std::shared_ptr<ChatInfoList>> GetFriendChatList() const;
    std::shared_ptr<ChatInfoList> GetFriendChatList(std::int64_t chatId) const; // none if there is no such chat

    void AddBlockChatList(std::int64_t userUId);
    void RemoveBlockChatList(std::int64_t userUId);
    bool IsBlockChatList(std::int64_t userUId) const;

    // Items that the player has not looked at yet, by their unique ids.
    bool isNewIvenItem = false;
    bool isNewCustomItem = false;
    void AddNewItem(const std::string& itemUId);
    void RemoveNewItem(const std::string& itemUId);
    void RemoveNewInvenList(const std::string& itemUId);
    void RemoveNewCustomList(const std::string& itemUId);
    void RemoveAllNewInvenList();
    bool IsNewInvenList(const std::string& itemUId) const;
    bool IsNewCustomList(const std::string& itemUId) const;
    bool IsCustomList(eItemEquipSubType tab) const; // a new costume lies under that tab

private:
    // A text that cannot be read counts as an empty record.
    template <class T>
    static T Load(const std::string& key)
    {
        T record;
        FromJson(Preferences::Instance().GetString(key), record);
        return record;
    }
    static void Store(const std::string& key, auto& record)
    {
        Preferences::Instance().SetString(key, ToJson(record));
        Preferences::Instance().Save();
    }
    void StoreSoon(const std::string& key, auto& record)
    {
        Preferences::Instance().SetString(key, ToJson(record));
        if (!_storeAt)
            _storeAt = Application::Current().RealNow() + secondsToStore;
    }
    void StoreNow();

    void CheckPointsEvent();
    void CheckAuto();
    void CheckNoticeBoard();
    void LoadChats();
    void LoadChat(std::int64_t chatId);
    void ReadChatsOfLeftTables();
    void TakeSharedChats();
    bool TakeSharedChat(std::int64_t chatId);
    ChatInfoList& KeepChat(std::int64_t chatId, ChatInfoList chat);
    std::string ChatKey(auto chatId) const { return Orvo::Format("{0}.{1}", _account, chatId); }
    void StoreChatIndex() { StoreSoon(ChatKey("ChatIndexList"), _chatIndexList); }
    void StoreChat(ChatInfoList& chat);
    void SetNewChatCount();
    void CheckNewItems();
    void StoreNewInvenList();
    void StoreNewCustomList();

    static constexpr double secondsToStore = 5;
    std::optional<double> _storeAt; // when chats that have changed go to the disk

    std::int64_t _account = 0; // whose chats and requests these are
    std::vector<std::int64_t> friendRequestList;
    NoticeBoardList infoList;
    BlockChatList blockChatList;
    ChatIndexList _chatIndexList;
    std::vector<std::shared_ptr<ChatInfoList>> chatInfoList; // in the order in which they began
    std::int64_t _lastLineNumber = 0;
    NewInvenList newInvenList;
    NewInvenList newCustomList;
};
