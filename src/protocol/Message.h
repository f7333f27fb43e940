#pragma once
#include "protocol/AcNetData_base.h"

namespace protocol::frontend {
enum class e_segment : std::uint16_t {
    _relay_server_ = 3,
    _lobby_server_ = 5,
    _game_server_ = 9,
    _rank_server_ = 17,
    _support_server_ = 33,
    _buddy_server_ = 65,
};
}
namespace protocol::system {
enum class e_segment : std::uint16_t { _system_ = 0xFFFF };
}

namespace protocol::type {
constexpr std::uint32_t _make_packet_id_(std::uint16_t segment, std::uint16_t offset)
{
    return segment << 16u | offset;
}
constexpr std::uint16_t _segment_(std::uint64_t id) { return static_cast<std::uint16_t>(id >> 16); }
constexpr std::uint16_t _offset_(std::uint64_t id) { return static_cast<std::uint16_t>(id); }
}

// A message is a record with a header and an id: its server's segment and its own offset there.
template <class T, auto segment, auto offset>
class Message : public Record<T, Header::With> {
public:
    static constexpr auto _segment_ = static_cast<std::uint16_t>(segment);
    static constexpr auto _offset_ = static_cast<std::uint16_t>(offset);

    static constexpr std::uint32_t _packet_id_() { return protocol::type::_make_packet_id_(_segment_, _offset_); }
};

// Most requests begin with the number of the user who asks; for some, that is all.
template <class T, auto segment, auto offset>
class UserMessage : public Message<T, segment, offset> {
public:
    std::int64_t _uid = 0;

    void Fields(auto& wire) { wire(_uid); }
};
