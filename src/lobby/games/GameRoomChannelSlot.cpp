#include "lobby/games/GameRoomChannelSlot.h"
#include "data/ResourcesManager.h"
#include "data/tables/GameModeTable.h"
#include "engine/After.h"
#include "engine/Layout.h"
#include "lobby/games/GameRoomChannelUI.h"
#include "net/AcUserInfo.h"
#include "table/BaseGameSlot.h"
#include "ui/AppEvent.h"
#include "ui/open/OpenTicketEntry.h"
#include "ui/TellPlayer.h"
#include "ui/text/ConvertNumber.h"

namespace Brenvik::Dalmora {

static Registered<GameRoomChannelSlot> const registerGameRoomChannelSlot{"GameRoomChannelSlot"};

using Tickets = std::vector<std::shared_ptr<AcNetData_ItemInfo>>;

static Tickets TicketsFor(const Channel& channel)
{
    auto items = AcUserInfo::Instance().ItemInfoList();
    std::erase_if(items, [&](auto& item) { return std::ranges::count(channel.tickets, item->_itemDataId) == 0; });
    return items;
}

static GameRoomChannelUI& List()
{
    return UIManager::Instance().GetUIWindow<GameRoomChannelUI>(eGameUI::GameRoomChannel_UI);
}

static void CloseAndReload()
{
    UIManager::Instance().CloseUI(false);
    List().RefrshSlots();
}

void GameRoomChannelSlot::Start()
{
    _joinButton->OnClick(this, [this] { Join(); });
    _itemJoinButton->OnClick(this, [this] { JoinByTicket(); });
    _infoButton->OnClick(this, [] {
        Announce(AppEvent{"IndianPoker_Lobby_Touch_Penalty_Info"});
        TellPlayer(430028);
    });
}

void GameRoomChannelSlot::SetSlot(const Channel& channel, int userCount)
{
    _channel = channel;
    if (auto const mode = Table::GameModeTable::Instance().GetData(channel.gameModeId))
        _back->sprite = ResourcesManager::Instance().GetSprite(mode->QpTownSlotImage);
    _userCount->SetText(userCount < 1000 ? std::to_string(userCount) : "999+");
    ShowLimits();
    ShowPenalty();
    ShowWayIn();
}

std::string GameRoomChannelSlot::Points(std::int64_t value, Text& text, bool dot) const
{
    auto const size = static_cast<int>(text.fontSize);
    return _channel.points == ePlayQPType::TYPE_SQP ? ConvertNumber::GetSQPNumber(value, size, dot) + "SQP"
                                                    : ConvertNumber::GetQPNumber(value, size, dot) + "QP";
}

void GameRoomChannelSlot::ShowLimits()
{
    auto const show = [](Text& text, std::int64_t value) {
        text.SetText(ConvertNumber::GetQPNumber(value, static_cast<int>(text.fontSize), false) + "QP");
    };
    show(*_minValue, _channel.minimum);
    show(*_maxValue, _channel.maximum);
    bool const isLimited = _channel.maximum > 0;
    _maxValue->Object().SetActive(isLimited);
    _noLimit->SetActive(!isLimited);
    bool const isSilver = _channel.points == ePlayQPType::TYPE_SQP;
    _iconQP->SetActive(!isSilver);
    _iconSQP->SetActive(isSilver);
    _boot->SetText(Points(_channel.boot, *_boot, false));
}

void GameRoomChannelSlot::ShowPenalty()
{
    auto const deposit = _channel.penaltyDeposit.value_or(0);
    _penalty->SetActive(_channel.penaltyDeposit.has_value());
    _noPenalty->SetActive(deposit <= 0);
    _penaltyValue->Object().SetActive(deposit > 0);
    _penaltyValue->SetText(Points(deposit, *_penaltyValue, false));
}

void GameRoomChannelSlot::ShowWayIn()
{
    bool const hasTicket = !TicketsFor(_channel).empty();
    auto const missing = _channel.minimum - AcUserInfo::User().QuovaPoint();
    bool const isOpen = hasTicket || missing <= 0;
    _itemJoinButton->Object().SetActive(hasTicket);
    _joinButton->Object().SetActive(!hasTicket && isOpen);
    _joinDisable->SetActive(!isOpen);
    _onImage->SetActive(isOpen);
    auto const size = static_cast<int>(_needValue->fontSize);
    bool const isSilver = _channel.points == ePlayQPType::TYPE_SQP; // whose decimals count
    auto const step = isSilver ? ConvertNumber::GetRevertSQP(1) : ConvertNumber::GetRevertQP(1);
    auto const enough = (missing + step - 1) / step * step;
    _needValue->SetText(
        (isSilver ? ConvertNumber::GetQPNumberSQP(enough, size) : ConvertNumber::GetQPNumber(enough, size, false))
        + "QP");
}

void GameRoomChannelSlot::Join()
{
    auto const mode = Table::GameModeTable::Instance().GetData(_channel.gameModeId);
    auto const slot = UIManager::Instance().GetGameSlot(mode->GameCategory);
    slot->gameModeId = mode->Id;
    slot->RoomQuickEnter(_channel.id, 0, {}, [] { UIManager::Instance().CloseUI(List()); }, {});
}

void GameRoomChannelSlot::JoinByTicket()
{
    auto const tickets = TicketsFor(_channel);
    TicketTable const table{_channel.gameModeId, _channel.id, CloseAndReload};
    if (tickets.empty())
        TellPlayer(110107, &List(), CloseAndReload);
    else if (tickets.size() == 1)
        UIManager::Instance().OpenUI(OpenQuovaTownFreeCare{table, tickets.front()});
    else
        UIManager::Instance().OpenUI(OpenQuovaTownFree{table, tickets});
}

}
