#include "game/events/panelpitching/StruckoutScene.h"

#include "game/app/SoundCalls.h"
#include "game/events/panelpitching/DBRequestStruckout.h"
#include "game/events/panelpitching/StruckoutTopData.h"
#include "game/events/panelpitching/StruckoutUtil.h"
#include "game/net/NetworkManager.h"
#include "game/resources/AssetBundleManager.h"
#include "game/ui/Screens.h"

namespace game::Struckout {

COMPONENT(Struckout::StruckoutScene)

void StruckoutScene::onEnterScene() {
    if (m_Json) return GameStart(m_Json->text);
    NetworkManager::order().request<DBRequestStruckoutPitchingReady>().run(
        StruckoutTopData::StageId, 0, Bind(this, &StruckoutScene::GameStart),
        Bind(this, StruckoutUtil::OnRecieveError));
}

void StruckoutScene::GameStart(const std::string& json) {
    LoadAtlas(m_AtlasStruckout, AssetBundleId::STRUCK_OUT, "Struckout");
    GUIOverlayManager::I()->ReleasePublicViewingTexture();
    const auto data = std::make_shared<StruckoutData>();
    try {
        data->Deserialize(JSONElement(json));
    } catch (const std::exception& error) {
        Log::Error("the game can't be read: {}", error.what());
        return StruckoutUtil::OnRecieveError(0, error.what());
    }
    const bool isLesson = static_cast<bool>(m_Json);
    m_GameMainPhase->StartPhaseAtFirst({{"c_Data", std::shared_ptr<const StruckoutData>(data)}},
                                       Bind(this, [isLesson] {
                                           StruckoutTopData::IsJumpSelectStage = !isLesson;
                                           OpenScene(SceneType::STRUCK_OUT_TOP);
                                       }));
}

void StruckoutScene::LoadedCallBack() {
    notifyEndPrepareScene();
    SoundCalls::PlayBGMById("batting2015", 1);
}

void StruckoutScene::onLeaveScene() {
    GUIOverlayManager::DialogForceClose();
    StruckoutTopData::IsTestMode = false;
    UnloadAtlas(m_AtlasStruckout);
    Resources::DestroyUnused();
}

}  // namespace game::Struckout
