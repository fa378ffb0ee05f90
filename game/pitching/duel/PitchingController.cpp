/*
 * Drives one duel as a loop of timed steps. PrepareAim opens the aiming, StartPitching plans the
 * course and starts the figure, and the release comes back through PitchingCalls to Pitching. The
 * result is decided there, before the ball flies, so flight, swing, sounds and count only act out
 * what m_Outcome holds. FinishPitching turns it into m_Counted, CheckClear then judges the stage,
 * and RetryAction leads back to PrepareAim unless the stage is over. The reactions hang on delays
 * that build on each other, so their order in time matters as much as the order of the lines.
 */
#include "game/pitching/duel/PitchingController.h"

#include "engine/data/Random.h"
#include "engine/motion/Tween.h"
#include "engine/physics/RigidBody.h"
#include "game/app/Debug.h"
#include "game/app/RunAfter.h"
#include "game/app/SoundCalls.h"
#include "game/batting/BatterController.h"
#include "game/batting/BatterModel.h"
#include "game/batting/BattingDirector.h"
#include "game/batting/PitcherController.h"
#include "game/batting/PitcherModel.h"
#include "game/batting/PitchingCalls.h"
#include "game/pitching/duel/DramaStartDirection.h"
#include "game/pitching/duel/PitchingScene.h"
#include "game/pitching/duel/PitchingTutorial.h"
#include "game/pitching/duel/SelectBallType.h"
#include "game/play/ball/PitchingUtil.h"
#include "game/play/players/CatcherController.h"
#include "game/play/players/UmpireController.h"
#include "game/ui/GUIOverlayManager.h"
#include "game/ui/Screens.h"
#include "game/ui/tutorials/AnnouncerTutorialDialog.h"
#include "game/ui/tutorials/UtilTutorial.h"

