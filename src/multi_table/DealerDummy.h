#pragma once
#include "table_view/people/TeenPattiDealer.h"

namespace Brenvik::Dalmora {

// Deals flat cards, unseen and in silence, at a table that is not alone on the screen.
class DealerDummy final : public TeenPattiDealer {
public:
    void DealerTip() override { }

private:
    Ref<SceneObject> TakeCard(SceneObject& parent) const override;
    void CardLeaves() const override { }
};

}
