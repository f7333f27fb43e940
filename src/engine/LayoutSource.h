#pragma once
#include <map>
#include <memory>
#include <pugixml.hpp>
#include <string>
#include <vector>

// The XML behind the layouts. Only the builder needs this header.
using LayoutDocument = std::shared_ptr<const pugi::xml_document>;
using LayoutAttributes = std::map<std::string, std::string, std::less<>>;

struct LayoutNode {
    LayoutDocument document;
    pugi::xml_node node;
    std::shared_ptr<const LayoutNode> use; // the node that took this layout in, whose attributes come first
    std::shared_ptr<const LayoutAttributes> given; // in the children of a style: of the node that has the style
};
using LayoutSource = std::shared_ptr<const LayoutNode>;

LayoutSource LoadLayout(const std::string& name);
LayoutSource ParseLayout(const std::string& xml);

// A node with all that its styles add.
struct LayoutDescription {
    std::shared_ptr<LayoutAttributes> attributes; // its children may refer to them: take a copy to change
    std::vector<LayoutSource> children;
    std::vector<pugi::xml_node> styles;
};
LayoutDescription Describe(const LayoutNode& node);

// Whether a style hands the attribute on to its children.
bool HandsOn(const LayoutDescription& description, const std::string& attribute);
