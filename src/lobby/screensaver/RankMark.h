#pragma once
#include "engine/controls/Text.h"
#include "engine/Field.h"

namespace Brenvik::Dalmora {

// A rank, and by how many places it has risen or fallen.
class RankMark final : public Component {
public:
    void Show(int rank, int previous); // 0 for none

private:
    Field<Text> _rank{this, "_rank"}, _preUpRank{this, "_preUpRank"}, _preDownRank{this, "_preDownRank"};
    Field<SceneObject> _up{this, "_up"}, _down{this, "_down"};
};

}
