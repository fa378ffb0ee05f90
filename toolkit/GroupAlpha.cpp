/*
 * Stores a new group alpha and calls AlphaChanged only when the value differs.
 */
#include "toolkit/GroupAlpha.h"

#include "engine/core/ClassInfo.h"

namespace toolkit {

COMPONENT(GroupAlpha)

void GroupAlpha::SetAlpha(float alpha) {
    if (m_alpha == alpha) return;
    m_alpha = alpha;
    AlphaChanged();
}

}  // namespace toolkit
