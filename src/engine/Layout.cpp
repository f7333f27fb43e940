/*
 * Builds trees of scene objects from layouts. Builder goes through the nodes depth first: it makes
 * an object, adds its components, hands out its attributes and then builds its children. Binding
 * fields and checking that none is lacking is only queued on the way and runs when the whole tree
 * stands. Components must be registered by name before a layout uses them. Any fault throws, and
 * the unfinished tree goes with it.
 */
#include "engine/Layout.h"
#include "engine/Application.h"
#include "engine/controls/FlatPart.h"
#include "engine/Field.h"
#include "engine/LayoutSource.h"
#include <map>
#include <sstream>

static auto& Makers()
{
    // Made at the first call, so components can be registered during static initialisation in any
    // order of files.
    static std::map<std::string, std::unique_ptr<Component> (*)(), std::less<>> makers;
    return makers;
}

static auto& Readers()
{
    static std::map<std::string, std::string, std::less<>> componentByAttribute;
    return componentByAttribute;
}

void RegisterComponent(std::string name, std::unique_ptr<Component> (*make)(), const char* attribute)
{
    // This has to come before the name is moved away below.
    if (attribute)
        Readers()[attribute] = name;
    Makers()[std::move(name)] = make;
}

bool HasLayout(const std::string& name)
{
    return std::filesystem::exists(Application::Current().Settings().assets / (name + ".xml"));
}

static std::vector<std::string> Words(std::string_view text)
{
    std::istringstream stream{std::string{text}};
    return {std::istream_iterator<std::string>{stream}, {}};
}

namespace {
// Serves a single Build: the queued bindings stay in the list and point back to this object, which
// must not move before they have run.
class Builder {
public:
    explicit Builder(bool isCopy) : _isCopy(isCopy) { }

    std::unique_ptr<SceneObject> Build(std::shared_ptr<const LayoutNode> source)
    {
        auto object = Node(source);
        // By now each node also has the components that its attributes brought, so a field can
        // find them.
        for (auto& bind : _binds)
            bind();
        return object;
    }

private:
    // Taking an attribute out marks it as dealt with; what is left over must find a reader or is
    // reported.
    static std::string Take(LayoutAttributes& all, std::string_view name, std::string otherwise = {})
    {
        auto const found = all.find(name);
        if (found == all.end())
            return otherwise;
        auto value = std::move(found->second);
        all.erase(found);
        return value;
    }

    std::unique_ptr<SceneObject> Node(LayoutSource source)
    {
        if (std::string_view{source->node.name()} == "use") {
            auto used = *LoadLayout(source->node.attribute("layout").value());
            // LoadLayout's result was copied, so this mark does not reach other uses of the same
            // layout.
            used.use = source;
            return Node(std::make_shared<LayoutNode>(used));
        }
        auto const description = Describe(*source);
        // A copy, since Take empties it while the description is still needed below.
        auto attributes = *description.attributes;
        attributes.erase("layout");
        auto const fields = Words(Take(attributes, "field"));
        // Without a name the object is called after its first field, or else after its tag.
        auto object = std::make_unique<SceneObject>(
            Take(attributes, "name", fields.empty() ? source->node.name() : fields.front()));
        // Clone builds from this again.
        object->layout = source;
        object->SetActive(Take(attributes, "active", "true") == "true");
        // Copied before the node's own components join, so a field is looked for in the components
        // around the node and never in its own. The binding runs later, when _scopes has changed,
        // and needs this state.
        auto const outer = _scopes;
        for (auto& field : fields)
            _binds.push_back([this, outer, field, node = object.get()] { BindField(outer, field, *node); });
        AddComponents(*object, source->node.name(), Take(attributes, "component"));
        for (auto& [name, value] : attributes)
            if (!ReadAttribute(*object, name, value) && !HandsOn(description, name) && !AddReader(*object, name, value))
                throw std::runtime_error(object->name + ", " + name + ": nobody reads this attribute");
        // Waits until the attributes are read, as they may have added a part with its own size.
        if (!HasPlace(attributes) && FillsParent(*object))
            object->ReadAttribute("anchor", "fill");
        for (auto& child : description.children)
            object->Add(Node(child));
        // The children have put _scopes back, so what lies beyond the outer ones are this node's
        // own components. Queued after the children, the check runs when every field below has
        // been bound.
        for (auto component : std::vector(_scopes.begin() + static_cast<std::ptrdiff_t>(outer.size()), _scopes.end()))
            _binds.push_back([component] { CheckFields(*component); });
        // Siblings must not find this node's components.
        _scopes = outer;
        return object;
    }

