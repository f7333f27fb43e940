/*
 * Selects the emoticons for one kind of target.
 */
#include "data/tables/GameEmoticonTable.h"

namespace Brenvik::Dalmora::Table {

GameEmoticonTable::Rows GameEmoticonTable::GetDatas(eEmoticonUseTargetType type) const
{
    // TYPE_ME gives the rows of TYPE_ME and TYPE_ALL; TYPE_ALL gives those of TYPE_ALL alone.
    return Where([=](auto& emoticon) {
        return emoticon.UseTarget == type || emoticon.UseTarget == eEmoticonUseTargetType::TYPE_ALL;
    });
}

}
