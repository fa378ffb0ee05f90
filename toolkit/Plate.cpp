/*
 * Fills the area with a colour derived from the name and writes the name in its middle if it fits
 * legibly. Only the tint's alpha reaches the text; the fill takes its colour as well.
 */
#include "toolkit/Plate.h"

#include <algorithm>

#include "engine/graphics/Texture.h"

namespace toolkit {

void Plate::Draw(Drawing& drawing, const Rectangle& area, std::string_view name, Colour tint) {
    constexpr float LargestText = 18, SmallestText = 8, Margin = 3;
    const Colour fill = Texture::PlateColour(name);
    drawing.Use(Drawing::Plain(), Texture::White());
    drawing.Add(area, {Vec2(0), Vec2(1)},
                {fill.r * tint.r, fill.g * tint.g, fill.b * tint.b, tint.a});
    const Vec2 room = area.Size() - Vec2(2 * Margin);
    // The margin counts on both sides: an area 14 wide leaves 8, just enough, and one of 13 stays
    // without a name.
    if (!Texture::platesShowNames || room.x < SmallestText || room.y < SmallestText) return;

    TextLayout text;
    text.Set(name,
             {.size = LargestText,
              .align = TextAlign::Centre,
              .pixelsPerUnit = drawing.PixelsPerUnit(),
              .haste = Haste::Spread},
             TextStyle(Colour(1, 1, 1, tint.a * 0.9f)));
    text.ShrinkToFit(room);
    // Shrinking may go below the legible size; then the fill stands alone.
    if (text.Format().size < SmallestText) return;
    drawing.Add(text, {area.Centre().x, area.Centre().y + text.Size().y / 2});
}

}  // namespace toolkit
