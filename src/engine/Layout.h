#pragma once
#include "engine/SceneObject.h"
#include <string>

// Layouts are trees of XML that read like the screen. A node's name is the component it carries ("text" makes a Text),
// or plain words such as "panel" for an object alone; component="A B" adds more. field="name" gives the node to the
// nearest component around it that declares such a field. style="name" takes over the attributes and children of that
// entry of the style sheet; <use layout="name"/> builds another layout in its place.

// Makes components available to layouts by name:
//     static Registered<ShopUI> registerShopUI{"ShopUI"};
void RegisterComponent(std::string name, std::unique_ptr<Component> (*make)());

template <class T>
struct Registered {
    explicit Registered(const char* name)
    {
        RegisterComponent(name, [] { return std::unique_ptr<Component>(std::make_unique<T>()); });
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
