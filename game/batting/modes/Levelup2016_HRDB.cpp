/*
 * Opens the prepared dialog and calls the waiting action after the usual closing.
 */
#include "game/batting/modes/Levelup2016_HRDB.h"

namespace game {

COMPONENT(Levelup2016_HRDB)

void Levelup2016_HRDB::DoPauseAction(Action callback) {
    m_cPauseActionBaseCallback = std::move(callback);
    PlayInAnimation(nullptr);
}

void Levelup2016_HRDB::DoCloseCallback() {
    Levelup2016::DoCloseCallback();
    // Emptied before the call, so it runs once and may pause again.
    if (const Action callback = std::exchange(m_cPauseActionBaseCallback, nullptr)) callback();
}

}  // namespace game
