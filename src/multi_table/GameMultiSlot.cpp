/*
 * Runs one half of the window of two tables: its buttons, its sliding tab and the state of
 * auto-play. While it is enabled, a watch on the slot record calls the lobby's RefreshSlot, which
 * finds this slot among its parents and calls Refresh back. Refresh then reads the record anew and
 * sets the timer and the switch. A table is either taken over from those already held or asked of
 * the server, and EnterTable passes it on to the full view.
 */
#include "multi_table/GameMultiSlot.h"
#include "engine/Layout.h"
#include "lobby/games/BuyInUI.h"
#include "multi_table/MultiTables.h"
#include "net/AcUserInfo.h"
#include "table/InGameManager.h"
#include "ui/open/OpenHistory.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

static Registered<GameMultiSlot> const registerGameMultiSlot{"GameMultiSlot"};

static constexpr float closedWidth = 300, openWidth = 600, tabSeconds = 0.2f;

void GameMultiSlot::Start()
{
    _autoToggle->OnChange(this, [this](bool on) { SetAuto(on); });
    _openButton->OnClick(this, [this] { OpenTab(true); });
    _closeButton->OnClick(this, [this] { OpenTab(false); });
    _ingameButton->OnClick(this, [this] { EnterTable(); });
    _historyButton->OnClick(this, [this] { UIManager::Instance().OpenUI(OpenHistory{oder}); });
    if (_chargeButton)
        _chargeButton->OnClick(
            this, [this] { UIManager::Instance().OpenUI(OpenRefill{oder}); });
}

void GameMultiSlot::OnEnable()
{
    // Whoever changes them: a used ticket, the switch at the table, the server.
    _time.Watch(
        [this] {
            // The three values are compared together, so a change in one of them is enough.
            // Without a record they fall back to empty values, and so a record that appears or
            // vanishes can count as a change too.
            auto const slot = SlotRecord(oder);
            return slot ? std::tuple{slot->_autoUse, slot->_autoEndDateTime, slot->_multiEndDateTime}
                        : std::tuple{false, DateTime{}, DateTime{}};
        },
        [this](auto&) { _multiLobby->RefreshSlot(); });
}

void GameMultiSlot::OnDisable()
{
    MultiTableSlot::OnDisable();
    // OnEnable adds a new watch each time, so the old one has to go or they would pile up.
    _time.Clear();
    // The tab is put into its closed state directly, as a slide cut off halfway would leave the
    // wrong buttons showing.
    _tab.Kill();
    _backImage->size.x = closedWidth;
    _closeButton->Object().SetActive(false);
    _openButton->Object().SetActive(true);
    ShowTabButtons(false);
}

void GameMultiSlot::SetOder(int order)
{
    MultiTableSlot::SetOder(order);
    _chatButton->SetMultiOder(order);
    if (auto const title = TitleOf(order)) {
        // The texts change only if TitleOf knows the order. Order 0 gets sentence 90091, the
        // others 90092.
        _title->SetIndex(title);
        _autoCharge->SetIndex(order == 0 ? 90091 : 90092);
    }
    // The first table has no charge button; the field is optional, so it may be absent at the
    // others as well.
    if (_chargeButton)
        _chargeButton->Object().SetActive(order != 0);
}

void GameMultiSlot::Refresh()
{
    multiSlotInfo = SlotRecord(oder); // the user record may be a new one
    auto const end = multiSlotInfo ? multiSlotInfo->_autoEndDateTime : DateTime{};
    // The difference is divided by 1000 to give the timer its seconds: 90000 becomes 90. Zero or
    // less counts as no time left.
    auto const left = static_cast<float>(end - AcUserInfo::ServerDateTime()) / 1000;
    bool const isLeft = left > 0;
    _textTimer->Object().SetActive(isLeft);
    _none->SetActive(!isLeft);
    // When the timer runs out, auto-play is switched off and RefreshSlot leads back here, now with
    // no time left. If the time was over before the timer could start, the branch below switches
    // it off instead.
    if (isLeft)
        _textTimer->SetTimer(left, {this, [this] {
                                        SetAuto(false);
                                        _multiLobby->RefreshSlot();
                                    }});
    else if (multiSlotInfo && multiSlotInfo->_autoUse)
        SetAuto(false);
    _autoToggle->SetInteractable(isLeft);
    // Set without telling, so that showing the stored value does not call SetAuto through the
    // toggle's handler.
    _autoToggle->SetSilently(isLeft && multiSlotInfo->_autoUse);
}

Ref<Room> GameMultiSlot::RoomOf(const AcEnterRoomInfo& table) const
{
    // A room that is open already is preferred, so that one table does not get a second room.
    if (auto const open = MultiTableSlot::RoomOf(table))
        return open;
    return InGameManager::Instance().MakeRoom(oder, table._netData_room->_roomIndex, eGameCategory::CATEGORY_TEENPATTI);
}

void GameMultiSlot::Attached(bool hasTable) { _ingameButton->SetInteractable(hasTable); }

void GameMultiSlot::RoomQuickEnter(
    int roomDataId, std::int64_t buyIn, const std::string& ticketItemUId, Action, Action failure)
{
    // A chip table already held for this order is attached at once, with no request to the server.
    if (auto const table = HeldChipTable(oder)) {
        Attach(*table);
        return;
    }
    AskForTable(
        {oder, gameModeId, roomDataId, buyIn, ticketItemUId}, [this](NewTable) { GameRefrsh(); }, failure);
}

// The pressed button goes at once and its counterpart comes only when the slide has ended, so
// neither can be pressed in between. The further buttons show from the start of an opening and
// until the end of a closing.
void GameMultiSlot::OpenTab(bool open)
{
    auto const& pressed = open ? _openButton : _closeButton;
    pressed->Object().SetActive(false);
    if (open)
        ShowTabButtons(true);
    // Stops an earlier slide, whose final step would otherwise set the buttons for the opposite
    // state.
    _tab.Kill();
    _tab = Tween::Size(_backImage, {open ? openWidth : closedWidth, _backImage->size.y}, tabSeconds)
               .Then(this, [this, open] {
                   (open ? _closeButton : _openButton)->Object().SetActive(true);
                   if (!open)
                       ShowTabButtons(false);
               });
}

void GameMultiSlot::ShowTabButtons(bool on)
{
    // The history button also needs a window to open, so it stays hidden where none exists for
    // OpenHistory.
    _historyButton->Object().SetActive(on && UIManager::HasWindow<OpenHistory>());
    _ingameButton->Object().SetActive(on);
}

// The full view takes the table up before this window lets go of it.
void GameMultiSlot::EnterTable()
{
    if (auto const full = UIManager::Instance().GetGameSlot(eGameCategory::CATEGORY_TEENPATTI)) {
        full->ChangeRoom(oder);
        UIManager::Instance().AllCloseUI();
    }
}

}
