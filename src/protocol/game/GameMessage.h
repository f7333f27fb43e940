#pragma once
#include "protocol/game/e_offset.h"
#include "protocol/Message.h"

namespace protocol::frontend::game {
template <class T, e_offset offset>
using GameMessage = Message<T, e_segment::_game_server_, offset>;
template <class T, e_offset offset>
using GameRequest = UserMessage<T, e_segment::_game_server_, offset>;

// What a user does at a table; for some requests, that is all.
template <class T, e_offset offset>
struct TableRequest : GameRequest<T, offset> {
    std::int64_t _roomIndex{};

    void Fields(auto& wire) { wire(this->_uid, _roomIndex); }
};

// What happens at a table, told to all who sit there or in answer to one of them.
template <class T, e_offset offset>
struct TableMessage : GameMessage<T, offset> {
    std::int64_t _roomIndex{};

    void Fields(auto& wire) { wire(_roomIndex); }
};

template <class T, e_offset offset>
struct SeatNotice : TableMessage<T, offset> {
    std::uint8_t _slotNumber{};

    void Fields(auto& wire) { wire(this->_roomIndex, _slotNumber); }
};
}
