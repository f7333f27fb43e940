#include "social/chat/ChatUI.h"
#include "data/tables/GameShortCutTable.h"
#include "data/tables/LocalizationProhibitedWordTable.h"
#include "engine/Layout.h"
#include "multi_table/MultiTables.h"
#include "net/AcNetResultExecute.h"
#include "net/AcUserInfo.h"
#include "net/FriendRequests.h"
#include "net/PlayerDataManager.h"
#include "net/TableRequests.h"
#include "ui/widgets/NotiButton.h"

namespace Brenvik::Dalmora {

static Registered<ChatUI> const registerChatUI{"ChatUI"};

static constexpr float shownX = 667, hiddenX = -200, slideSeconds = 0.2f;

static PlayerDataManager& Chats() { return PlayerDataManager::Instance(); }

static bool IsTable(std::int64_t key) { return key >= 0 && key <= 2; }

// The table whose chat it is; none if the player is at no such table. One of Indian Poker has the first chat.
static std::shared_ptr<AcEnterRoomInfo> TableOf(std::int64_t key)
{
    auto const& tables = AcUserInfo::Instance()._enterRoomDic;
    auto const find = [&](auto fits) {
        auto const found = std::ranges::find_if(tables, fits);
        return found == tables.end() ? nullptr : *found;
    };
    auto const duel =
        find([](auto& table) { return table->_netData_room->_gameCategory == eGameCategory::CATEGORY_INDIANPOKER; });
    return key == 0 && duel ? duel : find([key](auto& table) { return table->_multiGameOrder == key; });
}

// Who only watches may read, but not write.
static bool IsHeard(std::int64_t key)
{
    auto const table = TableOf(key);
    return !IsTable(key) || (table && table->SeatOf(AcUserInfo::User()._uId));
}

// Each table has its chat; without any, the first one tells how to get there.
static std::vector<std::int64_t> TableChats()
{
    std::vector<std::int64_t> keys;
    for (std::int64_t key = 0; IsTable(key); ++key)
        if (TableOf(key))
            keys.push_back(key);
    return keys.empty() ? std::vector<std::int64_t>{0} : keys;
}

static bool Exists(std::int64_t key)
{
    return IsTable(key) ? std::ranges::count(TableChats(), key) > 0 : FindFriend(key) != nullptr;
}

void ChatUI::Initialize()
{
    _chatPicturePanel->SetFriendList(*_chatFriendListPanel);
    _inputField->OnSubmit(this, [this](const std::string& text) {
        if (text.empty())
            return;
        _inputField->SetText({});
        SendTalk(Table::LocalizationProhibitedWordTable::Instance().GetString(text));
        _inputField->BeginEdit();
    });
    _inputField->OnChange(this, [this](const std::string& text) {
        if (text != _cameBack)
            Chats().ForgetUnsent(chatIndex);
    });
    for (std::size_t key = 0; key < _roomButton.size(); ++key)
        _roomButton[key].OnClick(this, [this, key] { SetCurrentChat(static_cast<std::int64_t>(key)); });
    for (auto phrase : Table::GameShortCutTable::Instance().GetDataList()) {
        auto& button = Clone(*_shotCutButton, _buttonScrollRect->Content());
        button.Object().SetActive(true);
        button.SetSlot(*phrase);
    }
}

void ChatUI::Show()
{
    FinishHiding();
    if (!std::exchange(isInitialize, true))
        Initialize();
    _panel->position.x = hiddenX;
    if (_backButton)
        _backButton->SetInteractable(true);
    Object().SetActive(true);
    Move(Way::In, Tween::PositionX(_panel, shownX, slideSeconds).Ease(Easing::InExpo));
}

void ChatUI::HideWindow()
{
    _chatPicturePanel->SetToggle(false);
    _cameBack.clear();
    _inputField->SetSilently({});
    if (_backButton)
        _backButton->SetInteractable(false);
    Move(Way::Out, Tween::PositionX(_panel, hiddenX, slideSeconds).Ease(Easing::InExpo));
}

namespace {
// Differs after every change of a log.
struct LogState {
    bool goesOn = false;
    std::size_t size = 0;
    std::int64_t last = 0;
    bool operator==(const LogState&) const = default;
};
}

static LogState StateOfLog(std::int64_t key)
{
    auto const chat = Chats().GetFriendChatList(key);
    if (!chat || !Exists(key))
        return {};
    auto const& lines = chat->_chatInfoList;
    return {true, lines.size(), lines.empty() ? 0 : lines.back().number};
}

void ChatUI::OnEnable()
{
    WatchTables();
    WatchUnsent();
    disposalbles.Watch([this] { return IsHeard(chatIndex); },
        [this](bool isHeard) {
            _talking->SetActive(isHeard);
            _noTable->SetActive(!isHeard);
        });
    disposalbles.Watch([this] { return StateOfLog(chatIndex); },
        [this](const LogState& log) {
            if (log.goesOn)
                RefreshSlot();
            else
                SetCurrentChat(0); // the chat has gone with its friend or table
        });
}

void ChatUI::WatchTables()
{
    disposalbles.Watch(TableChats, [this](auto& keys) {
        for (std::size_t key = 0; key < _room.size(); ++key) {
            _room[key].SetActive(std::ranges::count(keys, static_cast<std::int64_t>(key)) > 0);
            _roomName[key].SetIndex(TitleOf(static_cast<int>(key)));
            _roomName[key].Object().SetActive(keys.size() > 1);
        }
        ShowHeader();
    });
    for (std::size_t key = 0; key < _toggleCount.size(); ++key)
        disposalbles.Watch([key] { return Chats().UnreadCount(static_cast<std::int64_t>(key)); },
            [this, key](int count) { ShowCount(_toggleCount[key], _toggleCountText[key], count); });
}

// What came back waits in the field of its chat, unless something new stands there.
void ChatUI::WatchUnsent()
{
    disposalbles.Watch([this] { return Chats().Unsent(chatIndex); },
        [this](const std::string& unsent) {
            bool const isFree = _inputField->GetText() == _cameBack;
            _cameBack = unsent;
            if (!isFree)
                return;
            _inputField->SetSilently({});
            _inputField->Write(unsent); // with the cursor behind it
        });
}

// With a friend to whom the player has never written, a chat begins.
void ChatUI::SetCurrentChat(std::int64_t key)
{
    chatIndex = Exists(key) ? key : TableChats().front();
    if (!IsTable(chatIndex))
        Chats().AddChatInfo(chatIndex, std::nullopt, false);
    _chatPicturePanel->SetToggle(false);
    ShowHeader();
    RefreshSlot();
}

void ChatUI::ShowHeader()
{
    for (std::size_t key = 0; key < _roomButtonOn.size(); ++key)
        _roomButtonOn[key].SetActive(static_cast<std::int64_t>(key) == chatIndex);
    _roomChatSlot->SetActive(IsTable(chatIndex));
    _roomTitle->SetIndex(TableChats().size() > 1 ? TitleOf(static_cast<int>(chatIndex)) : 21201);
    _chatPictureSlot->Object().SetActive(!IsTable(chatIndex));
    if (auto const partner = FindFriend(chatIndex))
        _chatPictureSlot->SetSlot(*partner);
}

// Takes away the bubbles whose lines are not there any more, and adds those that lack. Lines only ever come at the end.
void ChatUI::RefreshSlot()
{
    if (!Object().SelfActive())
        return;
    auto const chat = Chats().GetFriendChatList(chatIndex);
    auto const lines = chat ? chat->_chatInfoList : std::vector<ChatInfo>{};
    std::erase_if(_bubbles, [&](auto& bubble) {
        if (std::ranges::find(lines, bubble->lineNumber, &ChatInfo::number) != lines.end())
            return false;
        bubble->Object().Destroy();
        return true;
    });
    auto const last = _bubbles.empty() ? 0 : _bubbles.back()->lineNumber;
    for (auto& line : lines)
        if (line.number > last) {
            bool const isOwn = line._userUId == AcUserInfo::User()._uId;
            auto& bubble = *_bubbles.emplace_back(&Clone(isOwn ? *_chatSelfSlot : *_chatSlot, _scrollRect->Content()));
            bubble.Object().SetActive(true);
            bubble.SetSlot(line);
        }
    Chats().ReadChat(chatIndex);
    StartRoutine(ScrollToNewest());
}

// The new bubbles have their places after the next frame.
Routine ChatUI::ScrollToNewest()
{
    co_await NextFrame{};
    _scrollRect->SetNormalisedPosition({0, 0});
}

// The line stands in the log at once. One that is refused, or whose answer is lost with the link, is taken back, and
// only the player sends it again: it may have arrived.
void ChatUI::SendTalk(const std::string& text)
{
    auto const key = chatIndex;
    auto const table = IsTable(key) ? TableOf(key) : nullptr;
    if (!IsHeard(key))
        return;
    auto const& own = AcUserInfo::User();
    auto const line = Chats().AddChatInfo(key, ChatInfo{own._uId, own._userId, own._pictureDataId, {}, text}, !!table);
    Chats().ReadChat(key);
    ResultCallback const answer{&Chats(), [key, line](eGameResult result) {
                                    if (result == eGameResult::RESULT_OK)
                                        return;
                                    Chats().TakeBackChatInfo(key, line);
                                    TellRefusal(result, Wish::Send);
                                }};
    if (table)
        SendPacket_req_roomTalk(table->_gameServerSessionKey, table->_netData_room->_roomIndex, text, answer);
    else
        SendPacket_req_friendTalk(key, text, answer);
}

}
