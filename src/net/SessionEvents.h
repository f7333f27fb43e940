#pragma once

// What the floors above hear of the session: see engine/After.h.

struct LinkLost { }; // and the player is to be logged in again in silence
struct ForcedOut { }; // the player has to leave: a login under way ends
struct LoggedOut { }; // and the next login begins anew
struct LogOutWanted { }; // there is no other way on
struct LoginAnswered { }; // what the lobby has to know is there
struct BelongingsChanged { }; // items have come or gone, or there are more or fewer of them
