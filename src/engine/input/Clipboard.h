#pragma once
#include <string>

// The window system's, or one of our own where there is none.
std::string ReadClipboard();
void WriteClipboard(const std::string& text);
