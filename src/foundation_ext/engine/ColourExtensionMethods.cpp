/*
 * Finds the colours of a material by name or by number. IdOfColour turns a name into its index in
 * one table, and ColourOf uses that index to reach the member.
 */
#include "foundation_ext/engine/ColourExtensionMethods.h"
#include "foundation/Errors.h"
#include <string>

namespace Orvo::ExtensionMethods::Engine {

namespace {
struct ColourProperty {
    std::string_view name;
    Colour Material::*colour;
};
// The position of an entry is its id, so reordering the entries changes the ids that callers may
// have kept.
constexpr ColourProperty colourProperties[] = {{"colour", &Material::colour}};
}

int IdOfColour(std::string_view propertyName)
{
    for (int id = 0; id < static_cast<int>(std::size(colourProperties)); ++id)
        if (colourProperties[id].name == propertyName)
            return id;
    throw KeyNotFoundError("materials have no colour named " + std::string{propertyName});
}

MaterialColour ColourOf(Material& mat, int nameID)
{
    if (nameID < 0 || nameID >= static_cast<int>(std::size(colourProperties)))
        throw KeyNotFoundError("materials have no colour of this id");
    // Refers to the colour inside mat, so writes change the material and mat has to outlive the
    // result.
    return {mat.*colourProperties[nameID].colour};
}

}
