#pragma once
#include <filesystem>
#include <string>

namespace Brenvik::Dalmora {

struct GetPicture {
    static std::filesystem::path GetLastPicturePath(const std::string& album); // the newest; empty if there is none
};

}
