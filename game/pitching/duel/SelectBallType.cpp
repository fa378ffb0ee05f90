/*
 * Turns one finger's course into a pitch. The place where it comes down is the aim, flicks pick a
 * ball type or take it back, and lifting it throws, or drops the aim if no type stands.
 * m_IsOnTouchUp ties the steps together: OnTouchDown raises it, OnTouchUp and Cancel lower it, and
 * moves or lifts without a start do nothing. m_CurrentBallType carries the choice from OnTouch to
 * the display and to Release. SetGesture(true) must come before fingers are heard, and again after
 * a pitch, as Release stops listening.
 */
#include "game/pitching/duel/SelectBallType.h"

#include <algorithm>
#include <cmath>

#include "engine/graphics/Screen.h"
#include "engine/input/Gestures.h"
#include "engine/input/Input.h"
#include "engine/motion/Tween.h"
#include "game/app/RunAfter.h"
#include "game/batting/BattingDirector.h"
#include "game/pitching/duel/PitchingController.h"
#include "game/play/players/UmpireController.h"
#include "game/ui/GUIOverlayManager.h"
#include "toolkit/GroupAlpha.h"
#include "toolkit/Picker.h"

namespace game {

COMPONENT(SelectBallType)

namespace {

constexpr auto PanelName = "UI_PanelCollision";

// Without an overlay manager nothing counts as covered.
bool IsCovered() {
    const auto& overlay = GUIOverlayManager::I();
    return overlay && (overlay->IsActiveBlockTouch() || overlay->IsDialogOpen());
}

// The controller must exist from OnBegin on and as long as touches are handled, as the callers use
// the reference at once.
PitchingController& Duel() {
    return *PitchingController::I();
}

}  // namespace

// The right-hand panel stands in until the first touch looks at the pitcher's hand. The place of
// CancelInfo is kept because ShowBallType moves it and needs a way back.
void SelectBallType::OnBegin() {
    m_UIBallType = m_UIBallTypeRight.Get();
    m_UIBallTypeRight->SetActive(false);
    m_UIBallTypeLeft->SetActive(false);
    m_CancelInfoOriginalPosition = Duel().Status()->CancelInfo->Position();
}

// Fingers

void SelectBallType::SetGesture(bool isActive) {
    // A repeated call changes nothing, so each handler is registered once at most, and OnDestroy
    // may call this whether or not fingers are heard.
    if (isActive == m_bGesture) return;
    m_bGesture = isActive;
    auto& gestures = World::Get<Gestures>();
    if (isActive) {
        gestures.onTouchDown.Add(this, &SelectBallType::HearDown);
        gestures.onTouch.Add(this, &SelectBallType::HearMove);
        gestures.onTouchUp.Add(this, &SelectBallType::HearUp);
    } else {
        gestures.onTouchDown.Remove(this);
        gestures.onTouch.Remove(this);
        gestures.onTouchUp.Remove(this);
    }
}

void SelectBallType::HearDown(Vec2 pixels) {
    const Ref<Node> top = World::Get<Picker>().At(pixels);
    // The topmost node must be the panel, so a node of another name lying over it blocks the start
    // of an aim.
    if (!IsCovered() && top && top->Name().find(PanelName) != std::string::npos) {
        OnTouchDown(pixels.x, pixels.y);
    }
}

void SelectBallType::HearMove(Vec2 pixels) {
    if (!IsCovered()) OnTouch(pixels.x, pixels.y);
}

void SelectBallType::HearUp(Vec2 pixels) {
    // An overlay that opened during the drag turns the lift into a cancel, so nothing is thrown
    // from behind it.
    if (IsCovered()) return Cancel();
    OnTouch(pixels.x, pixels.y);  // a quick flick ends in the frame in which it moves
    OnTouchUp(pixels.x, pixels.y);
}

bool SelectBallType::HasTooManyFingers() const {
    return World::Get<Input>().TouchCount() > 1 && !Duel().IsTutorial();
}

bool SelectBallType::IsInputArea(float x, float y) const {
    return World::Get<Picker>().IsAt({x, y}, PanelName);
}

// The three types go back to NUM before ShowBallType runs, because ShowEntry draws from the
// members and would otherwise mark the choice of the last pitch.
void SelectBallType::OnTouchDown(float x, float y) {
    if (!IsInputArea(x, y) || HasTooManyFingers()) return;
    PitchingController& duel = Duel();
    duel.ShowUIButton(false);
    duel.SetPitchingTextColor(2);
    duel.Status()->HidePlayerInfo();
    m_PreviousPosition = {x, y};
    m_IsOnTouchUp = true;
    m_IsFrozen = false;
    duel.SetRandomSpeed(0, 4);
    m_CurrentBallType = m_PreviousBallType = m_CancelType = PitchType::NUM;

    // The aim is fixed here: OnTouch doesn't move these markers, it just picks the type. The z
    // that the camera gives is replaced by 0.
    const Vec3 touched(Vec2(UICamera->ScreenToWorld({x, y, 1})), 0);
    duel.LastBallPosition->SetPosition(touched);
    duel.TouchPosition->SetPosition(touched);
    duel.TouchPosition->SetActive(true);
    duel.Status()->ShowGaugeUI(false);
    duel.CircleEffect->Bat->SetActive(false);
    const bool isRight = duel.Pitcher()->Type() == PitcherParam::PitcherType::RIGHT_HAND;
    m_UIBallType = isRight ? m_UIBallTypeRight.Get() : m_UIBallTypeLeft.Get();
    m_UIBallType->SetActive(true);
    duel.MovePanel(true);
    ShowBallType(PitchType::NUM, false, true);
}

// Measures from the last accepted point, not from the last frame, so a slow drag adds up until it
// is long enough. On a screen 1000 pixels wide that takes 80 pixels; then the point moves along
// and the next choice needs another 80.
void SelectBallType::OnTouch(float x, float y) {
    constexpr float shortest = 0.08f;  // of the screen's width
    const Vec2 way = Vec2(x, y) - m_PreviousPosition;
    const float width = static_cast<float>(Screen::Width());
    // Once a second finger was seen, the choice stays as it is until the next OnTouchDown, even if
    // that finger leaves.
    m_IsFrozen = m_IsFrozen || HasTooManyFingers();
    if (!m_IsOnTouchUp || m_IsFrozen || glm::length(way) < shortest * width) return;
    // The angle is in degrees, counted from the right: a flick straight up gives 90. SetBallType
    // still sees the old m_CurrentBallType, which it needs to tell whether the drag goes back.
    m_CurrentBallType = SetBallType(std::atan2(way.y, way.x) * 57.29578f, Duel().Pitcher()->Type());
    if (m_CurrentBallType != m_PreviousBallType) ShowBallType(m_CurrentBallType, false, false);
    m_PreviousBallType = m_CurrentBallType;
    m_PreviousPosition = {x, y};
}

void SelectBallType::OnTouchUp(float, float) {
    // With several touches the aim goes on until all of them are up, so lifting one of two fingers
    // doesn't throw.
    const bool isLast = std::ranges::all_of(World::Get<Input>().Touches(), &Touch::up);
    if (!m_IsOnTouchUp || (HasTooManyFingers() && !isLast)) return;
    m_IsOnTouchUp = false;
    // NUM stands after a tap without a long enough flick, after a drag back, or after one towards
    // a type he doesn't throw.
    if (m_CurrentBallType == PitchType::NUM) {
        TakeBack();
    } else {
        Release();
    }
}

void SelectBallType::Cancel() {
    if (!m_IsOnTouchUp) return;
    m_IsOnTouchUp = false;
    TakeBack();
}

/// The size of the batter's circle at this moment counts.
void SelectBallType::Release() {
    PitchingController& duel = Duel();
    UmpireController::I()->SetAnimState(UmpireController::UmpireState::PITTING);
    ShowBallType(m_CurrentBallType, true, false);
    duel.CircleEffect->Stop();
    duel.SetPitchingTextColor(3);
    // Fingers are shut out during the delay, or a new touch could reset the type and the aim
    // before Throw runs.
    SetGesture(false);
    StartRoutine(RunAfter([this] { Throw(); }, 600));
}

void SelectBallType::Throw() {
    PitchingController& duel = Duel();
    duel.IsCheckBatterRange = false;
    m_UIBallType->SetActive(false);
    duel.ShowOrbit(false, PitchType::NUM);
    duel.SetCourseEffect(false);
    duel.TouchPosition->SetActive(false);
    duel.Status()->CancelInfo->SetActive(false);
    duel.CoursePanel->SetActive(false);
    BattingDirector::I()->RequestNext(BattingState::PitchingAndSwing);
    duel.StartPitching();
}

// Undoes what the touch showed and hid. Gestures stay as they are, so the next touch can start a
// new aim at once.
void SelectBallType::TakeBack() {
    PitchingController& duel = Duel();
    ShowBallType(PitchType::NUM, false, true);
    duel.MovePanel(false);
    m_UIBallType->SetActive(false);
    duel.CoursePanel->SetActive(true);
    duel.Status()->ShowGaugeUI(true);
    duel.CircleEffect->Bat->SetActive(true);
    duel.TouchPosition->SetActive(false);
    duel.SetPitchingTextColor(1);
    duel.ShowPlayerInfo(true);
    duel.ShowUIButton(true);
}

// Types

PitchType SelectBallType::SetBallType(float angle, PitcherParam::PitcherType hand) {
    const int sector = PitchDirections::Sector(angle);
    // Going back is tested just while a type is chosen; after NUM the same direction picks
    // whatever type lies there.
    const bool takesBack = m_CurrentBallType != PitchType::NUM &&
                           PitchDirections::TakesBack(sector, m_CurrentBallType, hand);
    if (takesBack) return PitchType::NUM;
    const PitchType pick = PitchDirections::Of(hand)[static_cast<size_t>(sector)];
    // This leaves m_CancelType at its old value, which isn't read while nothing is chosen.
    if (!std::ranges::count(Duel().Pitcher()->BallTypes(), pick)) return PitchType::NUM;
    m_CancelType = PitchDirections::Opposite(pick, hand);
    return pick;
}

// Draws the state after a change. With a type, CancelInfo sits on the mark of m_CancelType; with
// NUM during a drag it sits at its original place; on the first showing it is hidden.
void SelectBallType::ShowBallType(PitchType type, bool isAnimation, bool isFirst) {
    PitchingController& duel = Duel();
    PitchingStatus& status = *duel.Status();
    const bool isChosen = type != PitchType::NUM;
    for (int i = 0; i < static_cast<int>(PitchType::NUM); ++i) {
        ShowEntry(static_cast<PitchType>(i), isAnimation, isFirst);
    }
    status.CancelInfo->SetPosition(m_CancelInfoOriginalPosition);
    status.CancelInfo->SetActive(!isChosen && !isFirst);
    if (isChosen) {
        if (const auto cancel = m_UIBallType->Find(
                fmt::format("UI_ball0{}/locater", static_cast<int>(m_CancelType)))) {
            status.CancelInfo->SetPosition(cancel->Position());
            status.CancelInfo->SetActive(true);
        }
        duel.ShowOrbit(true, type);
        duel.CalculateBallType(type);
        const auto place =
            m_UIBallType->Find(fmt::format("UI_ball0{}/locater", static_cast<int>(type)));
        if (place) status.BallTypeImage->SetPosition(place->Position());
        status.ShowBallType(true, type);
    } else {
        duel.ShowOrbit(false, type);
        status.ShowBallType(false, type);
        duel.CircleEffect->ChangeColor({1, 0, 0, 1});
    }
    duel.IsCheckBatterRange = isChosen;
    duel.SetCourseEffect(isChosen);
}

/// Each type has a mark, a name that fades soon, and an arrow for when it is chosen.
void SelectBallType::ShowEntry(PitchType type, bool isAnimation, bool isFirst) {
    constexpr auto FadeName = "BallTypeAnimation", ArrowName = "ShowBallType";
    const int number = static_cast<int>(type);
    const Ref<Node> entry = m_UIBallType->Find(fmt::format("UI_ball0{}", number));
    const Ref<Node> arrow = m_UIBallType->Find(fmt::format("arrow0{}", number));
    // A number without its nodes in this panel is passed over.
    if (!entry || !arrow) return;
    const bool isChosen = type == m_CurrentBallType;
    const bool isAnyChosen = m_CurrentBallType != PitchType::NUM;
    const bool isHis = std::ranges::count(Duel().Pitcher()->BallTypes(), type) > 0;
    entry->SetActive(isHis || (isAnyChosen && type == m_CancelType));
    // The marks of the chosen type and of m_CancelType turn invisible because BallTypeImage and
    // CancelInfo take their places; the others dim to 0.3.
    const bool isReplaced = isAnyChosen && (isChosen || type == m_CancelType);
    entry->Get<GroupAlpha>()->SetAlpha(!isAnyChosen ? 1 : isReplaced ? 0 : 0.3f);

    // The old pulse must end before the scale is set, or it would go on writing its own. At the
    // throw the chosen arrow swings between 1 and 1.5; while he aims it rests at 1.3.
    Tween::Stop(arrow, ArrowName);
    arrow->SetActive(isChosen && isAnyChosen);
    arrow->SetLocalScale(Vec3(isChosen && isAnimation ? 1 : 1.3f));
    if (isChosen && isAnimation) {
        Tween::Scale(
            arrow, Vec3(1.5f),
            {.seconds = 0.5f, .easing = Easing::Linear, .loop = Loop::PingPong, .name = ArrowName});
    }
    const Ref<Node> name = entry->Find("locater/BallType");
    if (!name) return;
    const auto group = name->Get<GroupAlpha>();
    if (isAnyChosen) {
        Tween::Stop(name, FadeName);
        group->SetAlpha(0);
    }
    if (!isFirst) return;
    // The name stays for half a second and is gone after a whole one. A fade left from an earlier
    // touch is stopped first, so that two don't write the same alpha.
    Tween::Stop(name, FadeName);
    group->SetAlpha(1);
    Tween::Value(name, 1, 0, [group](float alpha) { group->SetAlpha(alpha); },
                 {.seconds = 0.5f, .delay = 0.5f, .easing = Easing::Linear, .name = FadeName});
}

}  // namespace game
