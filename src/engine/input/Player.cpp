#include "engine/input/Player.h"
#include "engine/controls/Text.h"

using Pointer = Input::Pointer;

static void Collect(SceneObject& object, const std::string& name, std::vector<SceneObject*>& found)
{
    if (!object.Active() || object.alpha <= 0)
        return;
    if (object.name == name)
        found.push_back(&object);
    for (auto& child : object.Children())
        Collect(*child, name, found);
}

static std::vector<SceneObject*> Shown(Application& application, const std::string& name)
{
    application.Step(0); // what was just made or changed stands in its place after a frame
    std::vector<SceneObject*> found;
    auto const slash = name.find('/');
    if (slash == std::string::npos) {
        Collect(application.Root(), name, found);
        return found;
    }
    std::vector<SceneObject*> around;
    Collect(application.Root(), name.substr(0, slash), around);
    for (auto const object : around)
        Collect(*object, name.substr(slash + 1), found);
    return found;
}

static Vec2 Middle(const SceneObject& object)
{
    return object.World().Point(object.Area() * (Vec2{0.5f, 0.5f} - object.pivot)).Flat();
}

// Its middle is what the pointer meets, or the object is part of what it meets, as the text on a button.
static bool IsReached(const SceneObject& object)
{
    auto const hit = Input::Hit(Middle(object));
    if (!hit)
        return false;
    auto const listening = Input::Listening(hit);
    return hit->IsWithin(object) || (listening && object.IsWithin(*listening));
}

SceneObject& Player::Reach(const std::string& name)
{
    auto const found = Shown(_application, name);
    if (found.empty())
        throw std::runtime_error("a player does not see " + name);
    for (auto const object : found)
        if (IsReached(*object))
            return *object;
    auto const over = Input::Hit(Middle(*found.front()));
    throw std::runtime_error(
        "a player cannot touch " + name + (over ? ": " + over->name + " is over it" : ": it is off the screen"));
}

void Player::Send(Input::Event event)
{
    Input::Current().Send(std::move(event));
    _application.Step(0);
}

void Player::PressAt(Vec2 at)
{
    Send(Pointer{Pointer::Kind::Down, at});
    Send(Pointer{Pointer::Kind::Up, at});
}

void Player::Press(const std::string& name) { PressAt(Middle(Reach(name))); }

void Player::Drag(const std::string& name, Vec2 by)
{
    auto const from = Middle(Reach(name));
    Send(Pointer{Pointer::Kind::Down, from});
    for (float const part : {0.25f, 0.5f, 0.75f, 1.f})
        Send(Pointer{Pointer::Kind::Move, from + by * part});
    Send(Pointer{Pointer::Kind::Up, from + by});
}

void Player::Type(const std::string& text)
{
    if (!Input::Current().Edited())
        throw std::runtime_error("a player has pressed no field to type into");
    Send(Input::Written{text});
}

void Player::PressKey(Key key) { Send(KeyPress{key}); }

void Player::PressKey(char letter) { Send(Input::Letter{letter}); }

bool Player::Sees(const std::string& name) { return !Shown(_application, name).empty(); }

std::string Player::TextOf(const std::string& name)
{
    for (auto const object : Shown(_application, name))
        for (auto& text : object->GetBelow<Text>(SceneObject::Which::Active))
            return text->GetText();
    throw std::runtime_error("a player sees no text " + name);
}
