#include "account_view/InvenSlot.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "data/tables/ShopPayTMRewardTable.h"
#include "engine/After.h"
#include "engine/controls/InputField.h"
#include "engine/controls/Toggle.h"
#include "engine/Layout.h"
#include "engine/Watch.h"
#include "foundation/Format.h"
#include "net/AcNetFacade.h"
#include "net/AcUserInfo.h"
#include "net/LogRequests.h"
#include "net/ProfileRequests.h"
#include "net/WalletRequests.h"
#include "shop/wallet/ExchangeSeen.h"
#include "shop/wallet/OpenExchange.h"
#include "shop/wallet/WalletRefusal.h"
#include "ui/AppEvent.h"
#include "ui/open/OpenItemDetail.h"
#include "ui/open/OpenPayTMUse.h"
#include "ui/text/ConvertNumber.h"
#include "ui/UIManager.h"
#include "ui/UnderOverlay.h"

namespace Brenvik::Dalmora {

using enum eGameResult;

static std::string Sentence(int id) { return Table::LocalizationSentenceTable::Instance().GetString(id); }

static std::vector<std::shared_ptr<AcNetData_ItemInfo>> HeldOf(int itemDataId)
{
    auto held = AcUserInfo::Instance().ItemInfoList();
    std::erase_if(held, [itemDataId](auto& item) { return item->_itemDataId != itemDataId; });
    return held;
}

static std::int64_t CountOf(int itemDataId)
{
    std::int64_t count = 0;
    for (auto& item : HeldOf(itemDataId))
        count += item->_count;
    return count;
}

static void CloseIfOpen(eGameUI window)
{
    auto& windows = UIManager::Instance();
    if (windows.IsActiveSelf(window))
        windows.CloseUI(windows.GetUIWindow(window));
}

namespace {
// The last question before an exchange: what is given, what is paid, and where to. Whatever comes of a request that was
// sent, it never stands open for the same exchange again, unless the servers have refused it.
class PayTMWithDrawUI final : public UIWindow, public Opens<OpenPayTMWithDraw> {
public:
    void Take(const OpenPayTMWithDraw& data) override { _exchange = data; }

    void Start() override
    {
        UIWindow::Start();
        _pw->OnChange(this, [this](auto&) { CheckWithDraw(); });
        _withDrawButton->OnClick(this, [this] { WithDraw(); });
        _agreementButton->OnClick(this, [] { UIManager::Instance().OpenUI(eGameUI::PayTMAgreeMent_UI); });
    }

    void Open() override
    {
        if (!FindPrice())
            return;
        UIWindow::Open();
        if (!AcUserInfo::User()._payTMUseAgreement)
            UIManager::Instance().OpenUI(eGameUI::PayTMAgreeMent_UI);
    }

    void Show() override
    {
        auto const points = AcUserInfo::User().QuovaPoint();
        auto const rupees = ConvertNumber::GetChipNumber(_rupees);
        _itemUse->Object().SetActive(_exchange.item != nullptr);
        if (_exchange.item)
            _itemUse->SetString(Orvo::Format(Sentence(370025), Sentence(_itemNameId), _exchange.count));
        _message->SetString(Orvo::Format(Sentence(370023), AcUserInfo::User()._payTMPhoneNumber, "₹" + rupees));
        _exchangeQP->SetText(Points(*_exchangeQP, _needQP, false) + "QP");
        _exchangeRS->SetText(rupees + "Rs");
        _beforeQP->SetText(Points(*_beforeQP, points, true));
        _afterQP->SetText(Points(*_beforeQP, points - _needQP, true));
        _pw->SetSilently("");
        _subscriptions.Clear();
        _subscriptions.Watch([] { return AcUserInfo::User()._payTMUseAgreement; }, [this](bool isAccepted) {
            _agreementToggle->SetSilently(isAccepted);
            CheckWithDraw();
        });
        UIWindow::Show();
    }

private:
    void Hide() override
    {
        _subscriptions.Clear();
        _pw->SetSilently("");
    }

    bool FindPrice()
    {
        if (_exchange.item) {
            auto const row = Table::ItemBaseTable::Instance().GetData(_exchange.item->_itemDataId);
            return row && SetPrice(*row, _exchange.count);
        }
        auto const row = Table::ShopPayTMRewardTable::Instance().GetData(_exchange.step);
        return row && SetPrice(*row, 1);
    }

    bool SetPrice(const auto& row, std::int64_t count)
    {
        _needQP = row.NeedQP * count;
        _rupees = row.ExchangePayTM * count;
        _shareRewardId = row.PayTMExchangeShareRewardId;
        if constexpr (requires { row.ItemNameId; })
            _itemNameId = row.ItemNameId;
        return true;
    }

    static std::string Points(const Text& text, std::int64_t points, bool dot)
    {
        return ConvertNumber::GetQPNumber(points, static_cast<int>(text.fontSize), dot);
    }

