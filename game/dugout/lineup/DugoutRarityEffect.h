#pragma once

#include "game/Game.h"
#include "toolkit/PictureView.h"

namespace game {

using namespace toolkit;

/// A shine that runs over the picture of a rare card.
class DugoutRarityEffect : public Component {
public:
    INNER_ENUM(EffectType, NORMAL = 0, GLORIOUS)  // the second one is golden, and comes twice

    void OnLate() override;

    void On(const Ref<Widget>& cWidget, EffectType type);
    void Off() { Owner().SetActive(false); }

    FIELDS(m_tex, m_tex2)

private:
    void Follow();

    Need<PictureView> m_tex, m_tex2;
    Ref<Widget> m_Widget;
    double m_start = 0;
};

}  // namespace game
