/*
 * Fixes the system segment, so that a message struct gives only its own type and offset.
 */
#pragma once
#include "protocol/Message.h"
#include "protocol/system/e_offset.h"

namespace protocol::system {
template <class T, e_offset offset>
using SystemMessage = Message<T, e_segment::_system_, offset>;
}
