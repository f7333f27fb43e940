#pragma once
#include "engine/Field.h"
#include "engine/SceneObject.h"

class Camera;

namespace Brenvik::Dalmora {

// Places its object on the screen where the nearest camera sees a thing of the 3D tree: once, and again when the window
// gets another shape. Whoever knows the thing only at run time calls Follow before the first frame.
class RectTransformFromWorld final : public Component {
public:
    void Follow(SceneObject& thing) { _worldTransform = &thing; }

    void Start() override;
    void LateUpdate() override;

private:
    SceneObject* FindNamed() const;
    Camera* FindCamera() const;
    void Place();

    Setting<std::string> worldTransform{this, "worldTransform"}; // the name of the thing, the nearest of that name
    Setting<Vec2> offset{this, "offset"}; // from there, in the units of its parent
    Setting<float> margin{this, "margin"}; // at least so far from the parent's left and right edge
    Ref<SceneObject> _worldTransform;
    Vec2 _screen; // for which it is placed
    Matrix _parent;
};

}
