#pragma once
#include "engine/draw/GpuProgram.h"
#include <functional>

// A picture of a whole surface, to be drawn into many frames. In software that costs less than to copy it, for a copy
// waits until all before it is drawn.
class FlatPicture {
public:
    FlatPicture();
    ~FlatPicture();
    FlatPicture(const FlatPicture&) = delete;

    void Take(int width, int height, const std::function<void()>& draw);
    void Free();
    bool IsThere() const { return _texture != 0; }
    void Put() const; // within the scissor, if the viewport is the whole surface

private:
    GpuProgram _program;
    unsigned _corners = 0, _texture = 0;
};
