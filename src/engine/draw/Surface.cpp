#include "engine/draw/Surface.h"
#include "engine/draw/Picture.h"
#include <algorithm>
#include <epoxy/gl.h>
#include <malloc.h>

Picture Surface::Read() const
{
    Picture picture{Width(), Height()};
    glReadPixels(0, 0, picture.width, picture.height, GL_RGBA, GL_UNSIGNED_BYTE, picture.pixels.data());
    // The card counts rows from the bottom.
    for (int top = 0, bottom = picture.height - 1; top < bottom; ++top, --bottom)
        std::swap_ranges(picture.At(0, top), picture.At(0, top) + picture.width * 4, picture.At(0, bottom));
    return picture;
}

void KeepMemoryForDrawing()
{
    mallopt(M_MMAP_THRESHOLD, 32 << 20);
    mallopt(M_TRIM_THRESHOLD, 1 << 30);
    mallopt(M_TOP_PAD, 64 << 20);
}
