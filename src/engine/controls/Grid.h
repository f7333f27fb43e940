#pragma once
#include "engine/controls/Container.h"

// Cells of one size, row by row. Without a number of columns there are as many as the width takes, at least one. With
// spread="true" these share the width at equal distances, which are no smaller than the gap.
class Grid final : public Container {
public:
    Setting<Vec2> cell{this, "cell", {100, 100}}, gap{this, "gap"};
    Setting<int> columns{this, "columns"};
    Setting<bool> spread{this, "spread"};

    Vec2 NaturalSize(float width) const override;
    void Arrange() override;

private:
    struct Across {
        int columns;
        float margin, step;
    };
    Across Fit(float width) const;
    int Columns(float width) const;
};
