#include "lobby/games/PrivateUI.h"
#include "engine/Layout.h"
#include "lobby/games/MainSafe.h"
#include "lobby/games/SelectGameUI.h"
#include "net/AcNetResultExecute.h"
#include "net/IfLocated.h"
#include "net/TableRequests.h"
#include "ui/text/ConvertNumber.h"
#include "ui/UIManager.h"
#include "ui/UnderOverlay.h"

namespace Brenvik::Dalmora {

static Registered<PrivateUI> const registerPrivateUI{"PrivateUI"};

static constexpr int classicMode = 10101;
static constexpr Colour affordable{1, 1, 1}, tooDear{1, 0.42f, 0.4f};

void PrivateUI::Start()
{
    UIWindow::Start();
    _autoBoot->OnChange(this, [this](bool on) {
        _autoBootDisable->SetActive(on);
        RefreshRoomInfo();
    });
    _bootSlider->OnChange(this, [this](float) { RefreshRoomInfo(); });
    for (std::size_t i = 0; i < _actionTimeToggles.size(); ++i)
        _actionTimeToggles[i].OnChange(this, [this, i](bool on) { actionTime = on ? actionTimes.at(i) : actionTime; });
    for (std::size_t i = 0; i < _blindSelectToggles.size(); ++i)
        _blindSelectToggles[i].OnChange(
            this, [this, i](bool on) { blindCount = on ? static_cast<int>(i) : blindCount; });
    _selectGameButton->OnClick(this, [this] { ChooseMode(); });
    _startButton->OnClick(this, [this] { Create(); });
}

void PrivateUI::Show()
{
    _autoBoot->SetIsOn(false);
    _autoBootDisable->SetActive(false);
    _bootSlider->SetSilently(0);
    SetGameIndex(classicMode);
    UIWindow::Show();
}

void PrivateUI::ChooseMode()
{
    auto const modes = PlayableModes(Table::GameModeTable::Instance().GetPrivateUseDataList());
    if (!modes.empty())
        UIManager::Instance().OpenUI(OpenSelectGame{modes, GameModeSlot::TYPE::PRIVATE});
}

void PrivateUI::SetGameIndex(int gameModeId)
{
    gameIndex = gameModeId;
    gameRoomTableDataList = Table::GameRoomTable::Instance().GetDataList(gameModeId);
    auto const count = gameRoomTableDataList.size();
    if (count == 0)
        return;
    _bootSlider->SetRange(0, static_cast<float>(count - 1));
    if (auto const mode = Table::GameModeTable::Instance().GetData(gameModeId))
        _gameMode->SetIndex(mode->GameModeNameId);
    auto const least = [this](std::size_t level) {
        return ConvertNumber::GetChipNumber(gameRoomTableDataList[level]->MinChipLimit);
    };
    _minChipValue1->SetText(least(0));
    _minChipValue2->SetText(least(count / 2));
    _minChipValue3->SetText(least(count - 1));
    RefreshRoomInfo();
}

const Table::GameRoomTableData& PrivateUI::Stakes() const
{
    return *gameRoomTableDataList.at(static_cast<std::size_t>(_bootSlider->Value()));
}

void PrivateUI::RefreshRoomInfo()
{
    if (_autoBoot->IsOn())
        return _startButton->SetInteractable(true);
    auto const& stakes = Stakes();
    bool const isEnough = ChipsInMainSafe() >= stakes.MinChipLimit;
    auto const show = [isEnough](Text& text, std::int64_t chips) {
        text.SetText(ConvertNumber::GetChipNumber(chips));
        text.colour = isEnough ? affordable : tooDear;
    };
    show(*_bootAmountValue, stakes.BootChip);
    show(*_chaalLimitValue, stakes.ChaalChipLimit);
    show(*_potLimitValue, stakes.MaxPotLimit);
    _startButton->SetInteractable(isEnough);
}

void PrivateUI::OnCreated(eGameResult result)
{
    if (result != eGameResult::RESULT_OK)
        return TellRefusal(result, Wish::Enter);
    UIManager::Instance().CloseUI(*this);
    auto const slot = UIManager::Instance().GetGameSlot(eGameCategory::CATEGORY_TEENPATTI);
    slot->SetOder(0);
    slot->SwitchingRoomEnter(0, false);
}

void PrivateUI::Create()
{
    PrivateRoom room{gameIndex, _autoBoot->IsOn(), Stakes().Id, actionTime, blindCount, true};
    IfLocated(this, [this, room](double latitude, double longitude) mutable {
        room.latitude = latitude;
        room.longitude = longitude;
        SendPacket_req_roomPrivateCreate(
            room, UnderOverlay{this, [this](eGameResult result, std::int64_t) { OnCreated(result); }});
    });
}

}
