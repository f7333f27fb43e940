#include "engine/draw/GpuProgram.h"
#include <epoxy/gl.h>
#include <stdexcept>
#include <string>

static GLuint Compile(GLenum kind, const char* options, const char* source)
{
    const char* const parts[] = {"#version 300 es\nprecision highp float;\n", options, source};
    GLuint const shader = glCreateShader(kind);
    glShaderSource(shader, 3, parts, nullptr);
    glCompileShader(shader);
    return shader;
}

GpuProgram::GpuProgram(const char* vertexSource, const char* fragmentSource, const char* options)
    : _name(glCreateProgram())
{
    for (GLuint const shader :
        {Compile(GL_VERTEX_SHADER, options, vertexSource), Compile(GL_FRAGMENT_SHADER, options, fragmentSource)}) {
        glAttachShader(_name, shader);
        glDeleteShader(shader);
    }
    glLinkProgram(_name);
    GLint linked = 0;
    glGetProgramiv(_name, GL_LINK_STATUS, &linked);
    if (linked)
        return;
    char log[1000] = "";
    glGetProgramInfoLog(_name, sizeof log, nullptr, log);
    glDeleteProgram(_name);
    throw std::runtime_error{std::string{"Shader: "} + log};
}

GpuProgram::~GpuProgram() { glDeleteProgram(_name); }
void GpuProgram::Use() const { glUseProgram(_name); }
int GpuProgram::Place(const char* uniform) const { return glGetUniformLocation(_name, uniform); }
