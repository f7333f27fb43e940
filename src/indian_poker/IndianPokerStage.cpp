/*
 * Fills the 3D scene of the table and moves what belongs to nobody's hand: the dealer mark and the
 * pot. Init has to run first, because the other steps use the room and view it keeps. Bodies come
 * from a pool and get a component that is bound to the view. The mark and the payment have a tween
 * each, so one can be stopped without the other.
 */
#include "indian_poker/IndianPokerStage.h"
#include "data/tables/GameConfigTable.h"
#include "engine/Layout.h"
#include "net/AcUserInfo.h"
#include "table/RoomInfo.h"
#include "table_view/ObjectPoolManager.h"

namespace Brenvik::Dalmora {

static Registered<IndianPokerStage> const registerIndianPokerStage{"IndianPokerStage"};

using Characters = Table::GameCharacterTable;

void IndianPokerStage::Init(const IndianPokerRoom& room, RoomInfo& view)
{
    _room = &room;
    _view = &view;
    auto& pot = *Places()._centerChip;
    pot.SetChipMateria(room.gamePlayGoodsType);
    pot.Init(std::max<std::int64_t>(0, room.roomInfo->_netData_room->_totalPot), room.Stakes().BootQP);
    Shuffle();
    PlaceDealer();
}

static Ref<SceneObject> TakeBody(const Table::GameCharacterTableData* row, SceneObject& place)
{
    // Without a row, or without an object from the pool, the result is null and the callers leave
    // the place empty.
    auto const body = row ? ObjectPoolManager::Instance().GetObject(row->CharacterPrefab, place, place) : nullptr;
    if (body)
        body->scale = {1, 1, 1};
    return body;
}

void IndianPokerStage::PlaceDealer()
{
    if (auto const body = TakeBody(Characters::Instance().GetData(_room->Stakes().DealerId), *Places()._dealerPos))
        body->Add<IndianPokerDealer>().Init(*_view, Places());
}

static const Table::GameCharacterTableData* BodyOf(const AcNetData_RoomSlotInfo& seat)
{
    // The own avatar comes from AcUserInfo, not from the seat. An id without a row falls back to
    // the configured default character; if that has no row either, the result is null, which
    // TakeBody accepts.
    auto const id = AcEnterRoomInfo::IsOwn(seat) ? AcUserInfo::User()._avatarDataId : seat._userInfo._avatarDataId;
    auto const* const row = Characters::Instance().GetData(id);
    auto const standard = Table::GameConfigTable::Instance().GetConfigValue(eConfigType::TYPE_DEFAULTCHARACTERID);
    return row ? row : Characters::Instance().GetData(static_cast<int>(standard));
}

void IndianPokerStage::JoinPlayer(Player& player)
{
    auto* const place = Places().Seat(player.slotNumber);
    if (auto const body = TakeBody(BodyOf(*player.slotInfo), place->Object()))
        body->Add<IndianPokerCharacter>().Init(player, *_view, Places());
}

void IndianPokerStage::MoveDealerMark(SceneObject& parent, const SceneObject& to)
{
    sequence.Kill();
    // KeepWorld leaves the mark where it is seen now, so it travels from there although its parent
    // is new.
    _dealerMark->SetParent(parent, Pose::KeepWorld);
    // The position is tweened in the world, but the rotation counts below the parent. With the
    // parent turned by 90 about y and the target by 120, the mark needs 30.
    auto const turn = (parent.World().Inverse() * to.World()).Rotation();
    sequence = Tween::Sequence()
                   .Append(Tween::WorldPosition(_dealerMark, to.WorldPosition(), 1))
                   .Join(Tween::RotationShortest(_dealerMark, turn, 1));
}

void IndianPokerStage::GiveDealerMark(bool skip)
{
    auto const dealer = _room->GetPlayer(_room->roomInfo->_netData_room->_dealerSlotNumber);
    if (!dealer)
        return;
    auto& place = *Places().Seat(dealer->slotNumber);
    MoveDealerMark(place.Object(), *place._dealerMarkPos);
    if (skip)
        sequence.Complete();
}

// Parent and target are the same object here, so the turn comes out as none.
void IndianPokerStage::TakeDealerMark() { MoveDealerMark(*Places()._dealerMarkPos, *Places()._dealerMarkPos); }

// After a draw the chips stay until the end of the hand.
void IndianPokerStage::PayWinner()
{
    auto& pot = *Places()._centerChip;
    pot.PayOut();
    auto const& winners = _room->roomInfo->_winnerSlotNumberList;
    // With no winner or several, the chips don't travel to anybody.
    auto const winner = winners.size() == 1 ? _room->GetPlayer(winners.front()) : nullptr;
    if (!winner)
        return;
    Vec3 const here = pot.Object().WorldPosition();
    Vec3 const there = Places().Seat(winner->slotNumber)->_privateChipPos->WorldPosition();
    // The pot keeps its height: from (0, 1, 0) to a chip place at (2, 3, 4) it slides to (2, 1,
    // 4). It is emptied on arrival.
    _payment = Tween::WorldPosition(&pot.Object(), {there.x, here.y, there.z}, 0.5f).Then(this, [this] { ClearPot(); });
}

void IndianPokerStage::ClearPot()
{
    // Stopped first, so that an emptied pot doesn't slide on.
    _payment.Kill();
    Places()._centerChip->Init(0, 0);
}

// Dealer, people and cards hear of the table's end themselves.
void IndianPokerStage::Reset()
{
    ClearPot();
    // A tween still running would pull the mark away again. It goes to its resting place at once
    // here, without the journey of TakeDealerMark.
    sequence.Kill();
    _dealerMark->SetParent(*Places()._dealerMarkPos);
    _dealerMark->position = _dealerMark->rotation = {};
}

}
