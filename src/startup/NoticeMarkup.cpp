/*
 * Cuts the text of a tag out of a notice by plain search, and builds the link on top of that.
 */
#include "startup/NoticeMarkup.h"

namespace Brenvik::Dalmora {

std::optional<std::string> TextOfTag(const std::string& notice, const std::string& tag)
{
    auto const open = "<" + tag + ">";
    auto const start = notice.find(open), end = notice.find("</" + tag + ">");
    if (start == notice.npos || end == notice.npos || end < start)
        return std::nullopt;
    // For "<msg>Hi</msg>" start is 0, from is 5 and end is 7, which gives "Hi".
    auto const from = start + open.size();
    return notice.substr(from, end - from);
}

std::optional<std::string> LinkOf(const std::string& notice)
{
    auto const link = TextOfTag(notice, "http");
    bool const isOfTheWeb = link && (link->starts_with("https://") || link->starts_with("http://"));
    return isOfTheWeb ? link : std::nullopt;
}

}
