/*
 * Connects two kinds of scene, the quest and the board game, with the server and the running game.
 * Entering one sends a ready request, whose reply becomes a new SlingPitchingData and starts the
 * game; afterwards the result is read from the manager's status and sent. The quest can also be
 * retried or given up, and m_IsSent keeps it to one result per try. The board game reports just a
 * rank. The shared base loads the atlases when a scene begins and unloads them when it is left.
 */
#include "game/pitching/sling/SlingPitchingScenes.h"

#include "game/app/MatchupPlayData.h"
#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/app/SoundCalls.h"
#include "game/batting/modes/AfterQuestPlay.h"
#include "game/net/DBRequestSendGrow.h"
#include "game/pitching/duel/DBRequestPitching.h"
#include "game/pitching/sling/DBRequestSlingPitchingSugoroku.h"
#include "game/pitching/sling/SlingPitchingIngameManager.h"
#include "game/resources/AssetBundleManager.h"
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
    // Comes after the unloading, so that what only the atlases kept in use can go too.
    Resources::DestroyUnused();
}

void SlingPitchingSceneBase::Read(const JSONElement& reply) {
    // A new object for each reply: the status of an earlier try was given the old one, which must
    // not change under it.
    m_Data = std::make_shared<SlingPitchingData>(GameType());
    m_Data->Deserialize(reply);
}

void SlingPitchingSceneBase::GameStart(const JSONElement& reply) {
    GUIOverlayManager::I()->GetHeaderUI()->Hide();
    GUIOverlayManager::I()->GetFooterUI()->Hide();
    // Has to come before Init, which is handed m_Data.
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
    // Done before the base class unloads the atlases, so no dialog stays open over a scene that is
    // being taken down.
    GUIOverlayManager::DialogForceClose();
    SlingPitchingSceneBase::onLeaveScene();
}

Routine SlingPitchingMatchupScene::SendReady(int itemId) {
    const JSONElement reply =
        co_await Ask<DBRequestPitching_Ready>(MatchupPlayData::StageID, itemId)
            .OrElse(AfterQuestPlay::ForceBackToSelectScene);
    // Item 0 means the first try, which has to build the stadium. With an item it is a retry,
    // which keeps the stadium and needs only new data and a new status.
    if (itemId == 0) co_return GameStart(reply);
    Read(reply);
    // Stays true until the reply for the new try is here, so the old try can't send another result
    // in the meantime.
    m_IsSent = false;
    SlingPitchingIngameManager::I()->RetryGameCallback(m_Data);
}

void SlingPitchingMatchupScene::EndGame() {
    OpenScene(SceneType::MATCHUP_2016);
}

Routine SlingPitchingMatchupScene::Retire() {
    // Marked before the wait, so a second call, or SendResult, sends nothing more while the
    // request is under way.
    if (std::exchange(m_IsSent, true)) co_return;
    const DBRequestPitching_Result::Result result{.isRetired = true};
    co_await Ask<DBRequestPitching_Result>(MatchupPlayData::StageID, result, m_Data->hSeed)
        .OrElse(AfterQuestPlay::ForceBackToSelectScene);
    EndGame();
}

ServerAnswer SlingPitchingMatchupScene::SendResult() {
    // Already sent or retired: the caller gets an empty answer and no request goes out.
    if (std::exchange(m_IsSent, true)) return {};
    const ScoreStatus& score = SlingPitchingIngameManager::I()->Status().Score();
    const DBRequestPitching_Result::Result result{.score = score.GetScore(),
                                                  .isSuccess = score.IsSuccessEnd,
                                                  .isSubSuccess1 = score.IsSubMission1Success(),
                                                  .isSubSuccess2 = score.IsSubMission2Success(),
                                                  .subScore1 = score.SubMissionScore1(),
                                                  .subScore2 = score.SubMissionScore2()};
    // The seed is the one that this try's ready reply brought, since Read replaces m_Data on a
    // retry.
    return Ask<DBRequestPitching_Result>(MatchupPlayData::StageID, result, m_Data->hSeed)
        .DuringPlay()
        .OrElse(AfterQuestPlay::ForceBackToSelectScene);
}

ServerAnswer SlingPitchingMatchupScene::LevelUp(Levelup2016::Points points) {
    return Ask<DBRequestSendGrow>(points.stamina, points.cost)
        .OrElse(AfterQuestPlay::ForceBackToSelectScene);
}

// The board game

void SlingPitchingSugorokuScene::onEnterScene() {
    StartRoutine(SendReady());
}

Routine SlingPitchingSugorokuScene::SendReady() {
    // The way out if the ready request fails: back to the top page of the board game, without a
    // game having started.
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

ServerAnswer SlingPitchingSugorokuScene::SendResult() {
    // 0 after a failed game; otherwise the rate rises by one for each fulfilled sub-mission that
    // the score counts.
    const int rank = SlingPitchingIngameManager::I()->Status().Score().GetClearRate();
    return Ask<DBRequestSlingPitchingSugorokuResult>(m_Data->playData.id, rank).DuringPlay();
}

}  // namespace game::SlingPitching
