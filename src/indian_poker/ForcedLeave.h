#pragma once
#include "engine/Handlers.h"
#include "protocol/game/RoomEntry.h"

namespace Brenvik::Dalmora {

// The servers have taken the player from a points table: shows the mode's channels, and over them why, and what the
// stay has brought. `endTable` runs when these windows are open, or the lobby would open something of its own before.
void ShowForcedLeave(const protocol::frontend::game::AcNetData_SCNotify_RoomForceLeave& notice, int gameModeId,
    const Callback<>& endTable);

}
