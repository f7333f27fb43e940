/*
 * Shows the friends in rows that follow the client state. While the panel is enabled, it watches
 * the friend list and keeps asking for the friends' states. A change of the list or of a toggle
 * leads to RefreshSlot, which fills the rows anew.
 */
#include "engine/controls/RowList.h"
#include "engine/controls/ScrollView.h"
#include "engine/controls/Toggle.h"
#include "engine/Layout.h"
#include "net/AcUserInfo.h"
#include "net/FriendRequests.h"
#include "social/friends/FriendSlot.h"

namespace Brenvik::Dalmora {

namespace {
// All friends, or those from the social network; who is here comes first.
class FriendListPanel final : public Component {
public:
    void Awake() override
    {
        for (auto toggle : {&_allToggle, &_fbToggle})
            (*toggle)->OnChange(this, [this](bool) { RefreshSlot(); });
    }

    void OnEnable() override
    {
        _allToggle->SetIsOn(true);
        // Shared pointers compare by address, so a state that changes inside a record doesn't make
        // the list a different one. Each FriendSlot watches the state of its own friend for that.
        disposalbles.Watch([] { return AcUserInfo::Instance()._friendList; }, [this](auto&) { RefreshSlot(); });
        disposalbles.Every(refreshTime, [] { SendPacket_req_friendUserStateInfoList({}); });
        _scrollRect->SetNormalisedPosition({0, 1});
    }
    void OnDisable() override { disposalbles.Clear(); }

private:
    static constexpr float refreshTime = 10;

    void RefreshSlot()
    {
        auto friends = FriendsWhoAreHereFirst();
        // This works on a copy, so the client's list keeps its friends. Erasing keeps the order,
        // and those who are here still come first.
        if (_fbToggle->IsOn())
            std::erase_if(friends, [](auto& info) { return info->_friendType != eFriendType::TYPE_FACEBOOK; });
        _nobody->SetActive(friends.empty());
        _list->Show(static_cast<int>(friends.size()), [friends](SceneObject& row, int index) {
            row.Get<FriendSlot>()->SetSlot(friends[static_cast<std::size_t>(index)]);
        });
    }

    Field<ScrollView> _scrollRect{this, "_scrollRect"};
    Field<RowList> _list{this, "_list"};
    Field<SceneObject> _nobody{this, "_nobody"};
    Field<Toggle> _allToggle{this, "_allToggle"}, _fbToggle{this, "_fbToggle"};
    WatchGroup disposalbles;
};
}
static Registered<FriendListPanel> const registerFriendListPanel{"FriendListPanel"};

}
