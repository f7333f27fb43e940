#pragma once
#include "engine/input/Input.h"

// Does what a player can do, for tests and tours. Things are found by their names. What is hidden, covered or off the
// screen cannot be touched: that throws, and says why. "secondTable/_packToggle" is the one within the other. Each act
// runs a few frames, which take no time.
class Player {
public:
    explicit Player(Application& application) : _application(application) { }

    void Press(const std::string& name);
    void PressAt(Vec2 at);
    void Drag(const std::string& name, Vec2 by); // from its middle
    void Type(const std::string& text); // into the field that was pressed before
    void PressKey(Key key);
    void PressKey(char letter);
    void PressBack() { PressKey(Key::Back); }

    bool Sees(const std::string& name);
    // The text on it, or the first below it.
    std::string TextOf(const std::string& name);

private:
    SceneObject& Reach(const std::string& name);
    void Send(Input::Event event);

    Application& _application;
};
