#include "engine/Layout.h"
#include "engine/Application.h"
#include "engine/Field.h"
#include <map>
#include <pugixml.hpp>
#include <sstream>

using Document = std::shared_ptr<const pugi::xml_document>;

struct LayoutNode {
    Document document;
    pugi::xml_node node;
    std::shared_ptr<const LayoutNode> use; // the node that took this layout in, whose attributes come first
};

static auto& Makers()
{
    static std::map<std::string, std::unique_ptr<Component> (*)(), std::less<>> makers;
    return makers;
}

void RegisterComponent(std::string name, std::unique_ptr<Component> (*make)()) { Makers()[std::move(name)] = make; }

static Document Parse(
    const std::string& name, pugi::xml_parse_result result, std::shared_ptr<pugi::xml_document> document)
{
    if (!result)
        throw std::runtime_error(name + ": " + result.description() + " at byte " + std::to_string(result.offset));
    return document;
}

static std::filesystem::path PathOf(const std::string& name)
{
    return Application::Current().Settings().assets / (name + ".xml");
}

bool HasLayout(const std::string& name) { return std::filesystem::exists(PathOf(name)); }

namespace {
struct LoadedLayouts {
    std::map<std::string, Document> documents;
};
}

static Document Load(const std::string& name)
{
    auto& loaded = Application::Current().Single<LoadedLayouts>().documents[name];
    if (!loaded) {
        auto const document = std::make_shared<pugi::xml_document>();
        loaded = Parse(name, document->load_file(PathOf(name).c_str()), document);
    }
    return loaded;
}

static pugi::xml_node Style(std::string_view name)
{
    if (name.empty())
        return {};
    auto const found = Load("style")->document_element().find_child_by_attribute("name", std::string{name}.c_str());
    if (!found)
        throw std::runtime_error("no style " + std::string{name});
    return found;
}

static std::vector<std::string> Words(std::string_view text)
{
    std::istringstream stream{std::string{text}};
    return {std::istream_iterator<std::string>{stream}, {}};
}

namespace {
class Builder {
public:
    explicit Builder(bool isCopy) : _isCopy(isCopy) { }

    std::unique_ptr<SceneObject> Build(std::shared_ptr<const LayoutNode> source)
    {
        auto object = Node(source);
        for (auto& bind : _binds)
            bind();
        return object;
    }

private:
    using Source = std::shared_ptr<const LayoutNode>;
    using Attributes = std::map<std::string, std::string, std::less<>>;

    // The nearer to the place of use, the stronger.
    static void Collect(const LayoutNode& source, Attributes& all)
    {
        if (source.use)
            Collect(*source.use, all);
        for (auto attribute : source.node.attributes())
            all.emplace(attribute.name(), attribute.value());
    }

    static std::string Take(Attributes& all, std::string_view name, std::string otherwise = {})
    {
        auto const found = all.find(name);
        if (found == all.end())
            return otherwise;
        auto value = std::move(found->second);
        all.erase(found);
        return value;
    }

    std::unique_ptr<SceneObject> Node(Source source)
    {
        if (std::string_view{source->node.name()} == "use") {
            auto const document = Load(source->node.attribute("layout").value());
            return Node(std::make_shared<LayoutNode>(LayoutNode{document, document->document_element(), source}));
        }
        Attributes attributes;
        Collect(*source, attributes);
        attributes.erase("layout");
        auto const style = Style(Take(attributes, "style"));
        for (auto attribute : style.attributes())
            if (std::string_view{attribute.name()} != "name")
                attributes.emplace(attribute.name(), attribute.value());

        auto const fields = Words(Take(attributes, "field"));
        auto object = std::make_unique<SceneObject>(
            Take(attributes, "name", fields.empty() ? source->node.name() : fields.front()));
        object->layout = source;
        object->SetActive(Take(attributes, "active", "true") == "true");
        auto const outer = _scopes;
        for (auto& field : fields)
            _binds.push_back([this, outer, field, node = object.get()] { BindField(outer, field, *node); });
        AddComponents(*object, source->node.name(), Take(attributes, "component"));
        for (auto& [name, value] : attributes)
            ReadAttribute(*object, name, value);
        AddChildren(*object, source->document, style);
        AddChildren(*object, source->document, source->node);
        if (source->use)
            AddChildren(*object, source->use->document, source->use->node);
        for (auto component : std::vector(_scopes.begin() + static_cast<std::ptrdiff_t>(outer.size()), _scopes.end()))
            _binds.push_back([component] { CheckFields(*component); });
        _scopes = outer;
        return object;
    }

    void AddChildren(SceneObject& object, const Document& document, pugi::xml_node parent)
    {
        for (auto child : parent.children())
            if (child.type() == pugi::node_element)
                object.Add(Node(std::make_shared<LayoutNode>(LayoutNode{document, child, nullptr})));
    }

    void AddComponents(SceneObject& object, std::string tag, const std::string& more)
    {
        auto names = Words(more);
        for (std::size_t dash = 0; dash != std::string::npos; dash = tag.find('-')) { // scroll-view: ScrollView
            if (dash > 0)
                tag.erase(dash, 1);
            tag[dash] = static_cast<char>(std::toupper(static_cast<unsigned char>(tag[dash])));
        }
        if (Makers().contains(tag))
            names.insert(names.begin(), tag);
        for (auto& name : names) {
            auto const maker = Makers().find(name);
            if (maker == Makers().end())
                throw std::runtime_error("no component " + name);
            _scopes.push_back(&object.Add(maker->second()));
        }
    }

    static void ReadAttribute(SceneObject& object, const std::string& name, const std::string& value)
    {
        try {
            bool taken = object.ReadAttribute(name, value);
            for (auto& component : object.Components())
                for (auto field : component->Fields())
                    if (!field->TakesNode() && field->Name() == name) {
                        field->Read(value);
                        taken = true;
                    }
            if (!taken)
                throw std::runtime_error("nobody reads this attribute");
        } catch (const std::exception& fault) {
            throw std::runtime_error(object.name + ", " + name + ": " + fault.what());
        }
    }

    static FieldBase* Declared(const std::vector<Component*>& scopes, std::string_view name)
    {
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
        for (auto field : component.Fields())
            if (field->TakesNode() && !field->IsOptional() && !field->Bound())
                throw std::runtime_error(component.Object().name + " lacks the field " + field->Name());
    }

    bool _isCopy;
    std::vector<Component*> _scopes;
    std::vector<std::function<void()>> _binds;
};
}

static std::unique_ptr<SceneObject> BuildFirst(const Document& document)
{
    return Builder{false}.Build(
        std::make_shared<LayoutNode>(LayoutNode{document, document->document_element(), nullptr}));
}

std::unique_ptr<SceneObject> BuildLayout(const std::string& name)
{
    try {
        return BuildFirst(Load(name));
    } catch (const std::exception& fault) {
        throw std::runtime_error("layout " + name + ": " + fault.what());
    }
}

std::unique_ptr<SceneObject> BuildLayoutText(const std::string& xml)
{
    auto const document = std::make_shared<pugi::xml_document>();
    return BuildFirst(Parse("layout", document->load_string(xml.c_str()), document));
}

SceneObject& Instantiate(const std::string& name, SceneObject& parent) { return parent.Add(BuildLayout(name)); }

SceneObject& Clone(const SceneObject& from, SceneObject& parent)
{
    if (!from.layout)
        throw std::logic_error("not made from a layout: " + from.name);
    auto copy = Builder{true}.Build(from.layout);
    copy->SetActive(from.SelfActive());
    return parent.Add(std::move(copy));
}
