/*
 * Fills a reward's row with its picture and its text, and hands drags on the row to a scroll view
 * chosen by the caller.
 */
#include "game/pennant/result/UI_PennantIncentive.h"

#include "game/ui/widgets/RowScroll.h"

namespace game {

COMPONENT(UI_PennantIncentive)

void UI_PennantIncentive::Initialize(const std::string& strImageURL,
                                     const std::string& strIncentiveText) {
    ShowRowPicture(m_InceniveImage, strImageURL);
    m_IncentiveLabel->SetText(strIncentiveText);
}

void UI_PennantIncentive::SetScrollView(const Ref<toolkit::ScrollView>& scrollView) {
    m_DragScroll->target = scrollView;
}

}  // namespace game
