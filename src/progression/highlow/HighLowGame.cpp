#include "progression/highlow/HighLowGame.h"
#include "data/ResourcesManager.h"
#include "engine/controls/Text.h"
#include "engine/Layout.h"
#include "net/AcUserInfo.h"
#include "ui/text/ConvertNumber.h"

namespace Brenvik::Dalmora {

static Registered<HighLowGame> const registerHighLowGame{"HighLowGame"};

static std::int64_t OwnPoints() { return AcUserInfo::User().QuovaPoint(); }

void HighLowGame::SetTableData(int tableId)
{
    auto const row = Table::GameHighOrLowTable::Instance().GetData(tableId);
    tableData = row ? *row : Table::GameHighOrLowTableData{};
    for (std::size_t i = 0; i < _betButtons.size() && i < tableData.BetButtons.size(); ++i) {
        auto& text = *_betButtons[i].Object().GetBelow<Text>().front();
        text.SetText("+" + ConvertNumber::GetQPNumber(tableData.BetButtons[i], static_cast<int>(*text.fontSize), false));
    }
}

void HighLowGame::SetCard(int index) { _cardRend->sprite = ResourcesManager::Instance().GetCardImage(index); }

void HighLowGame::Start()
{
    _resetButton->OnClick(this, [this] { SetBet(0); });
    _maxButton->OnClick(
        this, [this] { SetBet(std::min(tableData.BetMax, ConvertNumber::GetQPIntiger(OwnPoints()))); });
    for (std::size_t i = 0; i < _betButtons.size() && i < tableData.BetButtons.size(); ++i)
        _betButtons[i].OnClick(this, [this, i] { SetBet(currentBet + tableData.BetButtons[i]); });
}

void HighLowGame::OnEnable()
{
    _currentQP->FixQPValue(OwnPoints());
    _currentBet->FixQPValue(0);
    disposalbles.Watch(OwnPoints, [this](std::int64_t) { RefreshButtons(); });
}

void HighLowGame::OnDisable()
{
    disposalbles.Clear();
    currentBet = 0;
}

void HighLowGame::SetBet(std::int64_t bet)
{
    currentBet = bet;
    _currentBet->SetQPValue(bet);
    RefreshButtons();
}

void HighLowGame::RefreshButtons()
{
    auto const left = OwnPoints() - currentBet;
    _currentQP->SetQPValue(left);
    _resetButton->SetInteractable(currentBet > 0);
    for (std::size_t i = 0; i < _betButtons.size() && i < tableData.BetButtons.size(); ++i)
        _betButtons[i].SetInteractable(std::min(left, tableData.BetMax - currentBet) >= tableData.BetButtons[i]);
    _maxButton->SetInteractable(
        currentBet < tableData.BetMax && currentBet < ConvertNumber::GetQPIntiger(OwnPoints()));
}

}
