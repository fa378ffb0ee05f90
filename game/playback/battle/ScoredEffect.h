#pragma once

#include "game/ui/effects/EffectBase.h"
#include "toolkit/SpriteView.h"

namespace game::Playback {

/// Lets a digit pop up, or fade away.
class ScoredEffect : public Component {
public:
    void PlayAppearEffect(OnCompleteHandler handler);
    void PlayDisapperEffect(OnCompleteHandler handler);
    void Reset();  // in its own colour, fully visible

    void SetIs2Digits(bool is2Digits) { m_is2Digits = is2Digits; }  // then it is narrower

    FIELDS(StartScale, EndScale, StartApperAlpha, EndApperAlpha, StartDisappearAlpha,
           EndDisappearAlpha, EffectTime, m_2DigitsScale)

private:
    void Fade(float from, float to);

    float StartScale = 1.5f, EndScale = 1;
    float StartApperAlpha = 0.5f, EndApperAlpha = 1;
    float StartDisappearAlpha = 1, EndDisappearAlpha = 0;
    float EffectTime = 0.25f;  // seconds
    float m_2DigitsScale = 1;
    bool m_is2Digits = false;
};

}  // namespace game::Playback
