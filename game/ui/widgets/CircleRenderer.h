#pragma once

#include "game/ui/widgets/BaseMeshRendererOnUI.h"

namespace game {

/// A ring about its node.
class CircleRenderer : public BaseMeshRendererOnUI {
public:
    void OnBegin() override;
    bool WhetherNeedToReshape() override;
    void Reshape() override;
    void OnValidate() override;

    float GetRadius() const { return m_Radius.Value; }  // of the middle of its band
    void SetRadius(float radius) { m_Radius.Value = radius; }
    float GetWidth() const { return m_Width.Value; }
    void SetWidth(float width) { m_Width.Value = width; }

    template <class Collector>
    void ListFields(Collector& collector) {
        BaseMeshRendererOnUI::ListFields(collector);
        collector.Add("m_Radius, m_Width, m_VerticesPerOneCircle", m_Radius.Value, m_Width.Value,
                      m_VerticesPerOneCircle);
    }

private:
    void Draw(MeshRenderer& renderer);

    FloatChangeChecker m_Radius, m_Width;
    int m_VerticesPerOneCircle = 64;
};

/// A value on the way between two others: 0 to 100 per cent.
struct AnimationSupportData {
    static constexpr float MAX = 100;
    FIELDS(From, To, Index)

    float CurrentValue() const { return From + (To - From) * Index / MAX; }

    float From = 0, To = 0;
    float Index = 0;
};

/// Lets a clip move a ring: it writes m_Radius.Index, m_Width.Index and m_Alpha.Index.
class CircleRendererAnimationSupport : public Component {
public:
    void OnBegin() override { m_Renderer = Get<CircleRenderer>(); }
    void OnLate() override { OnEnabled(); }

    void OnEnabled();
    void Reflect();
    void Reset();

    AnimationSupportData m_Radius, m_Width, m_Alpha;

    FIELDS(m_Radius, m_Width, m_Alpha)
    METHODS(CircleRendererAnimationSupport, Reset)

private:
    Ref<CircleRenderer> m_Renderer;
};

}  // namespace game
