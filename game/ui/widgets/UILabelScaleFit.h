#pragma once

#include "game/Game.h"
#include "toolkit/Label.h"

namespace game {

/// Squeezes a label sideways, so that it is never wider than its maximum. A maximum of 0 hides it.
class UILabelScaleFit : public Component {
public:
    void OnBegin() override { Init(); }
    void OnLate() override;

    void Init();
    void UpdateScale();
    float GetMaxWidth() const { return m_MaxWidth; }
    /// 0 or less: the width that the label has now.
    void ChangeMaxSize(float MaxWidth);

    FIELDS(m_MaxWidth)

private:
    float m_MaxWidth = 0;  // in the label's units
    Ref<toolkit::Label> m_Label;
    Vec2 m_CachedLabelSize{0};
    Vec3 m_LabelScale{1};
    bool m_bInit = false;
};

}  // namespace game
