#pragma once
#include "engine/draw/Mesh.h"
#include "engine/models/ScenePart.h"

// The lines and shapes that developers draw into the 3D scene.
class SceneGizmos final : public ScenePart {
public:
    struct Line {
        Vec3 from, to;
        Colour colour;
        bool depthTest; // hidden by what stands before it
    };
    struct Shape {
        std::shared_ptr<const Mesh> mesh;
        Matrix place;
        Colour colour;
    };
    static SceneGizmos& Instance(); // of this application, made at the first use

    void Add(const Line& line, float seconds = 0) { _lines.push_back({line, Until(seconds)}); }
    void Add(Shape shape) { _shapes.push_back({std::move(shape), Until(0)}); }

    void Update() override;
    void AddTo(ModelScene& scene) const override;
    void DrawOver(Painter& painter, const ModelView& view) const override;

private:
    struct Time {
        std::int64_t frame; // it is shown in this one at least
        double until;
        bool IsOver() const;
    };
    template <class T>
    struct Timed {
        T what;
        Time time;
    };
    static Time Until(float seconds);

    std::vector<Timed<Line>> _lines;
    std::vector<Timed<Shape>> _shapes;
};
