/*
 * Scales the label's node in x whenever the label's width differs from the one last measured,
 * which OnLate checks.
 */
#include "game/ui/widgets/UILabelScaleFit.h"

namespace game {

COMPONENT(UILabelScaleFit)

void UILabelScaleFit::Init() {
    if (m_bInit) return;
    m_bInit = true;
    m_Label = Get<toolkit::Label>();
    UpdateScale();
}

void UILabelScaleFit::UpdateScale() {
    const auto width = static_cast<float>(m_Label->Width());
    // A label 200 wide with a maximum of 150 gets 0.75. A narrower one keeps 1 and isn't widened,
    // and an empty one is never divided by.
    m_LabelScale.x = width > m_MaxWidth && width != 0 ? m_MaxWidth / width : 1;
    Owner().SetLocalScale(m_LabelScale);
    m_CachedLabelSize = m_Label->Size();
}

void UILabelScaleFit::OnLate() {
    if (m_bInit && static_cast<float>(m_Label->Width()) != m_CachedLabelSize.x) UpdateScale();
}

void UILabelScaleFit::ChangeMaxSize(float MaxWidth) {
    // The label must be known before its width is read, also when this is called before OnBegin.
    Init();
    m_MaxWidth = MaxWidth > 0 ? MaxWidth : static_cast<float>(m_Label->Width());
    UpdateScale();
}

}  // namespace game
