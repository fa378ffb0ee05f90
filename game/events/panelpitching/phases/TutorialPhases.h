#pragma once

#include "game/events/panelpitching/phases/PitchPhases.h"
#include "game/ui/tutorials/TutorialIds.h"

namespace game::Struckout {

// What takes the place of other phases in the lessons. Each is told by the number of the throw.

/// Explains the board; then only the right course can be chosen.
class BallDecidePhaseForTutorial : public BallCourseDesidePhase {
public:
    FIELDS(m_Courses)

protected:
    void StartPhase(const Data& data) override;

private:
    std::vector<Ref<Node>> m_Courses;  // by throw
};

/// The closing circle stops by itself where it should be tapped.
class ControlDecidePhaseForTutorial : public GamePhase {
protected:
    void StartPhase(const Data& data) override;

private:
    Routine Explain();
    void CloseCircle();
};

/// Tells the player to tap now.
class TapControlPhase : public GamePhase {
protected:
    void StartPhase(const Data& data) override;

private:
    Routine Tap();
};

class EndTutorialPhase : public GamePhase {
protected:
    void StartPhase(const Data& data) override;

private:
    Routine End(TutorialIds read);
};

}  // namespace game::Struckout
