/*
 * Plays a sample pitch for the player by sending made-up touches to SelectBallType while a finger
 * and an arrow show the gesture. Set prepares the list of steps, which run as touch, swipe, hold
 * and release. Touch must come before the others because it works out m_TouchPoint, which Swipe
 * and Pitching use.
 */
#include "game/pitching/duel/PitchingTutorial.h"

#include "engine/graphics/Screen.h"
#include "engine/motion/Tween.h"
#include "game/pitching/duel/PitchingController.h"
#include "game/pitching/duel/SelectBallType.h"
#include "game/ui/GUIOverlayManager.h"
#include "game/ui/tutorials/AnnouncerTutorialDialog.h"

namespace game {

COMPONENT(PitchingTutorial)

namespace {

constexpr Vec3 Away(-10000, -10000, 0), Low(40, -300, -1), High(40, -200, -1);

// Looks the input up on each call; one must exist, since the result is dereferenced unchecked.
SelectBallType& Input() {
    return *World::FindType<SelectBallType>();
}

}  // namespace

void PitchingTutorial::Set() {
    Point(false, Away, 0);
    m_Finger->SetActive(false);
    Input().SetGesture(false);
    using Self = PitchingTutorial;
    // The first entry is empty, so the steps have the indices 1 to 4.
    m_CallbackList = {nullptr, Bind(this, &Self::Touch), Bind(this, &Self::Swipe),
                      Bind(this, &Self::TouchUp), Bind(this, &Self::Pitching)};
}

void PitchingTutorial::Point(bool isShown, Vec3 arrow, float turn) {
    for (Node* node : {m_Fade.Get(), m_PitcherClip.Get(), m_BatterClip.Get()}) {
        node->SetActive(isShown);
    }
    // The arrow isn't switched off but moved: Away puts it far outside the picture.
    m_Arrow->SetLocalPosition(arrow);
    m_Arrow->SetLocalEuler({0, 0, turn});
}

void PitchingTutorial::Touch() {
    Point(true, {-65, -260, -1}, 270);
    m_Finger->SetLocalPosition(Low);
    m_Finger->SetActive(true);
    const float width = static_cast<float>(Screen::Width());
    // Needs the finger's position set above. The offset is a share of the screen's width, so it
    // scales with it: at 1000 pixels it is 60 to the left and 100 up.
    m_TouchPoint =
        Vec2(Input().UICamera->WorldToScreen(m_Finger->Position())) + Vec2(-0.06f, 0.1f) * width;
    Input().SetGesture(false);
    Input().OnTouchDown(m_TouchPoint.x, m_TouchPoint.y);
}

void PitchingTutorial::Swipe() {
    Point(false, Away, 0);
    m_Finger->SetActive(true);
    m_Finger->SetLocalPosition(Low);
    Tween::Move(
        m_Finger, High,
        {.easing = Easing::QuadInOut, .loop = Loop::Repeat, .local = true, .name = "FingerMove"});
    // A tenth of the width, so 100 pixels at 1000, measured from the first touch.
    const float up = 0.1f * static_cast<float>(Screen::Width());
    Input().OnTouch(m_TouchPoint.x, m_TouchPoint.y + up);
}

void PitchingTutorial::TouchUp() {
    Point(true, {-85, -150, -1}, 270);
    // The move repeats without end and would pull the finger away from High again.
    Tween::Stop(m_Finger, "FingerMove");
    m_Finger->SetLocalPosition(High);
    Tween::Scale(m_Finger, Vec3(1.5f, 1.5f, 1),
                 {.easing = Easing::QuadInOut, .loop = Loop::Repeat, .name = "FingerScale"});
}

void PitchingTutorial::Pitching() {
    Tween::Stop(m_Finger, "FingerScale");
    Point(false, Away, 0);
    m_Finger->SetActive(false);
    Owner().SetActive(false);
    // Read while the touch is still down, before OnTouchUp ends it.
    const bool isThrown = Input().IsTypeChosen();  // not every pitcher has the type of the lesson
    Input().OnTouchUp(m_TouchPoint.x, m_TouchPoint.y);
    // Without a chosen type there is no pitch to make room for, so the dialog stays open.
    if (!isThrown) return;
    // It comes back behind the pitch, with the pages that are left.
    const auto dialog = GUIOverlayManager::I()->FindDialog<AnnouncerTutorialDialog>();
    if (dialog) dialog->Owner().SetActive(false);
}

}  // namespace game
