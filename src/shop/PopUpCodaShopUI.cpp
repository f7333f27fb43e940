/*
 * Shows the first of the shop's notices, with the picture and the link read from its markup.
 * Refresh sets everything anew, and the close button records the notice if the toggle is on.
 */
#include "account_view/WebStore.h"
#include "engine/controls/Toggle.h"
#include "engine/Layout.h"
#include "net/AcUserInfo.h"
#include "shop/OfferPicture.h"
#include "shop/ShopManager.h"
#include "startup/NoticeMarkup.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

namespace {
// What the servers tell whoever enters the shop: a picture, and a way to the web store.
class PopUpCodaShopUI final : public UIWindow {
    void Refresh() override
    {
        auto const& notices = AcUserInfo::Instance()._noticeEnterShopList;
        // Without notices an empty one takes its place, which gives neither picture nor link.
        auto const notice = notices.empty() ? AcNetData_BBSNoticeSimpleInfo{} : notices.front();
        uId = notice._uId;
        _today->SetSilently(false);
        // A notice without the tag gives an empty address, for which OfferPicture fetches nothing.
        _picture->SetPicture(TextOfTag(notice._noticeStr, "img").value_or(""));
        auto const link = LinkOf(notice._noticeStr);
        // The old handler goes even if no link follows, so that it cannot open an earlier notice's
        // address.
        _goEventButton->RemoveAll();
        _goEventButton->Object().SetActive(link.has_value());
        if (link)
            _goEventButton->OnClick(this, [=, this] { OpenWebStore(*link, this); });
    }

    void ClickCloseButton() override
    {
        // The id was kept by Refresh, because the notice itself was local there.
        if (_today->IsOn())
            ShopManager::Instance().AddShopNoticeInfo(uId);
        UIManager::Instance().CloseUI(*this);
    }

    Field<Toggle> _today{this, "_today"};
    Field<OfferPicture> _picture{this, "_picture"};
    Field<Button> _goEventButton{this, "_goEventButton"};
    std::int64_t uId = 0;
};
}
static Registered<PopUpCodaShopUI> const registerPopUpCodaShopUI{"PopUpCodaShopUI"};

}
