#pragma once
#include "protocol/eGameResult.h"

// What every answer does by its result alone, before its own callback runs.
void NetResultExecute(eGameResult result);

// Whether the player has been told of it by that.
bool IsToldOf(eGameResult result);
