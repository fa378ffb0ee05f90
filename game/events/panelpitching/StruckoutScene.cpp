/*
 * Gets the data of a game and hands it to the first phase. A JSON asset in m_Json starts at once,
 * otherwise the server is asked, and ChooseJson offers the test games instead. All these ways meet
 * in GameStart, which reads the data, passes it on as c_Data and opens the top scene when the
 * phases are over.
 */
#include "game/events/panelpitching/StruckoutScene.h"

#include <algorithm>

#include "game/app/SceneType.h"
#include "game/app/SoundCalls.h"
#include "game/events/panelpitching/DBRequestStruckout.h"
#include "game/events/panelpitching/StruckoutTopData.h"
#include "game/events/panelpitching/StruckoutUtil.h"
#include "game/resources/AssetBundleManager.h"
#include "game/ui/Ask.h"
#include "game/ui/Screens.h"
#include "game/ui/UtilSelectString.h"

namespace game::Struckout {

COMPONENT(Struckout::StruckoutScene)

void StruckoutScene::onEnterScene() {
    if (m_Json) return GameStart(JSONElement(m_Json->text));
    StartRoutine(RequestGame());
}

Routine StruckoutScene::RequestGame() {
    const JSONElement reply =
        co_await Ask<DBRequestStruckoutPitchingReady>(StruckoutTopData::StageId, 0)
            .OrElse(StruckoutUtil::OnRecieveError);
    GameStart(reply);
}

void StruckoutScene::ChooseJson() {
    std::vector<std::string> names;
    for (const auto& json : m_BombTestJson) names.push_back(json->Name());
    UtilSelectString::Show(std::move(names), Bind(this, &StruckoutScene::StartChosen), true);
}

void StruckoutScene::StartChosen(const std::string& name) {
    const auto chosen = std::ranges::find_if(
        m_BombTestJson, [&](const auto& json) { return json->Name() == name; });
    // A name that matches no asset falls back to the server's game, with test mode left as it was.
    if (chosen == m_BombTestJson.end()) {
        StartRoutine(RequestGame());
        return;
    }
    // Has to be set before the phases start, since StruckoutManager looks at it to decide whether
    // to send a throw.
    StruckoutTopData::IsTestMode = true;
    GameStart(JSONElement((*chosen)->text));
}

void StruckoutScene::GameStart(const JSONElement& reply) {
    LoadAtlas(m_AtlasStruckout, AssetBundleId::STRUCK_OUT, "Struckout");
    GUIOverlayManager::I()->ReleasePublicViewingTexture();
    const auto data = std::make_shared<StruckoutData>();
    // Data that can't be read ends here, before any phase has seen it.
    try {
        data->Deserialize(reply);
    } catch (const std::exception& error) {
        Log::Error("the game can't be read: {}", error.what());
        return StruckoutUtil::OnRecieveError();
    }
    // Copied into the callback, which runs only when the game is over. IsJumpSelectStage becomes
    // false after a lesson and true after any other game.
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
    // The flag is static and outlives the scene; left on, it would keep the next game's throws
    // from the server.
    StruckoutTopData::IsTestMode = false;
    UnloadAtlas(m_AtlasStruckout);
    Resources::DestroyUnused();
}

}  // namespace game::Struckout
