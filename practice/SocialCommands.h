#pragma once
#include "practice/PracticeServer.h"
#include <iosfwd>

namespace practice {

// What can be typed about friends and post. All who are logged in get it. It gives what there is to say, and throws
// what is wrong.
std::string RunSocialCommand(PracticeServer& server, std::istream& words);

}
