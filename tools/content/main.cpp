// pack_content BUNDLES PATCH: packs each folder in BUNDLES for the patch server, which serves PATCH.
#include "practice/PatchFolder.h"
#include <iostream>

int main(int count, char** arguments)
try {
    if (count != 3) {
        std::cerr << "usage: pack_content BUNDLES PATCH\n";
        return 2;
    }
    WritePatchFolder(arguments[1], arguments[2]);
} catch (const std::exception& error) {
    std::cerr << error.what() << '\n';
    return 1;
}
