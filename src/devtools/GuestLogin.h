#pragma once
#include "net/AcNetFacade.h"

// Logs in as this device's guest, who is created first if need be, unless somebody is logged in already. It is not the
// login of the game: if the link is lost, neither boxes nor a silent login follow.
void LogInAsGuest(ResultCallback callback);
