#include "lobby/games/BuyInUI.h"
#include "data/tables/GameRoomTable.h"
#include "engine/Layout.h"
#include "lobby/games/MainSafe.h"
#include "net/AcUserInfo.h"
#include "net/SafeRequests.h"
#include "ui/TellPlayer.h"
#include "ui/text/ConvertNumber.h"
#include "ui/UIManager.h"
#include <charconv>
#include <cmath>

namespace Brenvik::Dalmora {

static Registered<BuyInUI> const registerBuyInUI{"BuyInUI"};

void BuyInUI::Start()
{
    UIWindow::Start();
    _slider->OnChange(this, [this](float part) {
        Choose(part >= _slider->Largest() ? _safe : std::llrint(static_cast<double>(_safe) * part));
    });
    _inputField->OnEndEdit(this, [this](const std::string& text) {
        std::int64_t typed = buyInValue;
        std::from_chars(text.data(), text.data() + text.size(), typed);
        Choose(typed);
    });
    _startButton->OnClick(this, [this] {
        if (ChipsInMainSafe() < buyInValue)
            return TellPlayer(110010);
        UIManager::Instance().CloseUI(true);
        _confirm(buyInValue);
    });
}

void BuyInUI::Take(const OpenBuyIn& data)
{
    _least = MinimumBuyIn();
    _confirm = [slot = data.slot](std::int64_t amount) {
        if (slot)
            slot->RoomQuickEnter(0, amount, {}, {}, {});
    };
}

// A failure tells of itself.
void BuyInUI::Take(const OpenRefill& data)
{
    _least = 0;
    _confirm = [order = data.order](std::int64_t amount) { SendPacket_req_safeDeposit(order, amount, {}); };
}

void BuyInUI::Refresh()
{
    _safe = ChipsInMainSafe();
    _smallest = std::min(_least, _safe);
    float const least = _safe > 0 ? static_cast<float>(static_cast<double>(_smallest) / static_cast<double>(_safe)) : 0;
    _slider->SetRange(least, 1);
    _slider->SetInteractable(_smallest < _safe);
    Choose(_smallest);
}

void BuyInUI::Choose(std::int64_t amount)
{
    buyInValue = std::clamp(amount, _smallest, _safe);
    if (_safe > 0)
        _slider->SetSilently(static_cast<float>(static_cast<double>(buyInValue) / static_cast<double>(_safe)));
    _inputField->SetSilently(std::to_string(buyInValue));
    _mainChip->SetText(ConvertNumber::GetChipNumber(_safe - buyInValue));
    _buyInChip->SetText(ConvertNumber::GetChipNumber(buyInValue));
    _alret->SetActive(LeavesTooLittle());
}

// Less than half of what the main table's pot can still grow by.
bool BuyInUI::LeavesTooLittle() const
{
    for (auto& table : AcUserInfo::Instance()._enterRoomDic) {
        auto const& room = *table->_netData_room;
        auto const stakes = Table::GameRoomTable::Instance().GetData(room._roomDataId);
        if (table->_multiGameOrder == 0)
            return stakes && (stakes->MaxPotLimit - room._totalPot) / 2 > ChipsInMainSafe() - buyInValue;
    }
    return false;
}

}
