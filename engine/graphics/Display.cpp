#include "engine/graphics/Display.h"

#include <GLES3/gl3.h>
#include <SDL.h>
#ifdef __GLIBC__
#include <malloc.h>
#endif

#include <optional>
#include <stdexcept>
#include <utility>

#include "engine/core/Log.h"
#include "engine/graphics/Gpu.h"
#include "engine/graphics/RenderTexture.h"
#include "engine/graphics/Screen.h"

namespace engine {

namespace {

constexpr int Samples = 4;  // a pixel, for smooth edges

/// The process's one window, with the graphics context. An off-screen one is kept for the next
/// Display: tests make many.
struct Context {
    SDL_Window* window = nullptr;
    SDL_GLContext context = nullptr;
    int number = 0;  // see Gpu
    bool offScreen = false;
};
Context s_context;
int s_contexts = 0;

void Close() {
    if (!s_context.window) return;
    Gpu::SetContext(0);
    SDL_GL_DeleteContext(s_context.context);
    SDL_DestroyWindow(s_context.window);
    s_context = {};
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
}

/// A driver in software takes and frees large buffers in each frame. If the process keeps that
/// memory, it isn't cleared anew each time: that was a quarter of the frame's processor time.
void KeepFreedMemory() {
#ifdef __GLIBC__
    mallopt(M_MMAP_THRESHOLD, 32 << 20);
    mallopt(M_TRIM_THRESHOLD, 128 << 20);
#endif
}

void Open(const Display::Options& options) {
    if (s_context.window && s_context.offScreen && options.offScreen) return;
    Close();
    KeepFreedMemory();
    if (options.offScreen) {
        SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
        // It would turn Ctrl-C into an event, which nobody reads without a window.
        SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");
        SDL_setenv("EGL_PLATFORM", "surfaceless", 0);  // looks for no desktop
    }
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) {
        throw std::runtime_error(std::string("no video driver: ") + SDL_GetError());
    }
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
    const Uint32 flags = SDL_WINDOW_OPENGL | SDL_WINDOW_ALLOW_HIGHDPI | SDL_WINDOW_RESIZABLE;
    s_context.window =
        SDL_CreateWindow(options.title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED,
                         options.width, options.height, flags);
    s_context.context = s_context.window ? SDL_GL_CreateContext(s_context.window) : nullptr;
    if (!s_context.context) {
        const std::string reason = SDL_GetError();
        if (s_context.window) SDL_DestroyWindow(s_context.window);
        s_context = {};
        SDL_QuitSubSystem(SDL_INIT_VIDEO);
        throw std::runtime_error("no OpenGL ES 3: " + reason);
    }
    s_context.offScreen = options.offScreen;
    Gpu::SetContext(s_context.number = ++s_contexts);
}

}  // namespace

struct Display::State {
    bool inApplication = false;
    std::unique_ptr<RenderTexture> screen;
    bool isPresented = false;
    std::optional<unsigned> surface;  // the framebuffer that was looked at
    bool takesPictures = false;

    /// A picture can't be copied to a surface with several samples a pixel.
    bool CanShowOn(unsigned frame) {
        if (std::exchange(surface, frame) == frame) return takesPictures;
        GLint isMultisampled = 0;
        glBindFramebuffer(GL_DRAW_FRAMEBUFFER, frame);
        glGetIntegerv(GL_SAMPLE_BUFFERS, &isMultisampled);
        takesPictures = !isMultisampled;
        if (isMultisampled) {
            Log::Error(
                "the surface has several samples a pixel and stays empty: make it without, since "
                "the view smooths its edges itself");
        }
        return takesPictures;
    }
};

Display* Display::s_current = nullptr;

Display::Display(const Options& options) : m_state(std::make_unique<State>()) {
    if (s_current) throw std::logic_error("there is already a Display");
    m_state->inApplication = options.inApplication;
    if (options.inApplication)
        Gpu::SetContext(++s_contexts);
    else
        Open(options);
    s_current = this;
    SetSize(options.width, options.height);
}

Display::~Display() {
    const bool inApplication = m_state->inApplication;
    m_state.reset();
    s_current = nullptr;
    if (inApplication)
        Gpu::SetContext(s_context.number);  // of the one that is kept, if any
    else if (!s_context.offScreen)
        Close();
}

void Display::SetSize(int width, int height) {
    Screen::SetSize(width, height);
    m_state->screen = std::make_unique<RenderTexture>(Screen::Width(), Screen::Height(), Samples);
    m_state->surface.reset();
    Expose();
}

RenderTexture& Display::Target() const {
    return *m_state->screen;
}

bool Display::IsSeen() const {
    return drawsUnseen || m_state->inApplication ||
           !(SDL_GetWindowFlags(s_context.window) & SDL_WINDOW_MINIMIZED);
}

bool Display::Present(unsigned frame) {
    const bool isShown = m_state->inApplication || !s_context.offScreen;
    if (!isShown || !IsSeen() || std::exchange(m_state->isPresented, true)) return false;
    if (!m_state->CanShowOn(frame)) return false;
    int width = Screen::Width(), height = Screen::Height();
    if (!m_state->inApplication) SDL_GL_GetDrawableSize(s_context.window, &width, &height);
    m_state->screen->CopyTo(frame, width, height);
    if (!m_state->inApplication) SDL_GL_SwapWindow(s_context.window);
    return true;
}

void Display::Expose() {
    m_state->isPresented = false;
}

Picture Display::Capture() const {
    return m_state->screen->Read();
}

void Display::Renew() {
    m_state->surface.reset();
    if (m_state->inApplication) return Gpu::SetContext(++s_contexts);
    SDL_GL_DeleteContext(s_context.context);
    Gpu::SetContext(0);
    s_context.context = SDL_GL_CreateContext(s_context.window);
    if (s_context.context) Gpu::SetContext(s_context.number = ++s_contexts);
}

void* Display::Window() const {
    return m_state->inApplication ? nullptr : s_context.window;
}

}  // namespace engine
