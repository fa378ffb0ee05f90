#include "game/batting/BattingStageMap.h"

#include <algorithm>
#include <stdexcept>

#include "game/batting/BattingData.h"

namespace game {

DATA_ASSET(BattingStageMap)

void BattingStageMap::OnRead() const {
    BattingDataTable table;
    table.Add(*this);
    const float limit = table[BattingResult::FOUL].m_MaxPos;
    // Where a window ends another must go on, or swings between them have no result.
    float reached = 0;
    for (bool grown = true; grown && reached < limit;) {
        grown = false;
        for (const InnerClass& row : m_Param) {
            if (row.m_MinPos > reached || row.m_MaxPos <= reached) continue;
            reached = row.m_MaxPos;
            grown = true;
        }
    }
    if (reached < limit) {
        throw std::runtime_error(fmt::format("no row for swings that are off by {}", reached));
    }
}

}  // namespace game
