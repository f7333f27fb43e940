/*
 * Shows the first notice of the account's list with its pictures, texts, link and goods. Closing
 * takes that notice off the list, then either shows the one that is now first or closes the
 * window. The list itself is thus the only record of how far the player has come. Refresh builds
 * everything anew for each notice, and the copies it makes are kept in _shown until Clear destroys
 * them.
 */
#include "account_view/BuyButton.h"
#include "engine/controls/ScrollView.h"
#include "engine/controls/Toggle.h"
#include "engine/device/Device.h"
#include "engine/Layout.h"
#include "lobby/notices/NoticeContent.h"
#include "lobby/notices/NoticeParts.h"
#include "net/AcUserInfo.h"
#include "net/PlayerDataManager.h"
#include "startup/NoticeMarkup.h"
#include "ui/text/FontManager.h"
#include "ui/TellPlayer.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

namespace {
// Shows the notices of this login one after the other. A player can put each away until tomorrow.
class NoticeBoardUI final : public UIWindow {
public:
    void Refresh() override
    {
        // The tick belongs to one notice and must not carry over to the next.
        _today->SetSilently(false);
        Clear();
        auto const& notices = AcUserInfo::Instance()._noticeBoardList;
        if (notices.empty())
            return;
        auto const notice = notices.front()._noticeStr;
        // The same button serves each notice, so the link of the one before has to go even if this
        // one has none.
        _goEventButton->RemoveAll();
        auto const link = LinkOf(notice);
        _goEventButton->Object().SetActive(link.has_value());
        if (link)
            _goEventButton->OnClick(this, [link] { Device::Instance().OpenAddress(*link); });
        SellGoods(notice);
        // The parts come sorted by their place in the notice, so adding them in turn keeps its
        // order.
        for (auto& part : ParseMessage(notice))
            Add(part);
        // The scroll view is shared too and may have been moved while the last notice was read.
        _scrollRect->SetNormalisedPosition({1, 1});
    }

    // Also what the back key does: the next notice, if there is one.
    void ClickCloseButton() override
    {
        auto& notices = AcUserInfo::Instance()._noticeBoardList;
        if (!notices.empty()) {
            // The id has to be read before the entry is erased below.
            if (_today->IsOn())
                PlayerDataManager::Instance().AddNoticeBoard(notices.front()._uId);
            notices.erase(notices.begin());
        }
        if (notices.empty())
            UIManager::Instance().CloseUI(true);
        else
            Refresh();
    }

private:
    void Hide() override { Clear(); }
    // A part may be gone already, hence the test before it is destroyed.
    void Clear()
    {
        for (auto& part : _shown)
            if (part)
                part->Destroy();
        _shown.clear();
    }

    void SellGoods(const std::string& notice)
    {
        // Without a shop tag, or with one that does not begin with a number, this asks for row 0.
        // The button shows only if a row is found.
        auto const goods = Table::ShopBaseTable::Instance().GetData(std::atoi(TextOfTag(notice, "shop").value_or("").c_str()));
        _buyButton->Object().SetActive(goods);
        if (!goods)
            return;
        // Goes through ClickCloseButton, so after a purchase the tick for today counts as well and
        // the next notice follows.
        auto const next = [this] {
            UIManager::Instance().CloseUI(true);
            ClickCloseButton();
        };
        _buyButton->SetButton(*goods, {this, [=, this] {
            TellPlayer(goods->ProvideType == eProvideType::TYPE_POST ? 110114 : 110027, this, next);
        }});
    }

    // Copies one of two templates. Only the copies go into _shown, so Clear leaves the templates
    // for the next notice.
    void Add(const NoticeBoardContent& part)
    {
        auto& object = part.image ? Clone(_imageContent->Object(), _scrollRect->Content())
                                  : Clone(_noticeMessage->Object(), _scrollRect->Content());
        object.SetActive(true);
        _shown.emplace_back(&object);
        if (part.image)
            object.Get<NoticeContent>()->SetContent(part.message);
        else
            FontManager::Instance().ForceConvert(*object.Get<Text>(), part.message);
    }

    Field<Toggle> _today{this, "_today"}; // not again today
    Field<Button> _goEventButton{this, "_goEventButton"};
    Field<BuyButton> _buyButton{this, "_buyButton"};
    Field<ScrollView> _scrollRect{this, "_scrollRect"};
    Field<Text> _noticeMessage{this, "_noticeMessage"};
    Field<NoticeContent> _imageContent{this, "_imageContent"};
    std::vector<Ref<SceneObject>> _shown;
};
}
static Registered<NoticeBoardUI> const registerNoticeBoardUI{"NoticeBoardUI"};

}
