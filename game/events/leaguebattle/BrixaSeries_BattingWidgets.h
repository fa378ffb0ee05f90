#pragma once

#include <string>
#include <vector>

#include "game/ui/UtilUIBase.h"
#include "toolkit/Label.h"
#include "toolkit/SpriteView.h"

namespace game {

/// Plays its clip that ends in "In". That clip calls AnimationEndEvent at its end.
class BrixaSeries_Banner : public UtilUIBase {
public:
    void StartAnimation(Action callback);
    void AnimationEndEvent();

    METHODS(BrixaSeries_Banner, AnimationEndEvent)

private:
    Action m_AnimEndCallback;
};

class BrixaSeries_StartUI : public BrixaSeries_Banner {};
class BrixaSeries_EndUI : public BrixaSeries_Banner {};

/// The points of a hit, in golden digits.
class BrixaSeries_AddScore : public BrixaSeries_Banner {
public:
    void StartAnimation(int nScore, Action callback);

    FIELDS(m_NumSprite, m_Fix, m_NumOffset)

private:
    std::vector<Ref<SpriteView>> m_NumSprite;  // units first
    Need<Node> m_Fix;                          // holds them
    Vec3 m_NumOffset{0};  // for each digit that isn't shown, to centre the rest
};

/// What a hit target brings, beside it.
class BrixaSeries_GetScore : public UtilUIBase {
public:
    void SetOffset(Vec3 vPos);  // in units, from the middle of the screen
    void SetScore(int nScore, bool isGold);

    FIELDS(m_cOffset, m_cPt, m_cNumber)

private:
    Need<Node> m_cOffset;
    Need<Label> m_cPt, m_cNumber;
};

}  // namespace game
