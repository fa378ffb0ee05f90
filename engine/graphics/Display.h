#pragma once

#include <filesystem>
#include <memory>
#include <string>

#include "engine/graphics/Picture.h"

namespace engine {

class RenderTexture;

/// Where the frames of the world appear: a window, the surface of an application, or a picture in
/// memory on a machine without a screen. At most one at a time. The host's loop is
///
///     Display display({.title = "Game"});
///     while (running) { world.Frame(seconds); display.Present(); }
class Display {
public:
    struct Options {
        std::string title;
        int width = 720;  // in pixels; becomes the size of Screen
        int height = 1280;
        bool offScreen = false;
        /// Opens no window: the OpenGL ES 3 context that is current, now and in each frame, is the
        /// application's.
        bool inApplication = false;
    };

    /// Throws std::runtime_error when there is no graphics driver; the world runs without, too.
    explicit Display(const Options& options);
    ~Display();
    Display(const Display&) = delete;

    /// The one that exists, or null.
    static Display* Current() { return s_current; }

    /// False while the window is minimised: then nothing is drawn.
    bool IsSeen() const;
    static inline bool drawsUnseen = false;  // for who takes pictures of it all the same

    void SetSize(int width, int height);  // also when the window's size changed
    /// Shows what World::Frame drew. False when that isn't new: then the application, which swaps
    /// its surface itself, needn't. `frame`: its framebuffer, where that isn't 0.
    bool Present(unsigned frame = 0);
    void Expose();  // the next Present shows the picture again: the window may have lost it
    /// What World::Frame drew last.
    Picture Capture() const;
    void SavePng(const std::filesystem::path& file) const { Capture().SavePng(file); }

    /// After the system took the graphics context away, as phones may do with a program in the
    /// background: makes another one, to which everything is sent again. An application has made
    /// its own by then.
    void Renew();

    void* Window() const;  // an SDL_Window, for the host that reads its events; null without one

    RenderTexture& Target() const;  // into which cameras draw

private:
    struct State;
    std::unique_ptr<State> m_state;
    static Display* s_current;
};

}  // namespace engine
