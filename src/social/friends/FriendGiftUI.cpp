/*
 * Lists the friends who can be given one article of the shop. The window looks the article up by
 * the id it was opened with and fills two components of each row: FriendSlot shows the friend, and
 * FriendGiftSlot prepares the buy button with the receiver's id. GiftSentence words both the text
 * for the button and the message after the purchase.
 */
#include "account_view/BuyButton.h"
#include "account_view/Prices.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "engine/controls/RowList.h"
#include "engine/controls/ScrollView.h"
#include "engine/Layout.h"
#include "foundation/Format.h"
#include "net/AcUserInfo.h"
#include "social/friends/FriendSlot.h"
#include "ui/open/OpenGoods.h"
#include "ui/TellPlayer.h"
#include "ui/UIManager.h"

namespace Brenvik::Dalmora {

using Table::ShopBaseTableData;

static std::string GiftSentence(int id, const AcNetData_FriendInfo& receiver, const ShopBaseTableData& goods)
{
    auto const& sentences = Table::LocalizationSentenceTable::Instance();
    return Orvo::Format(sentences.GetString(id), receiver._friendNickName, NameWithAmount(goods));
}

namespace {
// The end of a friend's row: buys the goods for the friend.
class FriendGiftSlot final : public Component {
public:
    void SetSlot(const FriendInfo& receiver, const ShopBaseTableData& goods)
    {
        // The handler shares ownership of the receiver, so the name is still there if the friend
        // list is replaced before the purchase ends. The goods are held by reference and have to
        // outlive the handler.
        auto const bought = [receiver, &goods] { TellPlayer(GiftSentence(110122, *receiver, goods)); };
        _buyButton->SetButton(goods, {this, bought}, receiver->_friendUserUId, GiftSentence(110121, *receiver, goods));
    }

private:
    Field<BuyButton> _buyButton{this, "_buyButton"};
};

// Who is to get the goods as a gift. Whoever is away finds it later.
class FriendGiftUI final : public UIWindow, public Opens<OpenFriendGift> {
public:
    void Take(const OpenFriendGift& gift) override
    {
        auto const goods = Table::ShopBaseTable::Instance().GetData(gift.goodsId);
        // An unknown goods id gives an empty list. The window then shows that there is nobody, and
        // no row gets as far as dereferencing goods.
        auto const friends = goods ? AcUserInfo::Instance()._friendList : std::vector<FriendInfo>{};
        _nobody->SetActive(friends.empty());
        _list->Show(static_cast<int>(friends.size()), [friends, goods](SceneObject& row, int index) {
            auto const& receiver = friends[static_cast<std::size_t>(index)];
            row.Get<FriendSlot>()->SetSlot(receiver);
            row.Get<FriendGiftSlot>()->SetSlot(receiver, *goods);
        });
        _scrollRect->SetNormalisedPosition({0, 1});
    }

private:
    Field<ScrollView> _scrollRect{this, "_scrollRect"};
    Field<RowList> _list{this, "_list"};
    Field<SceneObject> _nobody{this, "_nobody"};
};
}
static Registered<FriendGiftSlot> const registerFriendGiftSlot{"FriendGiftSlot"};
static Registered<FriendGiftUI> const registerFriendGiftUI{"FriendGiftUI"};

}
