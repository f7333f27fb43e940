#include "engine/draw/FrameBuffer.h"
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
        _frame = std::make_unique<FrameBuffer>(width, height);
    }
    ~OffscreenSurface() override
    {
        _frame.reset();
        eglMakeCurrent(_display, EGL_NO_SURFACE, EGL_NO_SURFACE, EGL_NO_CONTEXT);
        eglDestroyContext(_display, _context);
    }

    int Width() const override { return _width; }
    int Height() const override { return _height; }
    void Use() override { _frame->Use(); }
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

    int _width, _height;
    EGLDisplay _display = EGL_NO_DISPLAY;
    EGLContext _context = EGL_NO_CONTEXT;
    std::unique_ptr<FrameBuffer> _frame;
};
}

std::unique_ptr<Surface> Surface::OpenOffscreen(int width, int height)
{
    return std::make_unique<OffscreenSurface>(width, height);
}
