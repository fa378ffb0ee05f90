/*
 * Flies the camera to a point above a target, waits, calls back and then dives, turning towards
 * the target in every frame while enabled. Being enabled means being in flight: disabling stops
 * the tweens as well.
 */
#include "game/matchup/map/MatchupMapCameraDive.h"

#include "engine/motion/Tween.h"
#include "game/app/App.h"
#include "game/matchup/MatchUpSound.h"

namespace game {

COMPONENT(MatchupMapCameraDive)

void MatchupMapCameraDive::OnWake() {
    SetEnabled(false);
}

void MatchupMapCameraDive::OnDisable() {
    Tween::Stop(*this);
}

void MatchupMapCameraDive::doDive(Vec3 diveFrom, Vec3 diveTo, float moveTopTime,
                                  float waitTimeOnTop, float diveTime, Action callbackOnDiveFade) {
    m_divePointFrom = diveFrom;
    m_divePointTo = diveTo;
    m_moveTopTime = moveTopTime;
    m_waitTimeOnTop = waitTimeOnTop;
    m_diveTime = diveTime;
    m_callbackOnDiveFade = std::move(callbackOnDiveFade);
    Move();
}

void MatchupMapCameraDive::Move() {
    // Taken before the tween starts, since Return restores exactly this pose.
    m_homePosition = Owner().LocalPosition();
    m_homeRotation = Owner().LocalRotation();
    m_isAway = true;
    SetEnabled(true);
    const auto goOn = [this] { App::SetTimeout(Bind(this, [this] { Dive(); }), m_waitTimeOnTop); };
    Tween::Move(*this, m_divePointFrom,
                {.seconds = 0.5f, .easing = Easing::CubicOut, .onComplete = goOn});
}

void MatchupMapCameraDive::Dive() {
    if (m_callbackOnDiveFade) m_callbackOnDiveFade();
    if (!m_isAway) return;  // nothing opens: the callback has brought it back
    MatchUpSound::playSe(MatchUpSound::SeID::APPROACH_TO_STADIUM);
    Tween::Move(
        *this, m_divePointTo,
        {.seconds = 1, .easing = Easing::CubicOut, .onComplete = [this] { SetEnabled(false); }});
}

void MatchupMapCameraDive::Return() {
    // The flag stays set after a finished dive too, so Return still works then; a second call does
    // nothing.
    if (!std::exchange(m_isAway, false)) return;
    // Disabling comes first because it stops the tween, which could otherwise move the camera off
    // the restored place.
    SetEnabled(false);
    Owner().SetLocalPosition(m_homePosition);
    Owner().SetLocalRotation(m_homeRotation);
}

void MatchupMapCameraDive::OnFrame() {
    const Vec3 way = m_divePointTo - Owner().Position();
    // At the target there is no direction left to normalize.
    if (glm::length(way) < 1e-4f) return;
    const Vec3 forward = Owner().Forward(), wanted = glm::normalize(way);
    // Rounding can push the dot product just past 1, where acos gives no number.
    const float angle = std::acos(glm::clamp(glm::dot(forward, wanted), -1.0f, 1.0f));
    const float most = RotationSpeed() * Time::Delta();
    // In a frame of 1/60 s the most is 1 radian: an angle of 2 gives a share of 0.5, one of 0.5 is
    // turned in full.
    const float share = angle > most ? most / angle : 1;
    // Its own up: straight above the target the world's would spin the picture round.
    const Vec3 next = glm::normalize(glm::mix(forward, wanted, share));
    Owner().LookAt(Owner().Position() + next, Owner().Up());
}

}  // namespace game
