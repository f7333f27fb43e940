/*
 * Takes the highest advert level from the rows, and throws std::invalid_argument if there are
 * none, before maxLevel is touched.
 */
#include "data/tables/GameAdRewardTable.h"

namespace Brenvik::Dalmora::Table {

void GameAdRewardTable::Derive()
{
    if (Count() == 0)
        throw std::invalid_argument("an advert reward table needs a level");
    maxLevel = Highest(&GameAdRewardTableData::AdLevel);
}

}
