#pragma once
#include "data/Table.h"

enum class eVoiceType { TYPE_CHARACTER = 0, TYPE_DEALER = 1, TYPE_UFO = 2, TYPE_DURURAR = 3 };

namespace Brenvik::Dalmora::Table {

struct GameVoiceTableData {
    int Id = 0;
    std::string Name;
    int VoiceGroup = 0;
    eVoiceType VoiceType{};
    int VoiceSubType = 0; // the occasion
    std::string SoundResource;
    int VoiceRandomCount = 0; // numbered takes of the clip

    void Columns(auto& column)
    {
        column("id", Id);
        column("name", Name);
        column("voiceGroup", VoiceGroup);
        column("voiceType", VoiceType);
        column("voiceSubType", VoiceSubType);
        column("soundResouce", SoundResource);
        column("voiceRandomCount", VoiceRandomCount);
    }
};

// The lines that characters, dealers, the saucer and the mascot speak.
class GameVoiceTable final : public Table<GameVoiceTable, GameVoiceTableData> {
public:
    Rows GetGroupList(int groupid) const { return Where(&GameVoiceTableData::VoiceGroup, groupid); }
};

}