    void AddComponents(SceneObject& object, std::string tag, const std::string& more)
    {
        // The first round only raises the first letter. In scroll-view the next dash is at 6; it
        // is erased and the v that moves there is raised.
        for (std::size_t dash = 0; dash != std::string::npos; dash = tag.find('-')) { // scroll-view: ScrollView
            if (dash > 0)
                tag.erase(dash, 1);
            tag[dash] = static_cast<char>(std::toupper(static_cast<unsigned char>(tag[dash])));
        }
        std::vector<std::string> names;
        // A tag without a component of its own is no fault and makes a plain object; an unknown
        // name in the component attribute throws.
        if (Makers().contains(tag))
            names.push_back(tag);
        for (auto& name : Words(more))
            if (std::ranges::find(names, name) == names.end())
                names.push_back(name);
        for (auto& name : names)
            AddComponent(object, name);
    }

    void AddComponent(SceneObject& object, const std::string& name)
    {
        auto const maker = Makers().find(name);
        if (maker == Makers().end())
            throw std::runtime_error("no component " + name);
        // From here on the nodes below can bind to its fields.
        _scopes.push_back(&object.Add(maker->second()));
    }

    static bool ReadAttribute(SceneObject& object, const std::string& name, const std::string& value)
    {
        try {
            bool taken = object.ReadAttribute(name, value);
            // Goes on after a match, so each component with a setting of that name gets the value.
            for (auto& component : object.Components())
                for (auto field : component->Fields())
                    if (!field->TakesNode() && field->Name() == name) {
                        field->Read(value);
                        taken = true;
                    }
            return taken;
        } catch (const std::exception& fault) {
            throw std::runtime_error(object.name + ", " + name + ": " + fault.what());
        }
    }

    // Some attributes bring the component that reads them.
    bool AddReader(SceneObject& object, const std::string& name, const std::string& value)
    {
        auto const reader = Readers().find(name);
        if (reader == Readers().end())
            return false;
        AddComponent(object, reader->second);
        // Offers the attribute to all components again; if the new one does not take it either,
        // the caller reports it.
        return ReadAttribute(object, name, value);
    }

    static bool HasPlace(const LayoutAttributes& attributes)
    {
        for (auto name : {"at", "size", "anchor", "anchorMin", "anchorMax", "pivot"})
            if (attributes.contains(name))
                return true;
        return false;
    }

    static bool FillsParent(const SceneObject& object)
    {
        return std::ranges::none_of(object.Components(), [](auto& component) {
            auto const part = dynamic_cast<const FlatPart*>(component.get());
            return part && part->HasOwnSize();
        });
    }

    static FieldBase* Declared(const std::vector<Component*>& scopes, std::string_view name)
    {
        // From the innermost outwards: where two components around a node declare the same name,
        // the nearer one gets it.
        for (auto scope = scopes.rbegin(); scope != scopes.rend(); ++scope)
            for (auto field : (*scope)->Fields())
                if (field->TakesNode() && field->Name() == name)
                    return field;
        return nullptr;
    }

    void BindField(const std::vector<Component*>& scopes, const std::string& name, SceneObject& node) const
    {
        auto const field = Declared(scopes, name);
        if (!field && _isCopy)
            return; // it belongs to somebody around the template
        if (!field)
            throw std::runtime_error("nobody declares the field " + name);
        if (field->Bound() && !field->TakesMany())
            throw std::runtime_error("field given twice: " + name);
        if (!field->Bind(node))
            throw std::runtime_error("field of the wrong kind: " + name);
    }

    static void CheckFields(const Component& component)
    {
        // Settings are left out, as they take attributes and no nodes.
        for (auto field : component.Fields())
            if (field->TakesNode() && !field->IsOptional() && !field->Bound())
                throw std::runtime_error(component.Object().name + " lacks the field " + field->Name());
    }

    bool _isCopy;
    std::vector<Component*> _scopes;
    std::vector<std::function<void()>> _binds;
};
}

std::unique_ptr<SceneObject> BuildLayout(const std::string& name)
{
    try {
        return Builder{false}.Build(LoadLayout(name));
    } catch (const std::exception& fault) {
        // A layout brought in by a use node is built by the same Builder, so its faults also carry
        // the outer name.
        throw std::runtime_error("layout " + name + ": " + fault.what());
    }
}

std::unique_ptr<SceneObject> BuildLayoutText(const std::string& xml) { return Builder{false}.Build(ParseLayout(xml)); }

// The parent is touched only when the whole layout has been built, so a fault leaves it as it was.
SceneObject& Instantiate(const std::string& name, SceneObject& parent) { return parent.Add(BuildLayout(name)); }

SceneObject& Clone(const SceneObject& from, SceneObject& parent)
{
    if (!from.layout)
        throw std::logic_error("not made from a layout: " + from.name);
    // Built anew from the layout: of what changed on the original since, only its own active flag
    // is carried over.
    auto copy = Builder{true}.Build(from.layout);
    copy->SetActive(from.SelfActive());
    return parent.Add(std::move(copy));
}
