#pragma once
#include "engine/draw/Rect.h"
#include "engine/draw/Sprite.h"
#include <memory>
#include <vector>

struct Mesh;

// What a slot of a mesh looks like.
struct Material {
    std::string name{};
    Sprite picture{}; // laid over the whole mesh; none: plain colour
    Colour colour{};
    Vec2 textureOffset{}; // in pictures, to the right and down
    bool isLit = true;
    bool isTransparent = false;
    friend bool operator==(const Material&, const Material&) = default;
};

// Where the camera stands: it looks along its negative z axis.
struct ModelView {
    Matrix place;
    float fieldOfView = 40; // from the lower to the upper edge, in degrees
    float nearest = 0.1f, farthest = 1000;
    Rect area; // on the flat screen

    Matrix Projection() const; // from the scene to (-1, -1) .. (1, 1) in the area
    // The point of the flat screen that shows a point of the scene. One behind the camera lands far outside.
    Vec2 ToScreen(Vec3 point) const;
    // How large one unit of the scene looks there; nothing behind the camera.
    float UnitsAt(Vec3 point) const;

    friend bool operator==(const ModelView&, const ModelView&) = default;
};

// One sun, and the light that comes from everywhere.
struct Light {
    Vec3 direction{-0.3f, -1, -0.4f}; // in which it shines
    Colour colour{0.75f, 0.75f, 0.72f}, ambient{0.45f, 0.46f, 0.5f};
    friend bool operator==(const Light&, const Light&) = default;
};

struct ModelScene {
    // A slot of a mesh at its place.
    struct Part {
        std::shared_ptr<const Mesh> mesh;
        std::size_t slot = 0;
        Matrix place;
        Material material;
        Sprite lightMap{}; // laid over the mesh as its picture; instead of the light
        friend bool operator==(const Part&, const Part&) = default;
    };

    ModelView view;
    Light light;
    std::vector<Part> parts;
    friend bool operator==(const ModelScene&, const ModelScene&) = default;
};
