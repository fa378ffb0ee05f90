#pragma once

#include <filesystem>
#include <optional>
#include <string>
#include <vector>

namespace host {

/// What the command line asks for.
struct Options {
    std::string document;            // a boot document: its name or a file. Empty: the launcher
    std::filesystem::path script;    // a play script; the program ends with it
    bool headless = false;           // no window, and time as fast as the machine can
    bool debug = false;              // the debug-build flag
    std::optional<unsigned> seed;    // of chance
    int frames = 0;                  // a second, as on a slow phone. 0: as many as the game wants
    int width = 720, height = 1280;  // of a headless run's screen, in pixels
    std::filesystem::path log;       // of the calls between view and host
    std::filesystem::path samples = "samples";
    std::filesystem::path data;  // saved settings and caches. Empty: the user's own folder
    std::string server;          // base URL of a game server. Empty: the sample server

    static const char* const Help;

    /// Throws std::runtime_error when an argument isn't known or lacks its value.
    static Options Read(const std::vector<std::string>& arguments);
    static unsigned ReadSeed(const std::string& text);
};

}  // namespace host
