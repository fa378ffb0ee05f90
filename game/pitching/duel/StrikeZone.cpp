/*
 * Sorts pitches into nested boxes, then softens the outcome by stage. Throw keeps the run of
 * pitches outside between calls; Preview and AreaOf keep nothing.
 */
#include "game/pitching/duel/StrikeZone.h"

#include <cmath>

#include "engine/data/Random.h"

namespace game {

namespace {

bool CountsBalls(MatchupData::PLAYTYPE stage) {
    using enum MatchupData::PLAYTYPE;
    return stage == DRAMAPITCHING || stage == MISSIONPITCHING;
}

}  // namespace

StrikeZone::Area StrikeZone::AreaOf(Vec3 point) {
    const auto isInside = [&point](float low, float high, float side) {
        return point.y >= low && point.y <= high && std::abs(point.x) <= side;
    };
    if (isInside(0.57f, 1.035f, 0.214f)) return Area::CENTER;
    if (isInside(0.45f, 1.16f, 0.34f)) return Area::IN;
    return isInside(0.375f, 1.23f, 0.42f) ? Area::OUT : Area::BALL;
}

StrikeZone::Area StrikeZone::Preview(Vec3 point, MatchupData::PLAYTYPE stage) {
    const Area area = AreaOf(point);
    return area == Area::BALL && !CountsBalls(stage) ? Area::OUT : area;
}

StrikeZone::Area StrikeZone::Throw(Vec3 point, MatchupData::PLAYTYPE stage) {
    const Area area = AreaOf(point);
    if (area != Area::BALL) {
        m_ComboBallCount = 0;
        return area;
    }
    if (CountsBalls(stage)) return area;
    // The first stays a BALL, the second about half the time; otherwise, and on the third, it
    // becomes OUT and the run starts anew.
    const int before = m_ComboBallCount++;
    if (before == 0 || (before == 1 && Random::Value() <= 0.5f)) return Area::BALL;
    m_ComboBallCount = 0;
    return Area::OUT;
}

}  // namespace game
