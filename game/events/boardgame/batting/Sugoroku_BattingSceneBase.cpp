#include "game/events/boardgame/batting/Sugoroku_BattingSceneBase.h"

#include "game/app/GameData.h"
#include "game/app/Native.h"
#include "game/app/SceneManager.h"
#include "game/batting/modes/BattingUtil.h"
#include "game/events/boardgame/batting/DBRequestSugorokuBatting.h"
#include "game/net/NetworkManager.h"

namespace game {

void Sugoroku_BattingSceneBase::OnBegin() {
    AtBatScene::OnBegin();
    LoadAtlas(m_AtlasSugoroku, AssetBundleId::SUGOROKU, "SugorokuBatting");
    m_Field->SetOutcomeCallback(Bind(this, &Sugoroku_BattingSceneBase::FinishPitch));
}

void Sugoroku_BattingSceneBase::onEnterScene() {
    NetworkManager::order().request<DBRequestSugorokuBatting_Ready>().run(
        m_IsFortune, m_IsHard, Bind(this, &Sugoroku_BattingSceneBase::ReadGame), &OnRecieveError);
}

void Sugoroku_BattingSceneBase::onLeaveScene() {
    UnloadAtlas(m_AtlasSugoroku);
    AtBatScene::onLeaveScene();
}

void Sugoroku_BattingSceneBase::OnRecieveError(int, const std::string&) {
    SceneManager::I()->ForceChangeScene(SceneManager::GetToWebArg("/eventsugoroku/top"));
}

void Sugoroku_BattingSceneBase::ReadGame(const std::string& json) {
    m_BattingData = {};
    Sugoroku::BattingData::Deserialize(m_BattingData, JSONElement(json));
    GameData::StadiumDataModel = m_BattingData.cStadiumDataModel;
    if (m_BattingData.cBatterParam && GameStart()) return;
    Log::Error("the board game's batting lacks its players, or is of an unknown type: {}",
               m_BattingData.gameType);
    OnRecieveError(0, {});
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
    m_EndUI->StartAnimation(Bind(this, &Sugoroku_BattingSceneBase::EndUIAnimationCallback), eState);
}

void Sugoroku_BattingSceneBase::EndUIAnimationCallback() {
    const std::string& codes = m_cResult.m_strHitTimings;
    const JSONElement sign = Native::getAnotherString(m_BattingData.hSeed, codes);
    NetworkManager::order().request<DBRequestSugorokuBatting_Result>().run(
        Clear(), codes, sign.getValueString("hash"), sign.getValueString("time"), m_IsFortune,
        m_IsHard, [](const std::string&) { ChangeTo(SceneType::SUGOROKU); }, &OnRecieveError);
}

}  // namespace game
