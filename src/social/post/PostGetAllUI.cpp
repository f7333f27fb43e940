/*
 * Collects the posts that may be taken together and opens its window only if that brought any
 * items. Open builds a queue of ids, and TakeNext and Taken then call each other through the
 * answers until the queue is empty or a refusal stops them. ShowAll ends the run in both cases.
 */
#include "account_view/InvenSlot.h"
#include "engine/controls/ScrollView.h"
#include "engine/Layout.h"
#include "net/AcNetResultExecute.h"
#include "net/PostRequests.h"
#include "social/post/Posts.h"
#include "ui/TellPlayer.h"
#include "ui/UIManager.h"
#include "ui/UnderOverlay.h"
#include "ui/widgets/CopyList.h"
#include <deque>

namespace Brenvik::Dalmora {

namespace {
// Takes everything that may be taken together, one post after the other, and shows with what has come of it.
class PostGetAllUI final : public UIWindow {
public:
    // Stands in for the base Open, which ShowAll calls later, so nothing is shown while the
    // requests run. The same window is used again, so what the last run left is cleared first.
    void Open() override
    {
        itemList.clear();
        itemUidList.clear();
        _hasExpired = false;
        for (auto& post : Posts())
            if (IsForAll(post))
                itemUidList.push_back(post->_uId);
        TakeNext();
    }

    void Refresh() override
    {
        _items.Show(*_slot, itemList, [](InvenSlot& slot, auto& item) { slot.SetSlot(item); });
        _scrollRect->SetNormalisedPosition({0, 1});
    }

private:
    using Items = std::vector<AcNetData_ItemAcquireInfo>;

    void TakeNext()
    {
        if (itemUidList.empty())
            return ShowAll();
        // The id leaves the queue before the request goes out, so no post is asked for twice in a
        // run, whatever the answer.
        auto const postUId = itemUidList.front();
        itemUidList.pop_front();
        SendPacket_req_postItemAcquire(
            postUId, UnderOverlay{this, [this](eGameResult result, const Items& items) { Taken(result, items); }});
    }

    // What has expired or is gone already does not keep the others back.
    void Taken(eGameResult result, const Items& items)
    {
        using enum eGameResult;
        _hasExpired |= result == RESULT_POST_DATEEXPIRE;
        itemList.insert(itemList.end(), items.begin(), items.end());
        if (result == RESULT_OK || result == RESULT_NOTEXIST || result == RESULT_POST_DATEEXPIRE)
            return TakeNext();
        // Other refusals stop the run and leave the rest in the box. If the first post gives its
        // items and the second is refused, the window shows those items and the refusal is told
        // after it.
        ShowAll();
        TellRefusal(result, Wish::Collect);
    }

    void ShowAll()
    {
        if (!itemList.empty())
            UIWindow::Open();
        else if (_hasExpired)
            TellPlayer(110062);
    }

    Field<ScrollView> _scrollRect{this, "_scrollRect"};
    Field<InvenSlot> _slot{this, "_slot"};
    CopyList<InvenSlot> _items;
    Items itemList;
    std::deque<std::string> itemUidList;
    bool _hasExpired = false;
};
}
static Registered<PostGetAllUI> const registerPostGetAllUI{"PostGetAllUI"};

}
