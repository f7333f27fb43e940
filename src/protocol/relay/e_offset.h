/*
 * Numbers the relay's messages; both ends must agree on the values.
 */
#pragma once
#include <cstdint>

namespace protocol::frontend::relay {
enum class e_offset : std::uint16_t {
    CSReq_ServerConnectionInfoCheck = 1,
    SCRes_ServerConnectionInfoCheck = 2,
    CSReq_ServerDateTime = 3,
    SCRes_ServerDateTime = 4,
    CSReq_Account = 5,
    SCRes_Account = 6,
    CSReq_Login = 7,
    SCRes_Login = 8,
    /* The log has no answer id, so from here on odd numbers no longer mean requests: 10 asks and
       11 answers. */
    CSReq_LogSave = 9,
    CSReq_ContentsLockCheck = 10,
    SCRes_ContentsLockCheck = 11,
};
}
