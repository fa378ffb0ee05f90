/*
 * Plays one turn: the pitcher comes up, the player picks a course and stops the circle, the course
 * is shifted by his grade, the ball flies, points are given and the gaps are refilled. The phases
 * pass their results on through the game's status: the chosen course, the grade and the slots
 * about to break. The slots are worked out once for the preview and again after the shift, and
 * this second list drives the special ball, the explosion and the refill. A phase that waits for
 * the player, an animation or the server moves on from a callback or at the end of its routine.
 */
#include "game/events/panelpitching/phases/PitchPhases.h"

#include <algorithm>

#include "engine/data/Random.h"
#include "game/app/App.h"
#include "game/app/SoundCalls.h"
#include "game/events/panelpitching/StruckoutUtil.h"
#include "game/events/panelpitching/board/BallCourseDecider.h"
#include "game/events/panelpitching/board/PanelQueueUI.h"
#include "game/events/panelpitching/board/StruckoutModel.h"
#include "game/events/panelpitching/hud/PanelPointUI.h"
#include "game/events/panelpitching/hud/PitcherInfoUIManager.h"
#include "game/events/panelpitching/phases/StackLesson.h"
#include "game/events/panelpitching/pitch/ControlGradeDeciderCircle.h"
#include "game/events/panelpitching/pitch/StruckoutPitcherModel.h"
#include "game/pitching/sling/SlingPitchingUtil.h"
#include "game/ui/Screens.h"

