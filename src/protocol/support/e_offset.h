/*
 * Numbers the support server's messages, from 1 again because the segment sets them apart.
 */
#pragma once
#include <cstdint>

namespace protocol::frontend::support {
enum class e_offset : std::uint16_t {
    CSReq_EnableEnterChannelInfo = 1,
    SCRes_EnableEnterChannelInfo = 2,
};
}
