/*
 * Opens the live-score panels over the current screen, feeds the banner with notices, and handles
 * the double tap that leads to the scores. The panels share one path: FetchAndShow waits for the
 * panel's data and then lets the panel show it, unless m_clears has changed meanwhile. The
 * player's switch for the double tap is kept in Settings.
 */
#include "game/ui/GUIOverlayManager.h"

#include <algorithm>

#include "engine/files/Settings.h"
#include "game/resources/GuiSoundHelper.h"
#include "game/ui/Ask.h"

namespace game {

namespace {

constexpr const char* EnabledKey = "EnablePPV";

}  // namespace

Routine GUIOverlayManager::FetchAndShow(Ref<PublicViewingPanel> panel, int64_t gameId) {
    if (!panel) co_return;
    // Copied before the wait, since the comparison below needs the count from the time of the
    // request.
    const int clears = m_clears;
    co_await panel->Fetch(gameId).WithSign().OrElse(nullptr);
    if (clears == m_clears) panel->ShowFetched(gameId);  // not over another scene
}

std::array<Ref<PublicViewingPanel>, 3> GUIOverlayManager::ViewingPanels() const {
    // Each may be null, so whoever goes through them tests before use.
    return {m_PublicViewingTopUI, m_PublicViewingDetailUI, m_PublicViewingTeamRankingUI};
}

void GUIOverlayManager::ShowPublicViewingGameFromNotice(int64_t gameId) {
    for (const auto& panel : ViewingPanels()) {
        // Open panels are hidden before the new request starts, the detail panel included if it
        // shows another game.
        if (panel && panel->Owner().Active()) panel->Hide();
    }
    ShowPublicViewingGame(gameId);
}

bool GUIOverlayManager::IsShowPublicViewingGame(int64_t gameId) const {
    // A hidden panel counts as not showing the game, even if it still returns that game's number.
    return m_PublicViewingDetailUI && m_PublicViewingDetailUI->Owner().Active() &&
           m_PublicViewingDetailUI->GetGameId() == gameId;
}

bool GUIOverlayManager::IsAnyViewing() const {
    const auto isShown = [](const auto& panel) { return panel && panel->Owner().Active(); };
    return std::ranges::any_of(ViewingPanels(), isShown) || IsDialogOpen();
}

Routine GUIOverlayManager::DBRequestPPVNotice() {
    // The player has seen the error, and didn't ask for anything: no more until the next scene.
    const auto stop = [] { SetPPVNoticeEnabled(false); };
    co_await m_PublicViewingNoticeUI->Fetch(0).Freely().OrElse(stop);
    m_PublicViewingNoticeUI->ShowFetched(0);
}

void GUIOverlayManager::SetPPVNoticeEnabled(bool bEnabled) {
    // Static and tested for null, so `stop` in DBRequestPPVNotice captures nothing and does no
    // harm when there is no overlay.
    if (const auto& overlay = I()) overlay->m_bPPVNoticeEnabled = bEnabled;
}

bool GUIOverlayManager::IsEnablePPVData() {
    return Settings::GetInt(EnabledKey) != 0;
}

void GUIOverlayManager::SaveEnablePPVData(bool bEnable) {
    // An unchanged value costs neither a write nor a flush.
    if (bEnable == IsEnablePPVData()) return;
    Settings::SetInt(EnabledKey, bEnable);
    Settings::Flush();
}

void GUIOverlayManager::OnClickShowPPVEvent() {
    if (!IsEnablePPVData()) return;
    const double now = Time::RealNow();
    // Empty until the first tap, so a single tap opens nothing. With the default of 200 ms, taps
    // at 10.00 s and 10.15 s are 150 ms apart and open the scores; 10.00 s and 10.25 s don't.
    if (m_prevPPVClickTime &&
        (now - *m_prevPPVClickTime) * 1000 < m_PublicViewingClickMilliseconds) {
        ShowPublicViewingTop();
        GuiSoundHelper::PlayOKSound();
    }
    // Stored after the comparison, which needs the earlier time. A tap that came too late is thus
    // the first of the next pair.
    m_prevPPVClickTime = now;
}

}  // namespace game
