/*
 * Turns the files of content/art into Drawing values, and SVG text into pixels. Drawing::Read is
 * the way in: a PNG is decoded, while an SVG first has the words in its braces filled in and is
 * then parsed, measured and written again at its packed size. With a table beside it, that happens
 * once for each row. The functions below throw without saying which file they were reading; Read
 * puts its path in front. Render goes through the program rsvg-convert and a temporary file.
 */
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

// The words end up in XML text or in attributes in double quotes, where these three letters would
// end or break something.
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
        // Without another brace, open is npos and this takes all that is left, so the end of the
        // text is copied before the return.
        filled += text.substr(0, open);
        if (open == text.npos) return filled;
        text.remove_prefix(open);
        const size_t close = text.find('}');
        const auto name = close == text.npos ? "" : text.substr(1, close - 1);
        // Only the brace is passed on here, not what follows it, so a name further in is still
        // found. In ".a{fill:{ink}}" the first try reads "fill:{ink", which is no word; the next
        // one starts behind that brace and finds "ink".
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
        // What is put in isn't searched again: braces in a word stay as they are.
        filled += Escaped(word->second);
        text.remove_prefix(close + 1);
    }
}

/// A length in units; 0 for anything else, such as a share of the page: "100%".
float Length(std::string_view text) {
    constexpr std::pair<std::string_view, float> Measures[] = {
        {"", 1}, {"px", 1}, {"pt", 96 / 72.0f}, {"mm", 96 / 25.4f}, {"cm", 96 / 2.54f}, {"in", 96}};
    float length = 0;
    // When there is no number, length stays 0 and rest is the whole text, so the answer is 0
    // either way. "12mm" leaves "mm" and gives 12 * 96 / 25.4, about 45.35; "100%" leaves "%",
    // which no measure matches.
    const auto read = std::from_chars(text.data(), text.data() + text.size(), length);
    const std::string_view rest = text.substr(static_cast<size_t>(read.ptr - text.data()));
    for (const auto& [name, units] : Measures) {
        if (rest == name) return length * units;
    }
    return 0;
}

/// Width and height in units. Many editors write only the `viewBox`.
std::pair<int, int> SizeOf(const pugi::xml_node& svg) {
    float width = Length(svg.attribute("width").value());
    float height = Length(svg.attribute("height").value());
    // One missing side is enough to take both from the viewBox, so the two always come from the
    // same source. Its numbers may be parted by commas or spaces; the first two are the origin,
    // which the size doesn't need.
    if (width <= 0 || height <= 0) {
        float left, top;
        std::istringstream box(engine::Replace(svg.attribute("viewBox").value(), ",", " "));
        if (!(box >> left >> top >> width >> height)) width = height = 0;
    }
    // Asked this way round, a side that is "nan" fails too, as no comparison with it is true. A
    // document without an <svg> also ends here: pugixml gives empty values for a missing node.
    if (!(width > 0 && height > 0 && std::max(width, height) <= LongestSide)) {
        throw std::runtime_error(fmt::format(
            "the <svg> needs a width and a height, or a viewBox, of at most {}", LongestSide));
    }
    // Rounds up, so that nothing is cut off: 45.35 become 46. Only what lies within a hundredth
    // above a whole number is dropped.
    const auto whole = [](float length) {
        constexpr float Rounding = 0.01f;  // 16.933334mm are 64
        return static_cast<int>(std::ceil(length - Rounding));
    };
    return {whole(width), whole(height)};
}

Drawing ReadSvg(std::string name, const std::string& text) {
    pugi::xml_document document;
    // Text of nothing but spaces is kept, as between two words with styles of their own it is part
    // of what is drawn.
    const auto read =
        document.load_buffer(text.data(), text.size(), pugi::parse_default | pugi::parse_ws_pcdata);
    if (!read) {
        throw std::runtime_error(
            fmt::format("line {}: {}", engine::LineAt(text, read.offset), read.description()));
    }
    pugi::xml_node svg = document.child("svg");
    Drawing drawing{.name = std::move(name)};
    std::tie(drawing.width, drawing.height) = SizeOf(svg);
    // Compares the name without its prefix, so that xlink:href is found as well. The drawing is
    // later embedded as data, where a path relative to its file leads nowhere; only its own parts
    // and embedded data can be shown.
    for (const auto& found : svg.select_nodes("//@*[local-name()='href']")) {
        const std::string_view target = found.attribute().value();
        if (!target.starts_with('#') && !target.starts_with("data:")) {
            throw std::runtime_error(fmt::format("it shows {}: put that into the file", target));
        }
    }
    // This has to come before the new width and height. Shapes are placed in the old size, and the
    // viewBox makes them grow along: 24 x 16 gets "0 0 24 16" and is then 48 x 32 pixels large.
    if (!svg.attribute("viewBox")) {
        svg.append_attribute("viewBox") =
            fmt::format("0 0 {} {}", drawing.width, drawing.height).c_str();
    }
    for (const auto& [name, length] :
         {std::pair("width", drawing.width), {"height", drawing.height}}) {
        svg.remove_attribute(name);
        svg.append_attribute(name) = length * Density;
    }
    std::ostringstream stream;
    // Raw, as indentation would add spaces to the text of the drawing.
    document.save(stream, "", pugi::format_raw);
    drawing.svg = stream.str();
    return drawing;
}

