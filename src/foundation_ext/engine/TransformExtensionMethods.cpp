/*
 * Computes world rotations by climbing the parents and finds objects by descending along a path.
 */
#include "foundation_ext/engine/TransformExtensionMethods.h"

namespace Orvo::ExtensionMethods::Engine {

Quaternion TransformExtensionMethods::RotationOf(const SceneObject& object)
{
    auto const local = LocalRotationOf(object);
    return object.Parent() ? RotationOf(*object.Parent()) * local : local;
}

void TransformExtensionMethods::SetRotation(SceneObject& object, Quaternion rotation)
{
    // Undoes the parent's world turn first, so that RotationOf, which multiplies it back in,
    // arrives at the wanted rotation.
    SetLocalRotation(object, object.Parent() ? RotationOf(*object.Parent()).Inverse() * rotation : rotation);
}

SceneObject* TransformExtensionMethods::FindByPath(SceneObject& parent, std::string_view path)
{
    // Without a slash find gives npos, which min brings down to the length.
    auto const end = std::min(path.find('/'), path.size());
    auto const name = path.substr(0, end);
    auto const found = FindChild(parent, [name](const SceneObject& child) { return child.name == name; });
    // Only the first child of that name is followed; a twin further on is not tried.
    return found && end < path.size() ? FindByPath(*found, path.substr(end + 1)) : found;
}

}
