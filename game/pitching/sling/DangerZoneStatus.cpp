/*
 * Computes the batter's circle for a given time from his looping path, a lean and the difficulty
 * of the pitch type. OnUpdate records when the drift starts and stops and rates the selected type;
 * GetDangerZoneFromTime builds the zone anew for each question. UpdateFromBatterData has to come
 * first, since without a path the zone is empty.
 */
#include "game/pitching/sling/DangerZoneStatus.h"

#include <algorithm>
#include <cmath>

#include "engine/data/Random.h"

namespace game::SlingPitching {

PartitionArea DangerZoneStatus::DangerZone::AreaOf(Vec2 point) const {
    const float distance = glm::distance(point, position01);
    const auto ring = std::ranges::find_if(
        radius01, [distance](float radius) { return radius > 0 && distance <= radius; });
    return static_cast<PartitionArea>(ring - radius01.begin());
}

void DangerZoneStatus::OnUpdate(const SlingPitchingInput& input, IngameState current,
                                IngameState entered, float now) {
    if (entered == IngameState::PitcherPositioning) atTimeOnStart = now;
    if (entered == IngameState::PitcherThrowMotion) atTimeOnStop = now;
    if (entered == IngameState::ChangePitcher_CutScene) InitPositionModifier();
    // Rated once more on entry to the throw, as the type may have changed with the release.
    if (entered == IngameState::PitcherThrowMotion ||
        current == IngameState::ThrowUI_SelectPitchType) {
        UpdateDifficulty(input.ui.selectedPitchType);
    }
}

// Where it is

DangerZoneStatus::DangerZone DangerZoneStatus::GetDangerZoneFromTime(float time) const {
    const auto& pattern = m_DangerZonePatternList;
    if (pattern.empty()) return {};
    // A time after the wind-up counts as the wind-up, so the zone stands still during the flight.
    // At the next positioning atTimeOnStart passes atTimeOnStop and the drift goes on.
    if (atTimeOnStart < atTimeOnStop && time >= atTimeOnStop) time = atTimeOnStop;
    float whole = 0;
    for (const auto& point : pattern) whole += std::max(0.0f, point.time);
    // A point's time is the way to the next one, and the last leads back to the first. With times
    // 1, 2, 1 at speed 1, second 5.5 leaves 1.5 of the round of 4: past the first leg and a
    // quarter into the second.
    float rest = whole > 0 ? std::fmod(time * std::max(0.0f, speedScaleFactor), whole) : 0;
    for (size_t i = 0; i < pattern.size(); ++i) {
        const auto& from = pattern[i];
        const float seconds = std::max(0.0f, from.time);
        // Rounding may leave a little behind the last point.
        const bool isLast = i + 1 == pattern.size();
        if (whole > 0 && rest >= seconds && !isLast) {
            rest -= seconds;
            continue;
        }
        const auto& to = pattern[isLast ? 0 : i + 1];
        const float share = seconds > 0 ? std::min(rest / seconds, 1.0f) : 0;
        return MakeZone(glm::mix(from.Position01(), to.Position01(), share) + positionModifier,
                        glm::mix(from.r, to.r, share));
    }
    return {};
}

DangerZoneStatus::DangerZone DangerZoneStatus::MakeZone(Vec2 centre, float radius) const {
    // An easy type widens the ring for hits by a fifth and the one for outs by a tenth; the two
    // inner rings stay. With zone3 at 0.9 the out ring would be 0.99 of the radius and is cut to
    // 0.95, which leaves a rim for the whiff.
    const float gain = m_pitchtypeDifficulty == PITCHTYPE_DIFFICULTY::Easy     ? 0.2f
                       : m_pitchtypeDifficulty == PITCHTYPE_DIFFICULTY::Normal ? 0.1f
                                                                               : 0;
    constexpr float mostOut = 0.95f;  // beyond it he misses
    return {centre,
            {m_partition.homerun * radius, m_partition.zone1 * radius,
             (1 + gain) * m_partition.zone2 * radius,
             std::min(mostOut, (1 + gain / 2) * m_partition.zone3) * radius, radius}};
}

// The batter

void DangerZoneStatus::UpdateFromBatterData(const BatterData& batter) {
    m_partition = batter.setting.partition;
    m_DangerZonePatternList = batter.setting.danger;
    InitPositionModifier();
    RefleshWeaknessPitchtype();
}

void DangerZoneStatus::RefleshWeaknessPitchtype() {
    using enum EPITCHTYPE;
    std::vector types{STRAIGHT, CHANGEUP, SLIDER, CURVE, FORK, SINKER, SHOOT, CUTBALL, PALMBALL};
    m_weakDictionary.clear();
    // Drawn types leave the list, so four different ones are marked and the other five stay
    // Normal.
    for (const auto difficulty : {PITCHTYPE_DIFFICULTY::Easy, PITCHTYPE_DIFFICULTY::Hard}) {
        for (int i = 0; i < 2; ++i) {
            const auto drawn = types.begin() + Random::Range(0, static_cast<int>(types.size()));
            m_weakDictionary[*drawn] = difficulty;
            types.erase(drawn);
        }
    }
}

/// The type of the last pitch is hard for him, whatever he likes.
void DangerZoneStatus::UpdateDifficulty(EPITCHTYPE type) {
    const auto found = m_weakDictionary.find(type);
    m_pitchtypeDifficulty = type == m_lastPitchType           ? PITCHTYPE_DIFFICULTY::Hard
                            : found != m_weakDictionary.end() ? found->second
                                                              : PITCHTYPE_DIFFICULTY::Normal;
}

// How it leans

void DangerZoneStatus::InitPositionModifier() {
    const float x = Random::Range(-MODIFIER_LIMIT, MODIFIER_LIMIT);
    positionModifier = {x, Random::Range(-MODIFIER_LIMIT, MODIFIER_LIMIT)};
}

void DangerZoneStatus::UpdatePositionModifier(Vec2 impactPosition01, float now) {
    // The zone's position already holds the old lean, so adding that back leaves the way from the
    // bare path to the ball. With lean 0.1, zone at 0.6 and ball at 0.9 that is 0.4, limited to
    // 0.15.
    const Vec2 lean = positionModifier + impactPosition01 - GetDangerZoneFromTime(now).position01;
    positionModifier = glm::clamp(lean, Vec2(-MODIFIER_LIMIT), Vec2(MODIFIER_LIMIT));
}

}  // namespace game::SlingPitching