/// Fills the words of each row into the drawing.
std::vector<Drawing> ReadFamily(const std::string& svg, std::string_view table,
                                const Words& colours) {
    const auto rows = ReadTable(table);
    // The first cell can be read without a check of its own, since ReadTable gives no row without
    // cells.
    if (rows.size() < 2 || rows[0][0] != "name") {
        throw std::runtime_error("its table needs a first line that starts with name, and rows");
    }
    std::vector<Drawing> family;
    for (size_t i = 1; i < rows.size(); ++i) {
        if (rows[i].size() != rows[0].size()) {
            throw std::runtime_error(fmt::format("row {} of its table has {} cells, not {}",
                                                 rows[i][0], rows[i].size(), rows[0].size()));
        }
        // Each row starts from the colours alone, so nothing is left of the row before. A column
        // with the name of a colour takes its place.
        Words words = colours;
        for (size_t cell = 0; cell < rows[i].size(); ++cell) {
            // A cell may name colours, but not other columns. It is filled now because Fill
            // wouldn't look into it once it is in the drawing: with "{ink}" in the column "fill",
            // {fill} becomes the value of ink.
            words[rows[0][cell]] = Fill(rows[i][cell], colours);
        }
        family.push_back(ReadSvg(rows[i][0], Fill(svg, words)));
    }
    return family;
}

Drawing ReadPicture(std::string name, std::string_view bytes) {
    Picture picture = Picture::Decode(bytes);
    // Rounds up, so that the pixels fit into their place: 33 pixels need 17 units, which are 34
    // pixels.
    const int width = (picture.width + Density - 1) / Density;
    const int height = (picture.height + Density - 1) / Density;
    if (std::max(width, height) > LongestSide) throw std::runtime_error("it is too large");
    // The empty svg marks it as a picture for Address and for Page.
    return {std::move(name), width, height, "", std::move(picture), ""};
}

}  // namespace

std::vector<Drawing> Drawing::Read(const std::filesystem::path& file, const Words& colours) {
    try {
        const std::string bytes = Files::Read(file).value_or("");
        if (file.extension() == ".png") return {ReadPicture(file.stem(), bytes)};
        // A copy, because replace_extension changes the path itself and the message below needs
        // the file that was asked for.
        auto table = file;
        if (const auto rows = Files::Read(table.replace_extension(".csv"))) {
            return ReadFamily(bytes, *rows, colours);
        }
        return {ReadSvg(file.stem(), Fill(bytes, colours))};
    } catch (const std::exception& error) {
        throw std::runtime_error(fmt::format("{}: {}", file.string(), error.what()));
    }
}

// Base64 has no quotes, ampersands or angle brackets, so callers put the result into an attribute
// as it is.
std::string Drawing::Address() const {
    return svg.empty() ? "data:image/png;base64," + engine::ToBase64(picture.EncodePng())
                       : "data:image/svg+xml;base64," + engine::ToBase64(svg);
}

Words ReadColours(const std::filesystem::path& content) {
    pugi::xml_document document;
    document.load_file((content / "colours.xml").c_str());
    Words colours;
    for (const auto colour : document.child("colours")) {
        // Of two colours with the same name, the last one counts.
        colours[colour.attribute("name").value()] = colour.attribute("value").value();
    }
    return colours;
}

std::vector<std::vector<std::string>> ReadTable(std::string_view text) {
    if (text.starts_with("\xEF\xBB\xBF")) text.remove_prefix(3);  // some programs write that mark
    // There is a row with a cell from the start, so that rows.back().back() can be used for every
    // letter.
    std::vector<std::vector<std::string>> rows{{""}};
    bool quoted = false;
    for (size_t i = 0; i < text.size(); ++i) {
        const char letter = text[i];
        std::string& cell = rows.back().back();
        if (letter == '"') {
            // Two quotes within quotes are one that belongs to the cell: "a ""b""" is read as a
            // "b". The second is skipped here, or it would end the quoted part.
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
    // Blank lines, and the line break at the end of the text, leave rows of one empty cell.
    std::erase(rows, std::vector<std::string>{""});
    return rows;
}

Picture Render(const std::string& svg) {
    // The number keeps threads apart and the process id keeps processes apart, so no two of them
    // write the same file.
    static std::atomic<int> count = 0;
    const auto file = std::filesystem::temp_directory_path() /
                      fmt::format("gameview-art-{}-{}.svg", getpid(), ++count);
    if (!Files::Write(file, svg)) throw std::runtime_error(file.string() + " can't be written");
    std::string png;
    FILE* output = popen(fmt::format("rsvg-convert --unlimited '{}'", file.string()).c_str(), "r");
    char part[1 << 16];
    // The pipe is emptied before pclose waits for the program, which would otherwise hang as soon
    // as the pipe is full. If popen failed, the loop ends at once.
    while (const size_t length = output ? fread(part, 1, sizeof part, output) : 0) {
        png.append(part, length);
    }
    const bool good = output && pclose(output) == 0;
    // After pclose, as the program may read the file until it ends, and before the throw, so that
    // a failure leaves no file behind.
    Files::Delete(file);
    if (!good) throw std::runtime_error("rsvg-convert failed; it is in the package librsvg2-bin");
    return Picture::Decode(png);
}

}  // namespace art
