/*
 * Turns a card into the index of its image.
 */
#include "protocol/records/RoomRecords.h"

int AcNetData_CardInfo::CardIndex() const
{
    constexpr int ace = 14;
    // A shape value of 3 gives 0 here, so that suit's ace is 0, its two is 1 and its king 0 + 13 -
    // 1 = 12; shape value 2 starts at 13.
    int const suit = (3 - static_cast<int>(_shapeType)) * 13;
    return _number == ace ? suit : suit + _number - 1;
}
