#include "game/ui/PreloadedScene.h"

#include "game/app/SceneManager.h"
#include "game/data/UtilJSON.h"
#include "game/ui/CheckedRequest.h"

namespace game {

void PreloadedScene::onEnterScene() {
    m_Atlases.LoadAtlas();
    StartRoutine(AwaitPreload(Bind(this, &PreloadedScene::OnFirstReply)));
}

void PreloadedScene::OnFirstReply(const std::string& json) {
    const JSONElement reply(json);
    const auto refusal = CheckedRequest::RefusalOf(reply);
    // A notice beside the player's records is no refusal: the screens have all they need.
    if (!refusal || UtilJSON::HasValue(reply, "userInfo")) return GameStart(reply);
    CheckedRequest::ShowRefusal(*refusal, [] { SceneManager::I()->ForceChangeSceneToNews(); });
}

}  // namespace game
