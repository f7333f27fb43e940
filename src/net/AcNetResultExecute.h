#pragma once
#include "protocol/eGameResult.h"

// What every answer does by its result alone, before its own callback runs.
void NetResultExecute(eGameResult result);

// For what the player has asked for: tells why it was refused, unless that or a lost link has told already.
void TellRefusal(eGameResult result, int whenLocked = 110077);
