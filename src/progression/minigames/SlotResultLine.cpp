#include "engine/controls/Graphic.h"
#include "engine/Layout.h"
#include <numbers>

namespace Brenvik::Dalmora {
namespace {

// A line through its markers. "_segment" is the piece from one to the next, which it copies.
class SlotResultLine final : public Component {
    FieldList<SceneObject> _transfrom{this, "_transfrom"};
    Field<SceneObject> _segment{this, "_segment"};

    void Awake() override
    {
        for (std::size_t i = 1; i < _transfrom.size(); ++i)
            Lay(Clone(*_segment, Object()), _transfrom[i - 1].position, _transfrom[i].position);
        _segment->SetActive(false);
    }

    static void Lay(SceneObject& segment, Vec3 from, Vec3 to)
    {
        auto const way = to - from;
        segment.position = (from + to) * 0.5f;
        segment.rotation.z = std::atan2(way.y, way.x) * 180 / std::numbers::pi_v<float>;
        segment.size.x = std::hypot(way.x, way.y) + segment.size.y; // round ends lie over each other
    }
};

Registered<SlotResultLine> const registerSlotResultLine{"SlotResultLine"};

}
}
