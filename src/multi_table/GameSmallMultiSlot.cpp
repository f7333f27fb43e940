#include "engine/controls/Button.h"
#include "engine/Layout.h"
#include "lobby/games/BuyInUI.h"
#include "multi_table/MultiTables.h"
#include "multi_table/MultiTableSlot.h"
#include "ui/text/LocalizationText.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

namespace {
// Shows a table that is open already, beside the one that fills the screen.
class GameSmallMultiSlot final : public MultiTableSlot {
public:
    void Awake() override { SetOder(_order); }
    void Start() override
    {
        _title->SetIndex(TitleOf(oder));
        if (!_chargeButton)
            return;
        _chargeButton->Object().SetActive(oder != 0);
        _chargeButton->OnClick(
            this, [this] { UIManager::Instance().OpenUI(OpenRefill{oder}); });
    }
    void OnEnable() override { StartRoutine(ShowTable()); }

private:
    Routine ShowTable()
    {
        co_await NextFrame{}; // until the view in it is shown, too
        GameRefrsh();
    }

    Field<LocalizationText> _title{this, "_title"};
    Setting<int> _order{this, "order"};
    OptionalField<Button> _chargeButton{this, "_chargeButton"};
};
}
static Registered<GameSmallMultiSlot> const registerGameSmallMultiSlot{"GameSmallMultiSlot"};

}
