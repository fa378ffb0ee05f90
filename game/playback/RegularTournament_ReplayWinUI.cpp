/*
 * Plays the winner's clip, calls back once at its end and leaves the picture up until Hide
 * switches off the child objects.
 */
#include "game/playback/RegularTournament_ReplayWinUI.h"

#include <utility>

namespace game {

COMPONENT(RegularTournament_ReplayWinUI)

void RegularTournament_ReplayWinUI::Show(Action callback) {
    m_ShowEndCallback = std::move(callback);
    PlayAnimationByEndName("Show", nullptr);
}

void RegularTournament_ReplayWinUI::ShowEndCallback() {
    // Emptied before the call: a repeated clip event finds nothing, and a callback that calls Show
    // keeps its new one.
    if (const Action callback = std::exchange(m_ShowEndCallback, nullptr)) callback();
}

void RegularTournament_ReplayWinUI::Hide() {
    StopAnimationByEndName("Show");
    for (const auto& child : Owner().Children()) child->SetActive(false);
}

}  // namespace game
