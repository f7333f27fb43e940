/*
 * Describes the sounds by kind and resource, and gives the resource name for an id.
 */
#pragma once
#include "data/Table.h"

enum class eSoundType { TYPE_EFFECT = 0, TYPE_VOICE = 1, TYPE_DEALER = 2 };

namespace Brenvik::Dalmora::Table {

struct GameSoundTableData {
    int Id = 0;
    std::string Name;
    eSoundType SoundType{};
    std::string SoundResource;

    void Columns(auto& column)
    {
        column("id", Id);
        column("name", Name);
        column("soundType", SoundType);
        column("soundResource", SoundResource);
    }
};

class GameSoundTable final : public Table<GameSoundTable, GameSoundTableData> {
public:
    // A row whose SoundResource is empty gives the same result as a missing one.
    std::string GetSoundPath(int id) const; // the clip's exact name, empty for an id without a row
};

}
