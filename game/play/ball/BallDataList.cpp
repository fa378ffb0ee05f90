/*
 * Keeps pitches in a plain list and finds them by a linear search for the id. Save replaces or
 * appends without sorting; DeleteAndOrder is what brings the list into order.
 */
#include "game/play/ball/BallDataList.h"

#include <algorithm>

#include "engine/core/SceneFile.h"
#include "game/play/ball/ExportBallDataList.h"

namespace game {

DATA_ASSET(BallDataList)

void BallDataList::Save(const PitchingParam& param) {
    if (param.id == 0) return;
    const auto known = std::ranges::find(m_PitchingParams, param.id, &PitchingParam::id);
    if (known == m_PitchingParams.end()) {
        m_PitchingParams.push_back(param);
    } else {
        *known = param;
    }
}

// The pointer leads into the vector, so a later Save or DeleteAndOrder can invalidate it or change
// what it shows. Load returns a copy instead.
const PitchingParam* BallDataList::GetParam(int id) const {
    const auto found = std::ranges::find(m_PitchingParams, id, &PitchingParam::id);
    return found == m_PitchingParams.end() ? nullptr : &*found;
}

PitchingParam BallDataList::Load(int id) const {
    const PitchingParam* known = GetParam(id);
    return known ? *known : DefaultData();
}

PitchingParam BallDataList::DefaultData() {
    // The id stays 0, so Save ignores this pitch until it has been given a number.
    return {.speed = 160,
            .gravity = {0, 9.8f, 0},
            .baseMovingDistance = {0, -0.8f, 0},
            .baseAirResistance = 10,
            .changePosRate = 0.5f,
            .changeAirResistanceMax = 10};
}

void BallDataList::DeleteAndOrder() {
    std::erase_if(m_PitchingParams, [](const PitchingParam& param) { return param.id == 0; });
    // Stable, so among entries with the same id GetParam still finds the same one as before.
    std::ranges::stable_sort(m_PitchingParams, {}, &PitchingParam::id);
}

void BallDataList::Export() const {
    ExportBallDataList::Export(m_PitchingParams);
}

}  // namespace game
