#include "lobby/QuitEventInfo.h"
#include "startup/NoticeMarkup.h"

namespace Brenvik::Dalmora {

std::string QuitEventInfo::Set(const std::string& message)
{
    url = LinkOf(message).value_or(url);
    return TextOfTag(message, "img").value_or("");
}

}
