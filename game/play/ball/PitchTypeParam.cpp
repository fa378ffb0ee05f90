/*
 * Checks a table of pitch types and finds its rows by type.
 */
#include "game/play/ball/PitchTypeParam.h"

#include <algorithm>
#include <stdexcept>

namespace game {

DATA_ASSET(PitchTypeParam)

void PitchTypeParam::OnRead() const {
    if (!GetParam(PitchType::STRAIGHT)) {
        throw std::runtime_error("no row STRAIGHT: pitchers without a known type throw it");
    }
    for (const InnerClass& row : m_Param) {
        // Both ends are excluded, as each stage needs a share of the flight; in PitchPath a
        // changePos of 1 would divide by zero.
        if (row.m_ChangePos <= 0 || row.m_ChangePos >= 1) {
            throw std::runtime_error(ToText(row.m_PitchType) +
                                     ": m_ChangePos lies between 0 and 1");
        }
    }
}

const PitchTypeParam::InnerClass* PitchTypeParam::GetParam(PitchType type) const {
    // The first row of a type wins.
    const auto found = std::ranges::find(m_Param, type, &InnerClass::m_PitchType);
    return found == m_Param.end() ? nullptr : &*found;
}

}  // namespace game
