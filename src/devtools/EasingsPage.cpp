/*
 * Shows every easing function as a labelled curve. The page clones one template cell per function
 * and gives each clone a type and a name; the curve in the cell then samples its function anew
 * each time it is drawn.
 */
#include "devtools/Stroke.h"
#include "engine/controls/FlatPart.h"
#include "engine/controls/Text.h"
#include "engine/Layout.h"
#include "foundation_ext/easing/EasingFunctions.h"
#include <utility>

namespace {
using Orvo::EasingFunctionType;

// One curve, from the lower left to the upper right, with room for those that overshoot.
class EasingCurve final : public FlatPart {
public:
    EasingFunctionType type{};

    void Draw(Painter& painter, const Rect& area, Colour) const override
    {
        constexpr Colour gold{0.95f, 0.76f, 0.31f}, grey{1, 1, 1, 0.2f};
        constexpr int steps = 120;
        auto const world = Object().World();
        auto const curve = Orvo::EasingFunctionsExtentions::GetFunction(type);
        // The curve's range is the middle half of the area: with y 0 and height 400 the grey lines
        // lie at 100 and 300, leaving 100 on either side for overshoot.
        float const low = area.y + area.height * 0.25f, height = area.height / 2;
        for (float const level : {low, low + height})
            DrawStroke(painter, world, {area.x, level}, {area.Right(), level}, 2, grey);
        Vec2 last{area.x, low};
        for (int step = 1; step <= steps; ++step) {
            auto const time = static_cast<float>(step);
            // The function takes the time, the start value, the change and the duration, so time
            // runs from 1 to 120 and not from 0 to 1.
            Vec2 const next{area.x + area.width * time / steps, curve(time, low, height, steps)};
            // exchange hands over the old point and keeps the new one as the start of the next
            // stroke.
            DrawStroke(painter, world, std::exchange(last, next), next, 4, gold);
        }
        painter.SetTransform(world);
    }
};
Registered<EasingCurve> const registerEasingCurve{"EasingCurve"};

class EasingsPage final : public Component {
    Field<SceneObject> _cell{this, "_cell"};

    void Start() override
    {
        Add("Linear");
        // The order must be that of EasingFunctionType, because the cells are numbered as they are
        // added: Linear 0, SineIn 1, SineOut 2, SineInOut 3, QuadIn 4, up to BounceInOut 30. A
        // name moved here would label the wrong curve.
        for (std::string const family :
            {"Sine", "Quad", "Cubic", "Quart", "Quint", "Expo", "Circ", "Back", "Elastic", "Bounce"})
            for (auto const* way : {"In", "Out", "InOut"})
                Add(family + way);
    }

    void Add(const std::string& name)
    {
        auto& cell = Clone(*_cell, Object());
        // A clone of a hidden template would otherwise stay hidden.
        cell.SetActive(true);
        cell.GetBelow<EasingCurve>()[0]->type = static_cast<EasingFunctionType>(_count++);
        cell.GetBelow<Text>()[0]->SetText(name);
    }

    int _count = 0;
};
Registered<EasingsPage> const registerEasingsPage{"EasingsPage"};
}
