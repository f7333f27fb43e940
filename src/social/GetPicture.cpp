#include "social/GetPicture.h"
#include "engine/device/Sharing.h"
#include <tuple>

namespace Brenvik::Dalmora {

std::filesystem::path GetPicture::GetLastPicturePath(const std::string& album)
{
    // The clock of files is coarse: of two that are as old, the one with the higher number came later.
    auto const age = [](const std::filesystem::path& path) {
        auto const name = path.filename().string();
        return std::tuple{std::filesystem::last_write_time(path), name.size(), name};
    };
    std::filesystem::path newest;
    std::error_code missing;
    for (auto& file : std::filesystem::directory_iterator{Sharing::Instance().MediaPath(album), missing})
        if (file.path().extension() == ".png" && (newest.empty() || age(file.path()) > age(newest)))
            newest = file.path();
    return newest;
}

}
