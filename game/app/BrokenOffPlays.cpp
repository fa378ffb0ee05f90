#include "game/app/BrokenOffPlays.h"

#include <utility>

#include "game/app/PerVisit.h"

namespace game {

namespace {
const PerVisit s_perVisit{BrokenOffPlays::s_play};
}

bool BrokenOffPlays::MayResume(SceneType play, bool isOver) {
    Lead& last = m_leads[play];
    if (last.hasFailed && (!std::exchange(last.wasLeftOut, true) || isOver)) return false;
    last = {};
    s_play = play;
    return true;
}

void BrokenOffPlays::CountFailure() {
    const auto last = m_leads.find(s_play);
    if (last != m_leads.end()) last->second.hasFailed = true;
}

}  // namespace game
