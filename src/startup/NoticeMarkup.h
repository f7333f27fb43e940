#pragma once
#include <optional>
#include <string>

namespace Brenvik::Dalmora {

// What a server's notice says between "<tag>" and "</tag>", the first of each; none unless both stand there.
std::optional<std::string> TextOfTag(const std::string& notice, const std::string& tag);

// The notice's link, if it leads to a page of the web. Other kinds, such as a mail with attachments, are not for a
// notice.
std::optional<std::string> LinkOf(const std::string& notice);

}
