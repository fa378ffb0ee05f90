/*
 * Controls what is drawn over the plate: the strike zone, the batter's danger zone, the icon at
 * the aim and the line of the coming pitch. OnEnter switches these on and off as the state
 * changes, while OnState keeps place, size and colour in step with Status() during a state. The
 * two zones share one test that hides them when the view is elsewhere.
 */
#include "game/pitching/sling/screens/SlingPitchingZoneUI.h"

#include "game/pitching/sling/SlingPitchingUtil.h"

namespace game::SlingPitching {

COMPONENT(SlingPitchingStrikeZoneUI)
COMPONENT(SlingPitchingDangerZoneUI)
COMPONENT(SlingPitchingTouchBallIconUI)
COMPONENT(SlingPitchingCourseLineUI)

namespace {

/// A hit ball or the last strike is shown from elsewhere: then nothing hangs over the plate.
bool IsSeenFromElsewhere(IngameState entered) {
    // The manager is asked just at PitchResult, so the timeline must have set its flag before that
    // state is entered.
    return entered == IngameState::BallMove_BattingSuccess ||
           (entered == IngameState::PitchResult &&
            SlingPitchingIngameManager::I()->Input().timeline.PlayingFinalBallCutScene);
}

}  // namespace

// The strike zone

void SlingPitchingStrikeZoneUI::OnEnter(IngameState state) {
    // Tested ahead of the switch, because PitchResult hides the zone in one case and otherwise
    // leaves it up.
    if (IsSeenFromElsewhere(state)) return m_StrikeZone->SetActive(false);
    switch (state) {
        case IngameState::PitcherPositioning:
            return m_StrikeZone->SetActive(true);
        case IngameState::ChangeBatter_CutScene:
        case IngameState::ChangePitcher_CutScene:
        case IngameState::Finish:
            return m_StrikeZone->SetActive(false);
        default:
            return;
    }
}

// The danger zone

void SlingPitchingDangerZoneUI::OnEnter(IngameState state) {
    if (IsSeenFromElsewhere(state)) return Show(false);
    switch (state) {
        case IngameState::PlayBall:
        case IngameState::ChangeBatter_CutScene:
        case IngameState::ChangePitcher_CutScene:
        case IngameState::Finish:
            return Show(false);
        case IngameState::PitcherPositioning:
            return Show(true);
        // OnState has no case for the impact, so the circle is put in its place here.
        case IngameState::BallMove_OnImpact:
            return SetZonePosition();
        default:
            return;
    }
}

void SlingPitchingDangerZoneUI::OnState(IngameState state) {
    switch (state) {
        case IngameState::PitcherPositioning:
        case IngameState::ThrowUI_Wait:
        case IngameState::ThrowUI_SelectPitchType:
        case IngameState::PitcherThrowMotion:
        case IngameState::ChangePitcher_UI:
            // Until the throw the rings may change width, so they are set along with the position.
            // In flight just the position follows, and the rings keep their last widths.
            SetIconPartition();
            [[fallthrough]];
        case IngameState::BallMove_PitcherToImpactPos:
            return SetZonePosition();
        default:
            return;
    }
}

void SlingPitchingDangerZoneUI::Show(bool isShown) {
    m_ZoneRoot->SetActive(isShown);
    m_BatIconTr->SetActive(isShown);
    // The two angles mirror each other about the vertical: 180 - (-20) is 200, the same direction
    // as -160. They are set on hiding too, and again at the next PitcherPositioning, which picks
    // up a new batter.
    m_BatIconTr->SetLocalEuler({0, 0, Status().IsRightHandBatter() ? -20.0f : -160.0f});
}

void SlingPitchingDangerZoneUI::SetIconPartition() {
    const auto zone = Status().GetCurrentDangerZone();
    const size_t rings = std::min(m_ZonePartitionList.size(), zone.radius01.size());
    for (size_t i = 0; i < rings; ++i) {
        // A node at scale 0.5 is as wide as the strike zone, so a radius in zone widths serves
        // directly as the scale: 0.25 gives a circle half as wide as the zone.
        m_ZonePartitionList[i]->SetLocalScale(Vec3(zone.radius01[i]));
    }
}

void SlingPitchingDangerZoneUI::SetZonePosition() {
    const Vec2 centre = Status().GetCurrentDangerZone().position01;
    m_ZoneRoot->SetPosition(Vec3(SlingPitchingUtil::StrikeZone::Pos01ToScenePosXY(centre), 0));
}

// The aim

void SlingPitchingTouchBallIconUI::OnEnter(IngameState state) {
    switch (state) {
        case IngameState::PlayBall:
        case IngameState::PitcherPositioning:
        case IngameState::ThrowUI_Wait:
        case IngameState::BallMove_PitcherToImpactPos:
        case IngameState::ChangeBatter_CutScene:
            return Show(false, false);
        case IngameState::ThrowUI_SelectPitchType:
        case IngameState::PitcherThrowMotion:
            return Show(true, true);
        case IngameState::PitchResult:
            // After a pitch that wasn't hit the icon stays to mark the spot, without its glow.
            return Show(!SlingPitchingUtil::IsBattingSuccess(Status().BallResult().Result), false);
        default:
            return;
    }
}

void SlingPitchingTouchBallIconUI::OnState(IngameState state) {
    // The icon follows the aim just while the player chooses; in other states it stays where Show
    // put it.
    if (state == IngameState::ThrowUI_SelectPitchType) {
        m_ballIcon->SetPosition(Status().Ball().ImpactPos());
    }
}

void SlingPitchingTouchBallIconUI::Show(bool isShown, bool isLit) {
    m_ballIcon->SetActive(isShown);
    m_ballIconFx->SetActive(isLit);
    m_ballIcon->SetPosition(Status().Ball().ImpactPos());
}

void SlingPitchingCourseLineUI::OnEnter(IngameState state) {
    switch (state) {
        case IngameState::PlayBall:
        case IngameState::PitcherPositioning:
        case IngameState::ThrowUI_Wait:
        case IngameState::PitcherThrowMotion:
        case IngameState::BallMove_PitcherToImpactPos:
            return HideLine();
        default:
            return;
    }
}

void SlingPitchingCourseLineUI::OnState(IngameState state) {
    if (state != IngameState::ThrowUI_SelectPitchType) return;
    // The curve is redrawn for a new pitch type, but the colour is set on each call, as the area
    // can change while the type stays the same.
    SetCurveLineIfDirty();
    RefleshCourseColor();
}

void SlingPitchingCourseLineUI::HideLine() {
    m_Line->HideLine();
    // Forgetting the type makes the next selection draw again. Otherwise choosing the same pitch
    // twice would return early in SetCurveLineIfDirty and leave the line hidden.
    m_CachedEPitchTypeForDirty = EPITCHTYPE::NONE;
}

void SlingPitchingCourseLineUI::SetCurveLineIfDirty() {
    const BallStatus& ball = Status().Ball();
    if (ball.PitchType() == m_CachedEPitchTypeForDirty) return;
    if (ball.PitchType() == EPITCHTYPE::NONE) return HideLine();
    // The lambda refers to the ball and doesn't copy it, so the BallStatus must live as long as
    // the line may call it.
    m_Line->ShowLine([&ball](float rate) { return ball.PositionAt(rate); });
    m_CachedEPitchTypeForDirty = ball.PitchType();
}

void SlingPitchingCourseLineUI::RefleshCourseColor() {
    Colour colour = Colour::White;
    // Colours are from the pitcher's side: red for the areas where the batter gets a hit, yellow
    // for an out, green for a miss. White stays when there is no area.
    switch (Status().GetCurrentPartitonArea()) {
        case PartitionArea::A_HOMERUN:
        case PartitionArea::B_TWOBASE:
        case PartitionArea::C_HIT:
            colour = {1, 0, 0, 1};
            break;
        case PartitionArea::D_OUT:
            colour = Colour::Yellow;
            break;
        case PartitionArea::E_WHIFF:
            colour = {0, 1, 0, 1};
            break;
        case PartitionArea::NONE:
            break;
    }
    m_Line->SetColour(colour);
}

}  // namespace game::SlingPitching
