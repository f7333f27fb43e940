/*
 * Looks a sound up by its id and returns a copy of its resource name.
 */
#include "data/tables/GameSoundTable.h"

namespace Brenvik::Dalmora::Table {

std::string GameSoundTable::GetSoundPath(int id) const
{
    auto const sound = GetData(id);
    return sound ? sound->SoundResource : "";
}

}
