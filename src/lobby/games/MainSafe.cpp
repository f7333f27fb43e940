#include "lobby/games/MainSafe.h"
#include "data/tables/GameConfigTable.h"
#include "net/AcUserInfo.h"

namespace Brenvik::Dalmora {

std::int64_t ChipsInMainSafe()
{
    for (auto& safe : AcUserInfo::User()._safeInfoList)
        if (safe._number == 0)
            return safe.Chip();
    return 0;
}

std::int64_t MinimumBuyIn()
{
    return static_cast<std::int64_t>(Table::GameConfigTable::Instance().GetConfigValue(eConfigType::TYPE_MINBUYIN));
}

}
