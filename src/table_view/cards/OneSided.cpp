#include "engine/controls/FlatPart.h"
#include "engine/Layout.h"

namespace Brenvik::Dalmora {
namespace {

// Seen from its front only, like one side of a card. The other side lies in the same place, turned by half.
class OneSided final : public FlatPart {
    void Change(FlatPlace& place, const Rect&) const override
    {
        if (place.world.Direction({0, 0, 1}).z < 0)
            place.tint.a = 0;
    }
};
Registered<OneSided> const registerOneSided{"OneSided"};

}
}
