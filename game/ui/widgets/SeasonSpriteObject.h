#pragma once

#include "game/Game.h"
#include "toolkit/SpriteView.h"

namespace game {

/// A card's season in digits: 191 is the first one of 2019.
class SeasonSpriteObject : public Component {
public:
    void OnEnable() override;

    void Setup(int season);

    FIELDS(m_Year01, m_Year02, m_Year03, m_Year04, m_SeasonNumber)

private:
    Need<SpriteView> m_Year01, m_Year02, m_Year03, m_Year04;
    Need<SpriteView> m_SeasonNumber;
};

}  // namespace game
