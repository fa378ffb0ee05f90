#pragma once

#include "game/titles/PrizeData.h"
#include "toolkit/PictureView.h"

namespace game {

/// A row of the categories.
class PrizeCategoryItemUI : public Component {
public:
    void Setup(const Prize::PrizeCategoryData& data);

    FIELDS(m_MainSprite, m_IsNewSprite)

private:
    Need<PictureView> m_MainSprite;
    Need<Node> m_IsNewSprite;
};

}  // namespace game
