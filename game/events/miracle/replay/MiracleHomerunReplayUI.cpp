/*
 * Plays the match before the challenge and then hands over to the caller's scene change.
 * StartLoadAndShow prepares the replay, but its timer starts only when the challenge view is
 * closed.
 */
#include "game/events/miracle/replay/MiracleHomerunReplayUI.h"

#include "game/app/SoundCalls.h"

namespace game {

COMPONENT(MiracleHomerunReplayUI)

void MiracleHomerunReplayUI::OnWake() {
    ReplayDriver::OnWake();
    m_ReplayUI->SetSkipButtonCallback([this] { HandOver(); });
}

bool MiracleHomerunReplayUI::StartLoadAndShow(const JSONElement& json, Action changeSceneCallback) {
    const auto challenge = MiracleHomerunData::Create(json);
    // Checked before anything is changed, so after false the replay and the old callback are as
    // they were.
    if (!json.getElement("battleData") || !challenge->IsComplete()) return false;
    m_cChangeSceneCallback = std::move(changeSceneCallback);
    ReplayData::CreateTobboEvent(m_cData, json);
    // Set after CreateTobboEvent has filled m_cData, and before Setup reads it.
    m_cData.battleData.lineup = challenge->lineup;
    m_ReplayUI->Setup(m_cData, true);
    Init();
    SoundCalls::PlayBGMById("358-23", 1);
    Owner().SetActive(true);
    m_ChallengeView->Show(*challenge, [this] { StartTimer(); });
    return true;
}

void MiracleHomerunReplayUI::OnHitCutInEnd(const Detail& play) {
    constexpr int lastInning = 9;
    // The replay stops in the bottom of the ninth inning, without the base class's next step.
    if (m_nInning == lastInning && !m_bTop) return HandOver();
    ReplayDriver::OnHitCutInEnd(play);
}

void MiracleHomerunReplayUI::HandOver() {
    Stop();
    m_ReplayUI->ResetSpeed();
    // Skipping, the ninth inning and the end of the game all lead here; the emptied callback makes
    // sure that the scene changes once.
    if (const Action callback = std::exchange(m_cChangeSceneCallback, nullptr)) callback();
}

}  // namespace game
