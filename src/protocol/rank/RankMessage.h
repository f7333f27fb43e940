/*
 * Fixes the segment to _rank_server_, leaving a message to give its own type and offset.
 */
#pragma once
#include "protocol/Message.h"
#include "protocol/rank/e_offset.h"

namespace protocol::frontend::rank {
template <class T, e_offset offset>
using RankMessage = Message<T, e_segment::_rank_server_, offset>;
template <class T, e_offset offset>
using RankRequest = UserMessage<T, e_segment::_rank_server_, offset>;
}
