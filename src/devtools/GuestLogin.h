#pragma once
#include "net/AcNetFacade.h"

// Logs in as the guest of this id, who is made if there is none. Only the session takes part, so a lost link brings up
// neither the game's boxes nor its silent login.
void LogInAsGuest(const std::string& id, const ResultCallback& callback);
