#pragma once

#include "game/batting/BattingManager.h"
#include "toolkit/Label.h"

namespace game {

/// Runs the batting game without a mode around it: each pitch follows the last. For those who tune
/// its tables, and for looking at it.
class BattingPractice : public Component {
public:
    void OnBegin() override;

    bool m_Autoplay = false;  // swings by itself

    FIELDS(m_Result, m_Pitch, m_MinSpeed, m_MaxSpeed, m_LeftBatter, m_LeftPitcher, m_SpecialBalls,
           m_ShowFlight, m_Autoplay, m_Spread, m_Count)

private:
    Routine Start();
    void OnRelease(int speed, EPITCHTYPE type);
    void OnResult(EBATTING_RESULT result);
    void WishSpecialBall();

    Need<Label> m_Result;
    Need<Label> m_Pitch;
    int m_MinSpeed = 100, m_MaxSpeed = 120;  // km/h
    bool m_LeftBatter = false, m_LeftPitcher = false;
    bool m_SpecialBalls = false;  // every kind in turn
    bool m_ShowFlight = true;
    float m_Spread = 0.055f;  // by how many seconds it is off then, as a rule
    int m_Count = 0;          // pitches so far
    Ref<BattingManager> m_Manager;
};

}  // namespace game
