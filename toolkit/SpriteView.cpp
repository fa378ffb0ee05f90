/*
 * Draws one sprite of an atlas as up to nine pieces, so that borders keep their size while the
 * middle stretches. Draw cuts the area down to the share that shows and looks the sprite up;
 * without a picture it draws a plate instead. Otherwise one Cuts for each axis pairs places in the
 * widget with pixels in the sprite, and each crossing of a row and a column with something left
 * becomes a quad.
 */
#include "toolkit/SpriteView.h"

#include <algorithm>
#include <set>

#include "engine/core/ClassInfo.h"
#include "engine/core/Log.h"
#include "toolkit/Breadth.h"
#include "toolkit/Plate.h"

namespace toolkit {

COMPONENT(SpriteView)

namespace {

/// The part of an area that a fill amount leaves over.
Rectangle Filled(Rectangle area, float fill, FillFrom from) {
    // The side named is the one that stays: a fill of 0.25 from the left on a width of 200 hides
    // 150 and leaves the left 50.
    const Vec2 hidden = area.Size() * (1 - std::clamp(fill, 0.0f, 1.0f));
    switch (from) {
        case FillFrom::Left:
            area.high.x -= hidden.x;
            break;
        case FillFrom::Right:
            area.low.x += hidden.x;
            break;
        case FillFrom::Bottom:
            area.high.y -= hidden.y;
            break;
        case FillFrom::Top:
            area.low.y += hidden.y;
            break;
    }
    return area;
}

/// Where the sprite's pixels go along one axis: the ends of its three parts, in the widget and in
/// the sprite.
struct Cuts {
    float to[4], from[4];

    Cuts(float low, float high, float pixels, float before, float after) {
        const float room = high - low, borders = before + after;
        // Borders of 20 and 20 in a room of 30 shrink by 0.75 to 15 each; the middle part then has
        // no length and Part leaves it out.
        const float squeeze = borders > room ? room / borders : 1;
        const float ends[] = {low, low + before * squeeze, high - after * squeeze, high};
        const float sources[] = {0, before, pixels - after, pixels};
        std::copy(ends, ends + 4, to);
        std::copy(sources, sources + 4, from);
    }

    /// Shows its outermost pixels once more in so much room at both ends.
    void Prolong(float room) {
        // For 100 pixels on a length of 120 with room 10, half a pixel is 0.5 long and the ends
        // are 0, 10.5, 109.5 and 120. The outer parts repeat the centre of the edge pixel. This
        // replaces all cuts, so it suits only an axis without borders.
        const float pixels = from[3], half = 0.5f * (to[3] - to[0] - 2 * room) / pixels;
        const float ends[] = {to[0], to[0] + room + half, to[3] - room - half, to[3]};
        const float sources[] = {0.5f, 0.5f, pixels - 0.5f, pixels - 0.5f};
        std::copy(ends, ends + 4, to);
        std::copy(sources, sources + 4, from);
    }

    /// The part between two ends, cut off outside [low, high]. False when nothing is left.
    bool Part(int i, float low, float high, Vec2& place, Vec2& source) const {
        const float length = to[i + 1] - to[i];
        place = {std::max(to[i], low), std::min(to[i + 1], high)};
        if (length <= 0 || place.x >= place.y) return false;
        const float scale = (from[i + 1] - from[i]) / length;
        // The source is cut in proportion: 20 pixels on a length of 40, cut off at 30, give pixels
        // 0 to 15.
        source = {from[i] + (place.x - to[i]) * scale, from[i] + (place.y - to[i]) * scale};
        return true;
    }
};

/// Names that code puts together, such as "medal_8", are found only here.
void ReportMissing(const Atlas& atlas, const std::string& sprite) {
    static std::set<std::pair<std::string, std::string>> reported;
    // A widget may be drawn many times; each pair of atlas and sprite is logged once.
    if (!reported.emplace(atlas.Name(), sprite).second) return;
    Log::Warning("nobody has drawn the sprite {} of the atlas {}", sprite, atlas.Name());
}

}  // namespace

void SpriteView::SetAtlas(const Ref<Atlas>& atlas) {
    if (m_atlas == atlas) return;
    m_atlas = atlas;
    Redraw();
}

void SpriteView::SetSprite(std::string_view name) {
    if (m_sprite == name) return;
    m_sprite = name;
    Redraw();
}

void SpriteView::SetFill(float fill) {
    if (m_fill == fill) return;
    m_fill = fill;
    Redraw();
}

void SpriteView::SizeToSprite() {
    if (const auto* sprite = Data()) SetSize(sprite->width, sprite->height);
}

void SpriteView::Draw(Drawing& drawing) {
    const Rectangle area = Breadth::Reach(Area()), shown = Filled(area, m_fill, m_fillFrom);
    const Vec2 size = shown.Size();
    if (m_sprite.empty() || size.x <= 0 || size.y <= 0) return;
    const Atlas::Sprite* sprite = Data();
    if (!sprite || sprite->x < 0) {
        if (m_atlas) ReportMissing(*m_atlas, m_sprite);
        Plate::Draw(drawing, shown, m_sprite, Tint());
        return;
    }
    drawing.Use(m_atlas->SpriteMaterial(), nullptr);
    const Vec4 border = sprite->border;
    // The cuts come from the whole area, not from what shows, so a partial fill cuts the picture
    // off instead of squeezing it.
    Cuts across(area.low.x, area.high.x, static_cast<float>(sprite->width), border.x, border.z);
    const float beside = Breadth::Beside(Area());
    if (beside > 0 && border.x + border.z == 0) across.Prolong(beside);
    const Cuts up(area.low.y, area.high.y, static_cast<float>(sprite->height), border.y, border.w);
    for (int row = 0; row < 3; ++row) {
        Vec2 y, fromY;
        if (!up.Part(row, shown.low.y, shown.high.y, y, fromY)) continue;
        for (int column = 0; column < 3; ++column) {
            Vec2 x, fromX;
            if (!across.Part(column, shown.low.x, shown.high.x, x, fromX)) continue;
            drawing.Add({{x.x, y.x}, {x.y, y.y}},
                        m_atlas->UvOf(*sprite, {{fromX.x, fromY.x}, {fromX.y, fromY.y}}), Tint());
        }
    }
}

}  // namespace toolkit
