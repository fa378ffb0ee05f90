/*
 * Adds the medal's icon and the labels for what remains to the common exchange row.
 */
#pragma once

#include "game/exchange/AnniversaryMedalData.h"
#include "game/exchange/ExchangeLine.h"

namespace game {

class AnniversaryMedalItemLine : public ExchangeLine {
public:
    // Sets colours and visibility both ways, so a row can be filled again with another offer.
    void SetData(const AnniversaryMedalItemLineData& data, int currentMedal,
                 const Ref<Texture>& medalIcon);

    FIELDS_OF(ExchangeLine, m_MedalIconTexture, m_RemainTitleLabel, m_RemainCountLabel,
              m_RemainUnitLabel)

private:
    Need<PictureView> m_MedalIconTexture;
    Need<Label> m_RemainTitleLabel, m_RemainCountLabel, m_RemainUnitLabel;
};

}  // namespace game
