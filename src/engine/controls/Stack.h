#pragma once
#include "engine/controls/Container.h"

// Where children stand across the direction of their row or column, and the whole in it.
enum class Justify { Start, Centre, End, Stretch };
void ReadValue(std::string_view text, Justify& value); // start, centre, end, stretch

class Stack : public Container {
public:
    Setting<float> gap{this, "gap"};
    Setting<Justify> across{this, "across", Justify::Centre}, along{this, "along", Justify::Start};

    Vec2 NaturalSize(float width) const override;
    void Arrange() override;

protected:
    enum class Direction { Right, Down };
    explicit Stack(Direction direction) : _direction(direction) { }

private:
    struct Item {
        SceneObject* child;
        Vec2 size;
    };
    struct Content {
        std::vector<Item> items;
        Vec2 size;
        float grow = 0; // all parts together
        float free = 0, growing = 0; // the length that can shrink: of all, and of the growing ones
    };
    Vec2 Turned(Vec2 size) const;
    Content Measure(float width) const;
    float Length(const Item& item, const Content& content, float left) const;

    Direction _direction;
};

class Row final : public Stack {
public:
    Row() : Stack(Direction::Right) { }
};

class Column final : public Stack {
public:
    Column() : Stack(Direction::Down) { }
};
