#include "game/events/leaguebattle/BrixaSeries_BattingWidgets.h"

#include "game/batting/modes/DigitSprites.h"

namespace game {

COMPONENT(BrixaSeries_Banner)
COMPONENT(BrixaSeries_StartUI)
COMPONENT(BrixaSeries_EndUI)
COMPONENT(BrixaSeries_AddScore)
COMPONENT(BrixaSeries_GetScore)

void BrixaSeries_Banner::StartAnimation(Action callback) {
    m_AnimEndCallback = std::move(callback);
    PlayAnimationByEndName("In", nullptr);
}

void BrixaSeries_Banner::AnimationEndEvent() {
    if (m_AnimEndCallback) m_AnimEndCallback();
}

void BrixaSeries_AddScore::StartAnimation(int nScore, Action callback) {
    const size_t used = DigitSprites::Show(m_NumSprite, nScore, "number_digits_gold_{0}");
    m_Fix->SetLocalPosition(m_NumOffset * (static_cast<float>(m_NumSprite.size() - used) * 0.5f));
    BrixaSeries_Banner::StartAnimation(std::move(callback));
}

void BrixaSeries_GetScore::SetOffset(Vec3 vPos) {
    m_cOffset->SetLocalPosition(vPos);
}

void BrixaSeries_GetScore::SetScore(int nScore, bool isGold) {
    constexpr Colour gold(1, 0.8509804f, 0, 1);
    m_cNumber->SetText(fmt::format("+{}", nScore));
    for (const auto& label : {m_cNumber, m_cPt}) label->SetColour(isGold ? gold : Colour::White);
}

}  // namespace game
