#include "data/tables/GameConfigTable.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "engine/After.h"
#include "engine/controls/Text.h"
#include "engine/Layout.h"
#include "engine/Watch.h"
#include "foundation/Format.h"
#include "net/AcNetResultExecute.h"
#include "net/AcUserInfo.h"
#include "net/AdvertisementManager.h"
#include "net/RewardRequests.h"
#include "ui/AppEvent.h"
#include "ui/TellPlayer.h"
#include "ui/text/ConvertNumber.h"
#include "ui/text/LocalizationText.h"
#include "ui/UIManager.h"
#include "ui/UnderOverlay.h"

namespace Brenvik::Dalmora {

namespace {

double Config(eConfigType type) { return Table::GameConfigTable::Instance().GetConfigValue(type); }
std::string SentenceWith(int id, auto... values) { return Orvo::Format(Table::Sentence(id), values...); }

// After the box the lobby shows what else it has.
void TellAndGoOn(const std::string& text, std::function<void()> closed)
{
    TellPlayer(text, &UIManager::Instance(), [closed = std::move(closed)] {
        closed();
        UIManager::Instance().CloseUI(true);
    });
}

void TellChips(eGameResult result, std::int64_t chips)
{
    if (result == eGameResult::RESULT_OK)
        TellAndGoOn(SentenceWith(110036, ConvertNumber::GetChipNumber(chips)),
            [] { Announce(AppEvent{"FeeRechanging_UI_OK"}); });
    else if (result == eGameResult::RESULT_EMPTYCHIPREWARD_LACKENABLECOUNT)
        TellAndGoOn(SentenceWith(110115), [] { AcUserInfo::User()._emptyChipRewardRemainCount = 0; });
    else
        TellRefusal(result, Wish::Collect);
}

std::int64_t FreeChips() { return static_cast<std::int64_t>(Config(eConfigType::TYPE_EMPTYREWARDCHIP)); }
double Bonus() { return Config(eConfigType::TYPE_EMPTYREWARDCHIPADBONUS) * 0.01; }

// Chips for a player who has run out of them, a few times a day; more for whoever watches a film first.
class ChipRewardUI final : public UIWindow {
public:
    void Start() override
    {
        UIWindow::Start();
        _normalButton->OnClick(this, [this] { Take(); });
        _doubleButton->OnClick(this, [] { TakeDouble(); });
        _watches.Watch([] { return AdvertisementManager::Instance().IsReady(); },
            [this](bool isReady) {
                _doubleButton->SetInteractable(isReady);
                _doubleDisable->SetActive(!isReady);
            });
    }

    void Refresh() override
    {
        auto const chips = ConvertNumber::GetChipNumber(FreeChips());
        _normalValue->SetText(chips);
        _doubleValue->SetText(chips);
        _doubleXvalue->SetText(Orvo::Format("x{0}", Bonus()));
        int const limit = static_cast<int>(Config(eConfigType::TYPE_EMPTYCHIPREWARDGETLIMITCOUNT));
        int const taken = limit - AcUserInfo::EmptyRewardRemainCount();
        _message->SetString(SentenceWith(420002, limit) + Orvo::Format("({0}/{1})", taken + 1, limit));
        _doubleSlot->SetActive(taken < Config(eConfigType::TYPE_ADX2VIEWCOUNT));
        Announce(AppEvent{"FeeRechanging_UI_Open"});
    }

    void ClickCloseButton() override
    {
        Announce(AppEvent{"FeeRechanging_UI_Close"});
        UIWindow::ClickCloseButton();
    }

private:
    void Take()
    {
        Announce(AppEvent{"FeeRechanging_UI_AD_1"});
        UIManager::Instance().CloseUI(false);
        SendPacket_req_emptyChipRewardRewardAcquire(UnderOverlay{this, TellChips});
    }

    static void TakeDouble()
    {
        Announce(AppEvent{"FeeRechanging_UI_AD_2"});
        UIManager::Instance().CloseUI(false);
        auto const stand = [] {
            auto const& user = AcUserInfo::User();
            return std::pair{user._emptyChipRewardRemainCount, user._emptyChipRewardLastUpdateDateTime};
        };
        auto const told = [](eGameResult result, std::int64_t chips) {
            auto const expected = static_cast<std::int64_t>(static_cast<double>(FreeChips()) * Bonus());
            TellChips(result, chips ? chips : expected); // the answer may have been lost
        };
        AdvertisementManager::Instance().ShowAd({SendPacket_req_emptyChipDoubleRewardRewardAcquire, stand, told});
    }

    Field<LocalizationText> _message{this, "_message"};
    Field<Button> _normalButton{this, "_normalButton"}, _doubleButton{this, "_doubleButton"};
    Field<Text> _normalValue{this, "_normalValue"}, _doubleValue{this, "_doubleValue"},
        _doubleXvalue{this, "_doubleXvalue"};
    Field<SceneObject> _doubleDisable{this, "_doubleDisable"}, _doubleSlot{this, "_doubleSlot"};
    WatchGroup _watches;
};
Registered<ChipRewardUI> const registerChipRewardUI{"ChipRewardUI"};
}

}
