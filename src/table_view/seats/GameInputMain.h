#pragma once
#include "table_view/seats/GameInput.h"

namespace Brenvik::Dalmora {

// The bar of a table that fills the screen: also tips, and the master of a private table starts and stops the play.
class GameInputMain final : public GameInput {
public:
    void Start() override;
    void Init(TeenPattiPlayer& player) override;
    void Reset() override;

private:
    struct Master {
        bool mayStart = false, mayStop = false, isStopped = false;
        friend bool operator==(const Master&, const Master&) = default;
    };
    Master MasterControls() const;
    void SetPlayState(ePrivateRoomPlayState state);

    Field<Toggle> _gameStopToggle{this, "_gameStopToggle"};
    Field<Button> _gameStartButton{this, "_gameStartButton"}, _dealerTipButton{this, "_dealerTipButton"};
};

}
