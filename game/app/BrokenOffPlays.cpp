/*
 * Decides whether an event may lead the player back to a play, by what has failed since it last
 * did.
 */
#include "game/app/BrokenOffPlays.h"

#include <utility>

#include "game/app/PerVisit.h"

namespace game {

namespace {
SceneType s_play{};  // to which this visit has led the player last
const PerVisit s_perVisit{s_play};
}  // namespace

bool BrokenOffPlays::TryToResume(SceneType play, bool isOver) {
    Lead& last = m_leads[play];
    // The first question after a failure sets wasLeftOut and gets false; the second passes unless
    // the event is over, and CountTry then clears both flags.
    if (last.hasFailed && (!std::exchange(last.wasLeftOut, true) || isOver)) return false;
    CountTry(play);
    return true;
}

void BrokenOffPlays::CountTry(SceneType play) {
    const auto last = m_leads.find(play);
    if (last == m_leads.end()) return;
    last->second = {};
    s_play = play;
}

void BrokenOffPlays::CountFailure() {
    const auto last = m_leads.find(s_play);
    if (last != m_leads.end()) last->second.hasFailed = true;
}

}  // namespace game
