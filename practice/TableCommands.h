#pragma once
#include "practice/PracticeServer.h"
#include <iosfwd>

namespace practice {

// What can be typed about the tables, to bring any situation about on purpose: "help" tells. It gives what there is to
// say, and throws what is wrong.
std::string RunTableCommand(PracticeServer& server, std::istream& words);

}
