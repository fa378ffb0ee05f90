/*
 * Opens and closes a panel with its clips, and pairs quick taps on the ground. Openings are
 * numbered so that the end of an older closing can't switch off a panel that has been opened
 * again.
 */
#include "game/livescore/LiveScorePanel.h"

#include "game/resources/AtlasManager.h"
#include "game/ui/GUIOverlayManager.h"

namespace game {

void LiveScorePanel::Open(Action onShown) {
    ++m_openings;
    // The scene below may have emptied it.
    Baseball::AtlasManager::Fill(m_Atlas, AssetBundleId::RAID2016, "Raid");
    Owner().SetActive(true);
    PlayInAnimation(std::move(onShown));
}

void LiveScorePanel::Hide() {
    // The number is copied when the closing starts: if that was 3 and the panel has been reopened
    // since, m_openings is 4 and the node stays active.
    PlayOutAnimation([this, opening = m_openings] {
        if (opening == m_openings) Owner().SetActive(false);
    });
}

void LiveScorePanel::OnDisable() {
    m_prevFadeClickTime.reset();
}

bool LiveScorePanel::IsDoubleTap() {
    const double now = Time::RealNow(), window = GUIOverlayManager::I()->GetPPVClickMillSeconds();
    const bool isSecond = m_prevFadeClickTime && (now - *m_prevFadeClickTime) * 1000 < window;
    // Each tap is kept as the possible first of a pair, so of three quick taps the second and the
    // third both return true.
    m_prevFadeClickTime = now;
    return isSecond;
}

}  // namespace game