namespace game {

COMPONENT(PitchingController)

FILL_CALLS(
    PitchingCalls::Pitching =
        [] {
            // Each of these calls also answers when there is no duel: with nothing, false, an
            // empty material or the zero point.
            if (const auto& duel = PitchingController::I()) duel->Pitching();
        },
    PitchingCalls::IsOut =
        [] {
            const auto& duel = PitchingController::I();
            return duel && duel->IsOut();
        },
    PitchingCalls::IsFailuar =
        [] {
            const auto& duel = PitchingController::I();
            return duel && duel->IsFailuar();
        },
    PitchingCalls::PitcherBackNumber =
        [] {
            const auto& duel = PitchingController::I();
            return duel ? duel->PitcherBackNumber() : Ref<Material>();
        },
    PitchingCalls::GetAreaPosition =
        [](int area) {
            const auto& duel = PitchingController::I();
            return duel ? duel->GetAreaPosition(area) : Vec3(0);
        })

namespace {

using PitcherState = PitcherController::PitcherState;
using CatcherState = CatcherController::CatcherState;
using UmpireState = UmpireController::UmpireState;
using CountType = PitchingScore::CountType;
using enum EBATTING_RESULT;

constexpr Colour Red{1, 0, 0, 1};

// Chooses the sound of the catch in BatSwing by type alone; the high-speed ball has its own sound
// and goes before it.
bool IsFast(PitchType type) {
    return type == PitchType::STRAIGHT || type == PitchType::SHOOT || type == PitchType::CUTBALL;
}

// The size is drawn first and the side after it, so the result stays away from zero: 2 to 3 gives
// -3 to -2 or 2 to 3.
float EitherSide(float low, float high) {
    const float size = Random::Range(low, high);
    return Random::Value() <= 0.5f ? -size : size;
}

}  // namespace

// Takes milliseconds, while Seconds and the tween take seconds. An action reads members when it
// runs, not when it is ordered, so what must not change by then is captured by value.
void PitchingController::After(float milliseconds, std::function<void()> action) {
    StartRoutine(RunAfter(std::move(action), milliseconds));
}

// No copy is kept here; the figure holds the parameters, and each call reads them from it.
const std::shared_ptr<PitcherParam>& PitchingController::Pitcher() const {
    return m_Game->PitcherController->PitcherParam();
}

const std::shared_ptr<BatterParam>& PitchingController::Batter() const {
    return m_Game->BatterController->BatterParam;
}

// The opening

void PitchingController::OnBegin() {
    // Aiming and flight start hidden because the opening's dialogs come first; PrepareAim later
    // brings back the panel and the gauge.
    for (const Ref<Node>& node :
         {m_Ball.Get(), BatterRange.Get(), m_CourseEffect.Get(), m_BallEffect.Get(),
          CoursePanel.Get(), LastBallPosition.Get(), m_LastBallPosition_Red.Get(),
          CircleEffect->Bat.Get(), m_GaugePanel.Get(), TouchPosition.Get()}) {
        node->SetActive(false);
    }
    SetActiveBalls(false);
    MovePanel(false);
    m_PitchingStatus->SetGauge(0);
    m_PitchingStatus->HidePlayerInfo();
    m_PitchingStatus->ShowGaugeUI(false);
}

// Both parts are optional. Without rules the calculator keeps its built-in numbers, and an empty
// list of pitches leaves the present data alone. The rules are shared with the record, the pitches
// copied.
void PitchingController::SetRecord(const PitchingDataBase& record) {
    if (record.ruleData) m_PitchingCalculator = record.ruleData;
    if (record.ballData && !record.ballData->pitchingParams.empty()) {
        m_PitchingData = *record.ballData;
    }
}

// The stage has to be set before this, since Open asks it at once which opening to play, and
// m_Scene before the routine that uses it.
void PitchingController::Setup(PitchingScene& scene) {
    m_Scene = &scene;
    m_Game->MaterialSwitcherInit();
    StartRoutine(Open());
}

Routine PitchingController::Open() {
    const bool isDrama = m_PitchingStage->IsDrama();
    if (isDrama) {
        const Answer<> shown;
        Dialog<DramaStartDirection>()->Show(shown);
        co_await shown;
    }
    SoundCalls::PlaySE(isDrama ? "umpire_voice_12" : "umpire_voice_01", 1);
    co_await (isDrama ? m_Play : m_PlayBall)->ShowHide();
    // Finish may have been called during the waits above; going on would open the aiming of a duel
    // that is over.
    if (m_IsOver) co_return;
    currentPitchedPosition = Random::Range(1, 10);
    m_Scene->ShowPitcherList();
    PrepareAim();
    co_await SetTutorial();
}

Routine PitchingController::SetTutorial() {
    // Choosing a ball stays blocked until both sets of pages are read. The last line opens it
    // again, so a new early exit from here must do that too.
    SetSelectBallGesture(false);
    if (UtilTutorial::HaveData(TutorialIds::PITCHING)) {
        // While this is on, Decide turns what the calculator says into a called strike, the gauge
        // doesn't fill and CheckClear never ends the stage.
        m_PitchingStatus->IsTutorial = true;
        m_Tutorial->Owner().SetActive(true);
        m_Tutorial->Set();
        const Answer<> read;
        UtilTutorial::ShowTutorial(TutorialIds::PITCHING, read, false, false,
                                   m_Tutorial->CallbackList());
        co_await read;
        m_PitchingStatus->IsTutorial = false;
        m_Tutorial->Owner().SetActive(false);
        m_SelectBallType->Cancel();  // it may have had too few pages for a pitch
    }
    using enum MatchupData::PLAYTYPE;
    const auto type = m_PitchingStage->StageType();
    const TutorialIds id = type == DRAMAPITCHING     ? TutorialIds::DRAMAPITCHING
                           : type == MISSIONPITCHING ? TutorialIds::MISSIONPITCHING
                           : type == COMBOPITCHING   ? TutorialIds::COMBOPITCHING
                                                     : TutorialIds::PROGRESSPITCHING;
    co_await Explain(id);
    SetSelectBallGesture(true);
}

void PitchingController::PrepareAim() {
    // Area positions are measured from the middle of the zone, so its height is added here and
    // taken off again in StartPitching before the area is looked up.
    BatterRange->SetLocalPosition(GetAreaPosition(currentPitchedPosition) + Vec3(0, ZoneHeight, 0));
    // The circle gets its speed and batter here, so whatever the last pitch changed in them shows
    // from this set-up on.
    CircleEffect->Init(BatterRange.Get(), m_CurrentCircleSpeed, *Batter());
    CircleEffect->Show(currentPitchedPosition);
    CircleEffect->ChangeColor(Red);
    CoursePanel->SetActive(true);
    TouchPosition->SetActive(false);
    SetPitchingTextColor(1);
    ShowPlayerInfo(true);
    m_PitchingStatus->ShowGaugeUI(true);
    m_IsCanClickGaugeButton = true;
    ShowUIButton(true);
}

// A pitch

void PitchingController::StartPitching() {
    if (m_IsOver) return;
    // The watch runs until FinishPitching resets it, and has the scene's OnStall to call if the
    // ball doesn't arrive.
    m_cErrorChecker = &Application_FreezeChecker::Init(Bind(this, [this] { m_Scene->OnStall(); }));
    ShowUIButton(false);
    // Must come before End, which takes the last course point and has no answer for an empty
    // course.
    GenerateOrbit();
    m_LastBallPositionForPitching = Target();
    // The batter learns from this pitch: his next circle waits in the area where this one ends,
    // unless RetryAction brings a new batter and draws another area.
    currentPitchedPosition = PitchingUtil::CheckArea(End() - Vec3(0, ZoneHeight, 0));
    MovePanel(false);
    m_Ball->SetActive(false);
    const auto body = m_Ball->Get<RigidBody>();
    // The tween alone moves the ball in flight; gravity would pull it off the planned way.
    // FinishPitching gives it back to physics.
    body->SetGravity(false);
    body->SetKinematic(true);
    m_BallEffect->SetActive(false);
    m_PitchingStatus->DecideBallType(m_CurrentBall.ballType);
    m_PitchingStatus->BeginPitch(m_CurrentBall.ballType);
    m_IsCanClickGaugeButton = false;
    StartRoutine(Throw());
}

/// The catcher begins his catch a second before the ball arrives.
Routine PitchingController::Throw() {
    PitcherController& pitcher = *m_Game->PitcherController;
    pitcher.SetAnimState(PitcherState::PITCHING);
    pitcher.StartPitching();
    const float flight = m_BallOrbit.TotalTime();
    // The release time is in milliseconds, the flight in seconds. A release after 900 ms and a
    // flight of 0.6 s make him wait 0.9 + 0.6 - 1 = 0.5 s.
    co_await Seconds(pitcher.PitcherModel()->GetReleaseTime() / 1000 + flight - 1);
    CatcherController::I()->SetAnimState(CatcherState::CATCH);
}

void PitchingController::Pitching() {
    // The figure may let go with no course planned, and End would then read from an empty list.
    if (m_CoursePoints.empty()) return;
    // Set before the ball moves, because SwingAt shifts this point for a whiff.
    m_Game->PitcherController->ImpactPos = PitchingUtil::CulculateSwingPosition(End(), true);
    CatcherController::I()->SetCatchPosition(PitchingUtil::CulculateSwingPosition(End(), false));
    MoveBall();
}

void PitchingController::MoveBall() {
    // This speed is only shown; the flight takes its time from the orbit. A high-speed ball adds
    // 20 below level 8, then 25 at level 8, 30 at 9, 35 at 10 and 40 at 11.
    float speed = m_CurrentBall.speed;
    if (m_IsHighSpeedBall) {
        const int level = m_CurrentBall.level;
        speed += level < 8 ? 20 : static_cast<float>(40 - 5 * (11 - level));
    }
    After(500, [this, speed] { m_PitchingStatus->ShowBallSpeed(speed); });
    m_Outcome = Decide();
    BatterRange->SetActive(false);
    CircleEffect->Bat->SetActive(false);
    m_PitchingStatus->SaveStatus(m_Outcome.result);
    if (m_IsHighSpeedBall) {
        m_BallEffect->SetActive(true);
        m_GaugePanel->SetActive(false);
        SoundCalls::PlaySE("pitching_se_08", 1);
    }
    m_IsSwing = true;
    // The lamps change only after the flight, so the count is still that before this pitch, and
    // two strikes mean that this one would be the third. Outside drama stages nobody is out by
    // strikes.
    const bool isThird = m_PitchingStatus->StrikeCount == 2;
    m_IsOut = m_PitchingStage->IsDrama() && isThird &&
              (m_Outcome.result == WHIFF || m_Outcome.result == STRIKE);
    BallAnimation();
}

PitchingController::Outcome PitchingController::Decide() {
    const PitchType type = m_CurrentBall.ballType;
    // Has to be read before Init and Calculate below, which replace it with the chance of the
    // thrown pitch.
    const int lastProbability = m_PitchingCalculator->Probability();  // while he aimed
    const PitchingCalculator::Pitch pitch = Describe(type, true);
    // Both counts are kept before the early return, so a pitch that ends as a plain ball still
    // counts in the row.
    m_AvoidBatterRangeCount = pitch.AvoidBatterRange;
    m_SameBallCount = pitch.SameBallCount;
    using enum PitchingCalculator::ResultArea;
    // A pitch outside the zone is a ball without asking the rules, unless the chance while aiming
    // was 100 or more. The empty outcome means just that: BALL, no swing, no strike.
    if (pitch.resultArea == PitchingCalculator::ResultArea::BALL && lastProbability <= 99)
        return {};

    m_PitchingCalculator->Init(pitch, *Batter(), *Pitcher());
    Outcome outcome{.result = m_PitchingCalculator->Calculate()};
    outcome.isBreakBat = m_PitchingCalculator->IsBreakBat(type, m_IsHighSpeedBall);
    Debug::Log("{}", m_PitchingCalculator->TakeDebugText());
    if (IsTutorial()) outcome.result = STRIKE;
    const bool isInZone = pitch.resultArea == CENTER || pitch.resultArea == IN;
    // A called strike stands only in CENTER or IN. On the edge or outside it becomes a ball, even
    // in the tutorial, while whiffs, fouls and hits there keep their result. This comes before the
    // circle is sped up, so such a ball adds no speed.
    if (outcome.result == STRIKE && !isInZone) outcome.result = EBATTING_RESULT::BALL;
    if (pitch.batterRange != PitchingCalculator::RangeType::OUT) ++m_PitchingStatus->GaugeCount;
    if (outcome.result == WHIFF) SpeedUpCircle(0.3f);
    if (outcome.result == STRIKE) SpeedUpCircle(0.1f);
    // True for hits and fouls too: all but a ball. BatSwing sees only pitches without contact, so
    // there it means a whiff or a called strike.
    outcome.isStrike = outcome.result != EBATTING_RESULT::BALL;
    outcome.swing = outcome.isStrike && outcome.result != WHIFF && outcome.result != STRIKE;
    return outcome;
}

// A step that would pass the limit is dropped whole, not cut to fit. At 0.3 a foul's 0.5 would
// make 0.8 and changes nothing, but a whiff's 0.3 brings it to 0.6.
void PitchingController::SpeedUpCircle(float by) {
    constexpr float fastest = 0.7f;
    if (m_CurrentCircleSpeed + by <= fastest) m_CurrentCircleSpeed += by;
}

void PitchingController::BallAnimation() {
    const float flight = m_BallOrbit.TotalTime();
    // Placed before it is shown, or it would appear for a moment where the last pitch left it.
    m_Ball->SetPosition(m_BallOrbit.Evaluate(0));
    m_Ball->SetActive(true);
    // The part runs evenly from 0 to 1, so the time left follows from it: halfway through a flight
    // of 0.8 s it is 0.4 s. The way is copied, so a new orbit could not bend a ball in flight.
    Tween::Value(m_Ball, 0, 1,
                 Bind(this,
                      [this, flight, way = m_BallOrbit](float part) {
                          m_Ball->SetPosition(way.Evaluate(part));
                          SwingAt(flight * (1 - part));
                      }),
                 {.seconds = flight,
                  .easing = Easing::Linear,
                  .name = "MoveBall",
                  .onComplete = Bind(this, &PitchingController::FinishPitching)});
}

void PitchingController::SwingAt(float remaining) {
    const bool isShort = m_BallOrbit.TotalTime() <= Orbit::ShortestTime;
    // Called at every step of the flight. The swing begins once the time left has fallen to the
    // limit, which is longer for the shortest flights so that the batter starts earlier in what
    // remains.
    if (!m_IsSwing || remaining > (isShort ? 0.465033f : 0.374133f)) return;
    // Cleared before the other checks, so the swing is tried once per pitch even if one of them
    // stops it.
    m_IsSwing = false;
    if (!m_Outcome.swing && m_Outcome.result != WHIFF) return;
    if (m_Outcome.result == WHIFF) {  // past the ball
        // A whiff must miss, so the bat aims well above or below the ball: a height of 0.9 becomes
        // 0.5, and 0.6 becomes 0.95.
        float& height = m_Game->PitcherController->ImpactPos.y;
        height += height >= 0.7f ? -0.4f : 0.35f;
    }
    if (BattingDirector::I()->GetCurrentStateNo() == BattingState::PitchingAndSwing) {
        m_Game->BatterController->Swing();
    }
}

void PitchingController::FinishPitching() {
    if (m_cErrorChecker) m_cErrorChecker->Reset();
    const auto body = m_Ball->Get<RigidBody>();
    // Physics takes over from the tween here, before BatHit gives the ball its velocity. BatSwing
    // undoes it, as that ball stays with the catcher.
    body->SetKinematic(false);
    body->SetGravity(true);
    if (m_Outcome.swing) {
        BatHit();
    } else {
        BatSwing();
    }
    m_Counted = SetPitchingStatus();
    After(700, [this] { m_PitchingResultUI->ShowHide(m_Counted, nullptr); });
    // The latest count comes at 850 ms, a voice at 550 plus 300 for the lamp, so the judging at
    // 900 sees it. A longer delay in SetPitchingStatus has to move this one too.
    After(900, [this] { CheckClear(); });
    After(1500, [] { CatcherController::I()->SetAnimState(CatcherState::IDLE); });
    m_Game->PitcherController->IsPitched = false;
    m_Game->BatterController->OnFinishBall();
    UpdateGauge();
    // Two memories of the last type: this one outlasts a ball and a change of batter, the other is
    // emptied by both.
    previousBallTypeForCalculator = m_CurrentBall.ballType;
    const bool isBall = m_Outcome.result == EBATTING_RESULT::BALL;
    previousBallType = isBall ? PitchType::NUM : m_CurrentBall.ballType;
}

// The ball meets the bat or the glove

void PitchingController::BatHit() {
    Vec3 velocity(0);
    std::string sound = "pitching_se_05";
    // The rules are asked about the bat for every calculated pitch, but it breaks only on a single
    // or a foul.
    const bool breaks =
        m_Outcome.isBreakBat && (m_Outcome.result == SINGLE_HIT || m_Outcome.result == FOUL);
    // Hits leave with positive z, away from the plate, and faster the more bases they are worth.
    // Only a foul among the contacts reaches the default, with negative z and a strong push to one
    // side.
    switch (m_Outcome.result) {
        case HOMERUN:
            velocity = {Random::Range(-5.f, 5.f), Random::Range(15.f, 20.f),
                        Random::Range(60.f, 70.f)};
            sound = "33";
            break;
        case THREEBASE_HIT:
            velocity = {Random::Range(-4.f, 4.f), Random::Range(10.f, 12.f),
                        Random::Range(40.f, 50.f)};
            sound = "33";
            break;
        case TWOBASE_HIT:
            velocity = {Random::Range(-3.f, 3.f), Random::Range(6.f, 8.f),
                        Random::Range(30.f, 40.f)};
            break;
        case SINGLE_HIT:
            velocity = {EitherSide(2, 3), Random::Range(2.f, 3.f), Random::Range(25.f, 30.f)};
            break;
        default:
            velocity = {EitherSide(10, 20), Random::Range(0.f, 10.f), Random::Range(-10.f, -1.f)};
            sound = "pitching_se_04";
            break;
    }
    m_Ball->Get<RigidBody>()->SetVelocity(velocity);
    SoundCalls::PlaySE(breaks ? "pitching_se_09" : sound, 1);
    if (breaks) m_Game->BatterController->BatterModel()->BreakBat();

    const bool isFoul = m_Outcome.result == FOUL;
    After(350, [isFoul] {
        UmpireController::I()->SetAnimState(isFoul ? UmpireState::FOUL : UmpireState::IDLE);
        if (isFoul) SoundCalls::PlaySE("umpire_voice_05", 1);
    });
    if (isFoul) {
        SpeedUpCircle(0.5f);
    } else {
        m_Zone.Forget();
    }
    // A ball that goes nearly straight doesn't turn the pitcher's head. Singles and fouls have at
    // least 2 to the side and always do; a double with x -2 and y 7 makes him look to the negative
    // side and up.
    if (std::abs(velocity.x) <= 0.5f) return;
    After(300, [this, velocity] {
        PitcherController& pitcher = *m_Game->PitcherController;
        pitcher.PitcherModel()->SetLookPosition(velocity.x > 0 ? 1 : -1, velocity.y > 6 ? 1 : -1);
        pitcher.SetAnimState(PitcherState::LOOK);
    });
}

void PitchingController::BatSwing() {
    UmpireState sign = UmpireState::BALL;
    if (m_Outcome.isStrike) {
        sign = UmpireState::STRIKE;
        const bool isSure = m_Outcome.result == WHIFF && m_PitchingCalculator->Probability() >= 100;
        // The big gesture is kept for a third strike that was a sure whiff or came at three balls.
        // SetPitchingStatus uses the same condition to delay the voice to 550 ms, so the two must
        // change together.
        if (m_IsOut && (isSure || m_PitchingStatus->BallCount == 3)) {
            const bool isLeft = Batter()->Type() == BatterParam::BatterType::LEFT_HAND;
            sign = isLeft ? UmpireState::FINISH : UmpireState::FINISH_R;
        }
    } else {
        // A ball calms the batter: the speed gathered through strikes and fouls is lost.
        m_CurrentCircleSpeed = 0;
    }
    After(350, [sign] { UmpireController::I()->SetAnimState(sign); });
    SoundCalls::PlaySE(m_IsHighSpeedBall                ? "pitching_se_03"
                       : IsFast(m_CurrentBall.ballType) ? "pitching_se_01"
                                                        : "pitching_se_02",
                       1);
    const auto body = m_Ball->Get<RigidBody>();
    body->SetKinematic(true);
    body->SetGravity(false);
    m_Ball->SetActive(false);
}

/// What the count makes of it. The lamps follow a little later, with the umpire's voice.
EBATTING_RESULT PitchingController::SetPitchingStatus() {
    const auto callLater = [this](float delay, const char* voice, CountType type) {
        // The voice comes first and the lamp 300 ms later, so a delay of 350 changes the count at
        // 650.
        After(delay, [voice] { SoundCalls::PlaySE(voice, 1); });
        After(delay + 300, [this, type] { m_PitchingStatus->Count(type); });
    };
    const bool isDrama = m_PitchingStage->IsDrama();
    const int balls = m_PitchingStatus->BallCount;
    switch (m_Outcome.result) {
        case FOUL:
            // A foul can bring the second strike but never the third.
            if (m_PitchingStatus->StrikeCount < 2) {
                After(650, [this] { m_PitchingStatus->Count(CountType::STRIKE); });
            }
            return FOUL;
        case WHIFF:
        case STRIKE: {
            if (!m_IsOut) {
                callLater(350, "umpire_voice_02", CountType::STRIKE);
                return STRIKE;
            }
            const bool isSure =
                m_Outcome.result == WHIFF && m_PitchingCalculator->Probability() >= 100;
            // MoveBall has already saved the whiff or strike itself; the out is saved in addition,
            // as the walk is below.
            m_PitchingStatus->SaveStatus(OUT);
            m_CurrentCircleSpeed = 0;
            callLater(isSure || balls == 3 ? 550 : 350, "umpire_voice_04", CountType::STRIKE);
            return OUT;
        }
        case BALL: {
            // Three balls before this one make it the fourth. In other stages it is counted as an
            // ordinary ball.
            const bool isWalk = isDrama && balls == 3;
            if (isWalk) m_PitchingStatus->SaveStatus(BASEONBALLS);
            callLater(350, isWalk ? "umpire_voice_07" : "umpire_voice_03", CountType::BALL);
            return isWalk ? BASEONBALLS : BALL;
        }
        default:
            // The count is cleared before the runners advance, and the result is captured so that
            // the delay can't change it.
            After(350, [this, result = m_Outcome.result] {
                m_PitchingStatus->Reset();
                m_PitchingStatus->Advance(result);
            });
            return m_Outcome.result;
    }
}

// What comes next

void PitchingController::CheckClear() {
    if (m_IsOver) return;
    constexpr float pause = 1200;  // ms
    PitchingStatus& status = *m_PitchingStatus;
    const PitchingStage& stage = *m_PitchingStage;
    const auto mission = stage.GetCurrentMission();
    const int thrown = m_Scene->GetBallNum();
    // Judged and counted before SetInning and the clearing of IsThreeOut below, as these change
    // the status that is read here.
    const auto state = status.Judge(stage, thrown);
    const int score = status.CountOf(mission, thrown);
    const auto isMet = status.MeetSubMissions(stage, thrown);
    m_Scene->ShowProgress();
    const bool isInnings = mission.Limit() == PitchingStage::LimitType::INNING;
    if (isInnings && !status.IsLimitReached(mission, thrown)) status.SetInning(stage);
    status.IsThreeOut = false;  // all of this has seen it
    // A tutorial pitch goes on whatever the judgement says, so it can't end the stage.
    if (state == PitchingScore::State::CONTINUE || IsTutorial()) {
        m_Game->PitcherController->SetAnimState(PitcherState::BACK);
        After(pause, [this] { RetryAction(); });
        return;
    }
    const DBRequestPitching_Result::Result result{
        .score = score,
        .isSuccess = state == PitchingScore::State::SUCCESS,
        .isSubSuccess1 = isMet[0],
        .isSubSuccess2 = isMet[1]};
    // Closed before the pause, so nothing can be thrown while the result waits to be sent.
    Finish();
    After(pause, [this, result] { m_Scene->DBRequestResult(result); });
}

void PitchingController::RetryAction() {
    if (m_IsOver) return;
    m_Game->PitcherController->SetAnimState(PitcherState::IDLE);
    m_Game->PitcherController->PitcherModel()->ShowBall(true);
    UmpireController::I()->SetAnimState(UmpireState::IDLE);
    m_Ball->SetActive(false);
    if (m_Outcome.isBreakBat) m_Game->BatterController->BatterModel()->SetBreakBat();
    // An at-bat ends with any contact but a foul, and without contact by a walk or an out. A foul
    // or a second strike leaves the same batter standing.
    const bool isOver =
        m_Outcome.swing ? m_Counted != FOUL : m_Counted == BASEONBALLS || m_Counted == OUT;
    if (m_PitchingStage->IsDrama() && isOver) {
        ChangeBatter();
        // Replaces the area remembered from the last pitch, which the new batter hasn't seen. All
        // of this must precede PrepareAim, which places and starts the circle from it.
        currentPitchedPosition = Random::Range(1, 10);
        previousBallType = PitchType::NUM;
        m_CurrentCircleSpeed = 0;
    }
    PrepareAim();
    // The flag is taken only when the gauge is full, so the sound comes once per filling and not
    // before every pitch.
    if (m_HighSpeedBallGauge.IsFull() && std::exchange(m_IsPlayHightSpeedSE, false)) {
        SoundCalls::PlaySE("pitching_se_06", 1);
    }
    if (IsTutorial()) {  // its last pages are read now
        m_PitchingStatus->IsTutorial = false;
        const auto dialog = GUIOverlayManager::I()->FindDialog<AnnouncerTutorialDialog>();
        // Selection stays blocked on this way out; SetTutorial opens it when the pages have been
        // read.
        if (dialog) return dialog->Owner().SetActive(true);
    }
    SetSelectBallGesture(true);
}

void PitchingController::ChangeBatter() {
    const auto& batters = m_Scene->Batters();
    // Compares pointers, not values. After the last batter, or if the present one isn't in the
    // list, the first comes up; the list must not be empty.
    const auto present = std::ranges::find(batters, Batter());
    const bool isLast = present == batters.end() || present + 1 == batters.end();
    m_Game->BatterController->SetParam(isLast ? batters.front() : *(present + 1));
    m_Game->BatterController->SetAnimState(BatterController::BatterState::IDLE);
}

void PitchingController::Finish() {
    SetSelectBallGesture(false);
    ShowUIButton(false);
    m_IsOver = true;
}

void PitchingController::Restart() {
    // Has to be cleared first, since RetryAction does nothing while the duel is over.
    m_IsOver = false;
    m_Game->PitcherController->SetAnimState(PitcherState::BACK);
    After(1400, [this] { RetryAction(); });
}

void PitchingController::ChangePitcherType(const std::shared_ptr<PitcherParam>& param) {
    // Switched off first, so that the panel and the special mode don't stay on for a pitcher who
    // starts with an empty gauge.
    if (m_IsHighSpeedBall) SetHighSpeedBall(false);
    m_HighSpeedBallGauge.points = 0;
    m_PitchingStatus->SetGauge(0);
    m_Game->PitcherController->ChangePitcherType(param);
}

// The high-speed ball

void PitchingController::UpdateGauge() {
    // A high-speed ball spends the whole gauge and adds nothing to it. Any other pitch outside the
    // tutorial adds its type, and the flag keeps the sound for the next set-up.
    if (m_IsHighSpeedBall) {
        SetHighSpeedBall(false);
        m_HighSpeedBallGauge = {};
    } else if (!IsTutorial() && m_HighSpeedBallGauge.Add(m_CurrentBall.ballType)) {
        m_IsPlayHightSpeedSE = true;
    }
    m_PitchingStatus->SetGauge(m_HighSpeedBallGauge.points);
    m_PitchingStatus->ShowGauge(m_HighSpeedBallGauge.IsFull(), false);
}

void PitchingController::SetHighSpeedBall(bool isOn) {
    m_IsHighSpeedBall = isOn;
    m_GaugePanel->SetActive(isOn);
    m_PitchingStatus->ShowGauge(m_HighSpeedBallGauge.IsFull(), isOn);
    m_Game->SetSpecialBallMode(isOn);
}

void PitchingController::OnClickGauge() {
    // StartPitching closes the button and PrepareAim opens it, so the choice can't be started
    // during a throw.
    if (m_IsCanClickGaugeButton && !m_IsOver) StartRoutine(ClickGaugeButton());
}

Routine PitchingController::ClickGaugeButton() {
    // Settled before the short wait, so a second click within it asks for the same state instead
    // of switching back.
    const bool isOn = !m_IsHighSpeedBall;
    SoundCalls::PlaySE(isOn ? "pitching_se_07" : "pitching_se_08", 1);
    co_await Seconds(0.1f);
    SetHighSpeedBall(isOn);
}

}  // namespace game
