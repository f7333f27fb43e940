#pragma once
#include "protocol/buddy/e_offset.h"
#include "protocol/Message.h"

namespace protocol::frontend::buddy {
template <class T, e_offset offset>
using BuddyMessage = Message<T, e_segment::_buddy_server_, offset>;
template <class T, e_offset offset>
using BuddyRequest = UserMessage<T, e_segment::_buddy_server_, offset>;
}
