/*
 * Ends a replay by showing a win or a loss, then fades to black, hides the screen and calls back
 * whoever began it.
 */
#include "game/playback/WholeReplay.h"

#include <utility>

#include "game/app/SoundCalls.h"
#include "game/ui/GUIOverlayManager.h"

namespace game {

void WholeReplay::Begin(Action finishReplayCallback) {
    m_cFinishReplayCallback = std::move(finishReplayCallback);
    m_isLeaving = false;
}

void WholeReplay::OnGameSet() {
    // Both outcomes end in the same call, so a derived class can step in there.
    const auto onEnd = [this] { OnResultShown(); };
    if (IsWon()) {
        m_WinEffect->Show(onEnd);
        SoundCalls::PlaySE(m_SE_Win, 1);
    } else {
        ShowInfo(RegularTournament_ReplayInfo::SPRITE::LOSE, onEnd);
        SoundCalls::PlaySE(m_SE_Lose, 1);
    }
    Board().GameSet();
}

void WholeReplay::EndCallback() {
    // Only the first call leaves; Begin makes it possible again for the next match.
    if (std::exchange(m_isLeaving, true)) return;
    Stop();
    const auto onCovered = [this] {
        m_WinEffect->Hide();
        Hide();
        GUIOverlayManager::I()->FrontScreenFadeOut(nullptr);
    };
    GUIOverlayManager::I()->FrontScreenFadeIn(GUIOverlayManager::FADE_TYPE::BLACK,
                                              Bind(this, onCovered));
}

void WholeReplay::Hide() {
    Owner().SetActive(false);
    if (const Action callback = m_cFinishReplayCallback) callback();
}

}  // namespace game
