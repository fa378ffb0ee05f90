/*
 * Fills a title's row; a title that is both new and worn shows the new mark without the worn one.
 */
#include "game/titles/PrizeItemUI.h"

#include "game/ui/widgets/RowScroll.h"

namespace game {

COMPONENT(PrizeItemUI)

void PrizeItemUI::Setup(const Prize::PrizeListData& data) {
    m_IsNewSprite->SetActive(data.isNew);
    m_IsSetSprite->SetActive(!data.isNew && data.selected);
    ShowRowPicture(m_MainTexture, data.PictureBy(Prize::PrizeData::topData.imgPath));
    m_No->SetText(fmt::format("No.{}", data.displayNumber));
}

}  // namespace game
