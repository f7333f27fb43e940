#pragma once
#include "data/LoadOrder.h"
#include <fstream>
#include <sstream>

// Reads the tables from the files that the content build packs.
inline std::optional<std::string> TextInFolder(const std::string& name)
{
    std::ifstream file{SOURCE_FOLDER "/content/tables/" + name + ".csv", std::ios::binary};
    std::ostringstream text;
    text << file.rdbuf();
    return file ? std::optional{text.str()} : std::nullopt;
}
