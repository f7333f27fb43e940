#pragma once
#include "engine/controls/Text.h"
#include "protocol/records/RoomRecords.h"

namespace Brenvik::Dalmora {

// How much more points a table gives than others: an event of the table's own.
class QPBoost final : public Component {
public:
    void SetQPBoost(float value, eRoomOpenType openType); // private tables have none

private:
    Field<Text> _value{this, "_value"};
};

}
