#pragma once

// A pair of shaders. Sources begin after the version line; options are lines before both of them.
class GpuProgram {
public:
    GpuProgram(const char* vertexSource, const char* fragmentSource, const char* options = "");
    ~GpuProgram();
    GpuProgram(const GpuProgram&) = delete;
    GpuProgram& operator=(const GpuProgram&) = delete;

    void Use() const;
    int Place(const char* uniform) const;

private:
    unsigned _name;
};
