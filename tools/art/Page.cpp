/*
 * Finds a place for each drawing on a page and draws the page. Arrange works in units and settles
 * the size and the places, on which Draw relies when it works in pixels. SVGs are rendered
 * together in one run, then pictures are copied over the result, and last the pixels at the edges
 * of each sprite are prepared for smooth scaling. The places have the same order as the drawings,
 * and both are read with the same index.
 */
#include "tools/art/Page.h"

#include <fmt/format.h>

#include <cstring>
#include <stdexcept>

#define STBRP_STATIC
#define STB_RECT_PACK_IMPLEMENTATION
#include <imstb_rectpack.h>

using engine::Picture;

namespace art {

namespace {

// 2048 units at a Density of 2.
constexpr int LongestSide = 4096 / Density;  // what every phone's graphics card takes
// 1 unit is 2 pixels. WidenEdges writes one pixel beyond each side without checking, so with no
// gap it would write into a neighbour or outside the picture.
constexpr int Gap = 1;                       // around each drawing, in units

// Four bytes a pixel, the last of them its opacity. The caller sees to it that x and y lie inside.
uint8_t* PixelAt(Picture& picture, int x, int y) {
    return &picture.pixels[(static_cast<size_t>(y) * picture.width + x) * 4];
}

/// A part of a picture, in pixels.
struct Area {
    // The right and bottom ones are the first outside the area.
    int left, top, right, bottom;
};

/// Gives clear pixels the colour of their neighbours: it shines through where a sprite is enlarged
/// or lies between two pixels of the screen.
void ColourClearPixels(Picture& picture, Area area) {
    for (int y = area.top; y < area.bottom; ++y) {
        for (int x = area.left; x < area.right; ++x) {
            uint8_t* pixel = PixelAt(picture, x, y);
            if (pixel[3] != 0) continue;
            int sum[3] = {0, 0, 0}, weight = 0;
            // The window ends at the area, so that no colour of another sprite comes in.
            for (int i = std::max(y - 1, area.top); i < std::min(y + 2, area.bottom); ++i) {
                for (int j = std::max(x - 1, area.left); j < std::min(x + 2, area.right); ++j) {
                    const uint8_t* other = PixelAt(picture, j, i);
                    // Weighted by opacity: red 200 at 255 beside red 100 at 51 gives 56100 / 306 =
                    // 183. The pixel filled here stays clear and so weighs nothing for those after
                    // it; the outcome doesn't depend on the order.
                    for (int c = 0; c < 3; ++c) sum[c] += other[c] * other[3];
                    weight += other[3];
                }
            }
            // Without a visible neighbour there is nothing to divide by, and the pixel stays as it
            // is.
            for (int c = 0; c < 3 && weight > 0; ++c) {
                pixel[c] = static_cast<uint8_t>(sum[c] / weight);
            }
        }
    }
}

/// Repeats the pixels at an area's edge outside it: what is stretched would fade there.
void WidenEdges(Picture& picture, Area area) {
    for (int y = area.top; y < area.bottom; ++y) {
        std::memcpy(PixelAt(picture, area.left - 1, y), PixelAt(picture, area.left, y), 4);
        std::memcpy(PixelAt(picture, area.right, y), PixelAt(picture, area.right - 1, y), 4);
    }
    // Two pixels more than the area is wide: the sides are done already, so these rows bring the
    // corners along. Done first, they would copy corners out of the empty gap.
    const size_t row = static_cast<size_t>(area.right - area.left + 2) * 4;
    std::memcpy(PixelAt(picture, area.left - 1, area.top - 1),
                PixelAt(picture, area.left - 1, area.top), row);
    std::memcpy(PixelAt(picture, area.left - 1, area.bottom),
                PixelAt(picture, area.left - 1, area.bottom - 1), row);
}

/// What has no corners of its own, such as a disc, looks better when it fades at the edge.
bool HasCorners(Picture& picture, Area area) {
    // Two opposite corners stand for all four, and both must be fully opaque.
    return PixelAt(picture, area.left, area.top)[3] == 255 &&
           PixelAt(picture, area.right - 1, area.bottom - 1)[3] == 255;
}

bool IsClear(Picture& picture, Area area) {
    for (int y = area.top; y < area.bottom; ++y) {
        for (int x = area.left; x < area.right; ++x) {
            if (PixelAt(picture, x, y)[3] != 0) return false;
        }
    }
    return true;
}

}  // namespace

Page::Page(const std::vector<Drawing>& drawings) {
    Arrange(drawings);
    Draw(drawings);
}

/// Of all widths, the one that takes the least memory.
void Page::Arrange(const std::vector<Drawing>& drawings) {
    constexpr int Step = 32;
    // Tries 64 widths, from 32 to 2048, each with a fresh set of boxes.
    for (int tried = Step; tried <= LongestSide; tried += Step) {
        std::vector<stbrp_rect> boxes(drawings.size());
        for (size_t i = 0; i < drawings.size(); ++i) {
            boxes[i].w = drawings[i].width + 2 * Gap;
            boxes[i].h = drawings[i].height + 2 * Gap;
        }
        // With one node for each unit of width, stb needn't round the widths of the boxes.
        std::vector<stbrp_node> nodes(static_cast<size_t>(tried));
        stbrp_context context;
        stbrp_init_target(&context, tried, LongestSide, nodes.data(), tried);
        stbrp_setup_heuristic(&context, STBRP_HEURISTIC_Skyline_BF_sortHeight);
        // Some box found no room; a wider page may still hold them all.
        if (!stbrp_pack_rects(&context, boxes.data(), static_cast<int>(boxes.size()))) continue;
        int used = 0;
        for (const stbrp_rect& box : boxes) used = std::max(used, box.y + box.h);
        // A width of 0 means that nothing has fitted yet. 96 x 60 = 5760 replaces 64 x 100 = 6400,
        // but 128 x 50 doesn't, as on a tie the narrower page stays.
        if (width != 0 && tried * used >= width * height) continue;
        width = tried;
        height = used;
        places.clear();
        // stb gives the boxes back in the order they came in, so places match the drawings. The
        // gap is taken off again: a place is where the drawing itself starts.
        for (const stbrp_rect& box : boxes) places.push_back({box.x + Gap, box.y + Gap});
    }
    if (width == 0) {
        throw std::runtime_error(
            fmt::format("its {} sprites don't fit into {} x {} units: make two atlases of them",
                        drawings.size(), LongestSide, LongestSide));
    }
}

void Page::Draw(const std::vector<Drawing>& drawings) {
    std::string images;
    for (size_t i = 0; i < drawings.size(); ++i) {
        if (drawings[i].svg.empty()) continue;
        // ReadSvg has already made each SVG this many pixels large, so it is drawn without being
        // scaled.
        images +=
            fmt::format(R"(<image x="{}" y="{}" width="{}" height="{}" href="{}"/>)",
                        places[i].x * Density, places[i].y * Density, drawings[i].width * Density,
                        drawings[i].height * Density, drawings[i].Address());
    }
    const int columns = width * Density, rows = height * Density;
    // A page of nothing but pictures doesn't need rsvg-convert.
    picture = images.empty() ? Picture(columns, rows)
                             : Render(fmt::format(R"(<svg xmlns="http://www.w3.org/2000/svg" )"
                                                  R"(width="{}" height="{}">{}</svg>)",
                                                  columns, rows, images));
    for (size_t i = 0; i < drawings.size(); ++i) {
        const Drawing& drawing = drawings[i];
        const int left = places[i].x * Density, top = places[i].y * Density;
        const Area area{left, top, left + drawing.width * Density, top + drawing.height * Density};
        if (drawing.svg.empty()) {
            // The rows are as long as the picture, not the area, which can be a pixel wider: 33
            // pixels go into 34.
            const size_t row = static_cast<size_t>(drawing.picture.width) * 4;
            for (int y = 0; y < drawing.picture.height; ++y) {
                std::memcpy(PixelAt(picture, left, top + y), &drawing.picture.pixels[y * row], row);
            }
        }
        ColourClearPixels(picture, area);
        // Filling in colours leaves opacity alone, so this still tells whether the drawing shows
        // anything.
        if (IsClear(picture, area)) {
            throw std::runtime_error(fmt::format("nothing can be seen of {}", drawing.name));
        }
        // After ColourClearPixels, so that the repeated pixels have their colours, too.
        if (!drawing.border.empty() || HasCorners(picture, area)) WidenEdges(picture, area);
    }
}

}  // namespace art
