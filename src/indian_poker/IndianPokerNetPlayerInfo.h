/*
 * Declares a panel that is drawn once from the slot and then kept up by events. Init uses all
 * three private Show methods, and Bet calls ShowBet again, so the amount comes from the same rule
 * on both paths.
 */
#pragma once
#include "account_view/PictureLoader.h"
#include "indian_poker/IndianPokerPlayerInfo.h"
#include "table_view/seats/StateEffect.h"

namespace Brenvik::Dalmora {

// The opponent's panel, with the card that everybody but the opponent sees.
class IndianPokerNetPlayerInfo final : public IndianPokerPlayerInfo {
public:
    void Init(Player& player, RoomInfo& view) override;
    void CardSee() override; // it has landed
    void Reset() override;

private:
    void ShowBet();
    // Called by Init alone, so a changed name or friend list shows only after the next Init.
    void ShowWho();
    void ShowLastAction();
    void Bet(const AcNetData_base* notice) override;
    void Pack(const AcNetData_base* notice) override;
    void GameStart(bool skip) override;
    void GameEnd(bool skip) override;

    Field<Text> _name{this, "_name"}, _bet{this, "_bet"};
    Field<SceneObject> _friend{this, "_friend"};
    Field<PictureLoader> _pictureLoader{this, "_pictureLoader"};
    Field<LastAction> _stateEffect{this, "_stateEffect"};
    // CardSee switches it on; a new hand, the end of a hand and Reset switch it off.
    Field<Image> _myCard{this, "_myCard"};
};

}
