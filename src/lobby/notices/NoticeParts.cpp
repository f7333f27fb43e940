#include "lobby/notices/NoticeParts.h"
#include <algorithm>

namespace Brenvik::Dalmora {

// Takes the tags out and leaves what stands between them, so that later parts are counted from there.
static void TakeParts(std::string& notice, const std::string& tag, bool image, std::vector<NoticeBoardContent>& parts)
{
    auto const open = "<" + tag + ">", close = "</" + tag + ">";
    for (;;) {
        auto const start = notice.find(open), end = notice.find(close);
        if (start == notice.npos || end == notice.npos)
            return;
        if (end < start) { // it closes nothing
            notice.erase(end, close.size());
            continue;
        }
        auto const from = start + open.size();
        parts.push_back({image, start, notice.substr(from, end - from)});
        notice.erase(end, close.size()).erase(start, open.size());
    }
}

std::vector<NoticeBoardContent> ParseMessage(std::string notice)
{
    std::vector<NoticeBoardContent> parts;
    TakeParts(notice, "img", true, parts);
    TakeParts(notice, "msg", false, parts);
    std::ranges::stable_sort(parts, {}, &NoticeBoardContent::startIndex);
    return parts;
}

}
