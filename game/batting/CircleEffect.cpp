/*
 * Pulses a circle between two sizes and holds the bat at the chosen area. Init must come first, as
 * it sets the target, the size rates and the four times; Show then starts Pulse, which calls
 * Effect once to shrink and once to grow in each round. Effect keeps m_SizeRate in step with the
 * scale it tweens.
 */
#include "game/batting/CircleEffect.h"

#include <array>

#include "engine/data/Random.h"
#include "engine/graphics/Renderer.h"
#include "engine/motion/Tween.h"
#include "game/batting/BatterController.h"
#include "game/batting/PitchingCalls.h"

namespace game {

COMPONENT(CircleEffect)

namespace {

constexpr const char* MoveName = "MoveCircleEffect";
constexpr const char* PulseName = "Pulse";

/// Parts of the time for each step of a pulse.
struct Pattern {
    // Each part is taken of the whole time on its own, so they needn't add up to 1: {1, 0.5, 1,
    // 0.5} makes a round three times as long.
    float smallStay, grow, largeStay, shrink;
};
constexpr std::array m_EffectType{Pattern{0, 1, 0, 1}, Pattern{1, 0.5f, 1, 0.5f},
                                  Pattern{0.5f, 0.5f, 1, 0}};

}  // namespace

void CircleEffect::Init(const Ref<Node>& target, float rate, const BatterParam& batter) {
    // The batter's values are percentages: a SizeMin of 50 gives 0.5, and a smallest scale of 0.4
    // * 0.5 = 0.2.
    m_MinSizeRate = static_cast<float>(batter.SizeMin()) / 100;
    m_MaxSizeRate = static_cast<float>(batter.SizeMax()) / 100;
    m_TimeRate = static_cast<float>(batter.Frame()) / 100;
    Bat->SetActive(true);
    const int count = static_cast<int>(m_EffectType.size());
    const bool isKnown = batter.Pattern() >= 1 && batter.Pattern() <= count;
    // Patterns 1 to 3 become entries 0 to 2; another number, such as 0, draws one at random.
    const int number = isKnown ? batter.Pattern() - 1 : Random::Range(0, count);
    const Pattern& pattern = m_EffectType[static_cast<size_t>(number)];
    m_TargetObject = target;
    // A rate of 0.25 and a Frame of 200 give 0.75 * 2 = 1.5 seconds. At rate 1 all four times are
    // 0.
    const float time = (1 - rate) * m_TimeRate;
    m_MinStayTime = time * pattern.smallStay;
    m_MaxMoveTime = time * pattern.grow;
    m_MaxStayTime = time * pattern.largeStay;
    m_MinMoveTime = time * pattern.shrink;
}

void CircleEffect::Show(int area) {
    IsStop = false;
    // Ends the old routine first, or two of them would pull at the circle and the bat.
    StopRoutines(PulseName);
    StartRoutine(Pulse(area), PulseName);
}

/// Each wait takes a frame at least, also when the batter leaves no time.
Routine CircleEffect::Pulse(int area) {
    while (!IsStop) {
        const float small = MINSCALE * m_MinSizeRate, large = MAXSCALE * m_MaxSizeRate;
        Effect(large, small, m_MinMoveTime, area);
        co_await Seconds(m_MinStayTime + m_MinMoveTime);
        Effect(small, large, m_MaxMoveTime, area);
        co_await Seconds(m_MaxStayTime + m_MaxMoveTime);
    }
}

void CircleEffect::Effect(float from, float to, float time, int area) {
    if (IsStop) return;
    Tween::Stop(*this, MoveName);
    m_TargetObject->SetActive(true);
    // Measured from the smaller size whichever way the circle goes: between 0.4 and 1.2, a value
    // of 0.6 gives 0.2 / 0.8 = 0.25. Equal sizes give 0, not a division by zero.
    const float low = std::min(from, to), range = std::max(from, to) - low;
    Tween::Value(*this, from, to,
                 [this, low, range](float value) {
                     m_TargetObject->SetLocalScale(Vec3(value));
                     m_SizeRate = range > 0 ? (value - low) / range : 0;
                 },
                 {.seconds = time, .easing = Easing::CubicIn, .name = MoveName});
    const auto& batter = BatterController::I();
    // Without a batter or his parameters the bat is held right-handed.
    const bool isLeft = batter && batter->BatterParam &&
                        batter->BatterParam->Type() == BatterParam::BatterType::LEFT_HAND;
    Bat->SetLocalPosition(GetBatPositionByArea(area, !isLeft));
    Vec3 rotation = GetBatRotateByArea(area);
    if (isLeft) rotation.y = 180;
    Bat->SetLocalEuler(rotation);
}

void CircleEffect::Stop() {
    // The routine isn't stopped here; it ends by itself when it next wakes and finds this flag.
    IsStop = true;
    Tween::Stop(*this, MoveName);
    m_TargetObject->SetActive(true);
}

void CircleEffect::Hide() {
    Tween::Stop(*this, MoveName);
    StopRoutines(PulseName);
    m_TargetObject->SetActive(false);
    Bat->SetActive(false);
}

void CircleEffect::ChangeColor(Colour color) {
    m_TargetObject->Get<Renderer>()->OwnMaterial()->colour = color;
}

Vec3 CircleEffect::GetBatPositionByArea(int area, bool) {
    const Vec3 point = PitchingCalls::GetAreaPosition(area);
    return {point.x, point.y + 0.8f, 0.1f};
}

Vec3 CircleEffect::GetBatRotateByArea(int area) {
    constexpr float Tilt = 20;
    // The outer rows tilt the bat by 20 degrees in opposite ways; areas 4 to 6, and numbers
    // outside 1 to 9, keep it level.
    if (area >= 1 && area <= 3) return {0, 0, Tilt};
    if (area >= 7 && area <= 9) return {0, 0, -Tilt};
    return Vec3(0);
}

}  // namespace game
