#pragma once

#include <vector>

#include "game/app/BattingResult.h"
#include "game/data/DataClassBase.h"

namespace game {

/// What becomes of a swing by its timing. The first row whose window holds the offset wins.
class BattingStageMap : public DataClassBase {
public:
    struct InnerClass {
        BattingResult m_Result = BattingResult::HOMERUN;
        float m_MinPos = 0, m_MaxPos = 0.2f;  // how far the ball was off, in metres
        /// Degrees from centre field, at the inner and the outer end of the window; each hit adds
        /// up to m_RandomTheta. For a late right-handed or an early left-handed swing.
        float m_MinTheta = -15, m_MaxTheta = 35, m_RandomTheta = 15;
        float m_MinPhi = 45, m_MaxPhi = 45;  // degrees above the ground
        float m_MinPower = 6, m_MaxPower = 7;

        FIELDS(m_Result, m_MinPos, m_MaxPos, m_MinTheta, m_MaxTheta, m_RandomTheta, m_MinPhi,
               m_MaxPhi, m_MinPower, m_MaxPower)
    };

    /// Throws when a result comes twice, the fouls are missing or the windows leave a gap.
    void OnRead() const;

    const std::vector<InnerClass>& Param() const { return m_Param; }

    FIELDS(DATA_VERSION, m_Param)

private:
    std::vector<InnerClass> m_Param;
};

}  // namespace game
