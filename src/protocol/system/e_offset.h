/*
 * Numbers the link's own messages, with gaps between the groups; an answer is one above its
 * request, as 253 follows 252.
 */
#pragma once
#include <cstdint>

namespace protocol::system {
enum class e_offset : std::uint16_t {
    _sc_connect_success_ = 1,
    _cs_certification_req_ = 252,
    _sc_certification_res_ = 253,
    _cs_app_certification_req_ = 4092,
    _sc_app_certification_res_ = 4093,
    _cs_keep_alive_ = 65532,
    _sc_keep_alive_ = 65533,
};
}
