#include "game/ui/GUIOverlayManager.h"

#include <algorithm>

#include "engine/files/Settings.h"
#include "game/resources/GuiSoundHelper.h"

namespace game {

namespace {

constexpr const char* EnabledKey = "EnablePPV";

}  // namespace

void GUIOverlayManager::FetchAndShow(const Ref<PublicViewingPanel>& panel, int64_t gameId) {
    if (!panel) return;
    m_Connecting->Show();
    const auto onAnswer = [this, panel, gameId, clears = m_clears,
                           touches = HoldTouches()](bool success) {
        touches.LetGo();
        m_Connecting->Hide();
        if (success && clears == m_clears) panel->ShowFetched(gameId);  // not over another scene
    };
    panel->Fetch(gameId, Bind(this, onAnswer));
}

std::array<Ref<PublicViewingPanel>, 3> GUIOverlayManager::ViewingPanels() const {
    return {m_PublicViewingTopUI, m_PublicViewingDetailUI, m_PublicViewingTeamRankingUI};
}

void GUIOverlayManager::ShowPublicViewingGameFromNotice(int64_t gameId) {
    for (const auto& panel : ViewingPanels()) {
        if (panel && panel->Owner().Active()) panel->Hide();
    }
    ShowPublicViewingGame(gameId);
}

bool GUIOverlayManager::IsShowPublicViewingGame(int64_t gameId) const {
    return m_PublicViewingDetailUI && m_PublicViewingDetailUI->Owner().Active() &&
           m_PublicViewingDetailUI->GetGameId() == gameId;
}

bool GUIOverlayManager::IsAnyViewing() const {
    const auto isShown = [](const auto& panel) { return panel && panel->Owner().Active(); };
    return std::ranges::any_of(ViewingPanels(), isShown) || IsDialogOpen();
}

void GUIOverlayManager::DBRequestPPVNotice() {
    if (!m_PublicViewingNoticeUI) return;
    m_PublicViewingNoticeUI->Fetch(0, Bind(this, [this](bool success) {
                                       m_prevPPVNoticeTime = Time::RealNow();
                                       if (success) m_PublicViewingNoticeUI->ShowFetched(0);
                                   }));
}

void GUIOverlayManager::SetPPVNoticeEnabled(bool bEnabled) {
    if (const auto& overlay = I()) overlay->m_bPPVNoticeEnabled = bEnabled;
}

bool GUIOverlayManager::IsEnablePPVData() {
    return Settings::GetInt(EnabledKey) != 0;
}

void GUIOverlayManager::SaveEnablePPVData(bool bEnable) {
    if (bEnable == IsEnablePPVData()) return;
    Settings::SetInt(EnabledKey, bEnable);
    Settings::Flush();
}

void GUIOverlayManager::OnClickShowPPVEvent() {
    if (!IsEnablePPVData()) return;
    const double now = Time::RealNow();
    if (m_prevPPVClickTime &&
        (now - *m_prevPPVClickTime) * 1000 < m_PublicViewingClickMilliseconds) {
        ShowPublicViewingTop();
        GuiSoundHelper::PlayOKSound();
    }
    m_prevPPVClickTime = now;
}

}  // namespace game
