/*
 * Declares a ring for the UI whose radii may change at run time, with the mesh following on a
 * later Reshape.
 */
#pragma once

#include "game/ui/widgets/BaseMeshRendererOnUI.h"

namespace game::Struckout {

/// A ring between two radii.
class DonutRenderer : public BaseMeshRendererOnUI {
public:
    void OnBegin() override;
    bool WhetherNeedToReshape() override;
    void Reshape() override;

    void SetRadii(float lower, float upper);
    // The value last set, even if it isn't drawn yet.
    float UpperRadius() const { return m_UpperRadius.Value; }

private:
    static constexpr int VerticesPerOneCircle = 64;

    FloatChangeChecker m_LowerRadius, m_UpperRadius;
};

}  // namespace game::Struckout
