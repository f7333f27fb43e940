#pragma once
#include "engine/SceneObject.h"
#include <string>

// Layouts are trees of XML that read like the screen. A node's name is the component it carries ("text" makes a Text),
// or plain words such as "panel" for an object alone; component="A B" adds more. field="name" gives the node to the
// nearest component around it that declares such a field. <use layout="name"/> builds another layout in its place. A
// node that says nothing about its place fills its parent, unless it is a text or a picture.
//
// style="name" takes over the attributes, components and children of that entry of the style sheet, style.xml; what the
// node says itself comes first. In those children "{text}" stands for the attribute "text" of the node, and is left out
// where there is none; a child with needs="text" is there only if the node has that attribute. Anywhere, "$gold" stands
// for the value "gold" of the style sheet.

// Makes components available to layouts by name:
//     static Registered<ShopUI> registerShopUI{"ShopUI"};
// With an attribute, any node that has it gets the component:
//     static Registered<LocalizationText> registerLocalizationText{"LocalizationText", "sentence"};
void RegisterComponent(std::string name, std::unique_ptr<Component> (*make)(), const char* attribute);

template <class T>
struct Registered {
    explicit Registered(const char* name, const char* attribute = nullptr)
    {
        RegisterComponent(
            name, [] { return std::unique_ptr<Component>(std::make_unique<T>()); }, attribute);
    }
};

// Builds a layout whole and apart, and binds its fields; nothing of it awakes before it is hung into the tree. A faulty
// one throws with its name and what is wrong. Names are paths below the assets, without ending: "ui/Option_UI".
std::unique_ptr<SceneObject> BuildLayout(const std::string& name);
std::unique_ptr<SceneObject> BuildLayoutText(const std::string& xml);
bool HasLayout(const std::string& name);

SceneObject& Instantiate(const std::string& name, SceneObject& parent);

// Builds the template's layout node again: the copy is as the layout made it, whatever became of the template. Only its
// own active flag is taken over.
SceneObject& Clone(const SceneObject& from, SceneObject& parent);
template <class T>
T& Clone(const T& from, SceneObject& parent)
{
    return *Clone(from.Object(), parent).template Get<T>();
}