    void CheckWithDraw()
    {
        _withDrawButton->SetInteractable(_pw->GetText().size() >= 4 && AcUserInfo::User()._payTMUseAgreement);
    }

    void WithDraw()
    {
        UnderOverlay const answer{
            this, [this](eGameResult result, const std::string& words) { Answered(result, words); }};
        if (!_exchange.item)
            return SendPacket_req_payTMExchange(_pw->GetText(), _exchange.step, answer);
        Announce(AppEvent{"_PayTmExchangeButtonPush"});
        int const id = _exchange.item->_itemDataId;
        _heldBefore = HeldOf(id);
        _expectedCount = CountOf(id) - _exchange.count;
        SendPacket_req_payTMItemExchange(_pw->GetText(), id, _exchange.count, answer);
    }

    void Answered(eGameResult result, const std::string& words)
    {
        bool const isOver
            = result == RESULT_OK || result == RESULT_PAYTM_EXCHANGEPENDING || result == RESULT_NETWORKERROR;
        if (!isOver)
            return TellRefused(result, words);
        UIManager::Instance().CloseUI(*this);
        if (_exchange.item)
            ShowWhatIsLeft();
        if (result == RESULT_PAYTM_EXCHANGEPENDING)
            return TellUnfinished(Orvo::Format(Sentence(370029), AcUserInfo::User()._payTMPhoneNumber));
        if (result == RESULT_NETWORKERROR)
            return TellUnfinished(Sentence(22632));
        UIManager::Instance().OpenUI(
            OpenPayTMResult{_rupees, _exchange.item ? std::string{} : words, _shareRewardId});
        if (_exchange.item)
            CheckCount();
    }

    static void TellRefused(eGameResult result, const std::string& words)
    {
        switch (result) {
        case RESULT_FAIL:
            return words.empty() ? TellPlayer(370049) : TellPlayer(words);
        case RESULT_LACKITEMCOUNT:
            UIManager::Instance().AllCloseUI();
            return TellPlayer(110097);
        case RESULT_ITEM_DATEEXPIRE:
            return TellPlayer(110107);
        case RESULT_PAYTM_WAITPROCESS:
            return TellPlayer(110093);
        default:
            TellWalletRefusal(result);
        }
    }

    // It is paid, or may be: only the servers know how far the player has come.
    static void TellUnfinished(const std::string& text)
    {
        SendPacket_req_userInfo(AcUserInfo::User()._userId, {});
        TellPlayer(text, &AcNetFacade::Instance(), [] { Announce(ExchangeSeen{}); });
    }

    // In the lists with these items, and in the windows from which they were chosen.
    void ShowWhatIsLeft() const
    {
        for (auto& item : _heldBefore)
            Announce(ItemChanged{item, item->_count == 0});
        auto const left = HeldOf(_exchange.item->_itemDataId);
        if (left.empty()) {
            CloseIfOpen(eGameUI::PayTMUse_UI);
            return CloseIfOpen(eGameUI::InvenItem_UI);
        }
        auto& windows = UIManager::Instance();
        if (windows.IsActiveSelf(eGameUI::InvenItem_UI))
            windows.OpenUI(OpenItemDetail{left.front(), true});
        if (windows.IsActiveSelf(eGameUI::PayTMUse_UI))
            windows.OpenUI(OpenPayTMUse{left.front()});
    }

    void CheckCount() const
    {
        int const id = _exchange.item->_itemDataId;
        if (CountOf(id) == _expectedCount)
            return;
        SendPacket_req_ItemCheatingLog(AcUserInfo::User()._uId, id, CountOf(id), _expectedCount);
        TellPlayer(110097);
    }

    Field<LocalizationText> _message{this, "_message"}, _itemUse{this, "_itemUse"};
    Field<Text> _exchangeQP{this, "_exchangeQP"}, _exchangeRS{this, "_exchangeRS"}, _beforeQP{this, "_beforeQP"},
        _afterQP{this, "_afterQP"};
    Field<InputField> _pw{this, "_pw"};
    Field<Button> _withDrawButton{this, "_withDrawButton"}, _agreementButton{this, "_agreementButton"};
    Field<Toggle> _agreementToggle{this, "_agreementToggle"}; // shows what the servers know; nobody presses it
    OpenPayTMWithDraw _exchange;
    std::int64_t _needQP = 0, _rupees = 0;
    int _shareRewardId = 0, _itemNameId = 0;
    std::vector<std::shared_ptr<AcNetData_ItemInfo>> _heldBefore; // the exchange that is under way
    std::int64_t _expectedCount = 0;
    WatchGroup _subscriptions;
};
}
static Registered<PayTMWithDrawUI> const registerPayTMWithDrawUI{"PayTMWithDrawUI"};

}
