#pragma once
#include "engine/Field.h"

namespace Brenvik::Dalmora {

// Where the table's camera stands: nearer on wide screens, further back and flatter on narrow ones. The pictures of the
// rooms are drawn for these two places.
class CameraBase final : public Component {
public:
    static bool IsWideScreen();

    void OnEnable() override { Place(); }
    void Update() override { Place(); } // a window can change its shape

private:
    void Place();

    Setting<Vec3> basePostion{this, "basePostion", {0, 2.93f, 2.56f}}, baseRot{this, "baseRot", {-37.426f, 0, 0}};
    Setting<Vec3> customPostion{this, "customPostion", {0, 2.62f, 3.8f}},
        customRot{this, "customRot", {-24.004f, 0, 0}};
};

// Shows one of two objects, as the screen is wide or narrow.
class ByScreenShape final : public Component {
public:
    void OnEnable() override { Choose(); }
    void Update() override { Choose(); }

private:
    void Choose();

    Field<SceneObject> _wide{this, "_wide"}, _narrow{this, "_narrow"};
};

}
