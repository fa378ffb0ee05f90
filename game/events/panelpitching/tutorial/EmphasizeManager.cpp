/*
 * Lights up what a lesson page speaks of by covering everything else. Show finds the masked nodes,
 * makes a rectangle around each and lets Around cut the rest of the screen into dark pieces, which
 * it lays out with the sprites in m_Shades. Arrange then places and turns one arrow for each entry
 * of the page. Shades and arrows left over are switched off, so a page leaves nothing of the one
 * before.
 */
#include "game/events/panelpitching/tutorial/EmphasizeManager.h"

#include <algorithm>

#include "game/ui/tutorials/AnnouncerTutorialDialog.h"

namespace game::Struckout {

COMPONENT(EmphasizeManager)

Ref<Node> EmphasizeManager::Find(const std::string& path) {
    return World::Find("/GameLayer/UI_Controller/UI Root/" + path);
}

Vec2 EmphasizeManager::PlaceOf(const Node& target) const {
    const auto widget = target.Get<Widget>();
    return Owner().ToLocal(widget ? widget->WorldCentre() : target.Position());
}

void EmphasizeManager::Show(const std::vector<Lesson::Mask>& masks,
                            const std::vector<Lesson::Arrow>& arrows) {
    constexpr Rectangle screen{Vec2(-1000), Vec2(1000)};  // more than any shows
    Owner().SetActive(true);
    std::vector<Rectangle> windows;
    for (const Lesson::Mask& mask : masks) {
        const Ref<Node> target = Find(mask.path);
        // A path that finds no node opens no window, and the other masks still count.
        if (!target) continue;
        const Vec2 middle = PlaceOf(*target) + mask.offset;
        windows.push_back(
            {glm::round(middle - mask.size * 0.5f), glm::round(middle + mask.size * 0.5f)});
    }
    // m_Shades has to hold enough sprites for the pieces: a single window well inside the screen
    // already takes four.
    const auto dark = Around(screen, windows);
    for (size_t i = 0; i < m_Shades.size(); ++i) {
        m_Shades[i]->Owner().SetActive(i < dark.size());
        if (i >= dark.size()) continue;
        // As a scale: sizes of widgets are rounded to pixels, and light would come through between.
        m_Shades[i]->SetSize(1, 1);
        m_Shades[i]->Owner().SetLocalPosition(Vec3(dark[i].low, 0));
        m_Shades[i]->Owner().SetLocalScale(Vec3(dark[i].Size(), 1));
    }
    for (size_t i = 0; i < m_Arrows.size(); ++i) {
        // The index is tested first, so Arrange never sees an entry beyond the list; its false
        // hides an arrow without a target.
        m_Arrows[i]->SetActive(i < arrows.size() && Arrange(*m_Arrows[i], arrows[i]));
    }
}

bool EmphasizeManager::Arrange(Node& arrow, const Lesson::Arrow& info) const {
    const Ref<Node> target = Find(info.path);
    if (!target) return false;
    const Quat turn = glm::angleAxis(glm::radians(info.angle), Vec3(0, 0, 1));
    Vec3 place(PlaceOf(*target) + info.offset, 0);
    // The shift for a widget depends on the turn, so the turn has to be known by now.
    if (const auto widget = target->Get<Widget>()) {
        place += UIWidgetExtensions::CalcDiffGameObectToTutorialArrowPosition(*widget, turn);
    }
    arrow.SetLocalPosition(place);
    arrow.SetLocalRotation(turn);
    return true;
}

// Cuts the screen into bands at the upper and lower edges of the windows, then walks each band
// from left to right and keeps the gaps. A screen from 0 to 10 both ways with a window from (2, 3)
// to (6, 7) gives four pieces: the full bands 0 to 3 and 7 to 10, and between them 0 to 2 and 6 to
// 10.
std::vector<Rectangle> EmphasizeManager::Around(const Rectangle& screen,
                                                const std::vector<Rectangle>& windows) {
    std::vector<float> heights{screen.low.y, screen.high.y};
    for (const Rectangle& window : windows) {
        heights.push_back(std::clamp(window.low.y, screen.low.y, screen.high.y));
        heights.push_back(std::clamp(window.high.y, screen.low.y, screen.high.y));
    }
    std::ranges::sort(heights);
    std::vector<Rectangle> dark;
    for (size_t i = 1; i < heights.size(); ++i) {
        const float low = heights[i - 1], high = heights[i];
        // Windows that share an edge would otherwise yield a band without height.
        if (low == high) continue;
        std::vector<Vec2> open;  // from the left to the right edge of each window in this band
        for (const Rectangle& window : windows) {
            if (window.low.y < high && window.high.y > low) {
                open.emplace_back(window.low.x, window.high.x);
            }
        }
        std::ranges::sort(open, {}, &Vec2::x);
        float from = screen.low.x;
        for (const Vec2 window : open) {
            if (window.x > from) dark.push_back({{from, low}, {window.x, high}});
            // Never steps back: after a window from 2 to 8, one from 3 to 5 leaves `from` at 8, so
            // overlaps aren't darkened.
            from = std::max(from, window.y);
        }
        if (from < screen.high.x) dark.push_back({{from, low}, {screen.high.x, high}});
    }
    return dark;
}

}  // namespace game::Struckout
