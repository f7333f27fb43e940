/*
 * Fixes the support server's segment, so that a message struct gives only its own type and offset.
 */
#pragma once
#include "protocol/Message.h"
#include "protocol/support/e_offset.h"

namespace protocol::frontend::support {
template <class T, e_offset offset>
using SupportMessage = Message<T, e_segment::_support_server_, offset>;
}
