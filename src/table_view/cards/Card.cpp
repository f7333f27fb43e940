/*
 * Draws one card's face and ties the card to the events of its seat and table. Init binds it to a
 * player and a table by merging its handler tables into theirs. SetCard and SetVariation store a
 * face and a wild mark, and both draw through ShowFace. The flat card of the own seat is shown or
 * hidden by its handlers, judged by the state of its slot, until Reset drops the player.
 */
#include "table_view/cards/Card.h"
#include "data/ResourcesManager.h"
#include "engine/Layout.h"
#include "table/RoomInfo.h"
#include "table_view/TableRules.h"

namespace Brenvik::Dalmora {

static Registered<Card2D> const registerCard2D{"Card2D"};
static Registered<Card2DMain> const registerCard2DMain{"Card2DMain"};

static constexpr Colour wildColour{1, 0.92f, 0.55f};

bool IsWildAtAK47(int face)
{
    // Each suit is a run of 13, so face 16 gives 3, a four. Negative faces are set apart because
    // -13 % 13 is 0 and would pass as an ace.
    int const rank = face < 0 ? -1 : face % 13;
    return rank == 0 || rank == 3 || rank == 6 || rank == 12;
}

void Card::Awake()
{
    pos = Object().position;
    quaternion = Object().rotation;
    scale = Object().scale;
}

void Card::OnDestroy()
{
    PlayerEvent::OnDestroy();
    player = nullptr;
}

void Card::Init(int oder, Player& player, RoomInfo& view)
{
    // This must come before the new player and table are stored, since it takes the handlers out
    // of the old ones.
    RemoveEvent(); // it may be bound already
    this->oder = oder;
    this->player = &player;
    roomInfo = &view;
    room = player.room;
    AddEvent();
}

void Card::AddEvent()
{
    MergeHandlers(player->playerStateHandlers, playerStateHandlers);
    MergeHandlers(player->roomSlotStateHandler, roomSlotStateHandler);
    MergeHandlers(roomInfo->roomStateHandlers, roomStateHandlers);
}

void Card::RemoveEvent()
{
    if (player.InMemory()) {
        TakeOutHandlers(player->playerStateHandlers, playerStateHandlers);
        TakeOutHandlers(player->roomSlotStateHandler, roomSlotStateHandler);
    }
    if (roomInfo.InMemory())
        TakeOutHandlers(roomInfo->roomStateHandlers, roomStateHandlers);
}

void Card::SetCard(int face)
{
    _shownFace = face;
    ShowFace();
}

void Card::SetVariation(int face)
{
    // In a joker game whatever face is given gets marked, in AK47 the face decides, and elsewhere
    // the mark is cleared. The face shown stays as it was.
    auto const game = room ? ModeOf(*room).GameType : eGameType::TYPE_NONE;
    _isWild = game == eGameType::TYPE_JOKER || (game == eGameType::TYPE_AK47 && IsWildAtAK47(face));
    ShowFace();
}

void Card::ShowFace()
{
    auto const colour = _isWild ? wildColour : Colour{};
    if (_face) {
        _face->sprite = ResourcesManager::Instance().GetCardImage(_shownFace);
        _face->colour = colour;
    } else if (auto const model = _rend->Get<Model>()) {
        auto material = FindMaterial("card_" + std::to_string(_shownFace));
        material.colour = colour;
        model->SetMaterial(0, material);
    }
}

void Card::ResetTransform()
{
    Object().position = pos;
    Object().rotation = quaternion;
    Object().scale = scale;
    // Cleared before ShowFace, which picks the colour by it. The face number itself is kept.
    _isWild = false;
    ShowFace();
    _rend->SetActive(false);
}

// A card without a player counts as not dealt in, which also guards the slot lookup in IsInHand.
bool TeenPattiCard::WasDealtIn() const { return player && player->slotInfo->_state == eRoomSlotState::STATE_GAMEPLAY; }

bool TeenPattiCard::IsInHand() const { return WasDealtIn() && !player->slotInfo->_fold; }

Card2DMain::Card2DMain()
{
    using enum eRoundState;
    FollowRounds(*this, {STATE_USERTURN, STATE_SHOWDOWN, STATE_GAMEEND, STATE_END});
    FollowPlayer(*this, {ePlayerState::STATE_PACK});
    roomSlotStateHandler[eRoomSlotState::STATE_WAIT] = {this, [this] { RoomSlotWait(); }};
}

// Whoever comes in the middle of the bets has cards already.
void Card2DMain::Init(int place, Player& itsPlayer, RoomInfo& view)
{
    TeenPattiCard::Init(place, itsPlayer, view);
    _rend->SetActive(IsInHand() && IsAmongBets(room->roomInfo->_currentRoundState));
}

void Card2DMain::UserTurn(bool)
{
    // A seat that was not dealt in is left as it is; for the others a fold hides the card.
    if (WasDealtIn())
        _rend->SetActive(IsInHand());
}

void Card2DMain::ShowDown(bool)
{
    if (IsInHand())
        _rend->SetActive(true);
}

void Card2DMain::GameEnd(bool)
{
    if (WasDealtIn())
        _rend->SetActive(false);
}

void Card2DMain::Pack(const AcNetData_base*) { GameEnd(false); }

void Card2DMain::Reset()
{
    TeenPattiCard::Reset();
    ResetTransform();
    player = nullptr;
}

}
