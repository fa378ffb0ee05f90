#include "game/events/miracle/replay/MiracleReplayScene.h"

#include "game/app/Debug.h"
#include "game/app/SceneManager.h"
#include "game/events/miracle/atbat/MiracleRequests.h"
#include "game/net/NetworkManager.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(MiracleHomerunReplayScene)
COMPONENT(MiracleSlotReplayScene)

void MiracleHomerunReplayScene::DBRequestReady() {
    NetworkManager::order().request<DBRequestMiracleHomerun_BattingPlay>().run(
        Bind(this, &MiracleHomerunReplayScene::GameStart),
        Bind(this, &MiracleHomerunReplayScene::OnRecieveError));
}

void MiracleSlotReplayScene::DBRequestReady() {
    NetworkManager::order().request<DBRequestMiracleSlot_BattingPlay>().run(
        Bind(this, &MiracleSlotReplayScene::GameStart),
        Bind(this, &MiracleSlotReplayScene::OnRecieveError));
}

void MiracleReplayScene::GameStart(const std::string& json) {
    const auto goToAtBat = Bind(this, [this] { OpenScene(m_atBat); });
    if (!m_cUI->StartLoadAndShow(JSONElement(json), goToAtBat)) {
        return OnRecieveError(0, "no challenge");
    }
    notifyEndPrepareScene(nullptr);
    const auto& overlay = GUIOverlayManager::I();
    if (overlay->IsFrontFadeIn()) overlay->FrontScreenFadeOut(nullptr);
}

void MiracleReplayScene::OnRecieveError(int errorId, const std::string& message) {
    Debug::LogWarning("{} {}", errorId, message);
    SceneManager::I()->ForceChangeScene(SceneManager::GetToGameArg(SceneType::PENNANT_2016));
}

}  // namespace game
