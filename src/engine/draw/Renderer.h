#pragma once
#include "engine/draw/FlatRenderer.h"
#include "engine/draw/ModelRenderer.h"

// Draws whole frames on the surface that is open.
class Renderer {
public:
    void Draw(const DrawList& list);
    // Frees on the card what nobody holds any more.
    void Sweep();

private:
    TextureStore _textures;
    FlatRenderer _flat;
    ModelRenderer _models;
};
