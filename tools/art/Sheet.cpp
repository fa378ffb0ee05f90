/*
 * Sets drawings in rows from left to right, as one SVG in units, and has Render turn it into
 * pixels. Each has its name and its size in two lines below it. The colours faint, ink and quiet
 * must be there: at() throws without them.
 */
#include "tools/art/Sheet.h"

#include <fmt/format.h>

namespace art {

namespace {

// All in units.
constexpr int Width = 640, Space = 10, Line = 11, Letter = 6;

}  // namespace

engine::Picture DrawSheet(const std::vector<Drawing>& drawings, const Words& colours) {
    std::string cells;
    int x = Space, y = Space, highest = 0, right = 0;
    for (const Drawing& drawing : drawings) {
        const std::string size = fmt::format("{} × {}", drawing.width, drawing.height);
        // An estimate of the longer caption, so that it doesn't run into the next: "24 × 16" has 8
        // bytes, as × takes two, and gets 48 units.
        const int text = static_cast<int>(std::max(drawing.name.size(), size.size())) * Letter;
        const int width = std::max(drawing.width, text);
        // A drawing wider than the sheet stays in a row it has just started, or an empty row would
        // come before it; right then grows beyond Width.
        if (x + width > Width && x > Space) {
            x = Space;
            y += highest + 2 * Line + Space;
            highest = 0;
        }
        const std::string box = fmt::format(R"(x="{}" y="{}" width="{}" height="{}")", x, y,
                                            drawing.width, drawing.height);
        cells += fmt::format(R"(<rect {} fill="{}" fill-opacity="0.6"/><image {} href="{}"/>)", box,
                             colours.at("faint"), box, drawing.Address());
        cells += fmt::format(R"(<text x="{0}" y="{1}">{2}</text><text x="{0}" y="{3}">{4}</text>)",
                             x, y + drawing.height + Line, drawing.name,
                             y + drawing.height + 2 * Line, size);
        highest = std::max(highest, drawing.height);
        right = std::max(right, x + width + Space);
        x += width + Space;
    }
    const int height = y + highest + 2 * Line + Space;
    return Render(fmt::format(
        R"(<svg xmlns="http://www.w3.org/2000/svg" width="{}" height="{}" viewBox="0 0 {} {}" )"
        R"(font-family="Nimbus Sans" font-size="9" fill="{}">)"
        R"(<path fill="{}" d="M0 0h{}v{}H0z"/>{}</svg>)",
        right * Density, height * Density, right, height, colours.at("ink"), colours.at("quiet"),
        right, height, cells));
}

}  // namespace art
