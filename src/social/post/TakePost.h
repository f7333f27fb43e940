#pragma once
#include "engine/Handlers.h"
#include "protocol/records/SocialRecords.h"

namespace Brenvik::Dalmora {

// Takes what a post holds, after a question if it is a boost, and tells what came of it. `ended` follows an answer
// after which there is nothing to try again, before anything is told.
void TakePost(const AcNetData_PostInfo& post, Callback<> ended);

}
