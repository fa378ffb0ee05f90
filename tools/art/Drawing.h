#pragma once

#include <filesystem>
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "engine/graphics/Picture.h"

namespace art {

constexpr int Density = 2;  // pixels to a unit of the screen

/// What stands for words in braces: the colours of content/colours.xml, the columns of a table.
using Words = std::map<std::string, std::string, std::less<>>;

/// A sprite before it is packed.
struct Drawing {
    std::string name;
    int width = 0, height = 0;  // in units
    std::string svg;            // as many pixels large as it is packed; empty: it is a picture
    engine::Picture picture;
    std::string border;  // left, bottom, right, top: what keeps its size when it is stretched

    /// What a file draws: one sprite, or one for each row of the table beside it. Throws
    /// std::runtime_error, with the file's name, when it isn't sound.
    static std::vector<Drawing> Read(const std::filesystem::path& file, const Words& colours);

    /// For the `href` of an SVG's image.
    std::string Address() const;
};

/// The names and values of content/colours.xml.
Words ReadColours(const std::filesystem::path& content);

/// The cells of comma-separated values; those in double quotes may hold commas and line breaks.
std::vector<std::vector<std::string>> ReadTable(std::string_view text);

/// The pixels of an SVG.
engine::Picture Render(const std::string& svg);

}  // namespace art
