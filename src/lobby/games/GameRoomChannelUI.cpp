#include "lobby/games/GameRoomChannelUI.h"
#include "account_view/InAppPurchaserManager.h"
#include "account_view/WebStore.h"
#include "data/tables/GameConfigTable.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "engine/After.h"
#include "engine/device/Device.h"
#include "engine/Layout.h"
#include "foundation/Format.h"
#include "net/IfOpen.h"
#include "ui/AppEvent.h"
#include "ui/UnderOverlay.h"
#include <cmath>

namespace Brenvik::Dalmora {

static Registered<GameRoomChannelUI> const registerGameRoomChannelUI{"GameRoomChannelUI"};

void GameRoomChannelUI::Start()
{
    UIWindow::Start();
    auto const& decimals = Table::GameConfigTable::Instance().Decimals();
    _tutorialButton->Object().SetActive(!_tutorialAddress->empty());
    _tutorialButton->OnClick(this, [this] {
        Announce(AppEvent{"IndianPoker_Lobby_Touch_TutorialVideo"});
        Device::Instance().OpenAddress(_tutorialAddress);
    });
    _codaShopButton->OnClick(this, [this] {
        OpenWebStore(InAppPurchaserManager::shopCountryData().UseCodaQPShopUrl, this,
            [] { Announce(AppEvent{"CodaShopButton_Click"}); });
    });
    _sqp->SetText(Orvo::Format("{0}SQP", std::llround(std::pow(10, decimals.unitCount - decimals.sqpCount))));
}

void GameRoomChannelUI::Take(const OpenGameRoomChannel& data)
{
    _opened = data.opened;
    gameModeData = Table::GameModeTable::Instance().GetData(data.gameModeId);
    _localTitle->SetIndex(gameModeData->GameModeNameId);
    for (std::size_t i = 0; i < _categoryRule.size(); ++i)
        _categoryRule[i].SetActive(static_cast<std::size_t>(gameModeData->GameCategory) == i + 1);
    _ruleCardNumberText->SetString(Orvo::Format(Table::Sentence(430018), gameModeData->IndianPokerSuffleValue));
}

void GameRoomChannelUI::Open()
{
    AskForWebStore(this, [this](bool isOpen) {
        _codaShopButton->Object().SetActive(isOpen && InAppPurchaserManager::shopCountryData().UseCodaShop);
        UIWindow::Open();
        std::exchange(_opened, {})();
    });
}

void GameRoomChannelUI::Show()
{
    UIWindow::Show();
    RefrshSlots();
}

// The list is emptied first. An answer about a mode that is not shown any more is nobody's.
void GameRoomChannelUI::RefrshSlots()
{
    _slots.Hide();
    auto const fill = [this](eGameResult result, int mode, auto channels) {
        if (result != eGameResult::RESULT_OK || mode != gameModeData->Id)
            return;
        Announce(AppEvent{"IndianPoker_Lobby_Channel_Success"});
        Fill(channels);
    };
    SendPacket_req_enableEnterChannelInfo(gameModeData->Id, UnderOverlay{this, fill});
}

void GameRoomChannelUI::Fill(const std::vector<AcNetData_EnableEnterChannelInfo>& channels)
{
    struct Row {
        Channel channel;
        int users;
    };
    std::vector<Row> rows;
    for (auto& open : channels)
        if (auto const channel = Channel::Find(gameModeData->Id, open._gameDataId))
            rows.push_back({*channel, open._roomUserCount});
    _slots.Show(*_slot, rows, [](GameRoomChannelSlot& slot, const Row& row) { slot.SetSlot(row.channel, row.users); });
    _scrollRect->SetNormalisedPosition({0, 1});
}

}
