/*
 * Reads and changes an object's place in the tree, in world or local terms, and searches its
 * children. Each property struct supplies a Get and a Set, and the Setter objects made from them
 * by the macro change one, two or all three parts. Rotations are stored as angles in degrees, so
 * the quaternion functions convert on the way in and out.
 */
#pragma once
#include "foundation_ext/engine/Quaternion.h"
#include "foundation_ext/engine/Setters.h"

// Short forms for the place of an object in the tree:
//     SetPositionXZ(card, 1, 2); SetLocalScale(card, 1.5f); SetRotation(card, other);
namespace Orvo::ExtensionMethods::Engine::inline TransformExtensionMethods {

// Multiplies the local turns of the object and all its parents, so the cost grows with the depth.
Quaternion RotationOf(const SceneObject& object); // in the world
void SetRotation(SceneObject& object, Quaternion rotation);
inline void SetRotation(SceneObject& object, const SceneObject& other) { SetRotation(object, RotationOf(other)); }
inline void SetRotation(SceneObject& object, float x, float y, float z, float w) { SetRotation(object, {x, y, z, w}); }

inline Quaternion LocalRotationOf(const SceneObject& object) { return Quaternion::FromEuler(object.rotation); }
// The angles are worked out anew from the turn, so they may differ from those it was made of: 370
// degrees can't come back as 370.
inline void SetLocalRotation(SceneObject& object, Quaternion rotation) { object.rotation = rotation.ToEuler(); }
// Copies the angles themselves without the detour through a quaternion, so they stay exactly as
// they were.
inline void SetLocalRotation(SceneObject& object, const SceneObject& other) { object.rotation = other.rotation; }
inline void SetLocalRotation(SceneObject& object, float x, float y, float z, float w)
{
    SetLocalRotation(object, {x, y, z, w});
}

struct WorldPosition {
    using Value = Vec3;
    static Vec3 Get(const SceneObject& object) { return object.WorldPosition(); }
    static void Set(SceneObject& object, Vec3 value) { object.SetWorldPosition(value); }
};
struct LocalPosition { // from the parent's pivot
    using Value = Vec3;
    static Vec3 Get(const SceneObject& object) { return object.LocalPosition(); }
    static void Set(SceneObject& object, Vec3 value)
    {
        // The bracket is the offset between the two ways of measuring, and it is kept. With
        // position.x at 5 and LocalPosition().x at 8 it is 3, so a value of 10 stores 7.
        object.position = value - (object.LocalPosition() - object.position);
    }
};
struct WorldEulerAngles {
    using Value = Vec3;
    static Vec3 Get(const SceneObject& object) { return RotationOf(object).ToEuler(); }
    // Setting a single angle also passes through here with all three, so the other two are
    // converted and may come back as different numbers for the same turn.
    static void Set(SceneObject& object, Vec3 value) { SetRotation(object, Quaternion::FromEuler(value)); }
};
struct LocalEulerAngles {
    using Value = Vec3;
    static Vec3 Get(const SceneObject& object) { return object.rotation; }
    static void Set(SceneObject& object, Vec3 value) { object.rotation = value; }
};
struct LocalScale {
    using Value = Vec3;
    // Allows SetLocalScale(card, 1.5f) for all three parts; the other properties here lack it and
    // refuse a single number.
    static constexpr bool takesOneForAll = true;
    static Vec3 Get(const SceneObject& object) { return object.scale; }
    static void Set(SceneObject& object, Vec3 value) { object.scale = value; }
};

// The numbers are places in the vector: 0 is x, 1 is y, 2 is z. A setter for some of the parts
// calls Get first to keep the rest; one for all three doesn't need to.
#define SETTERS(Name, Property)                                                                                        \
    inline constexpr Setter<Property, 0, 1, 2> Name;                                                                   \
    inline constexpr Setter<Property, 0, 1> Name##XY;                                                                  \
    inline constexpr Setter<Property, 0, 2> Name##XZ;                                                                  \
    inline constexpr Setter<Property, 1, 2> Name##YZ;                                                                  \
    inline constexpr Setter<Property, 0> Name##X;                                                                      \
    inline constexpr Setter<Property, 1> Name##Y;                                                                      \
    inline constexpr Setter<Property, 2> Name##Z;
SETTERS(SetPosition, WorldPosition)
SETTERS(SetLocalPosition, LocalPosition)
SETTERS(SetEulerAngles, WorldEulerAngles)
SETTERS(SetLocalEulerAngles, LocalEulerAngles)
SETTERS(SetLocalScale, LocalScale)
#undef SETTERS

// Among the direct children only, in their order; none if there is none.
template <std::predicate<SceneObject&> Predicate>
SceneObject* FindChild(const SceneObject& parent, Predicate predicate)
{
    auto const& children = parent.Children();
    // The predicate may change the children. The count taken at the start leaves out those added
    // meanwhile, and min keeps the index inside a list that has shrunk.
    for (std::size_t i = 0, count = children.size(); i < std::min(count, children.size()); ++i)
        if (auto& child = *children[i]; predicate(child))
            return &child;
    return nullptr;
}

template <std::predicate<SceneObject&> Predicate>
std::vector<Ref<SceneObject>> FindChilds(const SceneObject& parent, Predicate predicate)
{
    // Filters a list of its own, so the parent's children are left as they are.
    auto children = parent.ChildList();
    // The reference is tested first because the predicate needs an object to look at.
    std::erase_if(children, [&](auto& child) { return !child || !predicate(*child); });
    return children;
}

// The object below that a path such as "panel/row/title" names, level by level.
SceneObject* FindByPath(SceneObject& parent, std::string_view path);

// Null if the path leads nowhere or if the object at its end has no T.
template <class T>
T* FindChildComponent(SceneObject& parent, std::string_view path)
{
    auto const found = FindByPath(parent, path);
    return found ? found->Get<T>() : nullptr;
}

// Only the first child that matches is asked for a T; if it has none the result is null, even if a
// later match has one.
template <class T, std::predicate<SceneObject&> Predicate>
T* FindChildComponent(const SceneObject& parent, Predicate predicate)
{
    SceneObject* const found = FindChild(parent, predicate);
    return found ? found->Get<T>() : nullptr;
}

}
