#pragma once
#include "account_view/BuffPanel.h"
#include "account_view/PictureLoader.h"
#include "table_view/cards/PlayerCardSet.h"
#include "table_view/seats/BetPrompts.h"
#include "table_view/seats/GameInput.h"
#include "table_view/seats/TeenPattiPlayerInfo.h"

namespace Brenvik::Dalmora {

// The own seat at one of several tables.
class MultiMainPlayerInfo final : public TeenPattiPlayerInfo {
public:
    void Awake() override;
    void Init(Player& player, RoomInfo& view) override;
    Routine CardOpen(bool skip) override;
    void CardSee() override;
    void Reset() override;

private:
    void Turn(const AcNetData_base* notice) override;
    void Pack(const AcNetData_base* notice) override;
    void DefaultCardReceive(bool skip) override;
    void UserTurn(bool skip) override;
    void NoLimitAllIn(bool skip) override;
    void PotLimitAllIn(bool skip) override;
    void SideShow(bool skip) override;
    void ShowDown(bool skip) override;
    void GameResult(bool skip) override;
    void GameEnd(bool skip) override;
    void ShowBoost();

    Field<PlayerCardSet> _mainPlayerCardSet{this, "_mainPlayerCardSet"};
    Field<BetPrompts> _prompts{this, "_prompts"};
    Field<GameInput> _gameInput{this, "_gameInput"};
    OptionalField<BuffPanel> _buffPanel{this, "_buffPanel"};
    OptionalField<PictureLoader> _pictureLoader{this, "_pictureLoader"};
    Field<SceneObject> _state{this, "_state"}; // all of it, while the player sits
    RoutineHandle _deal;
};

}
