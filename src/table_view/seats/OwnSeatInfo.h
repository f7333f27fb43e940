#pragma once
#include "table_view/seats/BetPrompts.h"
#include "table_view/seats/GameInput.h"
#include "table_view/seats/TeenPattiPlayerInfo.h"

namespace Brenvik::Dalmora {

// What the own seat's panel does at every kind of table: it asks the player, and its action bar takes the bets.
class OwnSeatInfo : public TeenPattiPlayerInfo {
public:
    void Awake() override;
    void CardSee() override;

protected:
    void Turn(const AcNetData_base* notice) override;
    void UserTurn(bool skip) override;
    void NoLimitAllIn(bool skip) override;
    void PotLimitAllIn(bool skip) override;
    void SideShow(bool skip) override;
    void ShowDown(bool skip) override;
    void SideShowOn(const AcNetData_base* notice) override;

    Field<BetPrompts> _prompts{this, "_prompts"};
    Field<GameInput> _gameInput{this, "_gameInput"};
    Field<SceneObject> _state{this, "_state"}; // all of it, while the player sits
};

}
