#pragma once

#include <optional>
#include <vector>

#include "game/data/JSONElement.h"
#include "game/events/battingcenter/HelpSkill.h"
#include "game/play/ball/EBATTINGMACHINE_TYPE.h"

namespace game::BattingCenter {

/// A target that comes up on the wall of the cage during a play.
struct TargetData {
    static constexpr int BK = 0, BL = 1, RE = 2;  // colours
    static constexpr int L = 0, C = 1, R = 2;     // slots

    bool operator==(const TargetData&) const = default;

    int m_nStart = 0;  // its number, and how many pitches come before it at least
    int m_eDir = 0;
    int m_nColor = 0;
    bool m_bStar = false, m_bTreasure = false, m_bBomb = false;

    /// The "targetData" of a reply. None: the machine's own targets come.
    static std::optional<std::vector<TargetData>> Deserialize(const JSONElement& event);
};

/// What comes up when the server doesn't say.
struct BattingCenter_DefaultData {
    static std::vector<TargetData> DefaultData(EBATTINGMACHINE_TYPE machine, int difficulty);
};

}  // namespace game::BattingCenter
