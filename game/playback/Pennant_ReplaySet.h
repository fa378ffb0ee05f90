#pragma once

#include "game/playback/ReplaySet.h"

namespace game {

/// The teams before a match of the season.
class Pennant_ReplaySet : public ReplaySet {
public:
    void Show(const ReplayData& data, Action callback, const std::array<int, 2>& nGaugeTotalMax);

    /// The lettering of a club's name; empty for what is none.
    static const char* NameSprite(int team);

    FIELDS_OF(ReplaySet)
};

}  // namespace game
