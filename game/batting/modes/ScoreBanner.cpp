/*
 * Plays a banner's clip and runs the caller's callback when the clip reports its end; the score
 * banner first sets and centres its digits.
 */
#include "game/batting/modes/ScoreBanner.h"

#include "game/batting/modes/DigitSprites.h"

namespace game {

COMPONENT(MomentBanner)
COMPONENT(ScoreBanner)

void MomentBanner::StartAnimation(const char* clip, Action callback) {
    m_AnimEndCallback = std::move(callback);
    PlayAnimationByEndName(clip, nullptr);
}

void MomentBanner::AnimationEndEvent() {
    if (m_AnimEndCallback) m_AnimEndCallback();
}

void ScoreBanner::StartAnimation(int nScore, Action callback) {
    const size_t used = DigitSprites::Show(m_NumSprite, nScore, m_SpriteName);
    // With five sprites and three digits used, the holder moves by (5 - 3) * 0.5, one whole
    // offset.
    m_Fix->SetLocalPosition(m_NumOffset * (static_cast<float>(m_NumSprite.size() - used) * 0.5f));
    MomentBanner::StartAnimation(std::move(callback));
}

}  // namespace game
