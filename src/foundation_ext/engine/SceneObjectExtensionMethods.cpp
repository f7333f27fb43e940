/*
 * Copies scene objects and sets layers by name. The copies come from Clone and are then placed,
 * either in the world or just like the original. Layer names live in a map held by the current
 * application, so NameLayer has to run before a name is used.
 */
#include "foundation_ext/engine/SceneObjectExtensionMethods.h"
#include "engine/Application.h"
#include "engine/Layout.h"
#include "foundation/Errors.h"
#include "foundation_ext/engine/TransformExtensionMethods.h"
#include <map>

namespace Orvo::ExtensionMethods::Engine::inline SceneObjectExtensionMethods {

SceneObject& Instantiate(const SceneObject& go) { return Clone(go, Application::Current().Scene()); }

SceneObject& Instantiate(const SceneObject& go, Vec3 position, Quaternion rotation)
{
    auto& copy = Instantiate(go);
    copy.SetWorldPosition(position);
    SetRotation(copy, rotation);
    return copy;
}

SceneObject& Duplicate(const SceneObject& go)
{
    // An original without a parent gets its copy at the top of the scene.
    auto& copy = Clone(go, go.Parent() ? *go.Parent() : Application::Current().Scene());
    // The clone has the placement of its layout, so what was changed on the original since then is
    // carried over by hand.
    copy.anchorMin = go.anchorMin;
    copy.anchorMax = go.anchorMax;
    copy.pivot = go.pivot;
    copy.size = go.size;
    copy.fitted = go.fitted;
    copy.position = go.position;
    copy.rotation = go.rotation;
    copy.scale = go.scale;
    return copy;
}

using LayerNames = std::map<std::string, int, std::less<>>;

void NameLayer(std::string layerName, int layer)
{
    // Naming a layer again replaces its number.
    Application::Current().Single<LayerNames>()[std::move(layerName)] = layer;
}

void SetLayerRecursively(SceneObject& go, std::string_view layerName)
{
    auto const& names = Application::Current().Single<LayerNames>();
    auto const found = names.find(layerName);
    // Looked up with find, since operator[] would quietly add an unknown name as layer 0.
    if (found == names.end())
        throw KeyNotFoundError("no layer is named " + std::string{layerName});
    go.SetLayer(found->second);
}

}
