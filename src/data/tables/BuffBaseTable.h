#pragma once
#include "data/Table.h"

enum class eBuffType { TYPE_NONE = 0, TYPE_BETTINGREWARDQUOVAPOINTBOOST = 1 };
// What a second boost of a kind that already runs does.
enum class eBuffDataDuplicateType { TYPE_NONE = 0, TYPE_EXTENDTIME = 1, TYPE_OVERWRITETIME = 2 };
enum class eBuffDurationType { TYPE_NOLIMITED = 0, TYPE_LIMITED = 1 };

namespace Brenvik::Dalmora::Table {

struct BuffBaseTableData {
    int Id = 0;
    std::string Name;
    int BuffDescId = 0;
    eBuffType BuffType{};
    eBuffDataDuplicateType DataDuplicateType{};
    float BuffValue = 0;
    eBuffDurationType DurationType{};
    int DurationMinute = 0;
    int GroupNumberList = 0;
    std::string BuffIconImage;
    std::vector<int> ApplyGameModeDataIdList; // empty for no mode at all
    bool ApplyPrivateMode = false;

    void Columns(auto& column)
    {
        column("id", Id);
        column("name", Name);
        column("buffDescId", BuffDescId);
        column("buffType", BuffType);
        column("dataDuplicateType", DataDuplicateType);
        column("buffValue", BuffValue);
        column("durationType", DurationType);
        column("durationMinute", DurationMinute);
        column("groupNumberList", GroupNumberList);
        column("buffIconImage", BuffIconImage);
        column("applyGameModeDataIdList", ApplyGameModeDataIdList);
        column("applyPrivateMode", ApplyPrivateMode);
    }
};

// The boosts that an item or the server can grant.
class BuffBaseTable final : public Table<BuffBaseTable, BuffBaseTableData> { };

}
