#pragma once
#include "engine/controls/FlatPart.h"
#include "engine/controls/Sprites.h"
#include "engine/Field.h"
#include "engine/models/ScenePart.h"

// How a burst of small pictures flies. Each particle's way follows from its number and the time alone, so nothing is
// stored, and a burst that starts again looks the same.
struct ParticleFlight {
    explicit ParticleFlight(Component* owner) : owner(owner) { }

    Component* owner;
    Setting<Sprite> picture{owner, "picture"};
    Setting<int> count{owner, "count", 40};
    Setting<float> over{owner, "over"}; // all start at once, or one after the other over so many seconds
    Setting<float> seconds{owner, "seconds", 1.5f}; // the life of one
    Setting<bool> loop{owner, "loop"};
    Setting<Vec2> speed{owner, "speed", {100, 300}}; // slowest and fastest, in units a second
    Setting<Vec3> direction{owner, "direction", {0, 1, 0}};
    Setting<float> spread{owner, "spread", 60}; // how far from the direction, in degrees
    Setting<Vec3> pull{owner, "pull", {0, -300, 0}}; // units a second, each second
    Setting<Vec2> sizes{owner, "sizes", {20, 8}}; // at birth and at the end
    Setting<float> spin{owner, "spin", 180}; // at most so many degrees a second, either way
    Setting<Colour> from{owner, "from"}, to{owner, "to", {1, 1, 1, 0}};

    struct Particle {
        Vec3 place;
        float size, angle;
        Colour colour;
    };
    // False if the particle is not there at this time.
    bool At(int number, float time, Particle& particle) const;
};

// A burst over the flat picture. It starts again whenever it is shown.
class Particles final : public FlatPart {
public:
    ParticleFlight flight{this};

    void OnEnable() override;
    void Draw(Painter& painter, const Rect& area, Colour tint) const override;

private:
    double _start = 0;
};

// A burst in a 3D scene, over all that stands there.
class SceneParticles final : public ScenePart {
public:
    ParticleFlight flight{this};

    void OnEnable() override;
    void DrawOver(Painter& painter, const ModelView& view) const override;

private:
    double _start = 0;
};
