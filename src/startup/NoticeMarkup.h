#pragma once
#include <optional>
#include <string>

namespace Brenvik::Dalmora {

// What a server's notice says between "<tag>" and "</tag>", the first of each; none unless both stand there.
std::optional<std::string> TextOfTag(const std::string& notice, const std::string& tag);

}
