/*
 * Loads layouts as XML and works out what a node amounts to once the nodes that use it and its
 * styles are counted in. Describe gathers the attributes first, from the outermost use inwards and
 * then from the styles, and the children after that, since a style's children refer to the
 * finished attributes. An attribute that is set first holds, so this order decides who wins.
 * Parsed files are kept by name, and the style sheet is loaded the same way, as the layout
 * "style".
 */
#include "engine/LayoutSource.h"
#include "engine/Application.h"
#include <ranges>
#include <sstream>

// Layouts come from patch servers too, and whoever builds one calls itself for every level.
struct DepthCheck final : pugi::xml_tree_walker {
    // A child of the root has depth 0, so nodes pass down to depth 99.
    static constexpr int deepest = 100;
    bool for_each(pugi::xml_node&) override { return depth() < deepest; }
};

static LayoutSource First(const std::string& name, pugi::xml_parse_result result, LayoutDocument document)
{
    if (!result)
        throw std::runtime_error(name + ": " + result.description() + " at byte " + std::to_string(result.offset));
    DepthCheck check;
    if (!document->document_element().traverse(check))
        throw std::runtime_error(name + ": nodes within nodes, deeper than any layout is");
    // A pugi node is only a handle into its document, so the layout node holds the document along
    // with it.
    return std::make_shared<LayoutNode>(LayoutNode{document, document->document_element(), nullptr, nullptr});
}

namespace {
struct LoadedLayouts {
    std::map<std::string, LayoutSource> byName;
};
}

LayoutSource LoadLayout(const std::string& name)
{
    // A load that throws leaves an empty entry here, so the next call tries the file again.
    auto& loaded = Application::Current().Single<LoadedLayouts>().byName[name];
    if (!loaded) {
        auto const document = std::make_shared<pugi::xml_document>();
        auto const path = Application::Current().Settings().assets / (name + ".xml");
        loaded = First(name, document->load_file(path.c_str()), document);
    }
    return loaded;
}

LayoutSource ParseLayout(const std::string& xml)
{
    auto const document = std::make_shared<pugi::xml_document>();
    return First("layout", document->load_string(xml.c_str()), document);
}

static pugi::xml_node FromStyleSheet(const char* kind, const std::string& name)
{
    for (auto entry : LoadLayout("style")->node.children(kind))
        if (name == entry.attribute("name").value())
            return entry;
    throw std::runtime_error("no " + std::string{kind} + " " + name);
}

// "$gold" stands for a value of the style sheet, "{text}" for an attribute of the node that has the style. False if
// that node has none.
static bool Resolve(std::string& value, const LayoutNode& node)
{
    // Only a value that is "{text}" as a whole is replaced; "Buy {text}" stays as written.
    if (value.starts_with('{') && value.ends_with('}') && node.given) {
        auto const given = node.given->find(value.substr(1, value.size() - 2));
        if (given == node.given->end())
            return false;
        value = given->second;
    } else if (value.starts_with('$'))
        value = FromStyleSheet("value", value.substr(1)).attribute("is").value();
    return true;
}

// What is there already is nearer to the place of use, and holds. Components add up.
static void AddAttributes(LayoutAttributes& all, const LayoutNode& node)
{
    bool const isStyle = std::string_view{node.node.name()} == "style";
    for (auto attribute : node.node.attributes()) {
        std::string const name = attribute.name();
        std::string value = attribute.value();
        // The name of a style is the key to find it by, and must not become an attribute of the
        // node.
        if ((isStyle && name == "name") || name == "needs" || !Resolve(value, node))
            continue;
        // emplace leaves an earlier value alone. With component="A" on the node and "B" in its
        // style the result is "A B".
        auto const [place, isNew] = all.emplace(name, value);
        if (!isNew && name == "component")
            place->second += ' ' + value;
    }
}

// needs="text sentence": a part of a style that only shows where the node has one of these attributes.
static bool IsWanted(const LayoutNode& parent, pugi::xml_node child)
{
    std::istringstream needs{child.attribute("needs").value()};
    std::string name;
    // Outside the children of a style there is nothing to test against, so needs has no effect
    // there.
    if (!parent.given || !(needs >> name))
        return true;
    do
        if (parent.given->contains(name))
            return true;
    while (needs >> name);
    return false;
}

static void AddChildren(std::vector<LayoutSource>& all, const LayoutNode& parent)
{
    for (auto child : parent.node.children())
        if (child.type() == pugi::node_element && IsWanted(parent, child))
            all.push_back(std::make_shared<LayoutNode>(LayoutNode{parent.document, child, nullptr, parent.given}));
}

// A style may have a style itself, whose children come first.
static void AddStyle(LayoutDescription& description)
{
    // Taken out rather than read, so that AddAttributes can put the style's own style in its place
    // for the next round.
    auto const name = description.attributes->extract("style");
    if (!name || name.mapped().empty())
        return;
    LayoutNode const style{
        LoadLayout("style")->document, FromStyleSheet("style", name.mapped()), nullptr, description.attributes};
    description.styles.push_back(style.node);
    AddAttributes(*description.attributes, style);
    // Goes before AddChildren, so the needs of these children are tested against what the deeper
    // styles add too.
    AddStyle(description);
    AddChildren(description.children, style);
}

LayoutDescription Describe(const LayoutNode& node)
{
    std::vector<const LayoutNode*> uses;
    for (auto use = &node; use; use = use->use.get())
        uses.push_back(use);
    LayoutDescription description{std::make_shared<LayoutAttributes>(), {}, {}};
    for (auto const use : uses | std::views::reverse)
        AddAttributes(*description.attributes, *use);
    AddStyle(description);
    // The node's own children come before those written inside the node that uses it.
    for (auto const use : uses)
        AddChildren(description.children, *use);
    return description;
}

// Looks through the node and all below it for an attribute whose whole value is the place, the
// form that Resolve replaces.
static bool Mentions(pugi::xml_node node, const std::string& place)
{
    for (auto attribute : node.attributes())
        if (place == attribute.value())
            return true;
    return std::ranges::any_of(node.children(), [&](auto child) { return Mentions(child, place); });
}

bool HandsOn(const LayoutDescription& description, const std::string& attribute)
{
    return std::ranges::any_of(
        description.styles, [place = '{' + attribute + '}'](auto style) { return Mentions(style, place); });
}
