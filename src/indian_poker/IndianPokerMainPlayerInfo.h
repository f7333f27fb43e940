/*
 * Adds the bet controls, the buffs and the penalty deposit to the common panel of a player. The
 * private overrides are reached through the virtual calls of the base, and each one calls the base
 * version before its own work.
 */
#pragma once
#include "account_view/BuffPanel.h"
#include "indian_poker/IndianPokerInput.h"
#include "indian_poker/IndianPokerPlayerInfo.h"
#include "indian_poker/PenaltyDepositEffect.h"

namespace Brenvik::Dalmora {

// The own seat's panel, with its bets. Nothing in it knows the own card.
class IndianPokerMainPlayerInfo final : public IndianPokerPlayerInfo {
public:
    // The input keeps hold of `player`, so another player in this seat needs a new Init.
    void Init(Player& player, RoomInfo& view) override;

private:
    // The only handler here that switches the bet controls on.
    void Turn(const AcNetData_base* notice) override;
    void Bet(const AcNetData_base* notice) override;
    void Pack(const AcNetData_base* notice) override;
    void GameStart(bool skip) override;
    void UserTurn(bool skip) override;
    void GameResult(bool skip) override;
    void GameEnd(bool skip) override;

    Field<IndianPokerInput> _gameInput{this, "_gameInput"};
    Field<BuffPanel> _buffPanel{this, "_buffPanel"};
    Field<PenaltyDepositEffect> penaltyDepositEffect{this, "penaltyDepositEffect"};
};

}
