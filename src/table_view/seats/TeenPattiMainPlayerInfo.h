#pragma once
#include "account_view/BuffPanel.h"
#include "table_view/cards/OwnHand.h"
#include "table_view/seats/BoostPurchaseButton.h"
#include "table_view/seats/ConversationEffect.h"
#include "table_view/seats/OwnSeatInfo.h"
#include "ui/effects/AlretEffect.h"
#include "ui/widgets/BalanceImage.h"

namespace Brenvik::Dalmora {

// The own seat's panel: beside what every seat shows, the own cards, what the player is asked, and the action bar.
class TeenPattiMainPlayerInfo final : public OwnSeatInfo {
public:
    void Init(Player& player, RoomInfo& view) override;
    Routine CardOpen(bool skip) override;
    void Reset() override;

private:
    void Pack(const AcNetData_base* notice) override;
    void GameStart(bool skip) override;
    void AutoBetting(bool skip) override;
    void UserTurn(bool skip) override;
    void ShowDown(bool skip) override;
    void GameResult(bool skip) override;
    void GameEnd(bool skip) override;
    void OfferHigherStakes();
    void ShowBoost();

    Field<OwnHand> _hand{this, "_hand"};
    Field<ConversationEffect> _conversationEffect{this, "_conversationEffect"};
    Field<SceneObject> _myCard{this, "_myCard"}; // marks the own place while the hand is not played
    Field<SceneObject> _autoBettingText{this, "_autoBettingText"};
    Field<BalanceImage> _balanceImage{this, "_balanceImage"};
    Field<BuffPanel> _buffPanel{this, "_buffPanel"}; // the booster that this table sells
    Field<BoostPurchaseButton> _boostPurchaseButton{this, "_boostPurchaseButton"};
    OptionalField<AlretEffect> _alretEffect{this, "_alretEffect"};
    OptionalField<SceneObject> _chipAlret{this, "_chipAlret"};
};

}
