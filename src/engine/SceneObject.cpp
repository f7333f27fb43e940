#include "engine/Application.h"
#include "engine/Field.h"
#include "engine/Layout.h"

SceneObject::SceneObject(std::string name) : name(std::move(name)) { }
SceneObject::~SceneObject() = default;

Vec2 SceneObject::Area() const
{
    if (anchorMin == anchorMax || !_parent)
        return size;
    return _parent->Area() * (anchorMax - anchorMin) + size;
}

Vec3 SceneObject::LocalPosition() const
{
    if (!_parent)
        return position;
    Vec2 const anchor = anchorMin + (anchorMax - anchorMin) * pivot;
    if (anchor == _parent->pivot)
        return position;
    return position + _parent->Area() * (anchor - _parent->pivot);
}

Matrix SceneObject::World() const
{
    auto const local = Matrix::Pose(LocalPosition(), rotation, scale);
    return _parent ? _parent->World() * local : local;
}

void SceneObject::SetWorldPosition(Vec3 world)
{
    Vec3 const local = _parent ? _parent->World().Inverse().Point(world) : world;
    position = position + local - LocalPosition();
}

void SceneObject::StandAt(const SceneObject& other)
{
    auto const world = other.World();
    if (_parent == other._parent) { // they stay together when the shape of the screen changes
        anchorMin = other.anchorMin;
        anchorMax = other.anchorMax;
    }
    SetWorldPosition(world.Position());
    rotation = _parent ? (_parent->World().Inverse() * world).Rotation() : world.Rotation();
}

void SceneObject::SetLayer(int to)
{
    layer = to;
    for (auto& child : _children)
        child->SetLayer(to);
}

void SceneObject::SetActive(bool on)
{
    _selfActive = on;
    Refresh();
}

// To walk while hooks add some and take some out.
template <class T>
static std::vector<Ref<T>> ListOf(const std::vector<std::unique_ptr<T>>& owned)
{
    std::vector<Ref<T>> list;
    list.reserve(owned.size());
    for (auto& one : owned)
        list.emplace_back(one.get());
    return list;
}

std::vector<Ref<SceneObject>> SceneObject::ChildList() const { return ListOf(_children); }

void SceneObject::Refresh()
{
    bool const active = _selfActive && _parent && _parent->_active && !Doomed();
    if (active == _active)
        return;
    _active = active;
    for (auto& component : ListOf(_components))
        if (component.InMemory())
            component->Sync();
    for (auto& child : ChildList())
        if (child.InMemory())
            child->Refresh();
}

SceneObject& SceneObject::Add(std::unique_ptr<SceneObject> child)
{
    auto& added = *child;
    added._parent = this;
    _children.push_back(std::move(child));
    added.Refresh();
    return added;
}

SceneObject& SceneObject::AddChild(std::string childName)
{
    return Add(std::make_unique<SceneObject>(std::move(childName)));
}

Component& SceneObject::Add(std::unique_ptr<Component> component)
{
    auto& added = *component;
    added._object = this;
    _components.push_back(std::move(component));
    if (_active)
        added.Sync();
    return added;
}

static auto Place(const std::vector<std::unique_ptr<SceneObject>>& siblings, const SceneObject& object)
{
    return std::find_if(siblings.begin(), siblings.end(), [&](auto& sibling) { return sibling.get() == &object; });
}

std::unique_ptr<SceneObject> SceneObject::Release()
{
    auto& siblings = _parent->_children;
    auto const at = siblings.begin() + (Place(siblings, *this) - siblings.cbegin());
    auto self = std::move(*at);
    siblings.erase(at);
    return self;
}

void SceneObject::SetParent(SceneObject& parent, Pose pose)
{
    if (!_parent || Doomed())
        return;
    if (parent.IsWithin(*this))
        throw std::logic_error("an object cannot hang below itself: " + name);
    auto const world = World();
    auto const area = Area();
    auto self = Release();
    _parent = &parent;
    if (pose == Pose::KeepWorld)
        StayAt(world, area);
    parent.Add(std::move(self));
}

void SceneObject::StayAt(const Matrix& world, Vec2 area)
{
    size = size + area - Area();
    auto const local = _parent->World().Inverse() * world;
    position = position + local.Position() - LocalPosition();
    rotation = local.Rotation();
    scale = local.Scale();
}

int SceneObject::SiblingIndex() const
{
    return _parent ? static_cast<int>(Place(_parent->_children, *this) - _parent->_children.begin()) : 0;
}

void SceneObject::SetSiblingIndex(int index)
{
    if (!_parent || Doomed())
        return;
    auto self = Release();
    auto& siblings = _parent->_children;
    bool const last = index < 0 || index > static_cast<int>(siblings.size());
    siblings.insert(last ? siblings.end() : siblings.begin() + index, std::move(self));
}

bool SceneObject::IsWithin(const SceneObject& other) const
{
    for (auto object = this; object; object = object->_parent)
        if (object == &other)
            return true;
    return false;
}

SceneObject* SceneObject::Find(std::string_view wanted)
{
    if (name == wanted)
        return this;
    for (auto& child : _children)
        if (auto const found = child->Find(wanted))
            return found;
    return nullptr;
}

void SceneObject::DoomAll()
{
    Doom();
    for (auto& component : _components)
        component->Doom();
    for (auto& child : _children)
        child->DoomAll();
}

void SceneObject::Destroy()
{
    if (Doomed() || !_parent)
        return;
    DoomAll();
    Application::Current()._graves.push_back(Release());
}

void SceneObject::Destroy(Component& component)
{
    auto const at = std::find_if(
        _components.begin(), _components.end(), [&](auto& candidate) { return candidate.get() == &component; });
    if (at == _components.end() || component.Doomed())
        return;
    component.Doom();
    Application::Current()._componentGraves.push_back(std::move(*at));
    _components.erase(at);
}

void SceneObject::DestroyChildren()
{
    for (auto& child : ChildList())
        if (child)
            child->Destroy();
}

// "anchor" places both corners: a word for each side that it clings to, or "fill".
static void ReadAnchor(std::string_view text, Vec2& low, Vec2& high)
{
    auto const has = [text](std::string_view word) { return text.find(word) != std::string_view::npos; };
    low = high = {has("left") ? 0.f : has("right") ? 1.f : 0.5f, has("bottom") ? 0.f : has("top") ? 1.f : 0.5f};
    if (has("fill"))
        low = {0, 0}, high = {1, 1};
    if (has("wide"))
        low.x = 0, high.x = 1;
    if (has("tall"))
        low.y = 0, high.y = 1;
}

bool SceneObject::ReadAttribute(std::string_view attribute, std::string_view value)
{
    if (attribute == "at")
        ReadValue(value, position);
    else if (attribute == "size")
        ReadValue(value, size);
    else if (attribute == "anchor") {
        ReadAnchor(value, anchorMin, anchorMax);
        pivot = (anchorMin + anchorMax) * 0.5f;
    } else if (attribute == "anchorMin")
        ReadValue(value, anchorMin);
    else if (attribute == "anchorMax")
        ReadValue(value, anchorMax);
    else if (attribute == "pivot")
        ReadValue(value, pivot);
    else if (attribute == "rotation")
        ReadValue(value, rotation);
    else if (attribute == "scale")
        ReadValue(value, scale);
    else if (attribute == "alpha")
        ReadValue(value, alpha);
    else if (attribute == "grow")
        ReadValue(value, grow);
    else if (attribute == "layer")
        ReadValue(value, layer);
    else
        return false;
    return true;
}