namespace game::Struckout {

COMPONENT(ChangePitcherPhase)
COMPONENT(BallCourseDesidePhase)
COMPONENT(ControlDecidePhase)
COMPONENT(AdjustBallCoursePhase)
COMPONENT(ThrowBallPhase)
COMPONENT(BallMovePhase)
COMPONENT(PointGetPhase)
COMPONENT(ChargePanelPhase)
COMPONENT(ChargePanelPhaseForTutorial)

using PitcherState = PitcherController::PitcherState;

void ChangePitcherPhase::StartPhase(const Data&) {
    StruckoutStatus& status = Game().Status();
    // The flag is set as it is read. If it was still false, this is the first turn, whose pitcher
    // has already been introduced, and the phase ends at once; from then on each turn brings the
    // next pitcher.
    if (!std::exchange(status.WhetherHaveBeenBallThrown, true)) return Next();
    // Must come before the rest, which asks the game for the current pitcher and would otherwise
    // set up the one who has just thrown.
    status.GoToNextPitcher();
    Game().ReflectPanelSize();
    StruckoutPitcherModel::I()->RefleshData(Game().CurrentPitcherParam());
    StruckoutPitcherModel::I()->SetAnimState(PitcherState::IDLE);
    ShowCurrentPitcher();
    StruckoutModel::I()->Reset();
    BallCourseDecider::I()->UpdatePanels(true);
    BallCourseDecider::I()->Show();
    PanelQueueUI::I()->Show();
    PitcherInfoUIManager::I()->Introduce(Bind(this, &ChangePitcherPhase::Next));
}

// What the player decides

void BallCourseDesidePhase::StartPhase(const Data&) {
    ControlGradeDeciderCircle::I()->Hide();
    PanelQueueUI::I()->Show();
    BallCourseDecider::I()->Init(Bind(this, [this](Vec2 course) {
        Game().Status().BallCoursePoint = course;
        // Worked out here so that the slots under the chosen course are known before the throw;
        // AdjustBallCoursePhase replaces both values once the grade is in.
        Game().Status().WillBeDestroyedPanelIndexs = Game().GetDestroyedPanelIndexs(course);
        Next();
    }));
}

void ControlDecidePhase::StartPhase(const Data&) {
    BallCourseDecider::I()->HideTouchIcon();
    BallCourseDecider::I()->ShowBreakPanelPredict();
    ControlGradeDeciderCircle& circle = *ControlGradeDeciderCircle::I();
    // The circle depends on the pitcher's control stage and on a closing speed set by the game,
    // and both are given before it shows.
    circle.SetParameterStage(Game().CurrentPitcherParameterStage(ParameterKind::CONTROL));
    circle.SetCloseSpeedStage(Game().DecideClosingCircleSpeed());
    circle.Show(BallCourseDecider::I()->TouchPosition(), Bind(this, [this](ControlGrade grade) {
                    // The grade stored here is what InputDecidePhase looks at to tell whether the
                    // input is over.
                    Game().Status().ControlResult = grade;
                    Next();
                }));
}

// What comes of it

float AdjustBallCoursePhase::ErrorRange::CalcPlusMinusRandom() const {
    const float size = Random::Range(Min, Max);
    return Random::Range(0, 2) == 1 ? -size : size;
}

Vec2 AdjustBallCoursePhase::ErrorRange::CalcError() const {
    // The axes are drawn apart, so size and sign can differ between x and y.
    const float x = CalcPlusMinusRandom();
    return {x, CalcPlusMinusRandom()};
}

void AdjustBallCoursePhase::StartPhase(const Data&) {
    AdjustBallCourse();
    // Comes after the shift, so that the course and the slots are final when the results are
    // decided.
    Game().DecidePitchingResults();
    StartRoutine(Play());
}

void AdjustBallCoursePhase::AdjustBallCourse() {
    constexpr int draws = 100;  // then the chosen course stays
    StruckoutStatus& status = Game().Status();
    const auto grade = static_cast<size_t>(status.ControlResult);
    // The grade is used as an index into GradeToErrorRange. One beyond the end of the table has no
    // error, and the ball goes where the player aimed.
    const bool isOff = grade < GradeToErrorRange.size();
    for (int i = 0; isOff && i < draws; ++i) {
        // Each try starts again from the chosen course, since BallCoursePoint changes only when a
        // try is accepted. Errors therefore don't add up over the tries.
        const Vec2 course = status.BallCoursePoint + GradeToErrorRange[grade].CalcError();
        if (!Game().IsEnablePanelHit(Game().GetDestroyedPanelIndexs(course))) continue;
        status.BallCoursePoint = course;
        break;
    }
    // Done even if the course stayed, so that the slots match the final course and not the one
    // from the preview.
    status.WillBeDestroyedPanelIndexs = Game().GetDestroyedPanelIndexs(status.BallCoursePoint);
}

Routine AdjustBallCoursePhase::Play() {
    const ControlGradeDeciderCircle& circle = *ControlGradeDeciderCircle::I();
    Answer<> shown;
    // The grade shows where the circle stands. The circle is hidden only after that, and then the
    // board shows the shifted course with its own preview.
    ControlResultDisplayer::I()->Owner().SetPosition(circle.Owner().Position());
    ControlResultDisplayer::I()->Show(Game().Status().ControlResult, shown);
    co_await shown;
    ControlGradeDeciderCircle::I()->Hide();
    BallCourseDecider::I()->UpdateBallCourse(Game().Status().BallCoursePoint);
    BallCourseDecider::I()->ShowBreakPanelPredict();
    co_await Seconds(0.5f);  // so that he sees where it goes
    Next();
}

// The throw

void ThrowBallPhase::StartPhase(const Data&) {
    BallCourseDecider::I()->Hide();
    PanelQueueUI::I()->Hide();
    // More than three slots make a special ball. The mode lasts through the flight until
    // PointGetPhase switches it off.
    SetSpecialBallMode(IsSpecialBall());
    const bool isOver =
        Game().CurrentPitcherParam().Motion() == PitcherParam::MotionType::MOTION_TYPE_OVER;
    // The first sound follows the motion and comes earlier for MOTION_TYPE_OVER; the second has
    // the same delay for all motions.
    App::SetTimeout(Bind(this, [] { SoundCalls::PlaySE("Pitcher1", 1); }), isOver ? 500 : 1000);
    App::SetTimeout(Bind(this, [] { SoundCalls::PlaySE("Pitcher2", 1); }), 1800);
    // Set before the animation starts, so that the release can't come without a callback. The
    // phase ends at that moment, and the ball takes over in BallMovePhase.
    StruckoutPitcherModel::I()->SetReleaseCallback(Bind(this, &ThrowBallPhase::Next));
    StruckoutPitcherModel::I()->SetAnimState(PitcherState::PITCHING);
}

void BallMovePhase::StartPhase(const Data&) {
    StartRoutine(Fly());
}

float BallMovePhase::FlightTime() const {
    const bool isStraight = Game().CurrentPitchType() == PitchType::STRAIGHT;
    // A straight counts as 1.2 times as fast: a speed of 100 is timed as 120.
    return SlingPitchingUtil::Ball::Speed2Time(m_BallSpeed * (isStraight ? 1.2f : 1));
}

Routine BallMovePhase::Fly() {
    constexpr float wall = 1, gone = -5;  // along z
    const auto type =
        SlingPitchingUtil::Ball::PitchTypeToEPitchType(static_cast<int>(Game().CurrentPitchType()));
    const bool isLeftHand = Game().IsLeftHand();
    const Vec3 release = StruckoutPitcherModel::I()->GetBallReleasePoint();
    const Vec3 impact =
        StruckoutModel::I()->MappingPos01ToStruckout(Game().Status().BallCoursePoint);
    Vec3 place = release;
    auto& ball = Ball();
    ball.SetPosition(place);
    // The ball is started as STRAIGHT whatever the pitch, because its path is set from outside:
    // the loop below places it each frame by the real type.
    ball.StartPitching(
        PitchType::STRAIGHT, isLeftHand,
        IsSpecialBall() ? BallEffect::EffectType::FIRE : BallEffect::EffectType::NONE);
    if (IsSpecialBall()) SoundCalls::PlaySE("19", 1);
    float time = 0;
    bool isBroken = false;
    // The share of the flight time may go above 1: the ball carries on past the panels until it is
    // beyond -5.
    while (place.z >= gone) {
        co_await NextFrame();
        time += Time::Delta();
        // Looks at the place from the frame before, so the panels break one frame after the ball
        // has passed the wall. With z at 1.4, 0.8 and 0.2 in turn, they break at 0.2.
        const bool isThere = place.z < wall;
        place = SlingPitchingUtil::Ball::GetBallPosition(type, isLeftHand, release, impact,
                                                         time / FlightTime());
        ball.SetPosition(place);
        // The exchange is reached only past the wall and lets the call through once, though the
        // ball stays beyond it for many frames.
        if (isThere && !std::exchange(isBroken, true)) BreakPanels(place);
    }
    ball.RemoveBall();
    StruckoutPitcherModel::I()->SetAnimState(PitcherState::BACK);
    StruckoutPitcherModel::I()->ShowBall(true);
    Next();
}

void BallMovePhase::BreakPanels(Vec3 ball) {
    constexpr float behind = -0.1f;
    StruckoutStatus& status = Game().Status();
    // The blast takes x and y from the ball but has a fixed depth, so it doesn't depend on how far
    // the ball came in that frame.
    StruckoutModel::I()->ExplodePanels({ball.x, ball.y, behind}, status.WillBeDestroyedPanelIndexs);
    for (const int slot : status.WillBeDestroyedPanelIndexs) {
        // Empties the slots on the board but keeps the list of them, which the refill needs later.
        status.StruckoutPanelIds[static_cast<size_t>(slot)].reset();
    }
}

// The points

void PointGetPhase::StartPhase(const Data&) {
    StartRoutine(Play());
}

Routine PointGetPhase::Play() {
    const auto panels = Game().CurrentPitchingBreakingPanels();
    // A throw that broke nothing gets a sound alone, without points or cut-in, yet it still goes
    // through the steps after this block.
    if (panels.empty()) {
        SoundCalls::PlaySE("39", 1.5f);
    } else {
        const auto isItem = [](const PanelData& panel) { return panel.Kind == PanelKind::ITEM; };
        const auto isSpecialAttack = [](const PanelData& panel) {
            return Game().CurrentPitcherData().MeetsSpecialAttack(panel.SpecialKind);
        };
        const int point = Game().GetCurrentPitchingPoint();
        // Added before the cut-in, so the total runs up while the cut-in is playing.
        TotalPointUI::I()->Add(point);
        Answer<> shown;
        PanelPointUI::I()->Show(
            point, static_cast<int>(panels.size()),
            {Game().IsBreakingValidBonusPanel(), std::ranges::any_of(panels, isSpecialAttack),
             std::ranges::any_of(panels, isItem)},
            shown);
        co_await shown;
        // Incentives of all broken item panels share one window: the title of the first, the texts
        // one below the other, and all the pictures.
        if (const auto incentives = GetIncentives(); !incentives.empty()) {
            std::vector<std::string> texts, pictures;
            for (const PanelIncentiveData& incentive : incentives) {
                texts.push_back(incentive.text);
                pictures.push_back(incentive.imgPath);
            }
            const std::string text = fmt::format("{}", fmt::join(texts, "\n"));
            co_await ShowGain(incentives.front().title, text, pictures);
        }
    }
    // Also reached after a miss, so the stadium is back to normal whatever the throw did.
    SetSpecialBallMode(false);
    // The next phase waits until the sending is over. Lessons send nothing.
    if (!Game().IsTutorialMode()) co_await Game().SendServerPitchingResult();
    Next();
}

std::vector<PanelIncentiveData> PointGetPhase::GetIncentives() const {
    std::vector<PanelIncentiveData> got;
    const auto panels = Game().CurrentPitchingBreakingPanels();
    // Goes through the incentives and not the panels, so each is taken at most once, in the order
    // of the data, and one panel may bring several.
    for (const PanelIncentiveData& incentive : Game().Data().ItemPanelIncentives) {
        const bool isBroken = std::ranges::any_of(panels, [&](const PanelData& panel) {
            return panel.Kind == PanelKind::ITEM && panel.PanelId == incentive.panelId;
        });
        if (isBroken) got.push_back(incentive);
    }
    return got;
}

// The refill

void ChargePanelPhase::StartPhase(const Data&) {
    const bool isUnbroken = Game().Status().WillBeDestroyedPanelIndexs.empty();
    // Without gaps there is nothing to fill, and after the last throw nobody would use the new
    // panels.
    if (isUnbroken || Game().IsFinishPitching()) return Next();
    StartRoutine(Charge());
}

Routine ChargePanelPhase::Charge() {
    constexpr float between = 0.08f;
    StruckoutStatus& status = Game().Status();
    // A copy, so that the flights and the count at the end rest on the same slots whatever the
    // moves below do to the status.
    const auto slots = status.WillBeDestroyedPanelIndexs;
    StruckoutModel::I()->PlayChargeAnimation(slots);
    BallCourseDecider::I()->UpdatePanels(false);
    BallCourseDecider::I()->Show();
    PanelQueueUI::I()->Show();
    // The lesson on the stack comes once, at the first pitcher's refill. It is shown while the
    // gaps are still open, before any panel has moved.
    if (Game().IsTutorialMode() && status.currentPitcherIndex == 0) {
        Answer<> learnt;
        ShowStackLesson(learnt);
        co_await learnt;
    }
    // The status changes first and the board is redrawn from it; the flights then only show a move
    // that has already been made.
    status.MovePanelsFromStackToStruckout();
    BallCourseDecider::I()->UpdatePanels(false);
    float delay = 0;
    for (size_t i = 0; i < slots.size(); ++i) {
        // The first panel of the stack flies to the first broken slot, and so on. The start is
        // read from the stack's display, which must still show the old panels; hence its SetUp
        // comes after the loop.
        const PanelUI& from = PanelQueueUI::I()->Panel(i);
        BallCourseDecider::I()->Indicator(slots[i])->FlyFrom(from.Owner().Position(), from.Width(),
                                                             delay);
        delay += between;
    }
    PanelQueueUI::I()->SetUp();  // without the ones that have gone
    // The delay has grown once more after the last panel. Three panels start at 0, 0.08 and 0.16,
    // and the wait is 0.24 plus one flight, so all have landed.
    co_await Seconds(delay + PanelUI::FlightTime);
    // New panels enter the stack only after the flights, as many as have left being animated.
    status.ChargePanelsToStack();
    co_await Seconds(PanelQueueUI::I()->PlayChargePanelAnimation(static_cast<int>(slots.size())));
    Next();
}

void ChargePanelPhaseForTutorial::StartPhase(const Data&) {
    // Shows the board and the stack and does not call Next, so the phase lasts until something
    // outside it moves on.
    BallCourseDecider::I()->Show();
    PanelQueueUI::I()->Show();
}

}  // namespace game::Struckout
