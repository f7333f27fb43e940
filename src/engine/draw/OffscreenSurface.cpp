#include "engine/draw/Surface.h"
#include <epoxy/egl.h>
#include <epoxy/gl.h>
#include <stdexcept>

namespace {
// EGL without a window system: works on any machine that has the software driver.
class OffscreenSurface final : public Surface {
public:
    OffscreenSurface(int width, int height) : _width(width), _height(height)
    {
        CreateContext();
        glGenFramebuffers(1, &_frame);
        glBindFramebuffer(GL_FRAMEBUFFER, _frame);
        Attach(_colour, GL_COLOR_ATTACHMENT0, GL_RGBA8);
        Attach(_depth, GL_DEPTH_ATTACHMENT, GL_DEPTH_COMPONENT24);
        if (glCheckFramebufferStatus(GL_FRAMEBUFFER) != GL_FRAMEBUFFER_COMPLETE)
            throw std::runtime_error{"No picture of this size can be drawn off screen"};
    }
    ~OffscreenSurface() override
    {
        eglMakeCurrent(_display, EGL_NO_SURFACE, EGL_NO_SURFACE, EGL_NO_CONTEXT);
        eglDestroyContext(_display, _context);
    }

    int Width() const override { return _width; }
    int Height() const override { return _height; }
    void Present() override { glFinish(); }

private:
    void CreateContext()
    {
        _display = eglGetPlatformDisplayEXT(EGL_PLATFORM_SURFACELESS_MESA, EGL_DEFAULT_DISPLAY, nullptr);
        EGLint const wanted[] = {EGL_SURFACE_TYPE, EGL_PBUFFER_BIT, EGL_RENDERABLE_TYPE, EGL_OPENGL_ES3_BIT, EGL_NONE};
        EGLint const version[] = {EGL_CONTEXT_MAJOR_VERSION, 3, EGL_NONE};
        EGLConfig config;
        EGLint found = 0;
        if (!eglInitialize(_display, nullptr, nullptr) || !eglBindAPI(EGL_OPENGL_ES_API)
            || !eglChooseConfig(_display, wanted, &config, 1, &found) || found == 0)
            throw std::runtime_error{"OpenGL ES 3 is missing"};
        _context = eglCreateContext(_display, config, EGL_NO_CONTEXT, version);
        if (!eglMakeCurrent(_display, EGL_NO_SURFACE, EGL_NO_SURFACE, _context))
            throw std::runtime_error{"OpenGL ES 3 does not start"};
    }

    void Attach(GLuint& buffer, GLenum place, GLenum format)
    {
        glGenRenderbuffers(1, &buffer);
        glBindRenderbuffer(GL_RENDERBUFFER, buffer);
        glRenderbufferStorage(GL_RENDERBUFFER, format, _width, _height);
        glFramebufferRenderbuffer(GL_FRAMEBUFFER, place, GL_RENDERBUFFER, buffer);
    }

    int _width, _height;
    EGLDisplay _display = EGL_NO_DISPLAY;
    EGLContext _context = EGL_NO_CONTEXT;
    GLuint _frame = 0, _colour = 0, _depth = 0;
};
}

std::unique_ptr<Surface> Surface::OpenOffscreen(int width, int height)
{
    return std::make_unique<OffscreenSurface>(width, height);
}
