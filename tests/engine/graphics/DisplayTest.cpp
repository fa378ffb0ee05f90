/*
 * Checks how a Display hands its picture to framebuffers that belong to an application. Surface
 * plays the application's part with a framebuffer of its own, and the fixture supplies the GL
 * context before a test makes either. The tests run a frame, call Present with a surface and read
 * single pixels back. Present's result tells whether something was put there; a still scene gives
 * false until Expose, Renew or a new size makes it due again.
 */
#include "engine/graphics/Display.h"

#include <GLES3/gl3.h>

#include "engine/graphics/Camera.h"
#include "tests/TestWorld.h"

using namespace engine;

namespace {

/// An application's surface: a framebuffer of its own.
struct Surface {
    Surface(int width, int height, int samples = 0) {
        glGenFramebuffers(1, &frame);
        glGenRenderbuffers(1, &colour);
        glBindFramebuffer(GL_FRAMEBUFFER, frame);
        glBindRenderbuffer(GL_RENDERBUFFER, colour);
        glRenderbufferStorageMultisample(GL_RENDERBUFFER, samples, GL_RGBA8, width, height);
        glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_RENDERBUFFER, colour);
        Clear();
    }
    ~Surface() {
        glDeleteFramebuffers(1, &frame);
        glDeleteRenderbuffers(1, &colour);
    }

    void Clear() {
        glBindFramebuffer(GL_FRAMEBUFFER, frame);
        glClearColor(0, 0, 0, 0);
        glClear(GL_COLOR_BUFFER_BIT);
    }

    // The bytes arrive as red, green, blue, alpha, so on a little-endian machine red is the lowest
    // byte and opaque red reads 0xFF0000FF. Row 0 is the bottom one, as usual in GL.
    uint32_t At(int x, int y) const {
        uint32_t pixel = 0;
        glBindFramebuffer(GL_FRAMEBUFFER, frame);
        glReadPixels(x, y, 1, 1, GL_RGBA, GL_UNSIGNED_BYTE, &pixel);
        return pixel;
    }

    GLuint frame = 0, colour = 0;
};

/// The context of an off-screen Display, which is kept, is the application's.
class ApplicationsDisplayTest : public WorldTest {
protected:
    ApplicationsDisplayTest() {
        // This temporary Display is gone when the statement ends, but Surface needs its context
        // for the GL calls in its constructor.
        Display({.offScreen = true});
        camera = &World::Create("Camera").Add<Camera>();
        camera->background = {1, 0, 0, 1};
    }

    static constexpr uint32_t Red = 0xFF0000FF, Green = 0xFF00FF00;
    Ref<Camera> camera;
};

}  // namespace

TEST_F(ApplicationsDisplayTest, ShowsWhatIsNewOnTheApplicationsSurface) {
    Surface surface(32, 48);
    Display display({.width = 32, .height = 48, .inApplication = true});
    const auto isPresented = [&](const Surface& on) {
        Frames(1);
        return display.Present(on.frame);
    };
    EXPECT_TRUE(isPresented(surface));
    EXPECT_EQ(surface.At(0, 0), Red);
    EXPECT_EQ(surface.At(31, 47), Red);
    EXPECT_FALSE(isPresented(surface)) << "a still screen costs nothing";
    camera->background = {0, 1, 0, 1};
    EXPECT_TRUE(isPresented(surface));
    EXPECT_EQ(surface.At(31, 47), Green);

    surface.Clear();
    display.Expose();
    EXPECT_TRUE(isPresented(surface));
    EXPECT_EQ(surface.At(31, 47), Green);

    surface.Clear();
    display.Renew();
    EXPECT_TRUE(isPresented(surface));
    EXPECT_EQ(surface.At(31, 47), Green);

    const Surface turned(48, 32);
    display.SetSize(48, 32);
    EXPECT_TRUE(isPresented(turned));
    EXPECT_EQ(turned.At(47, 31), Green);
}

TEST_F(ApplicationsDisplayTest, SaysOnceThatASurfaceWithSeveralSamplesStaysEmpty) {
    const Surface smooth(32, 32, 4);
    const Surface plain(32, 32);
    Display display({.width = 32, .height = 32, .inApplication = true});
    Frames(1);
    EXPECT_FALSE(display.Present(smooth.frame));
    EXPECT_NE(TakeErrors().find("several samples"), std::string::npos);
    // Without this a still screen would explain the false below, and nothing would be proved about
    // the surface.
    display.Expose();
    EXPECT_FALSE(display.Present(smooth.frame));
    EXPECT_EQ(TakeErrors(), "");
    EXPECT_EQ(glGetError(), static_cast<GLenum>(GL_NO_ERROR));
    display.Expose();
    EXPECT_TRUE(display.Present(plain.frame));
    EXPECT_EQ(plain.At(31, 31), Red);
}
