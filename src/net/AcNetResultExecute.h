#pragma once
#include "protocol/eGameResult.h"

// What every answer does by its result alone, before its own callback runs.
void NetResultExecute(eGameResult result);

// What the player has asked for. It gives the words for a refusal without a known reason, and for an answer that never
// comes: whoever has paid, sold or deleted something then is told where to look, never to try again.
enum class Wish { See, Enter, Send, Save, Name, Buy, PayInStore, Exchange, Register, Play, Collect, Use, Remove };

// Tells what was refused, or why, unless that has been told already. If it was the link that failed, the player hears
// of what may have been done once the silent login is through.
void TellRefusal(eGameResult result, Wish wish, int whenLocked = 110077);
