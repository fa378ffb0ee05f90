#pragma once

#include <vector>

#include "game/data/DataClassBase.h"
#include "game/play/ball/PitchType.h"

namespace game {

/// How each type of pitch breaks.
class PitchTypeParam : public DataClassBase {
public:
    struct InnerClass {
        PitchType m_PitchType = PitchType::STRAIGHT;
        /// How far the ball bows out on its way, in metres, for a right-handed pitcher. It comes
        /// back to its target, so what the batter sees late is the opposite.
        float m_MoveX = 0, m_MoveY = 0;
        float m_ChangeRateMin = 0.5f;  // each pitch takes a share of the bow from this up to 1
        float m_ChangePos = 0.5f;      // share of the flight after which the bow is widest
        float m_SpeedMin = 80, m_SpeedMax = 110;  // km/h; the modes decide the speed for now
        float m_SpSpeedMin = 150, m_SpSpeedMax = 160;

        FIELDS(m_PitchType, m_MoveX, m_MoveY, m_ChangeRateMin, m_ChangePos, m_SpeedMin, m_SpeedMax,
               m_SpSpeedMin, m_SpSpeedMax)
    };

    void OnRead() const;

    const std::vector<InnerClass>& Param() const { return m_Param; }
    /// Null when no row has that type.
    const InnerClass* GetParam(PitchType type) const;

    FIELDS(DATA_VERSION, m_Param)

private:
    std::vector<InnerClass> m_Param;
};

}  // namespace game
