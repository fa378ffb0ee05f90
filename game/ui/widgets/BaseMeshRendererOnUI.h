#pragma once

#include "engine/graphics/MeshRenderer.h"
#include "game/ui/widgets/ColorChangeChecker.h"

namespace game {

/// Base of shapes among the widgets that are built while the game runs. It works only when
/// something changed. The colour goes to the material that the shape shares with others.
class BaseMeshRendererOnUI : public Component {
public:
    void OnBegin() override;
    void OnLate() override;

    virtual bool WhetherNeedToReshape() = 0;
    virtual void Reshape() = 0;
    /// Applies everything at once.
    virtual void OnValidate();

    void SetColor(Colour colour) { m_Color.Value = colour; }
    void SetAlpha(float alpha) { m_Alpha.Value = alpha; }

    template <class Collector>
    void ListFields(Collector& collector) {
        collector.Add("m_Color, m_Alpha", m_Color.Value, m_Alpha.Value);
    }

protected:
    BaseMeshRendererOnUI() { m_Alpha.Value = 1; }

    bool WhetherNeedToReflectColor() const;
    void ReflectColor(MeshRenderer& renderer);
    /// A flat ring in the plane of x and y. One that is too thin, or whose radius is below 0,
    /// hides.
    void DrawCircle(Mesh& mesh, MeshRenderer& renderer, Vec3 centre, int verticesPerOneCircle,
                    float lowerRadius, float upperRadius);

    Ref<MeshRenderer> m_Renderer;

private:
    ColorChangeChecker m_Color;
    FloatChangeChecker m_Alpha;
};

}  // namespace game
