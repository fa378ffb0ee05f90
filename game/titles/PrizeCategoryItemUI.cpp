/*
 * Fills a category's row from its record and the shared picture template; a category with id 0
 * keeps its picture, but its button is disabled.
 */
#include "game/titles/PrizeCategoryItemUI.h"

#include "game/ui/widgets/RowScroll.h"
#include "toolkit/Button.h"

namespace game {

COMPONENT(PrizeCategoryItemUI)

void PrizeCategoryItemUI::Setup(const Prize::PrizeCategoryData& data) {
    Get<Button>()->SetEnabled(data.id != 0);
    ShowRowPicture(m_MainSprite, Prize::PrizeData::topData.PictureOf(data));
    m_IsNewSprite->SetActive(data.isNew);
}

}  // namespace game
