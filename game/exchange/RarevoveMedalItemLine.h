#pragma once

#include "engine/motion/ClipPlayer.h"
#include "game/exchange/ExchangeLine.h"
#include "game/exchange/RarevoveMedalData.h"

namespace game {

/// A row that jumps about while the player can afford it.
class RarevoveMedalItemLine : public ExchangeLine {
public:
    void SetData(const RarevoveMedalItemLineData& data, int currentMedalCount);

    FIELDS_OF(ExchangeLine, m_ItemLineScaleAnimation, m_CoinPopAnimation)

private:
    Need<ClipPlayer> m_ItemLineScaleAnimation, m_CoinPopAnimation;
};

}  // namespace game
