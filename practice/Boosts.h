#pragma once
#include "practice/Client.h"

namespace practice {

// Starts a boost, or has one of its kind go on for longer, as its row says.
eGameResult StartBoost(Client& client, int buffDataId);

}
