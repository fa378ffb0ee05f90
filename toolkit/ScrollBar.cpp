/*
 * Couples a scroll view's position with a thumb on a track, both ways: setting a value moves the
 * view, and the view calls back with its position and share whenever it updates its bars.
 */
#include "toolkit/ScrollBar.h"

#include <algorithm>
#include <cmath>

#include "engine/core/ClassInfo.h"
#include "toolkit/ScrollView.h"
#include "toolkit/Widget.h"

namespace toolkit {

COMPONENT(ScrollBar)

void ScrollBar::SetView(ScrollView* view) {
    m_view = view;
}

void ScrollBar::SetValue(float value) {
    m_value = value;
    if (!m_view) return;
    Vec2 position = m_view->Position();
    (m_view->verticalBar == this ? position.y : position.x) = value;
    m_view->SetPosition(position.x, position.y);
    m_value = value;  // also when there is nothing to scroll: 0.5 centres a short text
}

void ScrollBar::Show(ScrollView& view, float value, float share) {
    constexpr int ShortestThumb = 24;
    m_view = &view;
    m_value = value;
    const auto track = Get<Widget>();
    if (!track || !thumb) return;
    if (hideIfAllShows) track->SetAlpha(share < 1 ? 1 : 0);
    const bool vertical = track->Height() > track->Width();
    const int length = vertical ? track->Height() : track->Width();
    const int shown =
        static_cast<int>(std::lround(static_cast<float>(length) * std::min(share, 1.0f)));
    // The lower bound is itself held to the track's length, since clamp needs its bounds in order.
    const int size = std::clamp(shown, std::min(ShortestThumb, length), length);
    // On a track 200 high with a thumb of 50, value 0 gives 75, so the thumb's top meets the
    // track's; value 1 gives -75.
    const float way = (0.5f - value) * static_cast<float>(length - size);
    if (vertical)
        thumb->SetHeight(size);
    else
        thumb->SetWidth(size);
    const Vec2 middle = track->Area().Centre() + (vertical ? Vec2(0, way) : Vec2(-way, 0));
    thumb->Owner().SetLocalPosition(Vec3(middle, 0));
}

}  // namespace toolkit
