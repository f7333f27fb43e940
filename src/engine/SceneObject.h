#pragma once
#include "engine/Component.h"
#include "engine/Math.h"
#include <memory>
#include <span>
#include <string>
#include <string_view>

struct LayoutNode;

enum class Pose { KeepLocal, KeepWorld };

// One object of the tree: flat control, 3D thing or manager alike.
class SceneObject final : public Living {
public:
    explicit SceneObject(std::string name);
    ~SceneObject() override;

    std::string name;

    // Place in the parent. For a flat object, position leads from its anchor to its pivot.
    Vec3 position, rotation, scale{1, 1, 1};
    // Flat objects: where in the parent's area the corners hang, from (0, 0) lower left to (1, 1) upper right, and how
    // much larger than that the area is. With both anchors in one place, size is the whole size.
    Vec2 anchorMin{0.5f, 0.5f}, anchorMax{0.5f, 0.5f}, pivot{0.5f, 0.5f}, size;
    // What the layout last gave to the size. A side whose size is still that, as 0 at first, is free: it follows what
    // the object holds, or its row or column. A size from elsewhere stays as it is.
    Vec2 fitted;
    bool HasFreeWidth() const { return size.x == fitted.x; }
    bool HasFreeHeight() const { return size.y == fitted.y; }
    float grow = 0; // its share of the room that is left in a row or column
    float alpha = 1; // of the whole subtree
    int layer = 0;
    bool isCovered = false; // lies under something that takes every press, such as a box: what moves there can rest

    Vec2 Area() const;
    Vec3 LocalPosition() const; // from the parent's pivot to this one's
    Matrix World() const;
    Vec3 WorldPosition() const { return World().Position(); }
    void SetWorldPosition(Vec3 position);
    void StandAt(const SceneObject& other); // takes over its place and turn in the world, not its scale
    void SetLayer(int layer); // of the whole subtree

    bool Active() const { return _active; } // it and everything above it
    bool SelfActive() const { return _selfActive; } // its own flag
    void SetActive(bool on);

    SceneObject* Parent() const { return _parent; }
    const std::vector<std::unique_ptr<SceneObject>>& Children() const { return _children; }
    std::vector<Ref<SceneObject>> ChildList() const; // to walk while children come and go
    SceneObject& Add(std::unique_ptr<SceneObject> child);
    SceneObject& AddChild(std::string name);
    void SetParent(SceneObject& parent, Pose pose = Pose::KeepLocal);
    int SiblingIndex() const;
    void SetSiblingIndex(int index);
    void SetAsLastSibling() { SetSiblingIndex(-1); }
    bool IsWithin(const SceneObject& other) const;
    SceneObject* Find(std::string_view name); // itself or the first below, parents before children

    template <class T>
    T& Add()
    {
        return static_cast<T&>(Add(std::make_unique<T>()));
    }
    Component& Add(std::unique_ptr<Component> component);
    const std::vector<std::unique_ptr<Component>>& Components() const { return _components; }

    template <class T>
    T* Get() const
    {
        for (auto& component : _components)
            if (auto it = dynamic_cast<T*>(component.get()))
                return it;
        return nullptr;
    }
    template <class T>
    T* GetInParents() const // itself first
    {
        for (auto object = this; object; object = object->_parent)
            if (auto it = object->Get<T>())
                return it;
        return nullptr;
    }
    enum class Which { All, Active };
    template <class T>
    std::vector<Ref<T>> GetBelow(Which which = Which::All) const // itself first
    {
        std::vector<Ref<T>> found;
        Collect(found, which);
        return found;
    }

    // Gone for every reference at once; hidden and destroyed hooks run when the frame ends.
    void Destroy();
    void Destroy(Component& component);
    void DestroyChildren();

    // Reads an attribute of a layout; false if there is none of that name. A bad value throws.
    bool ReadAttribute(std::string_view attribute, std::string_view value);
    std::shared_ptr<const LayoutNode> layout; // what it was made from, for copies

private:
    friend class Application;
    friend class Component;
    void Refresh();
    void StayAt(const Matrix& world, Vec2 area);
    void DoomAll();
    std::unique_ptr<SceneObject> Release();

    template <class T>
    void Collect(std::vector<Ref<T>>& found, Which which) const
    {
        if (which == Which::Active && !_active)
            return;
        for (auto& component : _components)
            if (auto it = dynamic_cast<T*>(component.get()))
                found.emplace_back(it);
        for (auto& child : _children)
            child->Collect(found, which);
    }

    SceneObject* _parent = nullptr;
    bool _selfActive = true, _active = false;
    std::vector<std::unique_ptr<SceneObject>> _children;
    std::vector<std::unique_ptr<Component>> _components;
};
