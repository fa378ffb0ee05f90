#pragma once

#include <vector>

#include "game/Game.h"
#include "game/play/ball/PitchingParam.h"

namespace game {

/// Pitches that developers have tuned, by their ids.
class BallDataList : public Asset {
public:
    /// In the place of the one with the same id, else at the end. One without an id isn't kept.
    void Save(const PitchingParam& param);
    /// Null when there is none.
    const PitchingParam* GetParam(int id) const;
    /// DefaultData when there is none.
    PitchingParam Load(int id) const;
    static PitchingParam DefaultData();
    void DeleteAndOrder();  // drops those without an id, sorts the rest
    void Export() const;

    FIELDS(m_PitchingParams)

private:
    std::vector<PitchingParam> m_PitchingParams;
};

}  // namespace game
