/*
 * Declares the panel of another player's seat on top of the shared seat panel. It replaces how
 * cards open and how three round events are handled, and inherits the remaining betting and timing
 * reactions.
 */
#pragma once
#include "account_view/PictureLoader.h"
#include "table_view/cards/PlayerCardSet.h"
#include "table_view/seats/TeenPattiPlayerInfo.h"
#include "ui/widgets/BalanceImage.h"

namespace Brenvik::Dalmora {

// Another player's panel. A view takes it from its pool: hidden, it is free.
class TeenPattiNetPlayerInfo final : public TeenPattiPlayerInfo {
public:
    void Init(Player& player, RoomInfo& view) override;
    // Started by the base's Reveal, which stops a routine still running first.
    Routine CardOpen(bool skip) override;
    void CardSee() override;
    void Reset() override;

private:
    void UserTurn(bool skip) override;
    void GameResult(bool skip) override;
    void GameEnd(bool skip) override;
    void ShowWho();
    void StandAt(int slot);

    Field<PlayerCardSet> _playerCardSet{this, "_playerCardSet"};
    Field<BalanceImage> _balanceImage{this, "_balanceImage"};
    Field<Text> _name{this, "_name"};
    Field<PictureLoader> _pictureLoader{this, "_pictureLoader"};
    Field<SceneObject> _friend{this, "_friend"};
};

}
