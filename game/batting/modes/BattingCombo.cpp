/*
 * Shows a count of hits in one of three looks and plays a clip that fits the change. OnBegin keeps
 * the place of the units digit, from which ShowDigits lays out each number, and m_nNum carries the
 * last count from one SetCount to the next.
 */
#include "game/batting/modes/BattingCombo.h"

#include "game/batting/modes/DigitSprites.h"

namespace game {

COMPONENT(BattingCombo)

void BattingCombo::OnBegin() {
    if (!m_Num.empty()) m_vBaseNumPos = m_Num[0]->Owner().LocalPosition();
    // Skipped if a count was set before, so that it isn't hidden again.
    if (m_nNum == 0) PlayAnimationByEndName("Hide", nullptr);
}

void BattingCombo::SetCount(int count) {
    const int shown = std::min(count, 99999);
    auto look = [this](const std::string& combo, const std::string& money, const std::string& mate,
                       const std::string& progress) {
        m_Combo->SetSprite(combo);
        m_Money->SetSprite(money);
        m_Mate->SetSprite(mate);
        m_Progress->SetSprite(progress);
    };
    const std::string* digits = &m_MiddleNumName;
    if (shown >= m_HighNum) {
        look(m_HighComboName, m_HighMoney, m_HighMate, m_HighProgress);
        digits = &m_HighNumName;
    } else if (shown < m_MiddleNum) {
        look(m_LowComboName, m_LowMoney, m_LowMate, m_LowProgress);
        digits = &m_LowNumName;
    } else {
        look(m_MiddleComboName, m_MiddleMoney, m_MiddleMate, m_MiddleProgress);
    }
    if (shown > 0) ShowDigits(shown, *digits);
    if (shown >= 1000) {
        Vec3 place = m_NumParent->LocalPosition();
        // 1500 gives POSX_K, 2000 POSX_MOREK, 12000 POSX_10K and 20000 POSX_MORE10K.
        place.x = shown >= 20000   ? POSX_MORE10K
                  : shown >= 10000 ? POSX_10K
                  : shown >= 2000  ? POSX_MOREK
                                   : POSX_K;
        m_NumParent->SetLocalPosition(place);
    }
    // Compares with the previous count, so m_nNum may change only after the clip is chosen: 0 to 1
    // plays "In", 1 to 2 "Up", 5 to 0 "Out".
    const bool wasShown = m_nNum >= 1;
    if (shown >= 1)
        PlayAnimationByEndName(wasShown ? "Up" : "In", nullptr);
    else
        PlayAnimationByEndName(wasShown ? "Out" : "Hide", nullptr);
    m_nNum = std::max(shown, 0);
}

void BattingCombo::ShowDigits(int count, const std::string& name) {
    const size_t used = DigitSprites::Show(m_Num, count, name);
    Vec3 place = m_vBaseNumPos;
    // The units digit is left out of the width, so only the higher digits shift the number.
    place.x -= DigitSprites::Width(m_Num, 1, used) / 2;
    DigitSprites::PlaceFrom(m_Num, used, place);
}

}  // namespace game
