/*
 * Runs a replay scene from a server request to the at-bat: the derived class picks the request,
 * GameStart awaits it and hands the reply to m_cUI with a callback that opens m_atBat. The screen
 * is uncovered only once the UI has accepted the challenge.
 */
#include "game/events/miracle/replay/MiracleReplayScene.h"

#include "game/app/Debug.h"
#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/events/miracle/atbat/MiracleRequests.h"
#include "game/ui/Screens.h"

namespace game {

COMPONENT(MiracleHomerunReplayScene)
COMPONENT(MiracleSlotReplayScene)

ServerAnswer MiracleHomerunReplayScene::DBRequestReady() {
    return Ask<DBRequestMiracleHomerun_BattingPlay>();
}

ServerAnswer MiracleSlotReplayScene::DBRequestReady() {
    return Ask<DBRequestMiracleSlot_BattingPlay>();
}

Routine MiracleReplayScene::GameStart() {
    const auto leave = [] {
        SceneManager::I()->ForceChangeScene(SceneManager::GetToGameArg(SceneType::PENNANT_2016));
    };
    const JSONElement challenge = co_await DBRequestReady().OrElse(leave);
    const auto goToAtBat = Bind(this, [this] { OpenScene(m_atBat); });
    // On false the scene changes to PENNANT_2016, and neither the notification nor the uncovering
    // below runs.
    if (!m_cUI->StartLoadAndShow(challenge, goToAtBat)) {
        Debug::LogWarning("no challenge");
        co_return leave();
    }
    notifyEndPrepareScene(nullptr);
    UncoverScreen();
}

}  // namespace game
