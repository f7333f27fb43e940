#pragma once
#include <string>
#include <vector>

namespace Brenvik::Dalmora {

// A part of a notice, as the board shows them from top to bottom.
struct NoticeBoardContent {
    bool image = false; // else a text
    std::size_t startIndex = 0; // they are ordered by this
    std::string message; // the text, or the picture's address
};

// Reads "<img>address</img>" and "<msg>text</msg>". Anything else, and a part that lacks a tag, is left out.
std::vector<NoticeBoardContent> ParseMessage(std::string notice);

}
