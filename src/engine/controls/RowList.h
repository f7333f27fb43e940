#pragma once
#include "engine/controls/FlatPart.h"
#include "engine/Field.h"
#include <functional>

// The content of a scroll view with any number of rows of one height. It makes only as many copies of "row" as can be
// seen, and fills them anew while they pass.
class RowList final : public FlatPart {
public:
    using FillRow = std::function<void(SceneObject& row, int index)>;
    void Show(int count, FillRow fill);
    void Refill(); // because what the rows show has changed

    void Awake() override;
    Vec2 NaturalSize(float width) const override;
    void Arrange() override;

private:
    struct Shown {
        Ref<SceneObject> object;
        int index; // -1: free
    };
    float Step() const;
    Shown& FreeRow();
    void Fill(Shown& row, int index);

    Field<SceneObject> _row{this, "row"};
    Setting<float> _gap{this, "gap"};
    std::vector<Shown> _rows;
    FillRow _fill;
    int _count = 0;
};
