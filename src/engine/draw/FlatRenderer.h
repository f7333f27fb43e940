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

    void Draw(const DrawList& list, TextureStore& textures);

private:
    GpuProgram _program;
    unsigned _array = 0, _vertices = 0, _indices = 0;
};
