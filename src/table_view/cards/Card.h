#pragma once
#include "engine/controls/Image.h"
#include "engine/models/Model.h"
#include "table/PlayerEvent.h"
#include "table/TeenPattiEvents.h"

namespace Brenvik::Dalmora {

class Player;
class RoomInfo;

// Faces are numbered: 0 to 51 by suit, each from the ace to the king.
constexpr int jokerFace = 52, cardBack = 53;
bool IsWildAtAK47(int face); // an ace, four, seven or king

// One playing card of a seat: a model on the table, or a flat picture.
class Card : public PlayerEvent {
public:
    virtual void Init(int oder, Player& player, RoomInfo& view);
    // From the dealer's hand to its place.
    virtual void DealCard(int, RoomInfo&, Player&, const SceneObject&, float, bool) { }

    void SetCard(int face);
    void SetVariation(int face); // marks it where such a card is wild
    void ResetTransform(); // back where it was made, plain and hidden
    void OnCard() { _rend->SetActive(true); }

    void Awake() override;
    void OnDestroy() override;
    void AddEvent() override;
    void RemoveEvent() override;

protected:
    Field<SceneObject> _rend{this, "_rend"}; // what is seen of it
    int oder = 0; // its place in the hand, 0 to 2
    Ref<Player> player;
    Ref<RoomInfo> roomInfo;

private:
    void ShowFace();

    OptionalField<Image> _face{this, "_face"}; // of a flat one
    int _shownFace = cardBack;
    bool _isWild = false;
    Vec3 pos, quaternion, scale{1, 1, 1};
};

class Card2D final : public Card { };

// A card that may follow the rounds of Teen Patti.
class TeenPattiCard : public Card, public ITeenPattiPlayerEvent, public ITeenPattiRoomEvent {
protected:
    void RoomEnd(bool) override { Reset(); }
    bool IsInHand() const; // its seat was dealt cards, and has not packed
    bool WasDealtIn() const;
};

// A flat card of the own seat, seen from the first turn to the end of the hand. The seat's panel turns and moves it.
class Card2DMain final : public TeenPattiCard {
public:
    Card2DMain();
    void Init(int place, Player& itsPlayer, RoomInfo& view) override;
    void Reset() override;

private:
    void UserTurn(bool skip) override;
    void ShowDown(bool skip) override;
    void GameEnd(bool skip) override;
    void Pack(const AcNetData_base* notice) override;
};

}
