#pragma once
#include "account_view/BuffPanel.h"
#include "account_view/PictureLoader.h"
#include "table_view/cards/PlayerCardSet.h"
#include "table_view/seats/BoostPurchaseButton.h"
#include "table_view/seats/OwnSeatInfo.h"

namespace Brenvik::Dalmora {

// The own seat at one of several tables.
class MultiMainPlayerInfo final : public OwnSeatInfo {
public:
    void Init(Player& player, RoomInfo& view) override;
    Routine CardOpen(bool skip) override;
    void Reset() override;

private:
    void Pack(const AcNetData_base* notice) override;
    void DefaultCardReceive(bool skip) override;
    void GameResult(bool skip) override;
    void GameEnd(bool skip) override;
    void ShowBoost();

    Field<PlayerCardSet> _mainPlayerCardSet{this, "_mainPlayerCardSet"};
    OptionalField<BuffPanel> _buffPanel{this, "_buffPanel"};
    OptionalField<BoostPurchaseButton> _boostPurchaseButton{this, "_boostPurchaseButton"};
    OptionalField<PictureLoader> _pictureLoader{this, "_pictureLoader"};
    RoutineHandle _deal;
};

}
