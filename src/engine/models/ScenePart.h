#pragma once
#include "engine/Component.h"
#include "engine/draw/ModelScene.h"

class Painter;

// A component with a part in a 3D scene.
class ScenePart : public Component {
public:
    virtual void AddTo(ModelScene&) const { }
    // For what lies over the finished scene, in the units of the flat screen.
    virtual void DrawOver(Painter&, const ModelView&) const { }
};
