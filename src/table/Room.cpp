#include "table/Room.h"
#include "table/RoomInfo.h"

namespace Brenvik::Dalmora {

// From the last to the first, so that a view may leave while it hears. If one has taken all of them away, the table is
// somebody else's business by now.
void Room::SetRoundState(eRoundState state, bool skip)
{
    for (auto i = roomInfoList.size(); i-- > 0;) {
        if (roomInfoList.empty())
            return;
        if (i < roomInfoList.size() && roomInfoList[i])
            roomInfoList[i]->SetRoundState(state, skip);
    }
    RoomEvent::SetRoundState(state, skip);
}

void Room::AddRoomInfo(RoomInfo& view)
{
    roomInfoList.emplace_back(&view);
    view.Init(*this);
}

void Room::RemoveRoomInfo(RoomInfo& view) { std::erase(roomInfoList, Ref<RoomInfo>{&view}); }

void Room::OnDestroy()
{
    RoomEvent::OnDestroy();
    _players.clear();
    roomInfoList.clear();
}

}
