#pragma once

#include "game/ui/UtilUIBase.h"

namespace game {

/// A panel that comes from below and leaves upwards. Scene files bind controls to Show and Hide.
class StrengtheningView : public UtilUIBase {
public:
    INNER_ENUM(EANIMATION_POSITION, TOP = 0, CENTER, BOTTOM)

    void Show() {
        MoveAnimation(EANIMATION_POSITION::BOTTOM, EANIMATION_POSITION::CENTER, nullptr);
    }
    void Hide() { MoveAnimation(EANIMATION_POSITION::CENTER, EANIMATION_POSITION::TOP, nullptr); }
    void MoveAnimation(EANIMATION_POSITION eStart, EANIMATION_POSITION eEnd, Action callback);
    float GetPositionY(EANIMATION_POSITION ePosition) const;

    void OnClickMisc(const Ref<Node>& obj) override;

    FIELDS(m_Position_Bottom, m_Position_Center, m_Position_Top)
    METHODS_OF(StrengtheningView, UtilUIBase, Show, Hide)

private:
    int m_Position_Bottom = -2000, m_Position_Center = 0, m_Position_Top = 2000;
};

}  // namespace game
