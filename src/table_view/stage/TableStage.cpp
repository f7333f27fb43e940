/*
 * Fills the 3D scene of a table: the dealer, a character for each joined seat, thrown emoticons
 * and the chips of the pot. Init has to come first, since it stores the room and the view that the
 * other steps use and places the dealer. Figures come from the object pool and get their behaviour
 * added here. A payment is a tween kept in one member; starting a hand, paying again or a reset
 * completes it first, so its closing steps don't fall into the next hand.
 */
#include "table_view/stage/TableStage.h"
#include "data/tables/GameConfigTable.h"
#include "data/tables/GameRoomTable.h"
#include "engine/Layout.h"
#include "net/AcUserInfo.h"
#include "table/RoomInfo.h"
#include "table_view/emoticons/UFO.h"
#include "table_view/ObjectPoolManager.h"

namespace Brenvik::Dalmora {

static Registered<TableStage> const registerTableStage{"TableStage"};

static const Table::GameRoomTableData* StakesAt(const Room& room)
{
    return Table::GameRoomTable::Instance().GetData(room.roomInfo->_netData_room->_roomDataId);
}

// A room without a row in the table has a boot of 0.
static std::int64_t BootAt(const Room& room)
{
    auto const* const stakes = StakesAt(room);
    return stakes ? stakes->BootChip : 0;
}

void TableStage::Init(Room& room, RoomInfo& view)
{
    _room = &room;
    _view = &view;
    auto& places = Places();
    places._centerChip->SetChipMateria(room.gamePlayGoodsType);
    for (auto const& chips : places._centerChips)
        chips->SetChipMateria(room.gamePlayGoodsType);
    // The view may open in the middle of a hand, so the pot starts at its present total; a
    // negative total counts as 0.
    places._centerChip->Init(std::max<std::int64_t>(0, room.roomInfo->_netData_room->_totalPot), BootAt(room));
    PlaceDealer();
}

static Ref<SceneObject> TakeFigure(const Table::GameCharacterTableData* row, SceneObject& place)
{
    // Null without a row or when the pool has nothing to give; callers then leave the place empty.
    auto const figure = row ? ObjectPoolManager::Instance().GetObject(row->CharacterPrefab, place, place) : nullptr;
    if (figure)
        figure->scale = {1, 1, 1};
    return figure;
}

void TableStage::PlaceDealer()
{
    auto const* const stakes = StakesAt(*_room);
    auto const* const row = stakes ? Table::GameCharacterTable::Instance().GetData(stakes->DealerId) : nullptr;
    auto const body = TakeFigure(row, *Places()._dealerPos);
    if (!body)
        return;
    dealer = &body->Add<TeenPattiDealer>();
    dealer->Init(*_view, Places());
}

// One's own avatar is read from the local user data, not from the seat. An id without a row falls
// back to the configured default character, and if that has no row either the result is null.
static const Table::GameCharacterTableData* AvatarOf(const AcNetData_UserSimpleInfo& user)
{
    auto const& characters = Table::GameCharacterTable::Instance();
    bool const isOwn = user._uId == AcUserInfo::User()._uId;
    auto const* const row = characters.GetData(isOwn ? AcUserInfo::User()._avatarDataId : user._avatarDataId);
    auto const standard = Table::GameConfigTable::Instance().GetConfigValue(eConfigType::TYPE_DEFAULTCHARACTERID);
    return row ? row : characters.GetData(int(standard));
}

void TableStage::JoinPlayer(const AcNetData_RoomSlotInfo& seat)
{
    auto const player = _room->GetPlayer(seat._number);
    auto* const place = Places().Seat(seat._number);
    if (!player || !place)
        return;
    // Whoever was shown at this seat is reset before a new figure is taken, so a seat that is
    // joined twice doesn't keep two characters.
    if (auto const before = _people[seat._number])
        before->Reset();
    auto const body = TakeFigure(AvatarOf(seat._userInfo), place->Object());
    if (!body)
        return;
    auto& character = body->Add<TeenPattiCharacter>();
    _people[seat._number] = &character;
    character.Init(*player, *_view, Places());
}

void TableStage::Emoticon(const game::AcNetData_SCNotify_Animation& notice)
{
    auto& places = Places();
    // Notices carry the server's seat numbers, while the front place is a position on the screen,
    // so the room has to translate before the comparison. A throw from the front starts at a
    // transform of its own, and one aimed at the front lands at another.
    bool const isFromFront = _room->GetSlotNumber(notice._srcSlotNumber) == ObjectTransform::frontPlace;
    bool const isForFront = _room->GetSlotNumber(notice._dstSlotNumber) == ObjectTransform::frontPlace;
    auto* const from = places.Seat(notice._srcSlotNumber);
    auto* const to = places.Seat(notice._dstSlotNumber);
    auto const target = _people[notice._dstSlotNumber];
    // Both places have to exist and the target has to have a character; otherwise nothing is
    // thrown.
    if (!from || !to || !target)
        return;
    SceneObject& start = isFromFront ? *places._ufoTransform : *from->_ufoPos;
    auto const carrier = ObjectPoolManager::Instance().GetObject("UFO", start, start);
    if (!carrier)
        return;
    carrier->scale = {1, 1, 1};
    carrier->Get<UFO>()->Init(notice._animationId, target, *to, isForFront ? *places._myUfoTransform : *to, isForFront);
}

void TableStage::ThankForTip()
{
    if (dealer)
        dealer->DealerTip();
}

// What is still on its way to the pot comes too late.
void TableStage::PayWinners()
{
    StartHand();
    auto& pot = *Places()._centerChip;
    pot.PayOut();
    auto const& winners = _room->roomInfo->_winnerSlotNumberList;
    // A single winner gets the pot itself. An empty list also goes to PayEach, where no pile moves
    // and the pot is just cleared.
    if (winners.size() != 1)
        return PayEach(winners);
    // The pot is emptied only on arrival, as it is the object that slides.
    _payment = Slide(pot, winners.front()).Then(this, [this] { ClearPot(); });
}

void TableStage::PayEach(const std::vector<int>& winners)
{
    auto const& piles = Places()._centerChips;
    _payment = Tween::Sequence();
    // Piles and winners are paired in order, up to the end of the shorter list. Each pile shows
    // the same received balance and hides itself once it has arrived.
    for (std::size_t i = 0; i < std::min(winners.size(), piles.size()); ++i) {
        auto& chips = piles[i];
        chips.Init(_room->roomInfo->_winnerReceiveBalance, BootAt(*_room));
        chips.Object().SetActive(true);
        _payment.Join(Slide(chips, winners[i]).Then(&chips, [&chips] { chips.Object().SetActive(false); }));
    }
    // The piles stand in for the pot, so it can be emptied while they are still moving.
    ClearPot();
}

Tween TableStage::Slide(CenterChips& chips, int seat) const
{
    auto const* const place = Places().Seat(seat);
    // Height is kept and only x and z change. A seat without a place gives the current position as
    // target, so the chips stay put but the tween still ends and runs its closing step.
    Vec3 const here = chips.Object().WorldPosition(), there = place ? place->_privateChipPos->WorldPosition() : here;
    return Tween::WorldPosition(&chips.Object(), {there.x, here.y, there.z}, 0.5f);
}

void TableStage::ClearPot() { Places()._centerChip->Init(0, 0); }

// Avatars and dealer hear of the table's end themselves.
void TableStage::Reset()
{
    // Completed before the references go, so that the payment's last steps are done and can't
    // touch the pot later.
    _payment.Complete();
    ClearPot();
    _people.clear();
    dealer = nullptr;
}

}
