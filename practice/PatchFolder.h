#pragma once
#include <filesystem>

// Writes what the patch server serves. Each folder in `bundles` becomes a bundle of its name; a file "needs" in it
// names the bundles that it needs, one a line, and is not packed itself. The same content gives the same bytes, and
// other content another version. Throws, naming the file.
void WritePatchFolder(const std::filesystem::path& bundles, const std::filesystem::path& patch);
