/*
 * Slides a panel vertically between three local heights: with the default fields, from -2000 up to
 * 0 to show it and on to 2000 to hide it.
 */
#include "game/dugout/development/StrengtheningView.h"

#include "engine/motion/Tween.h"

namespace game {

COMPONENT(StrengtheningView)

float StrengtheningView::GetPositionY(EANIMATION_POSITION ePosition) const {
    switch (ePosition) {
        case EANIMATION_POSITION::TOP:
            return float(m_Position_Top);
        case EANIMATION_POSITION::BOTTOM:
            return float(m_Position_Bottom);
        default:
            return float(m_Position_Center);
    }
}

void StrengtheningView::MoveAnimation(EANIMATION_POSITION eStart, EANIMATION_POSITION eEnd,
                                      Action callback) {
    constexpr float SECONDS = 0.5f;
    // A move still under way is dropped first, so two tweens don't pull at one node. The panel
    // then jumps to the start height, wherever it was.
    Tween::Stop(*this);
    Owner().SetLocalPosition({0, GetPositionY(eStart), 0});
    Tween::Move(*this, {.y = GetPositionY(eEnd)},
                {.seconds = SECONDS, .local = true, .onComplete = std::move(callback)});
}

void StrengtheningView::OnClickMisc(const Ref<Node>& obj) {
    if (obj->Name() == "strengthening_close") Hide();
}

}  // namespace game
