#pragma once

#include "game/Game.h"
#include "toolkit/SpriteView.h"

namespace game {

/// The star of a difficulty on the map. It pops up and, when the difficulty has got on, turns into
/// its new colour. States are those of MatchupData.
class MatchupMapAreaStar : public Component {
public:
    void Appear(float delay, int prevState, int nextState);
    void UpdateStar(float delay, int prevState, int nextState);  // without popping up

private:
    void Setup(float delay, int prevState, int nextState);
    Ref<SpriteView> CreateStar();
    void AppearNewStar();
    void Complete();

    float m_Delay = 0;
    int m_prevState = 0, m_nextState = 0;
    Ref<SpriteView> m_StarSprite;
    Ref<SpriteView> m_NewStarSprite;  // lies over it while the colour changes
};

}  // namespace game
