#pragma once
#include "table/RoomEvent.h"
#include "table_view/ObjectTransform.h"
#include "table_view/people/DealerSetting.h"

namespace Brenvik::Dalmora {

class RoomInfo;

// Whoever deals at a table in 3D. It is added to a body from the pools as long as the table is shown.
class Dealer : public RoomEvent {
public:
    virtual void Init(RoomInfo&, ObjectTransform&) { }
    virtual void DealCard() { } // a motion calls it, once for each round of cards
    virtual void DealerTip(); // thanks for it

    DealerSetting& Rig() const { return *dealerSetting; }
    void SetCardShootPos(SceneObject& place) { cardShoot = &place; }

    void Awake() override;
    void OnEnable() override;
    void RemoveEvent() override;

protected:
    Ref<DealerSetting> dealerSetting;
    Ref<RoomInfo> roomInfo;
    Ref<SceneObject> cardShoot; // where the cards appear
};

}
