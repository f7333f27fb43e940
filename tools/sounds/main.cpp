#include "Recipes.h"
#include <iostream>

// sounds FOLDER: writes every effect of the game as a WAV file.
int main(int count, char** arguments)
try {
    if (count != 2) {
        std::cerr << "usage: sounds FOLDER\n";
        return 2;
    }
    std::filesystem::path const folder = arguments[1];
    std::filesystem::create_directories(folder);
    for (auto const& recipes : {TableSounds(), RewardSounds()})
        for (auto const& recipe : recipes) {
            StartRandom(static_cast<unsigned>(&recipe - recipes.data()));
            recipe.make().Loudest(recipe.loudness).WriteWav(folder / (std::string{recipe.name} + ".wav"));
        }
} catch (const std::exception& fault) {
    std::cerr << fault.what() << '\n';
    return 1;
}
