#pragma once
#include <string>

namespace practice {

// What somebody has written, without what is too much for a line. No character is cut in two.
inline std::string ChatLine(const std::string& text)
{
    constexpr int mostCharacters = 1000;
    int characters = 0;
    for (std::size_t at = 0; at < text.size(); ++at)
        if ((text[at] & 0xC0) != 0x80 && ++characters > mostCharacters)
            return text.substr(0, at);
    return text;
}

}
