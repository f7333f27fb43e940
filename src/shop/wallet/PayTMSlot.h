#pragma once
#include "data/tables/ShopPayTMRewardTable.h"
#include "engine/animation/Figure.h"
#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/controls/Text.h"

namespace Brenvik::Dalmora {

// A step of the exchanges of points for rupees: done, open or still locked.
class PayTMSlot final : public Component {
public:
    void SetSlot(const Table::ShopPayTMRewardTableData& step); // its lock as the state says
    void CheckSlot(); // the lock of a step that has opened meanwhile stays until OnLockSkeleton
    void OnLockSkeleton();
    bool IsDone() const { return _state == State::Done; }

    void Start() override;

private:
    enum class State { Done, Open, Locked };
    State FindState() const;
    bool IsFinal() const;
    void Exchange();

    Field<Text> _exchangeValue{this, "_exchangeValue"}, _needValue{this, "_needValue"};
    Field<SceneObject> _needText{this, "_needText"}, _fullText{this, "_fullText"};
    Field<SceneObject> _baseBack{this, "_baseBack"}, _onBack{this, "_onBack"};
    Field<Image> _gage{this, "_gage"};
    Field<Button> _exchangeButton{this, "_exchangeButton"};
    Field<SceneObject> _disableButton{this, "_disableButton"}, _doneButton{this, "_doneButton"};
    Field<SceneObject> _lock{this, "_lock"};
    Field<Figure> _lockSkeleton{this, "_lockSkeleton"};
    Setting<Colour> _onValueColor{this, "onValueColor", {1, 1, 1}}, _offValueColor{this, "offValueColor", {1, 1, 1}};
    const Table::ShopPayTMRewardTableData* shopPayTMRewardTableData = nullptr;
    State _state = State::Locked;
};

}
