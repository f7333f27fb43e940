/*
 * Shows a table's boost as a percentage, so 0.25 reads 25%, and hides the whole object when there
 * is none.
 */
#include "account_view/QPBoost.h"
#include "engine/Layout.h"
#include "foundation/Format.h"

namespace Brenvik::Dalmora {

static Registered<QPBoost> const registerQPBoost{"QPBoost"};

void QPBoost::SetQPBoost(float value, eRoomOpenType openType)
{
    bool const hasBoost = value > 0 && openType != eRoomOpenType::TYPE_PRIVATE;
    if (hasBoost)
        _value->SetText(Orvo::Format("{0:0%}", value));
    Object().SetActive(hasBoost);
}

}
