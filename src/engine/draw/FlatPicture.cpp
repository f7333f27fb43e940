#include "engine/draw/FlatPicture.h"
#include <epoxy/gl.h>

// One triangle over everything; each pixel comes from its own place.
static const char* const wholeVertices = R"(
void main() { gl_Position = vec4(gl_VertexID == 1 ? 3.0 : -1.0, gl_VertexID == 2 ? 3.0 : -1.0, 0.0, 1.0); }
)";
static const char* const wholeFragments = R"(
uniform sampler2D picture;
out vec4 result;
void main() { result = texelFetch(picture, ivec2(gl_FragCoord.xy), 0); }
)";

FlatPicture::FlatPicture() : _program(wholeVertices, wholeFragments) { glGenVertexArrays(1, &_corners); }

FlatPicture::~FlatPicture()
{
    Free();
    glDeleteVertexArrays(1, &_corners);
}

void FlatPicture::Free()
{
    glDeleteTextures(1, &_texture);
    _texture = 0;
}

void FlatPicture::Take(int width, int height, const std::function<void()>& draw)
{
    Free();
    GLint target = 0;
    GLuint frame = 0;
    glGetIntegerv(GL_DRAW_FRAMEBUFFER_BINDING, &target);
    glGenTextures(1, &_texture);
    glBindTexture(GL_TEXTURE_2D, _texture);
    glTexStorage2D(GL_TEXTURE_2D, 1, GL_RGBA8, width, height);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_NEAREST);
    glGenFramebuffers(1, &frame);
    glBindFramebuffer(GL_FRAMEBUFFER, frame);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, _texture, 0);
    draw();
    glBindFramebuffer(GL_FRAMEBUFFER, GLuint(target));
    glDeleteFramebuffers(1, &frame);
}

void FlatPicture::Put() const
{
    _program.Use();
    glDisable(GL_BLEND);
    glBindTexture(GL_TEXTURE_2D, _texture);
    glBindVertexArray(_corners);
    glDrawArrays(GL_TRIANGLES, 0, 3);
}
