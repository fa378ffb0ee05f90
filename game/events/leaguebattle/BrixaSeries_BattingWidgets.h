#pragma once

#include "game/batting/modes/ScoreBanner.h"
#include "toolkit/Label.h"

namespace game {

class BrixaSeries_StartUI : public MomentBanner {};
class BrixaSeries_EndUI : public MomentBanner {};

/// The points of a hit, in golden digits.
class BrixaSeries_AddScore : public ScoreBanner {};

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
