/*
 * Draws a strip through the points, built from the present fields for each view, so a changed
 * field needs no further call. Width and colour go by a point's index, not by distance: the middle
 * one of three has place 0.5 wherever it lies.
 */
#include "engine/effects/LineRenderer.h"

#include "engine/core/ClassInfo.h"
#include "engine/effects/Ribbon.h"
#include "engine/graphics/View.h"

namespace engine {

COMPONENT(LineRenderer)

void LineRenderer::OnDraw(View& view) {
    // Two points are the least for a strip, and with one the division below would be by zero.
    if (points.size() < 2 || !view.Sees(Owner().Layer())) return;
    static auto& ribbon = *new std::vector<RibbonPoint>;
    ribbon.clear();
    for (size_t i = 0; i < points.size(); ++i) {
        const float place = static_cast<float>(i) / static_cast<float>(points.size() - 1);
        ribbon.push_back({worldSpace ? points[i] : Owner().ToWorld(points[i]),
                          startWidth + (endWidth - startWidth) * place,
                          ColourAlong(colours, place)});
    }
    auto& corners = Corners();
    AppendRibbon(corners, ribbon, view.Eye());
    DrawCorners(view, corners, ribbon[ribbon.size() / 2].position, PlainRibbon());
}

}  // namespace engine
