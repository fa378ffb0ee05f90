/*
 * Leads a beginner through a throw, with texts chosen by the current pitcher's index. The course
 * phase narrows the touch area to one course, the circle phase lets the circle close until it
 * stops itself, and the tap phase pushes that stopped circle to get the grade. The tap phase
 * therefore has to come after the circle phase. The last phase marks the lesson as read where one
 * ends.
 */
#include "game/events/panelpitching/phases/TutorialPhases.h"

#include "game/events/panelpitching/StruckoutUtil.h"
#include "game/events/panelpitching/board/BallCourseDecider.h"
#include "game/events/panelpitching/pitch/ControlGradeDeciderCircle.h"
#include "game/events/panelpitching/tutorial/EmphasizeManager.h"
#include "game/events/panelpitching/tutorial/StruckoutAnnouncerTutorialDialog.h"
#include "game/ui/tutorials/TutorialManager.h"
#include "game/ui/tutorials/UtilTutorial.h"

namespace game::Struckout {

COMPONENT(BallDecidePhaseForTutorial)
COMPONENT(ControlDecidePhaseForTutorial)
COMPONENT(TapControlPhase)
COMPONENT(EndTutorialPhase)

void BallDecidePhaseForTutorial::StartPhase(const Data& data) {
    constexpr Vec2 size(70);
    BallCourseDesidePhase::StartPhase(data);
    const auto index = static_cast<size_t>(Game().Status().currentPitcherIndex);
    // Past the last configured course only the base phase's start applies, with neither a narrowed
    // area nor a text.
    if (index >= m_Courses.size()) return;
    BallCourseDecider::I()->SetTouchAreaForTutorial(size, m_Courses[index]->LocalPosition());
    StruckoutAnnouncerTutorialDialog::Teach(*Lesson::Load(fmt::format("Course{}", index + 1)), {});
}

// The circle

void ControlDecidePhaseForTutorial::StartPhase(const Data&) {
    EmphasizeManager::I()->Hide();
    BallCourseDecider::I()->HideTouchIcon();
    BallCourseDecider::I()->ShowBreakPanelPredict();
    ControlGradeDeciderCircle& circle = *ControlGradeDeciderCircle::I();
    circle.SetParameterStage(Game().CurrentPitcherParameterStage(ParameterKind::CONTROL));
    circle.SetCloseSpeedStage(Game().Data().Stage.GetRandomScalingSpeed());
    if (Game().Status().currentPitcherIndex == 0) {
        // Only the first throw explains the circle; later ones let it close at once.
        StartRoutine(Explain());
    } else {
        CloseCircle();
    }
}

Routine ControlDecidePhaseForTutorial::Explain() {
    Answer<> understood;
    // Without a callback the circle runs but is deaf to presses, so it can go on closing while the
    // text is read.
    ControlGradeDeciderCircle::I()->Show(BallCourseDecider::I()->TouchPosition(), nullptr);
    StruckoutAnnouncerTutorialDialog::Teach(*Lesson::Load("Control"), understood);
    co_await understood;
    EmphasizeManager::I()->Hide();
    CloseCircle();
}

void ControlDecidePhaseForTutorial::CloseCircle() {
    // Starts the circle afresh; Next is called when it has shrunk to the stop radius.
    ControlGradeDeciderCircle::I()->ShowForTutorial(
        BallCourseDecider::I()->TouchPosition(), Bind(this, &ControlDecidePhaseForTutorial::Next));
}

void TapControlPhase::StartPhase(const Data&) {
    StartRoutine(Tap());
}

Routine TapControlPhase::Tap() {
    const int number = Game().Status().currentPitcherIndex + 1;
    Answer<> understood;
    Answer<ControlGrade> decided;
    StruckoutAnnouncerTutorialDialog::Teach(*Lesson::Load(fmt::format("Tap{}", number)),
                                            understood);
    co_await understood;
    EmphasizeManager::I()->Hide();
    // The grade is given within this call, from the radius at which the circle stands, so the wait
    // below needs no further touch.
    ControlGradeDeciderCircle::I()->PushForTutorial(decided);
    Game().Status().ControlResult = co_await decided;
    Next();
}

// The end

void EndTutorialPhase::StartPhase(const Data&) {
    const int index = Game().Status().currentPitcherIndex;
    // Index 1 ends the normal lesson and index 2 the burst one; other throws go straight on.
    if (index == 1) return (void)StartRoutine(End(TutorialIds::STRUCKOUT_TUTORIAL));
    if (index == 2) return (void)StartRoutine(End(TutorialIds::STRUCKOUT_TUTORIAL_BOMB));
    Next();
}

Routine EndTutorialPhase::End(TutorialIds read) {
    const bool isBurst = read == TutorialIds::STRUCKOUT_TUTORIAL_BOMB;
    const Answer<> understood;
    StruckoutAnnouncerTutorialDialog::Teach(*Lesson::Load(isBurst ? "EndBurst" : "EndNormal"),
                                            understood);
    co_await understood;
    const auto leave = [] { StruckoutUtil::OnRecieveError(0, ""); };
    co_await UtilTutorial::TutorialReadedSync(read).OrElse(leave);
    // Erased only after the awaited sync, so the id stays listed while that is pending.
    TutorialManager::I()->TutorialDatas.erase(read);
    Next();
}

}  // namespace game::Struckout
