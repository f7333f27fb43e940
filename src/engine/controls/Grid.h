#pragma once
#include "engine/controls/Container.h"

// Cells of one size, row by row. Without a number of columns there are as many as the width takes, at least one.
class Grid final : public Container {
public:
    Setting<Vec2> cell{this, "cell", {100, 100}}, gap{this, "gap"};
    Setting<int> columns{this, "columns"};

    Vec2 NaturalSize(float width) const override;
    void Arrange() override;

private:
    int Columns(float width) const;
};
