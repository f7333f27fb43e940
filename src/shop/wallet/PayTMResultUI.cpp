#include "data/tables/ShopPayTMExchangeShareRewardTable.h"
#include "engine/Layout.h"
#include "net/AcNetFacade.h"
#include "net/AcNetResultExecute.h"
#include "net/AcUserInfo.h"
#include "net/FacebookManager.h"
#include "net/WalletRequests.h"
#include "shop/wallet/OpenExchange.h"
#include "ui/TellPlayer.h"
#include "ui/text/ConvertNumber.h"
#include "ui/text/LocalizationText.h"
#include "ui/UIManager.h"
#include "ui/UnderOverlay.h"

namespace Brenvik::Dalmora {

static void AskForReward(const std::string& token, Ref<const Living> owner, std::function<void()> granted)
{
    auto const answer = [granted = std::move(granted)](eGameResult result) {
        if (result == eGameResult::RESULT_OK)
            granted();
        else
            TellRefusal(result, Wish::Collect);
    };
    SendPacket_req_payTMShareRewardAcquire(token, UnderOverlay{owner, answer});
}

namespace {
// What an exchange has brought, and the offer to share it for a reward.
class PayTMResultUI final : public UIWindow, public Opens<OpenPayTMResult> {
public:
    void Take(const OpenPayTMResult& data) override { _result = data; }

    void Start() override
    {
        UIWindow::Start();
        _shareButton->OnClick(this, [this] { Share(); });
    }

    void Show() override
    {
        _name->SetString(AcUserInfo::User()._nickName);
        for (auto& value : _value)
            value->SetText(ConvertNumber::GetChipNumber(_result.rupees));
        auto const reward = Reward();
        _shareOn->SetActive(reward);
        _shareOff->SetActive(!reward);
        _rewardValue->SetText(reward ? ConvertNumber::GetChipNumber(reward->RewardItemValue) : "");
        UIWindow::Show();
    }

private:
    const Table::ShopPayTMExchangeShareRewardTableData* Reward() const
    {
        return _result.token.empty()
            ? nullptr
            : Table::ShopPayTMExchangeShareRewardTable::Instance().GetData(_result.shareRewardId);
    }

    void Share()
    {
        auto const shared = [this] {
            AskForReward(_result.token, this, [this] {
                UIManager::Instance().CloseUI(*this);
                TellPlayer(110099);
            });
        };
        auto const sharedAtTable = [token = _result.token] {
            AskForReward(token, &AcNetFacade::Instance(), [] {
                UIManager::Instance().OpenUI(eGameUI::PayTM_UI);
                TellPlayer(110099);
            });
        };
        FacebookManager::Instance().FaceBookShare({.picture = Reward()->ShareURL}, {this, shared}, sharedAtTable);
    }

    Field<LocalizationText> _name{this, "_name"};
    FieldList<Text> _value{this, "_value"};
    Field<Text> _rewardValue{this, "_rewardValue"};
    Field<Button> _shareButton{this, "_shareButton"};
    Field<SceneObject> _shareOn{this, "_shareOn"}, _shareOff{this, "_shareOff"};
    OpenPayTMResult _result;
};
}
static Registered<PayTMResultUI> const registerPayTMResultUI{"PayTMResultUI"};

}
