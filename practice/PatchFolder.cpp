/*
 * Packs each source folder into a bundle, lists the bundles with their hashes and needs in a
 * manifest, and takes a version number from the manifest's own hash. The order matters: the
 * manifest needs the finished bundles, and the version needs the finished manifest.
 */
#include "practice/PatchFolder.h"
#include "engine/Bundle.h"
#include "engine/Storage.h"
#include <set>
#include <sstream>

namespace fs = std::filesystem;

static std::string Read(const fs::path& file)
{
    std::string content;
    if (!ReadWhole(file, content))
        throw std::runtime_error("cannot read " + file.string());
    return content;
}

static void Write(const fs::path& file, const std::string& content)
{
    if (!WriteWhole(file, content))
        throw std::runtime_error("cannot write " + file.string());
}

static Bundle::Assets FilesIn(const fs::path& folder)
{
    Bundle::Assets assets;
    for (auto& file : fs::recursive_directory_iterator{folder, fs::directory_options::follow_directory_symlink})
        if (file.is_regular_file())
            assets[file.path().lexically_relative(folder).generic_string()] = Read(file.path());
    return assets;
}

static std::vector<std::string> Lines(const std::string& text)
{
    std::istringstream lines{text};
    std::vector<std::string> all;
    for (std::string line; std::getline(lines, line);)
        all.push_back(line);
    return all;
}

static BundleManifest::Entry PackBundle(const fs::path& folder, const fs::path& to)
{
    auto assets = FilesIn(folder);
    // Takes the entry out before packing. Only a file at the top of the folder has this key;
    // without one, the handle is empty and the bundle needs nothing.
    auto const needs = assets.extract("needs");
    auto const content = Bundle::Pack(assets);
    Write(to / folder.filename(), content);
    return {folder.filename(), Bundle::FromBytes(content)->Hash(), needs ? Lines(needs.mapped()) : Lines("")};
}

void WritePatchFolder(const fs::path& bundles, const fs::path& patch)
{
    auto const folder = patch / "Android";
    BundleManifest manifest;
    // A directory is listed in no particular order. The set sorts the paths, so that the
    // manifest's bytes do not depend on it.
    for (auto& bundle : std::set<fs::path>{fs::directory_iterator{bundles}, {}})
        manifest.entries.push_back(PackBundle(bundle, folder));
    auto const content = manifest.Pack();
    Write(folder / "Android", content);
    auto const hash = Bundle::FromBytes(content)->Hash().bytes;
    // The first three bytes of the hash as one number: 1, 2, 3 give 65536 + 512 + 3 = 66051.
    Write(folder / "version.txt", std::to_string(hash[0] << 16 | hash[1] << 8 | hash[2]));
}
