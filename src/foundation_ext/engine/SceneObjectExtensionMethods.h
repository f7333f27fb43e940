#pragma once
#include "engine/SceneObject.h"
#include "foundation_ext/engine/Quaternion.h"
#include <string>

namespace Orvo::ExtensionMethods::Engine::inline SceneObjectExtensionMethods {

// Copies are as their layout made them, at the top of the scene.
SceneObject& Instantiate(const SceneObject& go);
SceneObject& Instantiate(const SceneObject& go, Vec3 position, Quaternion rotation); // there in the world
SceneObject& Duplicate(const SceneObject& go); // beside the original, in the same place

template <class T>
T& GetOrAddComponent(SceneObject& go)
{
    auto const found = go.Get<T>();
    return found && !found->Doomed() ? *found : go.Add<T>();
}

void NameLayer(std::string layerName, int layer); // for this application
void SetLayerRecursively(SceneObject& go, std::string_view layerName);
inline void SetLayerRecursively(SceneObject& go, int layer) { go.SetLayer(layer); }

}
