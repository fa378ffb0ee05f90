#pragma once

#include "game/dugout/lineup/DugoutFieldEffect.h"

namespace game {

/// A shine that runs over the picture of a rare card.
class DugoutRarityEffect : public DugoutFieldEffect {
public:
    INNER_ENUM(EffectType, NORMAL = 0, GLORIOUS)  // the second one is golden, and comes twice

    void On(const Ref<Widget>& cWidget, EffectType type);

    FIELDS_OF(DugoutFieldEffect, m_tex2)

protected:
    void Follow(const Widget& card) override;

private:
    Need<PictureView> m_tex2;
    double m_start = 0;
};

}  // namespace game
