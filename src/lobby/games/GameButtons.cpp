#include "data/tables/GameContentsTable.h"
#include "engine/Layout.h"
#include "lobby/games/BuyInUI.h"
#include "lobby/games/CenterButton.h"
#include "lobby/games/GameModes.h"
#include "lobby/games/SelectGameUI.h"
#include "net/AcUserInfo.h"
#include "table/BaseGameSlot.h"
#include "ui/UIManager.h"

// The kinds of buttons in the middle of the lobby.
namespace Brenvik::Dalmora {

namespace {
// Of a content with game modes.
class ModesButton : public CenterButton {
public:
    void Awake() override
    {
        CenterButton::Awake();
        if (!SlotOrder())
            _buffPanel->SetBuffPanel(IdsOf(Modes()), false);
    }
    bool LeadsSomewhere() const override { return !Modes().empty(); }

protected:
    GameModes Modes() const { return PlayableModes(Table::GameModeTable::Instance().GetDataList(_contentId, _main)); }
    // That of the window around it, which may be the small lobby of a further table.
    BaseGameSlot* OwnSlot() const { return Object().GetInParents<BaseGameSlot>(); }

    int Obstacle() const override { return SlotOrder() && !HasTime() ? 110008 : CenterButton::Obstacle(); }

private:
    // A further table is open for as long as the player has added time to it.
    bool HasTime() const
    {
        auto const& record = OwnSlot()->multiSlotInfo;
        return record && record->_multiEndDateTime >= AcUserInfo::ServerDateTime();
    }
    int SlotOrder() const { return OwnSlot() ? OwnSlot()->oder : 0; }

    Setting<bool> _main{this, "main", true}; // offers what only the main table can play, too
};

class GameButton final : public ModesButton {
    void OnButtonActionComplete() override
    {
        auto const modes = Modes();
        auto const slot = OwnSlot() ? OwnSlot() : UIManager::Instance().GetGameSlot(eGameCategory::CATEGORY_TEENPATTI);
        auto const content = Table::GameContentsTable::Instance().GetData(_contentId);
        if (modes.size() != 1 || content->ContensButtonType != eContensButtonType::TYPE_PROMPTPLAY)
            return UIManager::Instance().OpenUI(OpenSelectGame{modes, GameModeSlot::TYPE::VARIATION, slot});
        slot->gameModeId = modes.front()->Id;
        if (slot->oder != 0)
            return UIManager::Instance().OpenUI(OpenBuyIn{slot});
        slot->SetOder(0);
        slot->RoomQuickEnter();
    }
};

class CenterQPLandButton final : public ModesButton {
    void OnButtonActionComplete() override
    {
        UIManager::Instance().OpenUI(OpenSelectGame{Modes(), GameModeSlot::TYPE::QPLAND});
    }
};

class CenterPrivateButton final : public CenterButton {
    bool LeadsSomewhere() const override { return UIManager::HasWindow(eGameUI::InGame_UI); }
    void OnButtonActionComplete() override { UIManager::Instance().OpenUI(eGameUI::Private_UI); }
};

// Plays, and leads nowhere: no lobby shows it.
class CenterHighOrLowButton final : public CenterButton {
    bool LeadsSomewhere() const override { return false; }
    void OnButtonActionComplete() override { }
};

// Its picture shows which of the two tables are taken.
class CenterMultiButton final : public CenterButton {
public:
    void OnEnable() override
    {
        auto const isTaken = [](int order) {
            return std::ranges::any_of(
                AcUserInfo::Instance()._enterRoomDic, [order](auto& table) { return table->_multiGameOrder == order; });
        };
        static constexpr const char* idle[2][2] = {
            {"menu_idle_all_off", "menu_idle_on_right"}, {"menu_idle_on_left", "menu_idle_all_on"}};
        _idleAnimaitionName = idle[isTaken(0)][isTaken(1)];
        _playAnimaitionName = *_idleAnimaitionName + "_choice";
        _skeletonGraphic->Loop(*_idleAnimaitionName);
    }

private:
    bool LeadsSomewhere() const override { return UIManager::HasWindow(eGameUI::MultiBigRoom_UI); }
    void OnButtonActionComplete() override { UIManager::Instance().OpenUI(eGameUI::MultiBigRoom_UI); }
};
}

static Registered<GameButton> const registerGameButton{"GameButton"};
static Registered<CenterQPLandButton> const registerCenterQPLandButton{"CenterQPLandButton"};
static Registered<CenterPrivateButton> const registerCenterPrivateButton{"CenterPrivateButton"};
static Registered<CenterHighOrLowButton> const registerCenterHighOrLowButton{"CenterHighOrLowButton"};
static Registered<CenterMultiButton> const registerCenterMultiButton{"CenterMultiButton"};

}
