#pragma once

// A pair of shaders. Sources begin after the version line.
class GpuProgram {
public:
    GpuProgram(const char* vertexSource, const char* fragmentSource);
    ~GpuProgram();
    GpuProgram(const GpuProgram&) = delete;
    GpuProgram& operator=(const GpuProgram&) = delete;

    void Use() const;
    int Place(const char* uniform) const;

private:
    unsigned _name;
};
