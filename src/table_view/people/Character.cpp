/*
 * Plays what a seat does at the table on its 3D body: bets, tips, results and idling. A bet runs
 * from StartBet into the routine IBet, which picks a motion and a voice line and then has BetChip
 * take chips from the pool. Chips for the hand wait in _held until the motion event OnChip shows
 * them, and leaving a betting state sends them off. Awake must run before Init, which already
 * needs Rig(); Init must run before whatever reads the seat, the room or the places. Reset undoes
 * all of it and removes the component from the body.
 */
#include "table_view/people/Character.h"
#include "data/tables/GameEmoticonTable.h"
#include "data/tables/GameRoomTable.h"
#include "data/tables/GameSoundTable.h"
#include "engine/Chance.h"
#include "net/AcUserInfo.h"
#include "table/Room.h"
#include "table/RoomInfo.h"
#include "table_view/ObjectPoolManager.h"
#include "ui/sound/UISoundManager.h"
#include "ui/text/ConvertNumber.h"

namespace Brenvik::Dalmora {

static constexpr const char* betStates[] = {"Betting", "ShowBetting", "AllIn"};

void Character::Awake()
{
    _characterSetting = Object().Get<CharacterSetting>();
    auto& motions = Rig().Motions();
    motions.speed = Chance::Between(0.9f, 1.1f); // nobody breathes in step
    motions.On("OnChip", this, [this] { OnChip(); });
    motions.On("IdleState", this, [this] { IdleState(); });
    // The chips are let go by the end of the state, not by an event in the clip. A betting state
    // missing from betStates would leave its chips waiting in _held.
    for (auto const* state : betStates)
        motions.At(state).leave.Add(this, [this] { LetGoChips(); });
}

void Character::Init(Player& player, RoomInfo& view, ObjectTransform& places)
{
    this->player = &player;
    room = player.room;
    roomInfo = &view;
    _places = &places;
    // RemoveEvent takes the same three tables out again; a table merged here must be added there
    // too.
    MergeHandlers(player.playerStateHandlers, playerStateHandlers);
    MergeHandlers(player.roomSlotStateHandler, roomSlotStateHandler);
    MergeHandlers(view.roomStateHandlers, roomStateHandlers);
    player.doDealerTip.Add(this, [this](std::int64_t balance) { DealerTip(balance); });
    // CardSee is virtual: a derived class reacts here with its override, while the one of this
    // class does nothing.
    player.doCardOpen.Add(this, [this] { CardSee(); });
    // Without a place for the seat, or without an object from the pool, privateChips stays empty.
    // That is allowed, and later uses check it.
    if (auto const* const seat = Places())
        if (auto const chips =
                ObjectPoolManager::Instance().GetObject("PrivateChips", seat->Object(), *seat->_privateChipPos))
            privateChips = chips->Get<PrivateChips>();
    if (privateChips)
        privateChips->SetChipMateria(room->gamePlayGoodsType);
    RefreshPrivateChips();
    // The own avatar is dressed from the user's own equipment, which has another type and so its
    // own overload. If that is not there, the seat's simple list serves as for other players, but
    // IsOwn() still makes the body the main one.
    if (auto const* const own = IsOwn() ? AcUserInfo::Instance().ItemEquipInfo() : nullptr)
        Rig().Init(true, own->_itemEquipDic);
    else
        Rig().Init(IsOwn(), Seat()._userInfo._itemEquipSimpleInfo._itemEquipDic);
    StartRoutine(SetEmoticon());
}

bool Character::IsOwn() const { return Seat()._userInfo._uId == AcUserInfo::User()._uId; }

// Shows the seat's balance as it is at this moment and adds up nothing itself. So it is called
// wherever the piles should change: when thrown chips come into sight, when chips leave the piles
// directly, and on a win.
void Character::RefreshPrivateChips()
{
    if (privateChips)
        privateChips->Init(ConvertNumber::GetBalaceIntiger(room->gamePlayGoodsType, Seat()._userInfo._balance));
}

// A tip takes the same way as a bet, as a notice of TYPE_NONE: that gives the "Betting" motion and
// no voice. The amount thrown comes from the stakes of the room, not from the argument, which is
// the player's balance. Without a row for the stakes nothing is thrown.
void Character::DealerTip(std::int64_t balance)
{
    auto const* const stakes = Table::GameRoomTable::Instance().GetData(room->roomInfo->_netData_room->_roomDataId);
    if (!stakes)
        return;
    game::AcNetData_SCNotify_Betting tip;
    tip._bettingType = eBettingType::TYPE_NONE;
    tip._bettingBalance = stakes->DealerTip;
    tip._bettingUserBalance = balance;
    StartBet(tip);
}

namespace {
struct Act {
    // Null means that no motion belongs to the bet; BetChip then takes the chips from the piles.
    const char* trigger = nullptr;
    // Empty braces give 0, which is TYPE_NONE, so an act without a named voice is silent.
    eVoiceCharacterType voice{};
};
}

eVoiceCharacterType Character::RaiseVoice() const
{
    return Seat()._cardSee ? eVoiceCharacterType::TYPE_CHAAL_D : eVoiceCharacterType::TYPE_BLIND_D;
}

// Only the voice depends on seen, never the trigger. TYPE_CALL gives "Betting" with TYPE_CHAAL for
// a seat that has seen its cards and "Betting" with TYPE_BLIND for one that has not.
static Act ActOf(eBettingType type, bool seen)
{
    using enum eVoiceCharacterType;
    switch (type) {
    case eBettingType::TYPE_NONE:
    case eBettingType::TYPE_ANTE:
        return {"Betting"};
    case eBettingType::TYPE_CALL:
        return {"Betting", seen ? TYPE_CHAAL : TYPE_BLIND};
    case eBettingType::TYPE_RAISE:
        return {"Betting"}; // see RaiseVoice
    case eBettingType::TYPE_SIDESHOW:
        return {"ShowBetting", TYPE_SIDESHOW};
    case eBettingType::TYPE_SHOW:
        return {"ShowBetting", TYPE_SHOW};
    case eBettingType::TYPE_ALLINPOTLIMIT:
    case eBettingType::TYPE_ALLIN:
        return {"ShowBetting", TYPE_ALLIN};
    case eBettingType::TYPE_ALLINACCEPT:
        return {"AllIn"};
    default:
        return {};
    }
}

// The notice is taken by value because the routine can outlive its caller: DealerTip passes a
// local one, and an ante waits before it is read again.
Routine Character::IBet(game::AcNetData_SCNotify_Betting notice)
{
    if (notice._bettingType == eBettingType::TYPE_ANTE)
        co_await Seconds{Chance::Between(0, LongestAnteDelay())};
    auto [trigger, voice] = ActOf(notice._bettingType, Seat()._cardSee);
    if (notice._bettingType == eBettingType::TYPE_RAISE)
        voice = RaiseVoice();
    if (voice != eVoiceCharacterType::TYPE_NONE)
        Rig().PlayVoice(voice);
    if (trigger)
        Rig().Motions().SetTrigger(trigger);
    BetChip(notice._bettingBalance, notice._bettingType);
}

// The hand takes them, and shows them when its motion has begun. Where no motion follows, or the arm is busy, they come
// from the piles beside the player.
void Character::BetChip(std::int64_t value, eBettingType type)
{
    auto const* const seat = Places();
    if (!seat)
        return;
    // The state is compared with the betting motions themselves. A call that comes while
    // "ShowBetting" still runs goes to the piles below; the same call out of an idle state goes to
    // the hand.
    bool const isBusy = std::ranges::find(betStates, Rig().Motions().State()) != std::end(betStates);
    // False will do for seen, as just the trigger is asked for.
    if (!isBusy && ActOf(type, false).trigger) {
        if (auto const chips = TakeChips(Rig().Hand(), value, type, &Rig().Hand()))
            _held.push_back(chips);
        return;
    }
    // No OnChip belongs to these chips, so the piles are brought up to date here and the chips set
    // off at once.
    RefreshPrivateChips();
    if (auto const chips = TakeChips(*seat->_privateChipPos, value, type, nullptr))
        chips->MoveBet(true);
}

// Gives an empty reference if the pool has no object or the object has no BetChips. Places() is
// used unchecked, so the caller must have made sure of it, as BetChip does.
Ref<BetChips> Character::TakeChips(
    const SceneObject& from, std::int64_t value, eBettingType type, Ref<SceneObject> hand) const
{
    auto const object = ObjectPoolManager::Instance().GetObject("Chips", from, {1, 1, 1});
    auto* const chips = object ? object->Get<BetChips>() : nullptr;
    if (!chips)
        return {};
    object->rotation = {};
    chips->InitChip(*_places, value, *Places()->_betPos, type, hand);
    chips->SetChipMateria(room->gamePlayGoodsType);
    return chips;
}

void Character::OnChip()
{
    RefreshPrivateChips();
    for (auto const& chips : _held)
        chips->SetVisible(true);
}

void Character::LetGoChips()
{
    // The list is emptied before the loop, so the same chips cannot be sent off twice; leaving a
    // state with nothing held does nothing.
    for (auto const& chips : std::exchange(_held, {}))
        if (chips)
            chips->MoveBet(true);
}

void Character::IdleState()
{
    auto& motions = Rig().Motions();
    // A trigger left over from before would otherwise still start its motion out of idling.
    motions.ResetTriggers();
    if (player && player->currentPlayerState == ePlayerState::STATE_TURN)
        return;
    // Idle1 comes about once in 100 times. The second draw happens only if the first failed, so
    // Idle2 has 1% of the other 99%, or 0.99%.
    if (Chance::Whole(0, 99) == 1)
        motions.SetTrigger("Idle1");
    else if (Chance::Whole(0, 99) == 2)
        motions.SetTrigger("Idle2");
}

// The newest of each kind, but every shot.
static std::vector<int> Lasting(const std::vector<std::int32_t>& thrown)
{
    std::vector<int> lasting;
    auto const& table = Table::GameEmoticonTable::Instance();
    // Going backwards, the first one met of a kind is the newest. From hat, shot, hat, shot the
    // result is the last shot, the last hat, the first shot; the older hat is dropped. The result
    // is therefore ordered from new to old.
    for (auto id = thrown.rbegin(); id != thrown.rend(); ++id) {
        auto const* const row = table.GetData(*id);
        // Ids without a row never get into the list, which is why isSame can use the row of an
        // earlier entry without a check.
        if (!row || row->EmoticonType == eEmoticonType::TYPE_CLEAR)
            continue;
        auto const isSame = [&](int other) { return table.GetData(other)->EmoticonType == row->EmoticonType; };
        if (row->EmoticonType == eEmoticonType::TYPE_FIRE || std::ranges::none_of(lasting, isSame))
            lasting.push_back(*id);
    }
    return lasting;
}

Routine Character::SetEmoticon()
{
    // The place and the list are read after the wait, so what hits the seat during this second is
    // included.
    co_await Seconds{1};
    auto const* const seat = Places();
    for (int const id : Lasting(Seat()._emoticonList))
        Rig().Emoticons().ApplyEmoticon(id, seat ? &*seat->_ufoPos : nullptr, true);
}

void Character::RemoveEvent()
{
    // The player or the room's view can be gone before this body is; then there is no table left
    // to clean.
    if (player.InMemory()) {
        TakeOutHandlers(player->playerStateHandlers, playerStateHandlers);
        TakeOutHandlers(player->roomSlotStateHandler, roomSlotStateHandler);
    }
    if (roomInfo.InMemory())
        TakeOutHandlers(roomInfo->roomStateHandlers, roomStateHandlers);
}

void Character::StartBet(const AcNetData_base* notice)
{
    // The cast gives null for another kind of notice and for a null pointer, and both are ignored.
    if (auto const* const bet = dynamic_cast<const game::AcNetData_SCNotify_Betting*>(notice))
        StartBet(*bet);
}

void Character::HearOwnTurn() const
{
    constexpr int ownTurn = 10008;
    if (IsOwn())
        UISoundManager::Instance().Play(Table::GameSoundTable::Instance().GetSoundPath(ownTurn));
}

void Character::TakeResult()
{
    // A seat that is no longer playing shows neither joy nor grief.
    if (!IsInHand())
        return;
    auto const& winners = room->roomInfo->_winnerSlotNumberList;
    if (std::ranges::find(winners, Seat()._number) != winners.end())
        return Win();
    // Losing is seen at each seat still in the hand but heard only from the own one.
    if (IsOwn())
        Rig().PlayVoice(eVoiceCharacterType::TYPE_LOSE);
    Rig().Motions().SetTrigger("Lose");
}

// Whoever wins all that somebody had is beside himself.
void Character::Win()
{
    using enum eShowDownType;
    RefreshPrivateChips();
    if (IsOwn())
        Rig().PlayVoice(eVoiceCharacterType::TYPE_WIN);
    auto const how = room->roomInfo->_netData_room->_showDownType;
    if (how != TYPE_POTLIMIT && how != TYPE_ALLINPOTLIMIT && how != TYPE_ALLIN)
        return Rig().Motions().SetTrigger("Win");
    // One toss decides both, so that voice and motion fit: TYPE_WIN3 goes with "GreateWin",
    // TYPE_WIN2 with "BigWin". Unlike TYPE_WIN, these are spoken by other players too. The trigger
    // names must stay spelled as the animator has them.
    bool const isGreat = Chance::Whole(0, 1) == 1;
    Rig().PlayVoice(isGreat ? eVoiceCharacterType::TYPE_WIN3 : eVoiceCharacterType::TYPE_WIN2);
    Rig().Motions().SetTrigger(isGreat ? "GreateWin" : "BigWin");
}

// The body goes back to its pool, and nothing of this player stays on it.
void Character::Reset()
{
    PlayerEvent::Reset();
    // RemoveEvent reaches the handler tables through player, so the reference may be cleared only
    // after the base class has been reset.
    player = nullptr;
    if (privateChips)
        privateChips->Object().SetActive(false);
    // Chips still in the hand are reset on the spot instead of moving to the bets.
    for (auto const& chips : std::exchange(_held, {}))
        if (chips)
            chips->Reset();
    Rig().Emoticons().ClearAllEmoticon();
    Rig().Motions().ResetTriggers();
    Object().SetActive(false);
    // Only this component is destroyed, not the body. It has to come last, since nothing here may
    // use a member afterwards.
    Object().Destroy(*this);
}

}
