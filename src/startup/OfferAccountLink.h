#pragma once
#include "engine/Living.h"

namespace Brenvik::Dalmora {

// Asks a guest with this sentence whether to link the account to the social network, and does so.
void OfferAccountLink(int sentenceId, Ref<const Living> owner);

}
