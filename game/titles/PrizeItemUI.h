/*
 * A title's row, whose Setup sets every widget anew, so that a row can be filled again for another
 * title.
 */
#pragma once

#include "game/titles/PrizeData.h"
#include "toolkit/Label.h"
#include "toolkit/PictureView.h"

namespace game {

/// A row of the titles.
class PrizeItemUI : public Component {
public:
    void Setup(const Prize::PrizeListData& data);

    FIELDS(m_IsNewSprite, m_IsSetSprite, m_MainTexture, m_No)

private:
    Need<Node> m_IsNewSprite, m_IsSetSprite;
    Need<PictureView> m_MainTexture;
    Need<Label> m_No;
};

}  // namespace game
