/*
 * Draws a ring as a mesh between two radii. SetRadii only stores them; a change in either one asks
 * for a new shape, and Reshape draws it and then calls Reflect on both.
 */
#include "game/events/panelpitching/pitch/DonutRenderer.h"

namespace game::Struckout {

COMPONENT(DonutRenderer)

void DonutRenderer::OnBegin() {
    BaseMeshRendererOnUI::OnBegin();
    Reshape();
}

bool DonutRenderer::WhetherNeedToReshape() {
    return m_LowerRadius.WhetherValueChanged() || m_UpperRadius.WhetherValueChanged();
}

void DonutRenderer::Reshape() {
    DrawCircle(m_Renderer->OwnMesh(), *m_Renderer, Vec3(0), VerticesPerOneCircle,
               m_LowerRadius.Value, m_UpperRadius.Value);
    m_LowerRadius.Reflect();
    m_UpperRadius.Reflect();
}

void DonutRenderer::SetRadii(float lower, float upper) {
    m_LowerRadius.Value = lower;
    m_UpperRadius.Value = upper;
}

}  // namespace game::Struckout
