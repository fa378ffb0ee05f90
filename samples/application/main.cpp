// The least that an application does around the game view: it makes a surface, answers the calls
// that a screen needs, opens one, touches it, and saves what the surface shows.
#include <EGL/egl.h>
#include <EGL/eglext.h>
#include <GLES3/gl3.h>

#include <cstdio>
#include <stdexcept>

#include "engine/bridge/HostBridge.h"
#include "engine/core/Resources.h"
#include "engine/data/Json.h"
#include "engine/files/Files.h"
#include "engine/graphics/Display.h"
#include "engine/input/Input.h"

using namespace engine;

constexpr int Width = 720, Height = 1280;
bool s_isOpen = false;

/// On a phone the system brings it. This one needs no screen.
void MakeSurface() {
    const EGLint kind[] = {EGL_SURFACE_TYPE, EGL_PBUFFER_BIT, EGL_RENDERABLE_TYPE,
                           EGL_OPENGL_ES3_BIT, EGL_NONE};
    const EGLint size[] = {EGL_WIDTH, Width, EGL_HEIGHT, Height, EGL_NONE};
    const EGLint version[] = {EGL_CONTEXT_MAJOR_VERSION, 3, EGL_NONE};
    const EGLDisplay device =
        eglGetPlatformDisplay(EGL_PLATFORM_SURFACELESS_MESA, nullptr, nullptr);
    EGLConfig config = nullptr;
    EGLint count = 0;
    eglInitialize(device, nullptr, nullptr);
    eglChooseConfig(device, kind, &config, 1, &count);
    const EGLSurface surface = eglCreatePbufferSurface(device, config, size);
    const EGLContext context = eglCreateContext(device, config, EGL_NO_CONTEXT, version);
    if (!eglMakeCurrent(device, surface, surface, context)) throw std::runtime_error("no surface");
}

HostValue AnswerCall(std::string_view call, const std::vector<HostValue>& arguments) {
    if (call == "onGameInitComplete") {
        HostBridge::Send("SceneManager", "OpenGameView",
                         R"({"scene": "CommunityTop", "situation": "COMMUNITY_TOP",
                             "param": {"setting": {"bgm": "off"}}})");
    } else if (call == "openGameViewComplete") {
        s_isOpen = arguments[0] == HostValue(std::string("CommunityTop"));
    } else if (call == "sendJsonDataToServer") {  // a real one asks the game server at `url`
        const auto request = JsonDocument::Parse(std::get<std::string>(arguments[0]));
        JsonWriter reply;
        reply.BeginObject().Key("_type").Value(*request->Root().Find("_type")).EndObject();
        HostBridge::Send("SceneManager", "ReceiveJsonDataFromServer", reply.Take());
    }
    return {};
}

/// What the surface shows once the screen stands still.
Picture Rest(World& world, Display& display) {
    for (int frame = 0, still = 0; !s_isOpen || still < 30; ++frame) {
        if (frame == 900) throw std::runtime_error("the screen doesn't open, or doesn't rest");
        world.Frame();
        still = display.Present() ? 0 : still + 1;  // a surface with two buffers is swapped here
    }
    glBindFramebuffer(GL_FRAMEBUFFER, 0);
    Picture shown(Width, Height);
    for (int y = 0; y < Height; ++y) {  // OpenGL starts at the bottom
        glReadPixels(0, Height - 1 - y, Width, 1, GL_RGBA, GL_UNSIGNED_BYTE,
                     &shown.pixels[static_cast<size_t>(4 * Width * y)]);
    }
    if (shown.pixels == Picture(Width, Height, shown.At(0, 0)).pixels) {
        throw std::runtime_error("the surface is empty");
    }
    return shown;
}

int main() try {
    MakeSurface();
    Resources::SetFolder("content");
    Files::SetDataFolder("build/application/data");
    HostBridge::SetHost(AnswerCall);
    World world;
    Display display({.width = Width, .height = Height, .inApplication = true});
    World::Load("Root");
    const Picture before = Rest(world, display);
    World::Get<Input>().FingerDown(0, {670, 1200});  // the menu
    World::Get<Input>().FingerUp(0, {670, 1200});
    const Picture after = Rest(world, display);
    after.SavePng("build/application/screen.png");
    World::Quit();
    if (before.pixels == after.pixels) throw std::runtime_error("the touch changes nothing");
} catch (const std::exception& error) {
    std::fprintf(stderr, "%s\n", error.what());
    return 1;
}
