#include "data/tables/GameConfigTable.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "engine/Layout.h"
#include "foundation/Format.h"
#include "net/AcNetResultExecute.h"
#include "net/AcUserInfo.h"
#include "net/RewardRequests.h"
#include "ui/text/ConvertNumber.h"
#include "ui/text/LocalizationText.h"
#include "ui/UIWindow.h"
#include "ui/UnderOverlay.h"

namespace Brenvik::Dalmora {
namespace {

// The mascot's pocket: the chips of the tips in it, which can be changed into QP once it is full.
class DururarUI final : public UIWindow {
    void Start() override
    {
        UIWindow::Start();
        _getButton->OnClick(this, [this] { Convert(); });
    }

    void Refresh() override
    {
        auto const chips = [](eConfigType type) {
            return static_cast<std::int64_t>(Table::GameConfigTable::Instance().GetConfigValue(type));
        };
        auto const full = chips(eConfigType::TYPE_DURURARCONVERTCHIP);
        auto const pocket = AcUserInfo::User()._dururarPocketChip;
        _currentValue->SetText(ConvertNumber::GetChipNumber(pocket));
        _currentValue->colour = pocket < full ? *_normalColor : *_maxColor;
        _maxValue->SetText(ConvertNumber::GetChipNumber(full));
        _getButton->SetInteractable(pocket >= full);
        _dec->SetString(Orvo::Format(Table::LocalizationSentenceTable::Instance().GetString(110089),
            ConvertNumber::GetChipNumber(chips(eConfigType::TYPE_DURURARGIVECHIP)), ConvertNumber::GetChipNumber(full)));
    }

    void Convert()
    {
        SendPacket_req_dururarPocketConvertQP(UnderOverlay{this, [this](eGameResult result, std::int64_t) {
            if (result == eGameResult::RESULT_OK)
                Refresh();
            else
                TellRefusal(result, Wish::Collect);
        }});
    }

    Field<Button> _getButton{this, "_getButton"};
    Field<Text> _currentValue{this, "_currentValue"}, _maxValue{this, "_maxValue"};
    Field<LocalizationText> _dec{this, "_dec"};
    Setting<Colour> _normalColor{this, "normalColour"}, _maxColor{this, "maxColour"};
};

Registered<DururarUI> const registerDururarUI{"DururarUI"};

}
}
