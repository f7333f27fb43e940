#pragma once
#include "engine/Field.h"
#include "engine/SceneObject.h"

namespace Brenvik::Dalmora {

// Places its object on the screen where the main camera sees a thing of the 3D tree: once, and again when the window
// gets another shape. Whoever knows the thing only at run time calls Follow before the first frame.
class RectTransformFromWorld final : public Component {
public:
    void Follow(SceneObject& thing) { _worldTransform = &thing; }

    void Start() override;
    void LateUpdate() override;

private:
    SceneObject* FindNamed() const;
    void Place();

    Setting<std::string> worldTransform{this, "worldTransform"}; // the name of the thing, the nearest of that name
    Ref<SceneObject> _worldTransform;
    Vec2 _screen; // for which it is placed
};

}
