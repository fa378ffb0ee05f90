#pragma once

#include "game/events/panelpitching/phases/GamePhases.h"

namespace game::Struckout {

// A turn, phase by phase

/// The next pitcher; in the first turn he stands there already.
class ChangePitcherPhase : public GamePhase {
protected:
    void StartPhase(const Data& data) override;
};

class BallCourseDesidePhase : public GamePhase {
protected:
    void StartPhase(const Data& data) override;
};

class ControlDecidePhase : public GamePhase {
protected:
    void StartPhase(const Data& data) override;
};

/// The less control, the farther from the chosen course the ball goes.
class AdjustBallCoursePhase : public GamePhase {
public:
    /// How far it may lie off, along each axis, in parts of the board.
    struct ErrorRange {
        FIELDS(Min, Max)

        float CalcPlusMinusRandom() const;
        Vec2 CalcError() const;

        float Min = 0, Max = 0;
    };
    FIELDS(GradeToErrorRange)

protected:
    void StartPhase(const Data& data) override;

private:
    void AdjustBallCourse();
    Routine Play();

    std::vector<ErrorRange> GradeToErrorRange;  // good, great
};

class ThrowBallPhase : public GamePhase {
protected:
    void StartPhase(const Data& data) override;
};

class BallMovePhase : public GamePhase {
public:
    FIELDS(m_BallSpeed)

protected:
    void StartPhase(const Data& data) override;

private:
    Routine Fly();
    float FlightTime() const;
    void BreakPanels(Vec3 ball);

    float m_BallSpeed = 160;  // km/h
};

/// The points of the throw. The server hears of it.
class PointGetPhase : public GamePhase {
protected:
    void StartPhase(const Data& data) override;

private:
    Routine Play();
    std::vector<PanelIncentiveData> GetIncentives() const;
};

/// Panels of the stack take the place of the broken ones.
class ChargePanelPhase : public GamePhase {
protected:
    void StartPhase(const Data& data) override;

private:
    Routine Charge();
};

/// Ends a layout that shall go no further: board and stack show, and stay.
class ChargePanelPhaseForTutorial : public GamePhase {
protected:
    void StartPhase(const Data& data) override;
};

}  // namespace game::Struckout
