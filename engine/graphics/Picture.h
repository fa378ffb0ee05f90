#pragma once

#include <cstdint>
#include <filesystem>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Maths.h"

namespace engine {

/// Pixels in memory: red, green, blue, alpha, a byte each; the top row first. Knows nothing of the
/// screen, so that another thread may decode.
struct Picture {
    // In pixels; files that claim more are refused. A picture takes 4 bytes a pixel.
    static constexpr int LongestSide = 8192;
    static constexpr int MostPixels = 4096 * 4096;

    int width = 0;
    int height = 0;
    std::vector<uint8_t> pixels;

    Picture() = default;
    Picture(int width, int height, Colour fill = Colour::Clear);

    /// Reads a PNG or JPEG; throws std::runtime_error when it is broken or too large.
    static Picture Decode(std::string_view bytes);
    struct Size {
        int width = 0, height = 0;
    };
    /// What a file says of itself, without decoding it. Throws as Decode does, also for a JPEG of
    /// which the rest is missing: a decoder would fill that with grey.
    static Size SizeOf(std::string_view bytes);
    /// Whether what came is a picture, and not only its beginning.
    static bool IsWhole(std::string_view bytes);
    /// Half as wide and high, so many times.
    static Size Halved(Size size, int times);
    void Halve(int times);
    static Picture Load(const std::filesystem::path& file);
    void SavePng(const std::filesystem::path& file) const;  // replaces the file as a whole
    std::string EncodePng() const;

    Colour At(int x, int y) const;  // from the top left
    void Set(int x, int y, Colour colour);
};

}  // namespace engine
