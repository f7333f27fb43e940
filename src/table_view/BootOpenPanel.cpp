/*
 * Waits for the notice that new stakes have opened, picks the best one the user can pay for, and
 * shows a panel that offers a change of table. The choice needs the user's seat record from the
 * room of the surrounding view, so somebody who only watches is not asked. One sequence, built in
 * Awake, shows and hides the panel, and rewinding it is how the buttons and OnDisable close it.
 */
#include "data/tables/GameRoomTable.h"
#include "data/tables/LocalizationSentenceTable.h"
#include "engine/After.h"
#include "engine/controls/Button.h"
#include "engine/Layout.h"
#include "engine/Tween.h"
#include "foundation/Format.h"
#include "net/AcUserInfo.h"
#include "protocol/lobby/RoomEntry.h"
#include "table/Room.h"
#include "table/RoomInfo.h"
#include "table/StakesGoods.h"

namespace Brenvik::Dalmora {

using namespace Table;

namespace {
// Invites a seated player to the highest of the stakes that have just opened, if the balance is enough for one.
class BootOpenPanel final : public Component {
public:
    void Awake() override
    {
        // At scale 0 the panel can't be seen, while this component stays active and can still take
        // the notice.
        _panel->scale = {};
        // It takes 1 to grow, 4 to stand and 0.5 to shrink, 5.5 in all, and ends at the scale it
        // began with.
        sequence = Tween::Sequence()
                       .Append(Tween::Scale(_panel, 1, 1).Ease(Easing::OutBounce))
                       .Wait(4)
                       .Append(Tween::Scale(_panel, 0, 0.5f).Ease(Easing::InOutBack))
                       .Paused();
        After<protocol::frontend::lobby::AcNetData_SCNotify_ChannelGameRoomOpen>().Add(this, [this](auto& notice) {
            if (Active())
                OnPanel(notice._channelRoomDataIdList);
        });
    }

    void Start() override
    {
        _switchRoomButton->OnClick(this, [this] {
            sequence.Rewind();
            if (auto const room = CurrentRoom())
                room->SwitchingRoom(false);
        });
        _bootOpenCloseButton->OnClick(this, [this] { sequence.Rewind(); });
    }

    void OnDisable() override { sequence.Rewind(); }

private:
    // A RoomInfo must be among the parents, as the result is used unchecked; its room may be none,
    // and callers look at that.
    Ref<Room> CurrentRoom() const { return Object().GetInParents<RoomInfo>()->room; } // of the view around it

    void OnPanel(const std::vector<int>& roomDataIds)
    {
        auto const seat = OwnSeat();
        auto const stakes = seat ? Affordable(roomDataIds, seat->_userInfo._balance) : nullptr;
        if (!stakes)
            return;
        _message->SetString(Orvo::Format(Sentence(10053), BootOf(*stakes)));
        // A second notice starts the panel from the beginning, with the new message.
        sequence.Restart();
    }

    const AcNetData_RoomSlotInfo* OwnSeat() const
    {
        if (auto const room = CurrentRoom())
            for (auto& seat : room->roomInfo->_netData_room->_slotList)
                if (seat->_userInfo._uId == AcUserInfo::User()._uId)
                    return seat.get();
        return nullptr;
    }

    const GameRoomTableData* Affordable(const std::vector<int>& roomDataIds, std::int64_t balance) const
    {
        const GameRoomTableData* best = nullptr;
        for (int const id : roomDataIds) {
            auto const stakes = GameRoomTable::Instance().GetData(id);
            // The room is there, since OwnSeat has found a seat in it. With a balance of 5000 and
            // boots of 10, 50 and 100 that need 1000, 4000 and 8000, the one of 50 is taken; of
            // equal boots the first stays.
            if (stakes && GoodsOf(*stakes) == CurrentRoom()->gamePlayGoodsType && stakes->MinChipLimit <= balance
                && (!best || stakes->BootChip > best->BootChip))
                best = stakes;
        }
        return best;
    }

    Field<SceneObject> _panel{this, "_panel"};
    Field<Button> _switchRoomButton{this, "_switchRoomButton"}, _bootOpenCloseButton{this, "_bootOpenCloseButton"};
    Field<LocalizationText> _message{this, "_message"};
    Tween sequence;
};
}
static Registered<BootOpenPanel> const registerBootOpenPanel{"BootOpenPanel"};

}
