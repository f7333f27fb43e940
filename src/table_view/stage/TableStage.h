#pragma once
#include "table/Room.h"
#include "table_view/people/TeenPattiCharacter.h"
#include "table_view/people/TeenPattiDealer.h"
#include "table_view/stage/TipBell.h"

namespace Brenvik::Dalmora {

// The part in 3D of a table's view: who sits there, who deals, the pot, and what players throw at each other. The view
// tells it what happens.
class TableStage final : public Component {
public:
    void Init(Room& room, RoomInfo& view);
    void JoinPlayer(const AcNetData_RoomSlotInfo& seat);
    void Emoticon(const game::AcNetData_SCNotify_Animation& notice);
    void DealerTip() { _tipBell->PlayTipBell(); }
    void ThankForTip();

    void StartHand() { _payment.Complete(); } // the pot is empty, however fast the next hand begins
    void PayWinners();
    void ClearPot();
    void Reset();

private:
    ObjectTransform& Places() const { return *Object().Get<ObjectTransform>(); }
    void PlaceDealer();
    void PayEach(const std::vector<int>& winners);
    Tween Slide(CenterChips& chips, int seat) const;

    Field<TipBell> _tipBell{this, "_tipBell"};
    Ref<Room> _room;
    Ref<RoomInfo> _view;
    Ref<TeenPattiDealer> dealer;
    std::map<int, Ref<TeenPattiCharacter>> _people; // by the server's seat numbers
    Tween _payment;
};

}
