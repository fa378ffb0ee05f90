/*
 * Lets the player aim and choose a pitch with one gesture: the press sets the course, and the
 * direction of the pull sets the type. The first finger down is the one that counts; Pull follows
 * it and writes the type into the shared input whenever it changes. Letting go with a type chosen
 * leaves the choice on the screen, and letting go without one returns to the first step. The state
 * of the game shows and hides the whole, and a new wait for a throw clears what was chosen before.
 */
#include "game/pitching/sling/screens/SelectPitchTypeUI.h"

#include <algorithm>
#include <cmath>

#include "game/app/SoundCalls.h"
#include "game/pitching/sling/SlingPitchingUtil.h"
#include "toolkit/TouchListener.h"
#include "toolkit/TweenAlpha.h"
#include "toolkit/UiRoot.h"

namespace game::SlingPitching {

COMPONENT(SelectPitchTypeUI)

namespace {

constexpr float Degrees = 57.29578f;

bool CanUsePitchType(PitchType type, const PitcherParam& pitcher) {
    return std::ranges::count(pitcher.BallTypes(), type) > 0;
}

}  // namespace

PitchType SelectPitchTypeUI::GetPitchTypeFromDirection(Vec2 dragVector,
                                                       const PitcherParam& pitcher) {
    constexpr int count = PitchDirections::Count;
    // Directions are 45 degrees apart and start at the right, so a pull straight up, at 90
    // degrees, is place 2.
    const float place = std::atan2(dragVector.y, dragVector.x) * Degrees / 45;
    const float nearest = std::round(place);
    const float lean = place - nearest;  // above 0: counter-clockwise
    // A pull exactly between two directions chooses neither: 22.5 degrees is place 0.5, which
    // rounds to 1 and leans by -0.5.
    if (std::abs(lean) >= 0.5f) return PitchType::NUM;
    const auto typeAt = [&](int direction) {
        // Places run from -4 to 4, and a neighbour may lie one further. The remainder of a
        // negative number is negative in C++, so count is added: with 8 directions, -1 becomes 7.
        const int wrapped = (direction % count + count) % count;
        return PitchDirections::Of(pitcher.Type())[static_cast<size_t>(wrapped)];
    };
    const int direction = static_cast<int>(nearest);
    if (CanUsePitchType(typeAt(direction), pitcher)) return typeAt(direction);
    // He does not throw this type, and a pull straight at it favours neither neighbour.
    if (lean == 0) return PitchType::NUM;
    // Tries the neighbour on the side that the pull leans to. At 60 degrees the place is 1.33, so
    // after direction 1 comes 2; at 30 degrees it is 0.67, so after 1 comes 0.
    const PitchType beside = typeAt(direction + (lean > 0 ? 1 : -1));
    return CanUsePitchType(beside, pitcher) ? beside : PitchType::NUM;
}

void SelectPitchTypeUI::OnBegin() {
    auto& touches = TouchListener::Of(*m_TouchArea);
    touches.onPress.Add(this, &SelectPitchTypeUI::OnPress);
    touches.onDrag.Add(this, &SelectPitchTypeUI::OnDrag);
    Show(false);
}

void SelectPitchTypeUI::OnEnter(IngameState state) {
    switch (state) {
        case IngameState::PlayBall:
        case IngameState::PitcherThrowMotion:
        case IngameState::BallMove_PitcherToImpactPos:
        case IngameState::ChangeBatter_CutScene:
        case IngameState::ChangePitcher_CutScene:
            return Show(false);
        case IngameState::PitcherPositioning:
            return SetPitcher(Status().PlayersIndex().GetCurrentPitcher());
        case IngameState::ThrowUI_Wait:
            Input().ui.selectedPitchType = EPITCHTYPE::NONE;
            // Fingers still down from before are forgotten, and their release is then ignored in
            // OnPress.
            m_touchCount = 0;
            return Show(true);
        default:
            return;
    }
}

void SelectPitchTypeUI::Show(bool isShown) {
    // The types stay hidden even when the zone is shown; they appear with the first touch.
    m_SelectTypeParent->SetActive(false);
    m_TouchPositionBallIcon->SetActive(false);
    m_StrikeZoneParent->SetActive(isShown);
    SetStep(true);
}

void SelectPitchTypeUI::SetPitcher(const PitcherParam& pitcher) {
    const auto& types = PitchDirections::Of(pitcher.Type());
    // Arrow i belongs to direction i, so the arrows have to be listed in the order of
    // PitchDirections. The smaller size guards against a list that is too short.
    for (size_t i = 0; i < std::min(m_PitchTypeArrows.size(), types.size()); ++i) {
        m_PitchTypeArrows[i].name->SetText(SlingPitchingUtil::Ball::GetPitchTypeNameFromEPitchType(
            SlingPitchingUtil::Ball::PitchTypeToEPitchType(static_cast<int>(types[i]))));
    }
}

// Fingers

void SelectPitchTypeUI::OnPress(Node&, bool isDown) {
    const Press& press = World::Get<Picker>().Current();
    if (isDown) {
        // Further fingers are only counted. While more than one is down, Pull does nothing.
        if (m_touchCount++ == 0) OnPress_Down(press);
    } else if (m_touchCount > 0) {
        // Has to come before the count goes down, because Pull works only while it is 1.
        Pull(press);  // the last part of a flick comes with the release
        if (--m_touchCount == 0) OnPress_Up();
    }
}

void SelectPitchTypeUI::OnDrag(Node&, Vec2) {
    Pull(World::Get<Picker>().Current());
}

void SelectPitchTypeUI::OnPress_Down(const Press& press) {
    m_finger = press.finger;
    // A point on the screen has no depth of its own; with that of the touch area it lands on the
    // area's plane.
    const float depth = press.camera->WorldToScreen(m_TouchArea->Position()).z;
    const Vec3 point = press.camera->ScreenToWorld(Vec3(press.position, depth));
    m_TouchPositionBallIcon->SetPosition(point);
    m_TouchPositionBallIcon->SetActive(true);
    m_SelectTypeParent->SetActive(true);
    m_PitchType = PitchType::NUM;
    SetPitchTypeArrow(m_PitchType);
    // SetPitchTypeArrow has just switched this label on, so the order matters.
    m_CancelLabelObj->SetActive(false);  // nothing to take back yet
    ShowBand(Vec2(0));
    SetStep(false);
    SoundCalls::PlaySE("OpenCard", 1);
    SlingPitchingInput::UI& ui = Input().ui;
    ui.Touch_BallThrow = true;
    ui.selectedPitchType = EPITCHTYPE::NONE;
    ui.TouchPos_BallThrowPad =
        SlingPitchingUtil::StrikeZone::Pos01ToScenePosXY(InputPositionToPos01(point));
}

void SelectPitchTypeUI::OnPress_Up() {
    Input().ui.Touch_BallThrow = false;
    // With a type chosen the ball icon and the arrows stay, and only the band shrinks to nothing.
    if (m_PitchType != PitchType::NUM) return ShowBand(Vec2(0));
    m_TouchPositionBallIcon->SetActive(false);
    m_SelectTypeParent->SetActive(false);
    SetStep(true);
}

void SelectPitchTypeUI::Pull(const Press& press) {
    if (m_touchCount != 1 || press.finger != m_finger) return;
    // Dividing by the pixels per unit makes the same pull count alike on every resolution.
    const Vec2 pull = (press.position - press.start) / UiRoot::Of(Owner())->PixelsPerUnit();
    // This is the squared length, to match the squared limits below. The inner limit itself
    // already counts as a choice, the outer one no longer does.
    const float length = glm::dot(pull, pull);
    const bool isChoice = length >= INNER_CANCEL_SQR_DISTANCE && length < OUTER_CANCEL_SQR_DISTANCE;
    const PitchType type =
        isChoice ? GetPitchTypeFromDirection(pull, Status().PlayersIndex().GetCurrentPitcher())
                 : PitchType::NUM;
    ShowBand(pull);
    // The band follows every move, but the arrows and the input change only with the type.
    if (type == m_PitchType) return;
    m_PitchType = type;
    SetPitchTypeArrow(type);
    Input().ui.selectedPitchType =
        SlingPitchingUtil::Ball::PitchTypeToEPitchType(static_cast<int>(type));
}

Vec2 SelectPitchTypeUI::InputPositionToPos01(Vec3 point) const {
    const Vec2 corner(m_StrikeZone_DownLeft->Position());
    // The lower left corner gives (0, 0), the upper right (1, 1) and the middle (0.5, 0.5).
    // Nothing is clamped, so a touch outside the zone gives values below 0 or above 1. The corners
    // must differ in both x and y.
    return (Vec2(point) - corner) / (Vec2(m_StrikeZone_UpRight->Position()) - corner);
}

// What he sees

void SelectPitchTypeUI::SetPitchTypeArrow(PitchType type) {
    const PitcherParam& pitcher = Status().PlayersIndex().GetCurrentPitcher();
    const auto& types = PitchDirections::Of(pitcher.Type());
    const bool isAnyChosen = type != PitchType::NUM;
    for (size_t i = 0; i < std::min(m_PitchTypeArrows.size(), types.size()); ++i) {
        const Arrow& arrow = m_PitchTypeArrows[i];
        const bool isChosen = types[i] == type;
        // Types he does not throw lose both arrow and label, so their directions look empty.
        const bool isHis = CanUsePitchType(types[i], pitcher);
        arrow.on->SetActive(isChosen);
        arrow.off->SetActive(isHis && !isChosen);
        arrow.label->Owner().SetActive(isHis);
        // The names of the others make way for his choice.
        TweenAlpha::Start(arrow.label->Owner(), 0.15f, isChosen || !isAnyChosen ? 1 : 0.25f);
    }
    m_CancelLabelObj->SetActive(true);
    m_CancelBg->SetSprite(isAnyChosen ? "pi_success_bg2" : "pi_success_bg");
}

void SelectPitchTypeUI::ShowBand(Vec2 pull) {
    // The width drops the fraction, so a pull of 30.9 gives 30. A pull of zero has the angle 0 and
    // hides the band by its width alone.
    m_Band->SetWidth(static_cast<int>(glm::length(pull)));
    m_Band->Owner().SetLocalEuler({0, 0, std::atan2(pull.y, pull.x) * Degrees});
}

void SelectPitchTypeUI::SetStep(bool isCourse) {
    m_progressLabel_Course->SetColour(isCourse ? Colour::Yellow : Colour::Grey);
    m_progressLabel_PitchType->SetColour(isCourse ? Colour::Grey : Colour::Yellow);
}

}  // namespace game::SlingPitching
