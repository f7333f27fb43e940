#pragma once
#include <epoxy/gl.h>
#include <vector>

// A buffer of the graphics card for values that stay as they are.
template <class T>
GLuint StoreBuffer(GLenum target, const std::vector<T>& values)
{
    GLuint buffer = 0;
    glGenBuffers(1, &buffer);
    glBindBuffer(target, buffer);
    glBufferData(target, GLsizeiptr(values.size() * sizeof(T)), values.data(), GL_STATIC_DRAW);
    return buffer;
}
