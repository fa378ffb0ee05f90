#include "game/batting/modes/BattingCombo.h"

#include "engine/core/Text.h"

namespace game {

COMPONENT(BattingCombo)

void BattingCombo::OnBegin() {
    if (!m_Num.empty()) m_vBaseNumPos = m_Num[0]->Owner().LocalPosition();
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
        place.x = shown >= 20000   ? POSX_MORE10K
                  : shown >= 10000 ? POSX_10K
                  : shown >= 2000  ? POSX_MOREK
                                   : POSX_K;
        m_NumParent->SetLocalPosition(place);
    }
    const bool wasShown = m_nNum >= 1;
    if (shown >= 1)
        PlayAnimationByEndName(wasShown ? "Up" : "In", nullptr);
    else
        PlayAnimationByEndName(wasShown ? "Out" : "Hide", nullptr);
    m_nNum = std::max(shown, 0);
}

void BattingCombo::ShowDigits(int count, const std::string& name) {
    int width = 0;  // of all but the units
    size_t used = 0;
    for (size_t i = 0; i < m_Num.size(); ++i, count /= 10) {
        const bool isShown = count > 0 || i == 0;
        m_Num[i]->SetEnabled(isShown);
        if (!isShown) continue;
        m_Num[i]->SetSprite(Replace(name, "{0}", std::to_string(count % 10)));
        m_Num[i]->SizeToSprite();
        if (i > 0) width += m_Num[i]->Width();
        used = i + 1;
    }
    Vec3 place = m_vBaseNumPos;
    place.x -= static_cast<float>(width) / 2;
    for (size_t i = used; i-- > 0;) {
        m_Num[i]->Owner().SetLocalPosition(place);
        place.x += static_cast<float>(m_Num[i]->Width());
    }
}

}  // namespace game
