/*
 * Turns a scene's wish to go elsewhere into a request to SceneManager. The setters store a web
 * address or a scene type in m_SceneChanger, and dispatching sends the kind that was stored last.
 * Entering keeps the callback and passes the boot document on to the derived class; music ids go
 * on to SoundCalls.
 */
#include "game/app/SceneControllerBase.h"

#include "game/app/Common.h"
#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/app/SoundCalls.h"

namespace game {

void SceneControllerBase::SceneChanger::SetURL(const std::string& url) {
    if (url.empty()) return;
    Url = url;
    // The kind decides, not the fields: a SceneType stored earlier stays, but DispatchChangeScene
    // no longer looks at it.
    m_eSceneType = ESceneType::ToWeb;
}

void SceneControllerBase::SceneChanger::SetSceneType(game::SceneType sceneType) {
    if (sceneType == game::SceneType::Undefined) return;
    SceneType = sceneType;
    m_eSceneType = ESceneType::ToGame;
}

void SceneControllerBase::SceneChanger::DispatchChangeScene() const {
    const auto& scenes = SceneManager::I();
    if (m_eSceneType == ESceneType::ToGame) {
        scenes->changeScene(SceneManager::GetToGameArg(SceneType));
    } else if (m_eSceneType == ESceneType::ToWeb) {
        scenes->changeScene(SceneManager::GetToWebArg(Url));
    } else {
        scenes->changeScene(SceneManager::GetToWebArg(Common::Url(UrlListEnum::NEWS_TOP)));
    }
}

void SceneControllerBase::EnterScene(const std::string& bootJsonString,
                                     std::function<void()> onEnteredScene) {
    // Stored first, so that OnEnterScene may already run it.
    m_Callback_FinishEnterScene = std::move(onEnteredScene);
    OnEnterScene(bootJsonString);
}

void SceneControllerBase::SetChangeScene_ToWeb(const std::string& url) {
    m_SceneChanger.SetURL(url);
    ChangeScene();
}

void SceneControllerBase::SetChangeScene_ToGame(SceneType sceneType) {
    m_SceneChanger.SetSceneType(sceneType);
    ChangeScene();
}

void SceneControllerBase::PlayBGM(const std::string& soundId) {
    SoundCalls::PlayBGMById(soundId, 1);
}

}  // namespace game
