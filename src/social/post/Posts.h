#pragma once
#include "social/post/PostView.h"

namespace Brenvik::Dalmora {

std::vector<Post> Posts(); // the oldest first, as the servers give them
bool IsForAll(const Post& post); // what it holds can be taken together with everything else

}
