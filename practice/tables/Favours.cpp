#include "data/tables/GameEmoticonTable.h"
#include "practice/ChatLine.h"
#include "practice/tables/Table.h"
#include "protocol/game/RoomState.h"
#include "protocol/game/Talk.h"

using namespace protocol::frontend::game;
using namespace Brenvik::Dalmora::Table;
using enum eGameResult;

namespace practice {

eGameResult Table::Talk(int seat, const std::string& text)
{
    if (seat < 0 || text.empty())
        return RESULT_FAIL;
    AcNetData_SCNotify_RoomTalk notice;
    notice._talkInfo._userUId = _seats[seat].player.shown._uId;
    notice._talkInfo._talkStr = ChatLine(text);
    Tell(notice);
    return RESULT_OK;
}

eGameResult Table::TipDealer(int seat)
{
    if (seat < 0)
        return RESULT_FAIL;
    if (Balance(seat) < GetRules().dealerTip)
        return LackOfBalance();
    _seats[seat].player.purse->Add(-GetRules().dealerTip);
    house += GetRules().dealerTip;
    AcNetData_SCNotify_DealerTip notice;
    notice._slotNumber = static_cast<std::uint8_t>(seat);
    notice._userSafeChip = Balance(seat);
    Tell(notice);
    return RESULT_OK;
}

// As the emoticon list shows it.
static std::int64_t PriceOf(const GameEmoticonTableData& emoticon, const Rules& rules)
{
    auto const price = rules.isForPoints ? emoticon.EmoticonQPPrice : emoticon.EmoticonPrice;
    auto const more = static_cast<std::int64_t>(static_cast<double>(price) * rules.emoticonPriceMultiple);
    return rules.isForPoints ? more : price + more;
}

static bool IsFor(eEmoticonUseTargetType target, bool isOwnSeat)
{
    return target == eEmoticonUseTargetType::TYPE_ALL || (target == eEmoticonUseTargetType::TYPE_ME) == isOwnSeat;
}

eGameResult Table::Throw(int seat, int target, int emoticonId)
{
    auto const emoticon = GameEmoticonTable::Instance().GetData(emoticonId);
    if (seat < 0 || target < 0 || target >= SeatCount() || !IsTaken(target) || !emoticon
        || !IsFor(emoticon->UseTarget, seat == target))
        return RESULT_FAIL;
    auto const price = PriceOf(*emoticon, GetRules());
    if (Balance(seat) < price)
        return LackOfBalance();
    _seats[seat].player.purse->Add(-price);
    house += price;
    auto& worn = _seats[target].info._emoticonList;
    if (emoticon->EmoticonType == eEmoticonType::TYPE_CLEAR)
        worn.clear();
    else if (std::ranges::find(worn, emoticonId) == worn.end())
        worn.push_back(emoticonId);
    AcNetData_SCNotify_Animation notice;
    notice._animationId = emoticonId;
    notice._srcSlotNumber = static_cast<std::uint8_t>(seat);
    notice._dstSlotNumber = static_cast<std::uint8_t>(target);
    notice._userSafeChip = Balance(seat);
    Tell(notice);
    return RESULT_OK;
}

void Table::MakePrivate(std::int64_t masterUid, bool picksBoot)
{
    _room._roomOpenType = eRoomOpenType::TYPE_PRIVATE;
    _room._privateRoomPlayState = ePrivateRoomPlayState::STATE_STOP;
    _room._masterUserUId = masterUid;
    _room._autoBootChip = picksBoot;
}

void Table::SetMaster(std::int64_t userUid)
{
    _room._masterUserUId = userUid;
    AcNetData_SCNotify_RoomMasterChange notice;
    notice._masterUserUId = userUid;
    Tell(notice);
}

eGameResult Table::SetPlayState(ePrivateRoomPlayState state)
{
    if (_room._roomOpenType != eRoomOpenType::TYPE_PRIVATE || state > ePrivateRoomPlayState::STATE_PLAY)
        return RESULT_FAIL;
    _room._privateRoomPlayState = state;
    AcNetData_SCNotify_RoomPrivatePlayStateChange notice;
    notice._privateRoomPlayState = state;
    Tell(notice);
    return RESULT_OK;
}

}
