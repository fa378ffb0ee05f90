#include "game/pitching/sling/SlingPitchingScenes.h"

#include "game/app/MatchupPlayData.h"
#include "game/app/SceneManager.h"
#include "game/app/SoundCalls.h"
#include "game/batting/modes/AfterQuestPlay.h"
#include "game/net/DBRequestSendGrow.h"
#include "game/net/NetworkManager.h"
#include "game/pitching/duel/DBRequestPitching.h"
#include "game/pitching/sling/DBRequestSlingPitchingSugoroku.h"
#include "game/pitching/sling/SlingPitchingIngameManager.h"
#include "game/resources/AssetBundleManager.h"
#include "game/ui/Ask.h"
#include "game/ui/Screens.h"

namespace game::SlingPitching {

COMPONENT(SlingPitchingMatchupScene)
COMPONENT(SlingPitchingSugorokuScene)

// Both

void SlingPitchingSceneBase::OnBegin() {
    LoadAtlas(m_AtlasBatting, AssetBundleId::BATTING2016, "Batting");
    LoadAtlas(m_AtlasDZone, AssetBundleId::SLING_PITCHING, "SlingPitchingDZone");
    LoadAtlas(m_AtlasSling, AssetBundleId::SLING_PITCHING, "SlingPitching");
}

void SlingPitchingSceneBase::onLeaveScene() {
    for (const auto& atlas : {m_AtlasBatting, m_AtlasDZone, m_AtlasSling}) UnloadAtlas(atlas);
    Resources::DestroyUnused();
}

void SlingPitchingSceneBase::Read(const JSONElement& reply) {
    m_Data = std::make_shared<SlingPitchingData>(GameType());
    m_Data->Deserialize(reply);
}

void SlingPitchingSceneBase::GameStart(const JSONElement& reply) {
    GUIOverlayManager::I()->GetHeaderUI()->Hide();
    GUIOverlayManager::I()->GetFooterUI()->Hide();
    Read(reply);
    SlingPitchingIngameManager::I()->Init(*this, m_Data,
                                          Bind(this, &SlingPitchingSceneBase::LoadedCallBack));
}

void SlingPitchingSceneBase::LoadedCallBack() {
    notifyEndPrepareScene();
    SoundCalls::PlayBGMById("Pitching", 1);
}

// The quest

void SlingPitchingMatchupScene::onEnterScene() {
    StartRoutine(SendReady(0));
}

void SlingPitchingMatchupScene::onLeaveScene() {
    GUIOverlayManager::DialogForceClose();
    SlingPitchingSceneBase::onLeaveScene();
}

Routine SlingPitchingMatchupScene::SendReady(int itemId) {
    const bool usesCan = itemId == GameData::ITEM_POTION_ID;
    const bool usesLightCan = itemId == GameData::ITEM_POTION_LIGHT_ID;
    const JSONElement reply =
        co_await Ask<DBRequestPitching_Ready>(MatchupPlayData::StageID, usesCan, usesLightCan)
            .OrElse(AfterQuestPlay::ForceBackToSelectScene);
    if (itemId == 0) co_return GameStart(reply);
    Read(reply);
    m_IsSent = false;
    SlingPitchingIngameManager::I()->RetryGameCallback(m_Data);
}

void SlingPitchingMatchupScene::OnRecieveError(int, const std::string&) {
    AfterQuestPlay::ForceBackToSelectScene();
}

void SlingPitchingMatchupScene::EndGame() {
    OpenScene(SceneType::MATCHUP_2016);
}

void SlingPitchingMatchupScene::RetireGame() {
    if (std::exchange(m_IsSent, true)) return;
    m_touches = GUIOverlayManager::I()->HoldTouches();
    NetworkManager::order().request<DBRequestPitching_Result>().run(
        MatchupPlayData::StageID, {.isRetired = true}, m_Data->hSeed,
        Bind(this, [this](const std::string&) { EndGame(); }),
        Bind(this, &SlingPitchingMatchupScene::OnRecieveError));
}

void SlingPitchingMatchupScene::SendResult(Action onSuccess, Action) {
    if (std::exchange(m_IsSent, true)) return;
    const auto onReply = [this, onSuccess = std::move(onSuccess)](const std::string& json) {
        m_Data->DeserializeMatchupResult(JSONElement(json));
        onSuccess();
    };
    const ScoreStatus& score = SlingPitchingIngameManager::I()->Status().Score();
    NetworkManager::order().request<DBRequestPitching_Result>().run(
        MatchupPlayData::StageID,
        {.score = score.GetScore(),
         .isSuccess = score.IsSuccessEnd,
         .isSubSuccess1 = score.IsSubMission1Success(),
         .isSubSuccess2 = score.IsSubMission2Success(),
         .subScore1 = score.SubMissionScore1(),
         .subScore2 = score.SubMissionScore2()},
        m_Data->hSeed, Bind(this, onReply), Bind(this, &SlingPitchingMatchupScene::OnRecieveError));
}

void SlingPitchingMatchupScene::RetryGame(int itemId) {
    StartRoutine(SendReady(itemId));
}

void SlingPitchingMatchupScene::LevelUp(int addCost, int addStamina) {
    const auto onReply = [data = m_Data](const std::string& json) {
        data->DeserializeUserData(JSONElement(json));
    };
    NetworkManager::order().request<DBRequestSendGrow>().run(
        addStamina, addCost, Bind(this, onReply),
        Bind(this, &SlingPitchingMatchupScene::OnRecieveError));
}

// The board game

void SlingPitchingSugorokuScene::onEnterScene() {
    StartRoutine(SendReady());
}

Routine SlingPitchingSugorokuScene::SendReady() {
    const auto leave = [] {
        SceneManager::I()->ForceChangeScene(
            SceneManager::GetToWebArg("/eventsugoroku/top", ScreenAnimation::Type::BLACK_FADE));
    };
    const JSONElement reply = co_await Ask<DBRequestSlingPitchingSugorokuReady>().OrElse(leave);
    GameStart(reply);
}

void SlingPitchingSugorokuScene::EndGame() {
    OpenScene(SceneType::SUGOROKU);
}

void SlingPitchingSugorokuScene::SendResult(Action onSuccess, Action onError) {
    NetworkManager::order().request<DBRequestSlingPitchingSugorokuResult>().run(
        m_Data->playData.id, SlingPitchingIngameManager::I()->Status().Score().GetClearRate(),
        Bind(this, [onSuccess = std::move(onSuccess)](const std::string&) { onSuccess(); }),
        Bind(this, [onError = std::move(onError)](int, const std::string&) { onError(); }));
}

}  // namespace game::SlingPitching
