/*
 * Frames a batting game of the board: it fetches the data on entry, lets the derived scene play,
 * and sends the result before going back to the board. m_BattingData, m_cResult and m_fortune
 * carry the state between these steps. If a request fails or the game can't start, the event's web
 * page takes over instead.
 */
#include "game/events/boardgame/batting/Sugoroku_BattingSceneBase.h"

#include "game/app/GameData.h"
#include "game/app/SceneManager.h"
#include "game/app/SceneType.h"
#include "game/batting/modes/BattingUtil.h"
#include "game/ui/Ask.h"

namespace game {

void Sugoroku_BattingSceneBase::OnBegin() {
    AtBatScene::OnBegin();
    LoadAtlas(m_AtlasSugoroku, AssetBundleId::SUGOROKU, "SugorokuBatting");
    m_Field->SetOutcomeCallback(Bind(this, &Sugoroku_BattingSceneBase::FinishPitch));
}

void Sugoroku_BattingSceneBase::onEnterScene() {
    StartRoutine(FetchGame());
}

Routine Sugoroku_BattingSceneBase::FetchGame() {
    const JSONElement reply =
        co_await Ask<DBRequestSugorokuBatting_Ready>(m_fortune).OrElse(&OnRecieveError);
    // Starts from an empty record, so that whatever the reply leaves out keeps its default and not
    // a value of an earlier game.
    m_BattingData = {};
    Sugoroku::BattingData::Deserialize(m_BattingData, reply);
    GameData::StadiumDataModel = m_BattingData.cStadiumDataModel;
    // Without a batter GameStart isn't even called.
    if (m_BattingData.cBatterParam && GameStart()) co_return;
    Log::Error("the board game's batting lacks its players, or is of an unknown type: {}",
               m_BattingData.gameType);
    OnRecieveError();
}

void Sugoroku_BattingSceneBase::onLeaveScene() {
    UnloadAtlas(m_AtlasSugoroku);
    AtBatScene::onLeaveScene();
}

void Sugoroku_BattingSceneBase::OnRecieveError() {
    SceneManager::I()->ForceChangeScene(SceneManager::GetToWebArg("/eventsugoroku/top"));
}

void Sugoroku_BattingSceneBase::NoteResult(EBATTING_RESULT eResult) {
    m_BattingManager->SetInitMainCameraRotate(Quat(1, 0, 0, 0));
    std::string& codes = m_cResult.m_strHitTimings;
    if (!codes.empty()) codes += ',';
    codes += std::to_string(BattingUtil::ConvertBattingResult(eResult));
}

void Sugoroku_BattingSceneBase::EndGame(Sugoroku::EndState eState) {
    if (std::exchange(m_isOver, true)) return;
    m_BattingManager->SetStopPitching(true);
    m_Field->Stop();
    StartRoutine(SendResult(eState));
}

Routine Sugoroku_BattingSceneBase::SendResult(Sugoroku::EndState eState) {
    // told serves as the banner's callback, and the routine goes on from co_await once it is
    // called; only then is the result gathered and sent.
    const Answer<> told;
    m_EndUI->StartAnimation(told, eState);
    co_await told;
    const DBRequestSugorokuBatting_Result::Result result{
        .clear = Clear(), .hitTimings = m_cResult.m_strHitTimings, .fortune = m_fortune};
    co_await Ask<DBRequestSugorokuBatting_Result>(result, m_BattingData.hSeed)
        .OrElse(&OnRecieveError);
    ChangeTo(SceneType::SUGOROKU);
}

}  // namespace game
