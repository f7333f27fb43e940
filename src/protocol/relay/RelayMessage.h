/*
 * Fixes the relay's segment, so that a message struct gives only its own type and offset.
 */
#pragma once
#include "protocol/Message.h"
#include "protocol/relay/e_offset.h"

namespace protocol::frontend::relay {
template <class T, e_offset offset>
using RelayMessage = Message<T, e_segment::_relay_server_, offset>;
}
