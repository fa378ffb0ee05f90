#include "game/app/BrokenOffPlays.h"

#include <utility>

namespace game {

bool BrokenOffPlays::MayResume(SceneType play, bool isOver) {
    const auto last = m_leads.find(play);
    const bool hasFailed = last != m_leads.end() && last->second.failures != m_failures;
    if (hasFailed && (!std::exchange(last->second.wasLeftOut, true) || isOver)) return false;
    m_leads.insert_or_assign(play, Lead{m_failures});
    return true;
}

}  // namespace game
