/*
 * Describes the kinds of post, with their sender, text, period and label, and finds a kind by its
 * ePostSendType.
 */
#pragma once
#include "data/Table.h"
#include "protocol/records/SocialRecords.h"

namespace Brenvik::Dalmora::Table {

struct GamePostTableData {
    int Id = 0;
    std::string Name;
    ePostSendType PostSendType{};
    int SenderNameId = 0;
    int DescId = 0;
    ePostPeriodType PeriodType{};
    int PeriodTime = 0;
    Colour LabelColor;
    std::string LabelImage;

    void Columns(auto& column)
    {
        column("id", Id);
        column("name", Name);
        column("postSendType", PostSendType);
        column("senderNameId", SenderNameId);
        column("descId", DescId);
        column("periodType", PeriodType);
        column("periodTime", PeriodTime);
        column("labelColor", LabelColor);
        column("labelImage", LabelImage);
    }
};

// The kinds of post: who it is from, and how its label looks.
class GamePostTable final : public Table<GamePostTable, GamePostTableData> {
public:
    using Table::GetData;
    // Null for a type without a row, so test the result before reading a label or sender from it.
    // If several rows share a type, the first is given.
    const GamePostTableData* GetData(ePostSendType type) const { return First(&GamePostTableData::PostSendType, type); }
};

}
