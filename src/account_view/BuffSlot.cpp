/*
 * Fills the slot with one buff's value and icon and, if the buff is limited in time, counts down
 * to its end.
 */
#include "account_view/BuffSlot.h"
#include "data/ResourcesManager.h"
#include "engine/Layout.h"
#include "foundation/Format.h"
#include "net/AcUserInfo.h"

namespace Brenvik::Dalmora {

static Registered<BuffSlot> const registerBuffSlot{"BuffSlot"};

void BuffSlot::SetSlot(const std::shared_ptr<AcNetData_BuffInfo>& info, Callback<> ended)
{
    // Used without a check, so the buff must be in the table; BuffPanel passes only such buffs.
    auto const row = Table::BuffBaseTable::Instance().GetData(info->_buffDataId);
    this->info = info;
    _value->SetText(Orvo::Format("+{0:0%}", row->BuffValue));
    _icon->sprite = ResourcesManager::Instance().GetSprite(row->BuffIconImage);
    Object().SetActive(true);
    auto const left = static_cast<float>(info->_endDateTime - AcUserInfo::ServerDateTime()) / 1000;
    bool const isTimed = row->DurationType == eBuffDurationType::TYPE_LIMITED;
    _textTimer->Object().SetActive(isTimed);
    // A buff already over starts no timer, so the callback is not handed on either.
    if (isTimed && left > 0)
        _textTimer->SetTimer(left, ended);
}

}
