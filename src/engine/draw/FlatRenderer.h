#pragma once
#include "engine/draw/DrawList.h"
#include "engine/draw/GpuProgram.h"
#include "engine/draw/TextureStore.h"

// Draws the flat part of a frame.
class FlatRenderer {
public:
    FlatRenderer();
    ~FlatRenderer();
    FlatRenderer(const FlatRenderer&) = delete;

    void Load(const DrawList& list);
    // To be called again when something else was drawn in between.
    void Start(const DrawList& list) const;
    void Draw(const DrawList::Batch& batch, TextureStore& textures) const;

private:
    GpuProgram _colour, _picture;
    int _texels;
    unsigned _array = 0, _vertices = 0, _indices = 0;
};
