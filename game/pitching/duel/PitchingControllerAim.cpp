/*
 * Turns the player's aim into a flight path and a colour. ShowOrbit copies the numbers of a pitch
 * type into m_CurrentBall, and GenerateOrbit samples the resulting orbit into m_CoursePoints for
 * the line and the balls. CalculateBallType then describes the pitch to the calculator and paints
 * the probability it gives back, which OnFrame repeats while its check is on. Without course
 * points CalculateBallType does nothing, so an orbit has to be generated first.
 */
#include "engine/data/Random.h"
#include "engine/graphics/Renderer.h"
#include "engine/motion/Tween.h"
#include "game/batting/PitcherController.h"
#include "game/pitching/duel/PitchingController.h"
#include "game/pitching/duel/PitchingScene.h"
#include "game/pitching/duel/SelectBallType.h"
#include "game/play/ball/PitchingUtil.h"

// What the duel shows while the player aims: the course, its chance, the marks.

namespace game {

using Range = PitchingCalculator::RangeType;

void PitchingController::OnFrame() {
    // Worked out anew on each frame, so the colours keep up with a batter range or an aim that
    // moves in between.
    if (IsCheckBatterRange) CalculateBallType(m_CurrentBall.ballType);
}

Vec3 PitchingController::GetAreaPosition(int area) const {
    // Areas count from 1 and the table from 0. A number outside is clamped: 0 gives the first
    // entry, 12 the ninth.
    return Vec3(PitchingUtil::AreaPos[static_cast<size_t>(std::clamp(area, 1, 9) - 1)], 0);
}

void PitchingController::SetSelectBallGesture(bool isActive) {
    // Switching off goes through even when the duel is over; switching on does not.
    if (!isActive || !m_IsOver) m_SelectBallType->SetGesture(isActive);
}

void PitchingController::ShowUIButton(bool isShow) {
    if (m_IsOver || !m_Scene) return;
    m_Scene->ShowFooter(isShow);
    m_Scene->EnablePitcherList(isShow);
}

void PitchingController::ShowPlayerInfo(bool isShow) {
    m_PitchingStatus->ShowPlayerInfo(isShow, *Pitcher(), *Batter());
}

// Over the plate the panel is turned round: the player sees it from the mound.
void PitchingController::MovePanel(bool isHome) {
    constexpr float atPlate = 1.8f, underThumb = 1.4f;
    m_StrikeZone->SetActive(isHome);
    if (isHome) {
        const Vec3 touched = LastBallPosition->LocalPosition();
        CoursePanelCollision->SetPosition({0, ZoneHeight, 0});
        LastBallPosition->SetLocalScale(Vec3(0.5f));
        // Only x changes sign: a touch at (0.3, 0.2) is shown at (-0.3, 0.2). It flips whatever
        // stands there, so a second call without a new touch would bring back the first x.
        LastBallPosition->SetLocalPosition({-touched.x, touched.y, -0.05f});
    } else {
        m_LastBallPosition_Normal->SetActive(true);
        m_LastBallPosition_Red->SetActive(false);
        CoursePanelCollision->SetPosition(CoursePanel->Position());
    }
    LastBallPosition->SetActive(isHome);
    CoursePanelCollision->SetLocalScale(Vec3(isHome ? atPlate : underThumb));
}

void PitchingController::SetRandomSpeed(float min, float max) {
    // Each entry is drawn separately. ShowOrbit only reads them, so showing another type or aim
    // does not draw new speeds.
    for (float& speed : randomSpeed) speed = Random::Range(min, max);
}

// The course

Vec3 PitchingController::Target() const {
    // Depth is dropped: the ball is aimed at the plane z = 0, wherever the mark itself floats.
    return Vec3(Vec2(LastBallPosition->Position()), 0);
}

// PitchType::NUM stands for no type: ball and orbit stay as they were and only the visibility
// changes. An empty table has the same effect.
void PitchingController::ShowOrbit(bool isShow, PitchType ballType) {
    const PitchingParam* param =
        ballType == PitchType::NUM ? nullptr : m_PitchingData.Find(ballType);
    if (param) {
        // A copy, so that the mirroring and levelling below stay out of the table and start from
        // its plain numbers each time. The type is written again because Find may have fallen back
        // to an entry of another type.
        m_CurrentBall = *param;
        m_CurrentBall.ballType = ballType;
        if (Pitcher()->Type() == PitcherParam::PitcherType::LEFT_HAND) {
            m_CurrentBall.baseMovingDistance.x *= -1;
            m_CurrentBall.changeMovingDistanceMax.x *= -1;
        }
        m_CurrentBall.SetLevel(*Pitcher(), randomSpeed);
        constexpr int better = 4, most = 11;
        if (m_IsHighSpeedBall) {
            // The step is 4 unless level and step together would pass 11: level 5 gets 4, level 9
            // gets 2.
            m_CurrentBall.ReviseLevel(std::min(better, most - m_CurrentBall.level), randomSpeed);
        }
        // The orbit needs the final numbers, so this follows the level changes; GenerateOrbit then
        // adds the ends and the rate.
        m_BallOrbit.Init(m_CurrentBall);
        GenerateOrbit();
    }
    SetActiveBalls(isShow);
}

void PitchingController::GenerateOrbit() {
    m_BallOrbit.SetStartEnd(m_Game->PitcherController->GetReleasePosition(), Target());
    // Levels count from 1, the entries of changeRate from 0.
    m_BallOrbit.SetRate(PitchingUtil::Entry(m_CurrentBall.changeRate, m_CurrentBall.level - 1));
    m_CoursePoints.resize(COURSEBALLCOUNT);
    for (int i = 0; i < COURSEBALLCOUNT; ++i) {
        // The samples start one step after the release point and end at the full flight: with ten
        // balls they lie at 0.1, 0.2 and so on up to 1.
        m_CoursePoints[static_cast<size_t>(i)] =
            m_BallOrbit.Evaluate(static_cast<float>(i + 1) / COURSEBALLCOUNT);
    }
    m_CourseLine->points = m_CoursePoints;
    if (m_CourseBall.size() < 2) return;
    m_CourseBall.front()->SetPosition(m_CoursePoints.front());
    m_CourseBall.back()->SetPosition(End());
}

void PitchingController::SetActiveBalls(bool isShow) {
    for (const Ref<Node>& ball : m_CourseBall) ball->SetActive(isShow);
    m_CourseLine->Owner().SetActive(isShow);
}

void PitchingController::SetCourseEffect(bool isShow) {
    constexpr auto Name = "MoveEffect";
    // Stopped by name first, so that showing the effect twice does not leave two loops moving the
    // same node.
    Tween::Stop(m_CourseEffect, Name);
    m_CourseEffect->SetActive(isShow);
    if (!isShow) return;
    // The orbit is read at every step, so a regenerated one bends the running effect at once,
    // while the duration stays as it was at the start.
    Tween::Value(m_CourseEffect, 0, 1,
                 [this](float part) { m_CourseEffect->SetPosition(m_BallOrbit.Evaluate(part)); },
                 {.seconds = m_BallOrbit.TotalTime(),
                  .easing = Easing::Linear,
                  .loop = Loop::Repeat,
                  .name = Name});
}

// The chance

PitchingCalculator::RangeType PitchingController::IsBatterRange(Vec3 point, bool isColorChange) {
    constexpr float largest = 1.2f, heart = 0.16666666f;
    // Half the scale measured against 1.2: a scale of 1.2 gives a radius of 0.5, and 0.6 gives
    // 0.25. The heart does not shrink along, so from a scale of about 0.4 downwards every point
    // inside counts as CENTER.
    const float radius = BatterRange->LocalScale().x / largest * 0.5f;
    const float distance = glm::distance(Vec2(BatterRange->Position()), Vec2(point));
    const bool isInside = distance <= radius;
    if (isColorChange)
        CircleEffect->ChangeColor(isInside ? Colour{1, 0, 0, 1} : Colour{0, 1, 0, 1});
    if (!isInside) return Range::OUT;
    return distance <= heart ? Range::CENTER : Range::IN;
}

// Judges the pitch at two points, where it ends and where it was aimed. Only the end may colour
// the circle; the second check passes false so that it cannot paint over the first.
PitchingCalculator::Pitch PitchingController::Describe(PitchType type, bool isThrown) {
    const auto stage = m_PitchingStage->StageType();
    // A thrown pitch uses the stored aim, since the mark may have moved by then.
    const Vec3 aimed = isThrown ? m_LastBallPositionForPitching : Target();
    PitchingCalculator::Pitch pitch{.currentBall = type,
                                    .previousBall = previousBallType,
                                    .batterRange = IsBatterRange(End(), true),
                                    .batterRangeFirstPosition = IsBatterRange(aimed, false),
                                    .sizeRate = CircleEffect->SizeRate(),
                                    .playType = stage,
                                    .strike = m_PitchingStatus->StrikeCount,
                                    .ball = m_PitchingStatus->BallCount,
                                    .isHighSpeedBall = m_IsHighSpeedBall};
    // Preview needs no zone object, so the repeated calls made while aiming leave m_Zone alone;
    // only a real throw goes through it.
    pitch.resultArea = isThrown ? m_Zone.Throw(End(), stage) : StrikeZone::Preview(End(), stage);
    // Aimed into the batter's range but ending outside it. The counts include this pitch, while
    // the members stay unchanged: with m_SameBallCount at 2, the same type again gives 3 and
    // another type gives 1.
    if (pitch.batterRange == Range::OUT && pitch.batterRangeFirstPosition != Range::OUT) {
        pitch.AvoidBatterRange = m_AvoidBatterRangeCount + 1;
        pitch.SameBallCount = type == previousBallTypeForCalculator ? m_SameBallCount + 1 : 1;
    }
    return pitch;
}

void PitchingController::CalculateBallType(PitchType type) {
    if (m_CoursePoints.empty()) return;
    m_PitchingCalculator->Init(Describe(type, false), *Batter(), *Pitcher());
    m_PitchingCalculator->Calculate();
    SetBallsColor(m_PitchingCalculator->Probability());
    SetLastBallPosition(End());
}

void PitchingController::SetBallsColor(int probability) {
    struct Tone {
        int upTo;
        Colour line, ball;
    };
    static constexpr Tone tones[] = {{30, {1, 0.051f, 0.051f, 1}, {1, 0.63f, 0.63f, 1}},
                                     {80, {1, 1, 1, 1}, {0.97f, 1, 0.7f, 1}},
                                     {99, {0.22f, 1, 0.22f, 1}, {0.73f, 1, 0.73f, 1}}};
    // The first tone whose limit is not exceeded wins, so the table must stay in rising order: 30
    // takes the first, 31 the second, 99 the third. 100 finds none, and the end must not be read,
    // hence the tests of isSure.
    const Tone* tone = std::ranges::find_if(
        tones, [probability](const Tone& each) { return probability <= each.upTo; });
    const bool isSure = tone == std::end(tones);
    m_CourseBallMaterial->colour = isSure ? tones[2].ball : tone->ball;
    const auto& material = isSure ? m_CourseLineMaterialForChance : m_CourseLineMaterial;
    if (m_CourseLine->SharedMaterial() != material.Get())
        m_CourseLine->SetSharedMaterial(material.Get());
    // The material for a sure chance keeps its own colour; only the ordinary one is tinted.
    if (!isSure) material->colour = tone->line;
}

void PitchingController::SetLastBallPosition(Vec3 position) {
    const auto area = StrikeZone::AreaOf(position);
    // Only the red mark is switched here; MovePanel puts the normal one back.
    m_LastBallPosition_Red->SetActive(area == StrikeZone::Area::CENTER ||
                                      area == StrikeZone::Area::IN);
}

void PitchingController::SetPitchingTextColor(int phase) {
    const Colour bright{0.96f, 1, 0, 1}, dull{0.46f, 0.46f, 0.46f, 1};
    // Another phase leaves the colours alone. Texts light up in turn and stay lit: phase 2 has the
    // first two bright and the third dull.
    if (phase < 1 || phase > 3) return;
    m_CourseText->SetColour(bright);
    m_BallTypeText->SetColour(phase >= 2 ? bright : dull);
    m_PitchingText->SetColour(phase == 3 ? bright : dull);
}

}  // namespace game
