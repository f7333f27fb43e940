#pragma once
#include "indian_poker/RaiseInput.h"
#include "protocol/game/Betting.h"
#include "table/Player.h"

namespace Brenvik::Dalmora {

// The own seat's bets: pack, show, or raise. One bet goes out in a turn; a refused one can be tried again.
class IndianPokerInput final : public Component {
public:
    void Init(Player& player);
    void Refresh(); // the own turn
    void SetDisable();

    void Awake() override;

private:
    void Send(eBettingType type, std::int64_t amount);
    void Answered(int turn, eGameResult result);

    Field<Button> _packButton{this, "_packButton"}, _showButton{this, "_showButton"};
    Field<Text> _currentValue{this, "_currentValue"}; // what a show costs
    Field<SceneObject> _allIn{this, "_allIn"}; // if that is all there is
    Field<RaiseInput> _raiseInput{this, "_raiseInput"};
    Ref<Player> player;
    bool isAllin = false;
    int _turn = 0, _sentFor = -1;
};

}
