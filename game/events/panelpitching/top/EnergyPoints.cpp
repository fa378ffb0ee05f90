/*
 * Draws the energy as a row of points: with 3 held and some missing, the first three are steady,
 * the fourth blinks and the rest are hidden.
 */
#include "game/events/panelpitching/top/EnergyPoints.h"

#include "game/events/panelpitching/StruckoutTopData.h"
#include "toolkit/TweenAlpha.h"

namespace game::Struckout {

void EnergyPoints::Show(const std::vector<Ref<SpriteView>>& points, const StruckoutTopData& data) {
    const int now = data.EnergyCount();
    const bool isGrowing = data.MissingEnergy() > 0;
    for (int i = 0; i < static_cast<int>(points.size()); ++i) {
        SpriteView& point = *points[static_cast<size_t>(i)];
        const bool isNext = i == now && isGrowing;
        point.Owner().SetActive(i < now || isNext);
        Blink(point, isNext);
    }
}

void EnergyPoints::Blink(Widget& widget, bool isBlinking) {
    const auto tween = widget.Owner().Get<TweenAlpha>();
    if (tween) tween->SetEnabled(isBlinking);
    // The tween may stop in the middle of a fade, so the alpha is put back to full.
    if (!isBlinking) widget.SetAlpha(1);
}

}  // namespace game::Struckout
