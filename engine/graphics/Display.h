#pragma once

#include <filesystem>
#include <memory>
#include <string>

#include "engine/graphics/Picture.h"

namespace engine {

/// Where the frames of the world appear: a window, or a picture in memory on a machine without a
/// screen. At most one at a time. The host's loop is
///
///     Display display({.title = "Game"});
///     while (running) { world.Frame(seconds); display.Present(); }
class Display {
public:
    struct Options {
        std::string title;
        int width = 720;  // in pixels; sets the size of Screen
        int height = 1280;
        bool offScreen = false;
    };

    /// Throws std::runtime_error when there is no graphics driver; the world runs without, too.
    explicit Display(const Options& options);
    ~Display();

    void SetSize(int width, int height);
    void Present();  // shows what World::Frame drew
    /// What the last World::Frame drew.
    Picture Capture();
    void SavePng(const std::filesystem::path& file) { Capture().SavePng(file); }

    /// The SDL_Window, for the host that reads its events.
    void* Window() const;

private:
    struct State;
    std::unique_ptr<State> m_state;
};

}  // namespace engine
