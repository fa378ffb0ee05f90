/*
 * Draws a laid-out text into a picture pixel by pixel. The layout supplies quads whose y points
 * up; each is turned to the picture's downward rows, clipped to its edges and blended over what is
 * there, so later quads cover earlier ones.
 */
#include "engine/text/TextOnPicture.h"

#include <cmath>

namespace engine {

void WriteOnPicture(Picture& picture, const TextLayout& text, Vec2 origin) {
    std::vector<GlyphQuad> quads;
    text.AppendQuads(quads);
    for (const GlyphQuad& quad : quads) {
        const Texture& page = *text.Format().font->Page(quad.page);
        const Vec2 pageSize(page.Width(), page.Height());
        // Picture rows run downwards while v runs up, hence the -1: a quad from y 0 to -10 with v
        // from 0.5 to 0.4 gives -0.01 for each row.
        const Vec2 uvPerPixel =
            (quad.uvBottomRight - quad.uvTopLeft) / (quad.bottomRight - quad.topLeft) * Vec2(1, -1);
        const Vec2 corner(origin.x + quad.topLeft.x, origin.y - quad.topLeft.y);
        const Vec2 end(origin.x + quad.bottomRight.x, origin.y - quad.bottomRight.y);
        for (int y = std::max(0, static_cast<int>(std::lround(corner.y)));
             y < std::min(picture.height, static_cast<int>(std::lround(end.y))); ++y) {
            for (int x = std::max(0, static_cast<int>(std::lround(corner.x)));
                 x < std::min(picture.width, static_cast<int>(std::lround(end.x))); ++x) {
                // Adding 0.5 samples at the middle of the pixel instead of its corner.
                const Vec2 uv = quad.uvTopLeft + (Vec2(x, y) + 0.5f - corner) * uvPerPixel;
                const float cover = quad.top.a * page.At(static_cast<int>(uv.x * pageSize.x),
                                                         static_cast<int>((1 - uv.y) * pageSize.y))
                                                     .a;
                const Colour below = picture.At(x, y);
                // Alpha moves towards 1: 0.5 under a cover of 0.5 becomes 0.75.
                auto mix = [cover](float from, float to) { return from + (to - from) * cover; };
                picture.Set(x, y,
                            {mix(below.r, quad.top.r), mix(below.g, quad.top.g),
                             mix(below.b, quad.top.b), mix(below.a, 1)});
            }
        }
    }
}

}  // namespace engine
