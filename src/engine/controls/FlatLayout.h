#pragma once
#include "engine/Math.h"

class SceneObject;

// Settles sizes and places of everything below an object, from above to below, as its parts want them.
void ArrangeBelow(SceneObject& object);

// What an object takes in a room of this width: its given size, and on its free sides what it needs.
Vec2 WantedSize(const SceneObject& object, float width);

// Gives its free sides the size that they need.
void FitToContent(SceneObject& object);
