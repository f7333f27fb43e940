#pragma once
#include "practice/PracticeServer.h"
#include <iosfwd>

namespace practice {

// Puts what happens in the lobby in place on purpose: "lobby" on the console lists the commands. Gives what there is to
// say about it; what makes no sense throws std::invalid_argument.
std::string RunLobbyCommand(PracticeServer& server, std::istream& words);

}
