/*
 * Describes the emoticons with their targets, animations and prices, and keeps them sorted. Derive
 * hands SortOrder to KeepOrdered, so the getters need no sort of their own. datas and GetDataList
 * give the same rows, while GetDatas narrows them to one target.
 */
#pragma once
#include "data/Table.h"

// TYPE_ALL is 0, so a row whose target was never set counts as one for everybody and passes every
// filter of GetDatas.
enum class eEmoticonUseTargetType { TYPE_ALL = 0, TYPE_TARGET = 1, TYPE_ME = 2 };
enum class eEmoticonType {
    TYPE_CLEAR = 0,
    TYPE_NORMAL = 1,
    TYPE_HEADCHANGE = 2,
    TYPE_FIRE = 3,
    TYPE_FLAG = 4,
    TYPE_TABLEACTION = 5,
    TYPE_DIRECTINGEFFECT = 6,
    TYPE_ALARMACTION = 7,
};

namespace Brenvik::Dalmora::Table {

struct GameEmoticonTableData {
    int Id = 0;
    eEmoticonUseTargetType UseTarget{};
    eEmoticonType EmoticonType{};
    int SortOrder = 0;
    std::string EmoticonPrefab;
    std::string MyAni;
    std::string TargetAni;
    std::string TargetEffect;
    // Both prices have 64 bits, so they can go beyond 2147483647, the limit of a 32-bit int.
    std::int64_t EmoticonPrice = 0; // chips
    std::int64_t EmoticonQPPrice = 0;
    std::string EmoticonIcon;
    bool UfoBeamUseType = false;
    int VoiceChangeGroup = 0; // how a masked player sounds

    void Columns(auto& column)
    {
        column("id", Id);
        column("useTarget", UseTarget);
        column("emoticonType", EmoticonType);
        column("sortOrder", SortOrder);
        column("emoticonPrefab", EmoticonPrefab);
        column("myAni", MyAni);
        column("targetAni", TargetAni);
        column("targetEffect", TargetEffect);
        column("emoticonPrice", EmoticonPrice);
        column("emoticonQPPrice", EmoticonQPPrice);
        column("emoticonIcon", EmoticonIcon);
        column("ufoBeamUseType", UfoBeamUseType);
        column("voiceChangeGroup", VoiceChangeGroup);
    }
};

// What players throw at each other, ordered as the emoticon bar shows it.
class GameEmoticonTable final : public Table<GameEmoticonTable, GameEmoticonTableData> {
public:
    Rows datas() const { return All(); }
    Rows GetDataList() const { return All(); }
    Rows GetDatas(eEmoticonUseTargetType type) const; // those for everybody too

private:
    // Without this the getters would give the rows in an order that ignores SortOrder.
    void Derive() override { KeepOrdered(&GameEmoticonTableData::SortOrder); }
};

}
