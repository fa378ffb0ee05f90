/*
 * Starts the event from its top reply and clears up when the player leaves. The preload sends the
 * request, GameStart fills the shared records and opens the board, and onLeaveScene releases them.
 * SceneRootCushion only waits a second and then switches to the event.
 */
#include "game/events/boardgame/SceneRoot.h"

#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/events/boardgame/SugorokuGameData.h"
#include "game/net/NetworkManager.h"

namespace game {

COMPONENT(SugorokuGame::SceneRoot)
COMPONENT(SugorokuGame::SceneRootCushion)
PRELOAD_ACTION(SugorokuGame::SceneRoot)

}  // namespace game

namespace game::SugorokuGame {

namespace {

/// Brings the whole reply, refusals too: the root shows these.
class DBRequestSugorokuGame : public DBRequest {
public:
    static constexpr const char* REQUEST_URL = "/ajax/eventsugoroku/top";

    void run(ReplyCallback onResponse, ErrorCallback onError) {
        DBRequest::run(DBRequestId::SUGOROKU_GAME, REQUEST_URL, {}, std::move(onResponse),
                       std::move(onError));
    }
};

}  // namespace

void SceneRoot::PreloadAction() {
    PreloadBy<DBRequestSugorokuGame>();
}

// The records must be read first: Top() throws until they exist, and both the footer and the board
// use it.
void SceneRoot::GameStart(const JSONElement& reply) {
    SugorokuGameData::DeserializeTopData(reply);
    ShowFooter(SugorokuGameData::Top().footerData);
    ChangeSubScene(SUBSCENE::MAIN);
}

void SceneRoot::onLeaveScene() {
    SubSceneRoot::onLeaveScene();
    // What still runs there reads the records.
    if (const auto shown = FindLoaded(m_SubScene)) shown->Hide();
    // From here on Top() throws, and references taken from it earlier dangle.
    SugorokuGameData::ReleaseDataAll();
}

void SceneRootCushion::onEnterScene() {
    StartRoutine(GoOn());
}

Routine SceneRootCushion::GoOn() {
    co_await Seconds(1);
    SceneManager::I()->ForceChangeScene(SceneManager::GetToGameArg(SceneType::SUGOROKU));
}

}  // namespace game::SugorokuGame
