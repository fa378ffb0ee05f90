/*
 * Draws a ring from a middle radius and a band width, and lets an animation drive both. The
 * support component works out its current values, hands them to the ring and has it validate,
 * which redraws at once without waiting for the ring's own OnLate.
 */
#include "game/ui/widgets/CircleRenderer.h"

#include <algorithm>

namespace game {

COMPONENT(CircleRenderer)
COMPONENT(CircleRendererAnimationSupport)

void CircleRenderer::OnBegin() {
    BaseMeshRendererOnUI::OnBegin();
    Draw(*m_Renderer);
}

bool CircleRenderer::WhetherNeedToReshape() {
    return m_Radius.WhetherValueChanged() || m_Width.WhetherValueChanged();
}

void CircleRenderer::Reshape() {
    Draw(*m_Renderer);
    m_Radius.Reflect();
    m_Width.Reflect();
}

void CircleRenderer::OnValidate() {
    BaseMeshRendererOnUI::OnValidate();
    Draw(*Get<MeshRenderer>());
    m_Radius.Reflect();
    m_Width.Reflect();
}

void CircleRenderer::Draw(MeshRenderer& renderer) {
    constexpr int MostVertices = 1000;  // whatever a template says
    // Radius 10 and width 4 give a band from 8 to 12. A width above twice the radius makes the
    // lower radius negative, which hides the ring.
    const float half = m_Width.Value / 2;
    DrawCircle(renderer.OwnMesh(), renderer, Vec3(0),
               std::min(m_VerticesPerOneCircle, MostVertices), m_Radius.Value - half,
               m_Radius.Value + half);
}

void CircleRendererAnimationSupport::OnEnabled() {
    Reflect();
    m_Renderer->OnValidate();
}

void CircleRendererAnimationSupport::Reflect() {
    // From 2, To 10 and Index 25 give a radius of 4.
    m_Renderer->SetRadius(m_Radius.CurrentValue());
    m_Renderer->SetWidth(m_Width.CurrentValue());
    m_Renderer->SetAlpha(m_Alpha.CurrentValue());
}

void CircleRendererAnimationSupport::Reset() {
    m_Alpha.Index = m_Width.Index = m_Radius.Index = 0;
}

}  // namespace game
