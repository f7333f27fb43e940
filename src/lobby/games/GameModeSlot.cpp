#include "lobby/games/GameModeSlot.h"
#include "data/ResourcesManager.h"
#include "data/tables/GameContentsTable.h"
#include "engine/After.h"
#include "engine/Layout.h"
#include "lobby/games/BuyInUI.h"
#include "lobby/games/MainSafe.h"
#include "lobby/games/PrivateUI.h"
#include "net/IfOpen.h"
#include "ui/AppEvent.h"
#include "ui/open/OpenGameRoomChannel.h"
#include "ui/TellPlayer.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

static Registered<GameModeSlot> const registerGameModeSlot{"GameModeSlot"};

void GameModeSlot::SetSlot(Ref<BaseGameSlot> slot, const Table::GameModeTableData& mode, TYPE type)
{
    _buffPanel->Object().SetActive(!slot || slot->oder == 0);
    _buffPanel->SetBuffPanel(mode.Id, type == TYPE::PRIVATE);
    _name->SetIndex(mode.GameModeNameId);
    _image->sprite = ResourcesManager::Instance().GetSprite(mode.GameRuleIcon);
    _button->RemoveAll();
    _button->OnClick(this, [this, slot, &mode, type] {
        Announce(AppEvent{"GameMode_Touch_" + std::to_string(mode.Id)});
        auto const content = Table::GameContentsTable::Instance().GetData(mode.GameContentsId);
        if (content)
            IfOpen(content->ContensEnum, this, [=, this, &mode] { Touch(slot, mode, type); }, mode.Id);
    });
}

void GameModeSlot::Touch(Ref<BaseGameSlot> slot, const Table::GameModeTableData& mode, TYPE type)
{
    auto& windows = UIManager::Instance();
    if (type == TYPE::VARIATION)
        return EnterTable(*slot, mode.Id);
    windows.CloseUI(true);
    if (type == TYPE::QPLAND)
        windows.OpenUI(OpenGameRoomChannel{mode.Id});
    else if (type == TYPE::PRIVATE)
        windows.GetUIWindow<PrivateUI>(eGameUI::Private_UI).SetGameIndex(mode.Id);
}

void GameModeSlot::EnterTable(BaseGameSlot& slot, int modeId)
{
    if (!HoldsMinimumBuyIn())
        return TellPlayer(110010);
    slot.gameModeId = modeId;
    UIManager::Instance().CloseUI(false);
    if (slot.oder == 0)
        slot.RoomQuickEnter();
    else
        UIManager::Instance().OpenUI(OpenBuyIn{&slot});
}

}
