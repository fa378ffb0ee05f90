#include "tools/art/Drawing.h"

#include <fmt/format.h>
#include <unistd.h>

#include <algorithm>
#include <atomic>
#include <charconv>
#include <cstdio>
#include <pugixml.hpp>
#include <sstream>
#include <stdexcept>

#include "engine/core/Text.h"
#include "engine/data/Cipher.h"
#include "engine/files/Files.h"

using engine::Files;
using engine::Picture;

namespace art {

namespace {

constexpr int LongestSide = 1024;  // in units

std::string Escaped(std::string_view text) {
    std::string escaped;
    for (const char letter : text) {
        switch (letter) {
            case '&':
                escaped += "&amp;";
                break;
            case '<':
                escaped += "&lt;";
                break;
            case '"':
                escaped += "&quot;";
                break;
            default:
                escaped += letter;
        }
    }
    return escaped;
}

bool IsWord(std::string_view text) {
    return !text.empty() && std::ranges::all_of(text, [](unsigned char letter) {
        return std::isalnum(letter) || letter == '_';
    });
}

/// Puts the words in the place of their names in braces. Other braces stay: styles have some.
std::string Fill(std::string_view text, const Words& words) {
    std::string filled;
    while (true) {
        const size_t open = text.find('{');
        filled += text.substr(0, open);
        if (open == text.npos) return filled;
        text.remove_prefix(open);
        const size_t close = text.find('}');
        const auto name = close == text.npos ? "" : text.substr(1, close - 1);
        if (!IsWord(name)) {
            filled += '{';
            text.remove_prefix(1);
            continue;
        }
        const auto word = words.find(name);
        if (word == words.end()) {
            throw std::runtime_error(
                fmt::format("{{{}}} is neither a column of its table nor a colour", name));
        }
        filled += Escaped(word->second);
        text.remove_prefix(close + 1);
    }
}

/// A length in units; 0 for anything else, such as millimetres.
int Length(std::string_view text) {
    if (text.ends_with("px")) text.remove_suffix(2);
    float length = 0;
    const auto read = std::from_chars(text.data(), text.data() + text.size(), length);
    const bool whole = read.ec == std::errc() && read.ptr == text.data() + text.size();
    return whole && length > 0 && length <= LongestSide ? static_cast<int>(std::ceil(length)) : 0;
}

Drawing ReadSvg(std::string name, const std::string& text) {
    pugi::xml_document document;
    const auto read =
        document.load_buffer(text.data(), text.size(), pugi::parse_default | pugi::parse_ws_pcdata);
    if (!read) {
        const auto end = text.begin() + std::min<ptrdiff_t>(read.offset, std::ssize(text));
        throw std::runtime_error(fmt::format("line {}: {}", std::count(text.begin(), end, '\n') + 1,
                                             read.description()));
    }
    pugi::xml_node svg = document.child("svg");
    Drawing drawing{.name = std::move(name)};
    drawing.width = Length(svg.attribute("width").value());
    drawing.height = Length(svg.attribute("height").value());
    if (drawing.width == 0 || drawing.height == 0) {
        throw std::runtime_error(fmt::format(
            "the <svg> needs its width and height in plain numbers, at most {}", LongestSide));
    }
    for (const auto& found : svg.select_nodes("//@*[local-name()='href']")) {
        const std::string_view target = found.attribute().value();
        if (!target.starts_with('#') && !target.starts_with("data:")) {
            throw std::runtime_error(fmt::format("it shows {}: put that into the file", target));
        }
    }
    if (!svg.attribute("viewBox")) {
        svg.append_attribute("viewBox") =
            fmt::format("0 0 {} {}", drawing.width, drawing.height).c_str();
    }
    svg.attribute("width") = drawing.width * Density;
    svg.attribute("height") = drawing.height * Density;
    std::ostringstream stream;
    document.save(stream, "", pugi::format_raw);
    drawing.svg = stream.str();
    return drawing;
}

/// Fills the words of each row into the drawing.
std::vector<Drawing> ReadFamily(const std::string& svg, std::string_view table,
                                const Words& colours) {
    const auto rows = ReadTable(table);
    if (rows.size() < 2 || rows[0][0] != "name") {
        throw std::runtime_error("its table needs a first line that starts with name, and rows");
    }
    std::vector<Drawing> family;
    for (size_t i = 1; i < rows.size(); ++i) {
        if (rows[i].size() != rows[0].size()) {
            throw std::runtime_error(fmt::format("row {} of its table has {} cells, not {}",
                                                 rows[i][0], rows[i].size(), rows[0].size()));
        }
        Words words = colours;
        for (size_t cell = 0; cell < rows[i].size(); ++cell) {
            words[rows[0][cell]] = Fill(rows[i][cell], colours);
        }
        family.push_back(ReadSvg(rows[i][0], Fill(svg, words)));
    }
    return family;
}

Drawing ReadPicture(std::string name, std::string_view bytes) {
    Picture picture = Picture::Decode(bytes);
    const int width = (picture.width + Density - 1) / Density;
    const int height = (picture.height + Density - 1) / Density;
    if (std::max(width, height) > LongestSide) throw std::runtime_error("it is too large");
    return {std::move(name), width, height, "", std::move(picture), ""};
}

}  // namespace

std::vector<Drawing> Drawing::Read(const std::filesystem::path& file, const Words& colours) {
    try {
        const std::string bytes = Files::Read(file).value_or("");
        if (file.extension() == ".png") return {ReadPicture(file.stem(), bytes)};
        auto table = file;
        if (const auto rows = Files::Read(table.replace_extension(".csv"))) {
            return ReadFamily(bytes, *rows, colours);
        }
        return {ReadSvg(file.stem(), Fill(bytes, colours))};
    } catch (const std::exception& error) {
        throw std::runtime_error(fmt::format("{}: {}", file.string(), error.what()));
    }
}

std::string Drawing::Address() const {
    return svg.empty() ? "data:image/png;base64," + engine::ToBase64(picture.EncodePng())
                       : "data:image/svg+xml;base64," + engine::ToBase64(svg);
}

Words ReadColours(const std::filesystem::path& content) {
    pugi::xml_document document;
    document.load_file((content / "colours.xml").c_str());
    Words colours;
    for (const auto colour : document.child("colours")) {
        colours[colour.attribute("name").value()] = colour.attribute("value").value();
    }
    return colours;
}

std::vector<std::vector<std::string>> ReadTable(std::string_view text) {
    if (text.starts_with("\xEF\xBB\xBF")) text.remove_prefix(3);  // some programs write that mark
    std::vector<std::vector<std::string>> rows{{""}};
    bool quoted = false;
    for (size_t i = 0; i < text.size(); ++i) {
        const char letter = text[i];
        std::string& cell = rows.back().back();
        if (letter == '"') {
            if (quoted && text.substr(i + 1).starts_with('"'))
                cell += text[++i];
            else
                quoted = !quoted;
        } else if (quoted) {
            cell += letter;
        } else if (letter == ',') {
            rows.back().emplace_back();
        } else if (letter == '\n') {
            rows.push_back({""});
        } else if (letter != '\r') {
            cell += letter;
        }
    }
    std::erase(rows, std::vector<std::string>{""});
    return rows;
}

Picture Render(const std::string& svg) {
    static std::atomic<int> count = 0;
    const auto file = std::filesystem::temp_directory_path() /
                      fmt::format("gameview-art-{}-{}.svg", getpid(), ++count);
    if (!Files::Write(file, svg)) throw std::runtime_error(file.string() + " can't be written");
    std::string png;
    FILE* output = popen(fmt::format("rsvg-convert --unlimited '{}'", file.string()).c_str(), "r");
    char part[1 << 16];
    while (const size_t length = output ? fread(part, 1, sizeof part, output) : 0) {
        png.append(part, length);
    }
    const bool good = output && pclose(output) == 0;
    Files::Delete(file);
    if (!good) throw std::runtime_error("rsvg-convert failed; it is in the package librsvg2-bin");
    return Picture::Decode(png);
}

}  // namespace art
