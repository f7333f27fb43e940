#pragma once
#include "engine/controls/Sprites.h"
#include "engine/Field.h"
#include "engine/models/ModelFiles.h"
#include "engine/models/ScenePart.h"

// A mesh at the place of its object, for the cameras that see the object's layer.
class Model final : public ScenePart {
public:
    Setting<std::shared_ptr<const Mesh>> mesh{this, "mesh"};
    Setting<std::vector<Material>> materials{this, "materials"}; // one for each slot; the last goes for the rest
    Setting<Sprite> lightMap{this, "lightMap"};
    Setting<Colour> colour{this, "colour"}; // over those of the materials

    Material MaterialOf(std::size_t slot) const;
    void SetMaterial(std::size_t slot, Material material);
    // How far the picture of a slot is moved, in pictures.
    void SetTextureOffset(std::size_t slot, Vec2 offset);

    void AddTo(ModelScene& scene) const override;
};
