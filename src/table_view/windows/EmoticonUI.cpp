/*
 * Lists the emoticons that can be thrown at a seat and sends the chosen one. Take returns the
 * slots of the last opening to the pool, finds the room and lets Fill set up a slot for each
 * emoticon of the right kind. A press on a slot sends the request with the keys stored in SetSlot
 * and closes the window.
 */
#include "table_view/windows/EmoticonUI.h"
#include "engine/Layout.h"
#include "net/TableRequests.h"
#include "table/InGameManager.h"
#include "table_view/TableRules.h"
#include "ui/text/ConvertNumber.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

static Registered<EmoticonSlot> const registerEmoticonSlot{"EmoticonSlot"};
static Registered<EmoticonUI> const registerEmoticonUI{"EmoticonUI"};

// For chips the multiple is a surcharge, for other goods a plain factor. At 0.5, a chip price of
// 100 becomes 150, while a QP price of 100 becomes 50. Fractions are cut off.
std::int64_t EmoticonPrice(const Table::GameEmoticonTableData& emoticon, double multiple, eGamePlayGoodsType type)
{
    if (type == eGamePlayGoodsType::TYPE_CHIP)
        return emoticon.EmoticonPrice + std::int64_t(double(emoticon.EmoticonPrice) * multiple);
    return std::int64_t(double(emoticon.EmoticonQPPrice) * multiple);
}

void EmoticonSlot::Awake()
{
    _button->OnClick(this, [this] { Throw(); });
}

// Slots are reused, so everything that depends on the room, the seat or the emoticon is set again
// here. The row is kept as a pointer and has to outlive the slot's use.
void EmoticonSlot::SetSlot(
    const Table::GameEmoticonTableData& emoticon, int targetSeat, const Room& room, double multiple)
{
    Object().name = emoticon.EmoticonIcon; // each can be found
    data = &emoticon;
    slotNumber = targetSeat;
    sessinKey = room.roomInfo->_gameServerSessionKey;
    roomIndex = room.roomInfo->_netData_room->_roomIndex;
    auto const type = room.gamePlayGoodsType;
    _icon->sprite = FindSprite(emoticon.EmoticonIcon);
    _balanceImage->SetImage(type);
    _price->SetText(ConvertNumber::GetBalanceNumber(
        type, EmoticonPrice(emoticon, multiple, type), static_cast<int>(_price->fontSize), false));
}

void EmoticonSlot::Throw()
{
    SendPacket_req_animation(sessinKey, roomIndex, slotNumber, data->Id);
    UIManager::Instance().CloseUI(true);
}

void EmoticonUI::Take(const OpenEmoticon& target)
{
    // The pool is made at the first opening and kept for later ones.
    if (!slotPool)
        slotPool.emplace(&*_slot, &*_tPool);
    for (auto const& slot : std::exchange(_shown, {}))
        slotPool->Release(slot);
    // If the room no longer exists, the list stays empty.
    if (auto const room = InGameManager::Instance().GetRoom(target.roomIndex))
        Fill(*room, target.seatNumber);
    _scrollRect->SetNormalisedPosition({0, 1});
}

void EmoticonUI::Fill(const Room& room, int targetSeat)
{
    // A seat number of -1 means that the user has no seat here, so every target counts as somebody
    // else.
    bool const isOwn = room.selfSeatNumber != -1 && targetSeat == room.selfSeatNumber;
    auto const kind = isOwn ? eEmoticonUseTargetType::TYPE_ME : eEmoticonUseTargetType::TYPE_TARGET;
    for (auto const* const emoticon : Table::GameEmoticonTable::Instance().GetDatas(kind)) {
        auto const slot = slotPool->Get(_scrollRect->Content());
        slot->Object().SetParent(_scrollRect->Content());
        slot->Object().SetActive(true);
        slot->SetSlot(*emoticon, targetSeat, room, StakesOf(room).EmoticonPriceMultiple);
        // Remembered so that the next opening can give the slot back.
        _shown.push_back(slot);
    }
}

}
